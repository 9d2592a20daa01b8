import newMessage from './sounds/chat_message_video.wav';

/** Missing in unit tests that run without a browser. */
const player = globalThis.Audio && new Audio();

// iPhones play later only what was loaded during a tap. Without a file, this downloads nothing.
globalThis.document?.addEventListener('click', () => player.load(), { capture: true, once: true });

/** Plays the sound of a new message. Browsers are silent until the user has touched the page. */
export const playSound = async () => {
  if (!player.src) player.src = newMessage;
  player.currentTime = 0;
  // The next message tries again to download the file.
  await player.play().catch(() => player.removeAttribute('src'));
};
