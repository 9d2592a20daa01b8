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

/** Bundles the sandbox into one file, which loads ten times as fast as its modules. */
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

/** The sandbox uses the development settings, also for built clients. */
const startSandbox = async ({ cacheDir, envDir, root }: ResolvedConfig) => {
  const { Sandbox } = await loadSandbox(cacheDir);
  return new Sandbox(loadEnv('development', envDir || root, 'CLIENT_'));
};

/** Serves the sandbox on the client's port. It starts with the first request. */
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
        // Lets the next request try again, since a file may have been half written.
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
    configurePreviewServer(server) {
      serve(server);
      // Like production, where browsers don't ask again for a file that they have.
      server.middlewares.use('/assets', (_, response, next) => {
        response.setHeader('Cache-Control', 'max-age=31536000, immutable');
        next();
      });
    },
  };
};
