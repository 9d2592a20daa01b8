import { afterEach, beforeEach, expect } from 'vitest';
import { log, resetAll } from './browser';

beforeEach(resetAll);
// A violation of the content policy means an attack or a feature that doesn't work for users.
afterEach(() =>
  expect(log?.filter((line) => line.includes('Content Security Policy'))).toEqual([]),
);
