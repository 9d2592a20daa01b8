import { beforeEach } from 'vitest';
import { startAnew } from './browser';

beforeEach(startAnew);
