import { rmSync } from 'node:fs';
import { mkdtemp } from 'node:fs/promises';
import { join } from 'node:path';
import { build, type InlineConfig } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of this test run; `client` in it has the built client. */
    readonly runFolder: string;
  }
}

const buildInto = async (outDir: string) => {
  const common: InlineConfig = { mode: 'development', logLevel: 'error' };
  const { NODE_ENV } = process.env;
  // The test runner sets another value, which would change the build.
  process.env.NODE_ENV = 'production';
  try {
    await build({ ...common, build: { outDir, emptyOutDir: true } });
    // A separate build, so that it doesn't change the client's files.
    const rolldownOptions = { input: 'dev/controls.html' };
    await build({
      ...common,
      build: { outDir, emptyOutDir: false, assetsDir: 'dev/assets', rolldownOptions },
    });
  } finally {
    process.env.NODE_ENV = NODE_ENV;
  }
};

/** Builds the client, with the sandbox's settings, and the page of controls once per test run. */
export const setup = async (project: TestProject) => {
  // Inside node_modules, so that the bundled sandbox finds its packages.
  const folder = await mkdtemp(join(project.config.root, 'node_modules/.browser-tests-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  const buildClient = () => buildInto(join(folder, 'client'));
  await buildClient();
  project.provide('runFolder', folder);
  project.onTestsRerun(buildClient);
};
