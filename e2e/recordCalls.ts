import type { Page } from 'playwright-core';
import { loadEnv } from 'vite';
import { decryptText } from '../src/server/cipher';

const { CLIENT_CIPHER_KEY = '' } = loadEnv('development', process.cwd(), 'CLIENT_');

export type SentCall = Readonly<Record<string, string>>;

/** Collects what the page sends to the platform server from now on, readable and in order. */
export const recordCalls = (page: Page): readonly SentCall[] => {
  const calls: SentCall[] = [];
  page.on('request', (request) => {
    const text = new URLSearchParams(request.postData() ?? '').get('requestBody');
    if (text) calls.push(JSON.parse(decryptText(text, CLIENT_CIPHER_KEY)));
  });
  return calls;
};
