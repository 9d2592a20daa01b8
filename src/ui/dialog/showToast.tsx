import { changeOverlays, getOverlays, nextOverlayId } from './overlays';
import { Toast } from './Toast';

const durations = { short: 2000, long: 3000 };

/** Shows one or two lines for a moment. A new toast replaces the previous one. */
export const showToast = (
  text: string,
  length: keyof typeof durations = 'short',
  isError = false,
) => {
  // Some answers of the server have an empty message.
  if (!text) return;
  // Waits until the client is visible again.
  if (document.visibilityState === 'hidden') {
    const show = () => showToast(text, length, isError);
    document.addEventListener('visibilitychange', show, { once: true });
    return;
  }
  const id = nextOverlayId();
  const duration = durations[length];
  const content = (
    <Toast
      key={id}
      text={text}
      isError={isError}
      duration={duration}
      startTime={document.timeline.currentTime}
    />
  );
  changeOverlays({ toast: { id, content } });
  setTimeout(() => {
    if (getOverlays().toast?.id === id) changeOverlays({ toast: undefined });
  }, duration);
};
