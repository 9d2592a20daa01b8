import { join } from 'node:path';
import { loadEnv, type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite';

const folder = import.meta.dirname;

/** The sandbox serves clients with the development settings, built ones too. */
const startSandbox = async (settingsFolder: string) => {
  const { module } = await runnerImport<typeof import('./Sandbox')>(join(folder, 'Sandbox.ts'), {
    logLevel: 'error',
  });
  return new module.Sandbox(loadEnv('development', settingsFolder, 'CLIENT_'));
};

/** Serves the stand-in platform server beside the client, on the same port; it starts with the first request. */
export const sandbox = (): Plugin => {
  const serve = ({ config, middlewares, httpServer }: ViteDevServer | PreviewServer) => {
    let started: ReturnType<typeof startSandbox> | undefined;
    const start = () => (started ??= startSandbox(config.envDir || config.root));
    middlewares.use((request, response, next) => {
      start()
        .then((server) => server.handle(request, response, next))
        .catch(next);
    });
    httpServer?.on('upgrade', (request, socket, head) => {
      if (request.url?.startsWith('/ws/'))
        start().then((server) => server.channels.accept(request, socket, head));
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
