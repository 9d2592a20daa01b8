/** Whether the server wrote a text in HTML. */
export const isHtml = (text: string) => /<\/?[a-z][^<>]*>/i.test(text);

/** Returns the text of an HTML document, with a blank in place of each tag. */
const readWords = (html: string) => {
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  for (const hidden of body.querySelectorAll('style, script')) hidden.remove();
  const texts = document.createNodeIterator(body, NodeFilter.SHOW_TEXT);
  const words: (string | null)[] = [];
  for (let text = texts.nextNode(); text; text = texts.nextNode()) words.push(text.textContent);
  return words.join(' ');
};

/** Removes line breaks and HTML tags. */
export const writeInLine = (text: string) =>
  (isHtml(text) ? readWords(text) : text).replaceAll('\n', '').trim();
