import { afterEach, beforeEach, expect } from 'vitest';
import { log, startAnew } from './browser';

beforeEach(startAnew);
// What the client's content policy refuses is either an attack or a part that users would miss.
afterEach(() =>
  expect(log?.filter((line) => line.includes('Content Security Policy'))).toEqual([]),
);
