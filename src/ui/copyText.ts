import { showToast } from './dialog/showToast';

/** Puts a text on the clipboard and says so. */
export const copyText = async (
  text: string,
  message = '复制成功',
  tell: (message: string) => void = showToast,
) => {
  try {
    await navigator.clipboard.writeText(text);
    tell(message);
  } catch {
    showToast('复制失败');
  }
};
