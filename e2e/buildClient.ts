import { rmSync } from 'node:fs';
import { mkdtemp } from 'node:fs/promises';
import { join } from 'node:path';
import { build, type InlineConfig } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** Belongs to one run of the tests, with the built client in `client`. */
    readonly runFolder: string;
  }
}

const buildInto = async (outDir: string) => {
  const common: InlineConfig = { mode: 'development', logLevel: 'error' };
  const { NODE_ENV } = process.env;
  // With the value that the test runner sets, the build would not be the one that ships.
  process.env.NODE_ENV = 'production';
  try {
    await build({ ...common, build: { outDir, emptyOutDir: true } });
    // A build of its own, so that the client's files are the same with and without it.
    const rolldownOptions = { input: 'dev/controls.html' };
    await build({
      ...common,
      build: { outDir, emptyOutDir: false, assetsDir: 'dev/assets', rolldownOptions },
    });
  } finally {
    process.env.NODE_ENV = NODE_ENV;
  }
};

/** Builds once for all tests of a run: the client as it ships, with the sandbox's settings, and the page of controls. */
export const setup = async (project: TestProject) => {
  // Only in there does the sandbox, which is put together later, find its packages.
  const folder = await mkdtemp(join(project.config.root, 'node_modules/.browser-tests-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  const buildClient = () => buildInto(join(folder, 'client'));
  await buildClient();
  project.provide('runFolder', folder);
  project.onTestsRerun(buildClient);
};
