/** Whether the server wrote a text in HTML. */
export const isHtml = (text: string) => /<\/?[a-z][^>]*>/i.test(text);

const marks = /<(style|script)\b.*?<\/\1>|<[^>]*>/gis;

const readWords = (html: string) =>
  new DOMParser().parseFromString(html.replaceAll(marks, ' '), 'text/html').body.textContent;

/** A text without its line breaks and marks. */
export const writeInLine = (text: string) =>
  (isHtml(text) ? readWords(text) : text).replaceAll('\n', '').trim();
