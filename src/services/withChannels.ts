type Code = typeof import('./openChannels');

let code: Code | undefined;
const waiting: ((code: Code) => void)[] = [];

/** Runs an action on the channels. Until their code has loaded, it waits. */
export const withChannels = (act: (code: Code) => void) => {
  if (code) act(code);
  else waiting.push(act);
};

/** Called once the code has loaded. */
export const provideChannels = (loaded: Code) => {
  code = loaded;
  for (const act of waiting.splice(0)) act(loaded);
};
