import { expect, it } from 'vitest';
import { splitContactMobile } from './splitContactMobile';

it.each([
  ['', '86', ''],
  ['86 13800000000', '86', '13800000000'],
  ['+852 61234567 x', '852', '61234567'],
  ['86 ', '86', ''],
  ['13800000000', '86', '13800000000'],
  [' 13800000000', '86', '13800000000'],
])('reads "%s" as %s and "%s"', (stored, countryCode, number) => {
  expect(splitContactMobile(stored)).toEqual({ countryCode, number });
});
