import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import {
  build,
  loadEnv,
  type Plugin,
  type PreviewServer,
  type ResolvedConfig,
  type ViteDevServer,
} from 'vite';

const folder = import.meta.dirname;

/** Puts the sandbox's modules into one file, which loads in a tenth of the time that they would take. */
const loadSandbox = async (cacheDir: string): Promise<typeof import('./Sandbox')> => {
  const outDir = join(cacheDir, 'sandbox');
  await build({
    configFile: false,
    envDir: false,
    logLevel: 'error',
    root: folder,
    build: { ssr: 'Sandbox.ts', outDir, emptyOutDir: true },
  });
  return import(`${pathToFileURL(join(outDir, 'Sandbox.js'))}?${Date.now()}`);
};

/** The sandbox serves clients with the development settings, built ones too. */
const startSandbox = async ({ cacheDir, envDir, root }: ResolvedConfig) => {
  const { Sandbox } = await loadSandbox(cacheDir);
  return new Sandbox(loadEnv('development', envDir || root, 'CLIENT_'));
};

/** Serves the stand-in platform server beside the client, on the same port; it starts with the first request. */
export const sandbox = (): Plugin => {
  const serve = (server: ViteDevServer | PreviewServer) => {
    const { config, middlewares, httpServer } = server;
    const printUrls = server.printUrls.bind(server);
    server.printUrls = () => {
      printUrls();
      config.logger.info('  ➜  Log in as linxia with the password Play2027');
    };
    let started: ReturnType<typeof startSandbox> | undefined;
    const start = () => {
      started ??= startSandbox(config).catch((error) => {
        // The next request tries again: a file may have been half written.
        started = undefined;
        throw error;
      });
      return started;
    };
    middlewares.use((request, response, next) => {
      start()
        .then((server) => server.handle(request, response, next))
        .catch(next);
    });
    httpServer?.on('upgrade', (request, socket, head) => {
      if (request.url?.startsWith('/ws/'))
        start().then(
          (server) => server.channels.accept(request, socket, head),
          () => socket.destroy(),
        );
    });
  };
  return {
    name: 'sandbox',
    configureServer(server) {
      serve(server);
      server.watcher.on('change', (file) => {
        if (file.startsWith(folder)) server.restart();
      });
    },
    configurePreviewServer: serve,
  };
};
