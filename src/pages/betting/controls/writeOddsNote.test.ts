import { expect, it } from 'vitest';
import { writeOddsNote } from './writeOddsNote';

it.each([
  ['dwd_dwd', 1, 9.8, 'D', '赔9.8倍'],
  ['dwd_dwd', 1, 0, 'A', ''],
  ['lm_sze', 2, 21, 'A', '赔21~100.0倍'],
  ['lm_ezt', 2, 51.5, 'A', '赔33.0~51.5倍'],
  ['lm_tc', 2, 140, 'B', '约赔140倍'],
  ['lm_tc', 2, 140, 'C', ''],
  ['lm_dn', 3, 15, 'A', ''],
])('writes the odds of %s, kind %i of %f, on panel %s', (code, bonusType, bonus, panel, note) => {
  const carrierType = `PlayModelCarrier${panel}`;
  expect(writeOddsNote({ code, bonusType, bonus, carrierType })).toBe(note);
});
