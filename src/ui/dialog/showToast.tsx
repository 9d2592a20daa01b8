import { changeOverlays, getOverlays, nextOverlayId } from './overlays';
import { Toast } from './Toast';

const durations = { short: 2000, long: 3000 };

/** A toast never covers the control that was just pressed. */
const isMiddleTaken = () => {
  const pressed = document.activeElement?.closest('button, a, input');
  if (!pressed) return false;
  const { top, bottom } = pressed.getBoundingClientRect();
  return bottom > 0.4 * innerHeight && top < 0.6 * innerHeight;
};

/** Tells something in a line or two that go by themselves; a new toast takes the place of the last. */
export const showToast = (
  text: string,
  length: keyof typeof durations = 'short',
  isError = false,
) => {
  // The server doesn't always find words for what it has done.
  if (!text) return;
  const id = nextOverlayId();
  const duration = durations[length];
  const content = (
    <Toast
      key={id}
      text={text}
      isHigh={isMiddleTaken()}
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
