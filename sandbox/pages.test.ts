/*
 * Fetches pages over HTTP and checks the status and a typical piece of text.
 */
import { afterAll, expect, it } from 'vitest';
import { startSandbox } from './testing/startSandbox';

const server = await startSandbox();
afterAll(server.close);

// The two missing pages differ: one has a known folder without a numeric id, the other an unknown
// folder.
it.each([
  ['/lottery/playinstruction/1033.html', 200, '猜3个号码相加的和'],
  ['/lottery/trend/1033.html', 200, '第一骰'],
  ['/lottery/activity/1.html', 200, '新手指引'],
  ['/register/legalStatement.html', 200, '用户协议'],
  ['/lottery/trend/none.html', 404, '页面不存在'],
  ['/somewhere/else.html', 404, '页面不存在'],
])('answers %s with %i', async (path, status, text) => {
  const answer = await fetch(server.url + path);
  expect(answer.status).toBe(status);
  expect(await answer.text()).toContain(text);
});
