type Code = typeof import('./openChannels');

let code: Code | undefined;
const waiting: ((code: Code) => void)[] = [];

/** Runs an action on the channels as soon as their code has loaded. */
export const withChannels = (act: (code: Code) => void) => {
  if (code) act(code);
  else waiting.push(act);
};

/** Takes the loaded code, and runs the actions that wait for it. */
export const provideChannels = (loaded: Code) => {
  code = loaded;
  for (const act of waiting.splice(0)) act(loaded);
};
