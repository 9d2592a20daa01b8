// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { writeInLine } from './writeInLine';

// In the third row the line break between the paragraphs is a text node of its own, so its removal
// after joining leaves two blanks.
it.each([
  ['  系统将于今晚\n02:00维护 \n', '系统将于今晚02:00维护'],
  ['1 < 2 &amp; 3 > 2', '1 < 2 &amp; 3 > 2'],
  ['<style>p{color:red}</style><p>每日&nbsp;签到</p>\n<p>5 &lt; 6</p>', '每日\u00a0签到  5 < 6'],
  ['<img src=x onerror=alert(1)>公告<script>alert(2)</script>', '公告'],
  ['<a'.repeat(100_000), '<a'.repeat(100_000)],
])('writes %j in one line', (text, line) => {
  expect(writeInLine(text)).toBe(line);
});
