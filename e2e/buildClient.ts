import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, type InlineConfig } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the built client lies. */
    readonly clientFolder: string;
  }
}

const buildInto = async (outDir: string) => {
  const common: InlineConfig = { mode: 'development', logLevel: 'error' };
  const { NODE_ENV } = process.env;
  // With the value that the test runner sets, the build would not be the one that ships.
  process.env.NODE_ENV = 'production';
  try {
    await build({ ...common, build: { outDir } });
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
  const folder = await mkdtemp(join(tmpdir(), 'client-'));
  await buildInto(folder);
  project.provide('clientFolder', folder);
  project.onTestsRerun(() => buildInto(folder));
  return () => rm(folder, { recursive: true });
};
