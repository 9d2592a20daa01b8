import newMessage from './sounds/chat_message_video.wav';

const sounds = { chat_message_video: newMessage };
const players = new Map<string, HTMLAudioElement>();

/** Plays a sound, which is loaded once. Browsers are silent until the user has touched the page. */
export const playSound = async (name: keyof typeof sounds) => {
  const player = players.get(name) ?? new Audio(sounds[name]);
  players.set(name, player);
  player.currentTime = 0;
  await player.play().catch(() => {});
};
