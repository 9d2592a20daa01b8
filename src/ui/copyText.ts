import { showToast } from './dialog/showToast';

/** Copies a selected text, without the clipboard API. Returns whether it was copied. */
const copySelected = (text: string) => {
  const place = document.createElement('span');
  place.textContent = text;
  place.style.cssText = 'position: fixed; opacity: 0; white-space: pre; user-select: text';
  // Everything below an open dialog is inert, so nothing can be selected there.
  const dialogs = document.querySelectorAll('dialog[open]');
  (dialogs[dialogs.length - 1] ?? document.body).append(place);
  getSelection()?.selectAllChildren(place);
  const isCopied = document.execCommand('copy');
  place.remove();
  return isCopied;
};

const copy = async (text: string) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    // Android's web view refuses the clipboard API, and over plain http there is none.
    return copySelected(text);
  }
};

/** Copies a text to the clipboard and shows a message about it. */
export const copyText = async (
  text: string,
  message = '复制成功',
  tell: (message: string) => void = showToast,
) => {
  if (await copy(text)) tell(message);
  else showToast('复制失败');
};
