import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The programs that drive WebKit on a virtual screen, with their Debian packages. */
const programs = {
  WebKitWebDriver: 'webkit2gtk-driver',
  Xvfb: 'xvfb',
  xauth: 'xauth',
  'dbus-run-session': 'dbus',
};

const isOnPath = (program) =>
  (process.env.PATH ?? '').split(delimiter).some((folder) => existsSync(join(folder, program)));

/** Returns the missing Debian packages for the test in WebKit. */
export const findMissingForWebKit = () =>
  Object.entries(programs).flatMap(([program, name]) => (isOnPath(program) ? [] : [name]));
