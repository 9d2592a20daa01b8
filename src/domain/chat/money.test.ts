/*
 * Checks the rules for sending, describing and opening red packets, the transfer fee and the quick
 * presets. Most cases are rows of inputs with the expected result. The packet limits are read from
 * an empty object, so these rows also pin the default limits. Time is passed in as a number, so no
 * result depends on the clock.
 */
import { describe, expect, it } from 'vitest';
import { Money } from '../money/Money';
import { TransferFee } from '../settings/TransferFee';
import { canOpenPacket } from './canOpenPacket';
import { countTransferFee } from './countTransferFee';
import { describePacketResult } from './describePacketResult';
import { findPacketFault } from './findPacketFault';
import { QuickPresets } from './QuickPresets';
import { RedPacketConfig } from './RedPacketConfig';
import { RedPacketInfo } from './RedPacketInfo';
import type { RedPacketKind } from './RedPacketKind';

/**
 * Builds money as the server's JSON holds it. `cent` comes from `Money`, so it agrees with the
 * text, which is kept as given.
 */
const yuan = (amount: string) => {
  const { cent } = Money.fromText(amount);
  return { cent, amount };
};

// Quantity is checked before money: 0.5 元 in 2 shares breaks both limits, but the message is about
// the quantity. With 1 share, the same amount reports the minimum of 1.00.
it.each<[RedPacketKind, string, number | undefined, string | undefined]>([
  ['normal', '200', 1, undefined],
  ['normal', '200.01', 1, '红包金额不能超过200.00'],
  ['normal', '0.5', 1, '红包金额不能小于1.00'],
  ['normal', '0.5', 2, '红包数量不能超过1个'],
  ['cattle', '5', 5, undefined],
  ['cattle', '4.99', 6, '红包金额不能小于5.00'],
  ['cattle', '5', 2, '红包数量不能小于5'],
  ['cattle', '5', 11, '红包数量不能超过10'],
  ['thunder', '5', undefined, undefined],
  ['thunder', '4.99', undefined, '红包金额不能小于5.00'],
])('a %s packet of %s 元 in %s shares: %s', (kind, amount, quantity, fault) => {
  // Spreading undefined adds nothing, so the thunder drafts have no `quantity` member and skip the
  // quantity check.
  const draft = { kind, money: Money.fromText(amount), ...(quantity && { quantity }) };
  expect(findPacketFault(draft, RedPacketConfig.fromJson({}))).toBe(fault);
});

// A maximum of 0 sets no cap: 1.5 % of 1000 costs the full 15.00, while a maximum of 10 cuts it to
// 10.00. Fees are rounded to two decimals, 0.885 to 0.89 and 0.0001 to 0.00.
it.each([
  ['1000', 1.5, 0, '15.00'],
  ['1000', 1.5, 10, '10.00'],
  ['88.5', 1, 50, '0.89'],
  ['0.01', 1, 0, '0.00'],
  ['1000', 0, 10, '0.00'],
])('a transfer of %s 元 at %s %%, at most %s, costs %s', (amount, rate, most, fee) => {
  const fees = TransferFee.fromJson({ withdrawFeeRate: rate, maxWithdrawFee: most });
  expect(countTransferFee(Money.fromText(amount), fees).amount).toBe(fee);
});

describe('a red packet', () => {
  const now = 1_800_000_000_000;
  // The changes are spread last, so that a case can replace any member of this packet, which user
  // 17 sent.
  const create = (changes = {}) =>
    RedPacketInfo.fromJson({
      id: 7,
      uid: 17,
      quantity: 5,
      totalMoney: yuan('66.00'),
      packetType: { code: 10, descrip: '普通红包' },
      createdTime: now,
      expireTime: now + 1000,
      settlementState: { code: 0, descrip: '' },
      ...changes,
    });
  const thunder = { packetType: { code: 30, descrip: '扫雷红包' }, thunderNum: 0 };
  const taken = { totalReceivedQuantity: 4, totalReceivedMoney: Money.fromText('54.5') };

  // Expiry is a strict comparison, so with `expireTime` at now + 1000 the first expired
  // millisecond is now + 1001. Totals that haven't arrived show as "-". A thunder packet shows its
  // amounts only after expiry.
  it.each([
    ['before the answer', {}, {}, now, undefined, '已领取-/5个，共-/66.00元'],
    ['open', {}, taken, now, undefined, '已领取4/5个，共54.50/66.00元'],
    ['expired', {}, taken, now + 1001, '该红包已超过领取时间', '已领取4/5个，共54.50/66.00元'],
    ['thunder', thunder, taken, now, undefined, '已领取4/5个'],
    [
      'expired thunder',
      thunder,
      taken,
      now + 1001,
      '本包游戏已截止',
      '已领取4/5个，共54.50/66.00元',
    ],
  ])('%s shows what was taken', (_, changes, received, time, end, text) => {
    const result = { packet: create(changes), isFriendSender: false, ...received };
    expect(describePacketResult(result, time)).toEqual({ end, taken: text });
  });

  // An unknown quantity counts as 0, hence the waiting text. After expiry the sender gets the same
  // count as other readers.
  it('shows the sender whether the friend has taken the packet', () => {
    const packet = create({ quantity: 1 });
    const describeAt = (time: number, totalReceivedQuantity?: number) =>
      describePacketResult({ packet, isFriendSender: true, totalReceivedQuantity }, time).taken;
    expect(describeAt(now)).toBe('红包金额66.00元，等待对方领取');
    expect(describeAt(now, 1)).toBe('红包金额66.00元，对方已领取');
    expect(describeAt(now + 1001, 0)).toBe('已领取0/1个，共-/66.00元');
  });

  // At `expireTime` itself a packet can't be opened any more, although `describePacketResult`
  // calls it expired only one millisecond later.
  it.each([
    ['its sender, in a group', {}, '17', 'group', true],
    ['its sender, among friends', {}, '17', 'friend', false],
    ['a friend', {}, '18', 'friend', true],
    ['its sender, if it is a thunder packet', thunder, '17', 'group', false],
    ['others, if it is a thunder packet', thunder, '18', 'group', true],
    [
      'anybody once it is all taken',
      { settlementState: { code: 1, descrip: '' } },
      '18',
      'group',
      false,
    ],
    ['anybody a second time', { isReceived: true }, '18', 'group', false],
    ['anybody at the last moment', { expireTime: now }, '18', 'group', false],
  ] as const)('can be opened by %s', (_, changes, uid, relationType, canOpen) => {
    expect(canOpenPacket(create(changes), { uid, relationType }, now)).toBe(canOpen);
  });
});

// The text "x" and the number 5 are replaced by 50 and 100 on reading. Blank, "0" and repeated
// entries survive reading and are dropped only by `listChoices`, which falls back to the initial
// numbers when nothing remains.
it('offers each number of the presets once, and the initial ones if none is left', () => {
  const presets = QuickPresets.read({
    cattleMoneys: ['7', '', '0', '7', 'x', 5],
    cattleQuantitys: ['', '', '', ''],
  });
  expect(presets.cattleMoneys).toEqual(['7', '', '0', '7', '50', '100']);
  expect(QuickPresets.listChoices(presets, 'cattleMoneys')).toEqual([7, 50, 100]);
  expect(QuickPresets.listChoices(presets, 'cattleQuantitys')).toEqual([2, 3, 4, 5]);
  expect(presets.thunderPacketMoneys).toEqual(QuickPresets.initial.thunderPacketMoneys);
});
