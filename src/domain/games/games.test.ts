/*
 * Checks that bets and reports come out in one shape although the sources differ in field names
 * and in how they write numbers. Raw objects go through the `fromJson` readers, and only the
 * members of interest are compared.
 */
import { describe, expect, it } from 'vitest';
import { GameReport } from '../reports/GameReport';
import { ChessGameBet } from './ChessGameBet';
import { GameBet } from './GameBet';
import { SboBet } from './SboBet';

const five = { cent: 5000, amount: '5.00' };

describe('bets with outside providers', () => {
  it('are read alike whatever the provider calls their fields', () => {
    const common = { gameType: 'BAC', betAmount: five, userName: 'u' };
    const ag = { billNo: 12, betTime: 7, netAmount: five, gameInfo: { gameName: '百家乐' } };
    expect(GameBet.fromJson({ ...common, ...ag })).toMatchObject({
      billNo: '12',
      gameName: '百家乐',
      netAmount: { amount: '5.00' },
    });
    // Without `gameInfo` the name falls back to the code "BAC", and without `payoff` the net
    // amount is zero.
    expect(
      GameBet.fromBBliveJson({ ...common, wagersId: '12', wagersDate: 7, roundNo: 3 }),
    ).toMatchObject({
      billNo: '12',
      betTime: 7,
      gameName: 'BAC',
      roundNo: '3',
      netAmount: { amount: '0.00' },
      userName: 'u',
    });
  });

  // Only the part after the last underscore is kept. A null result reads as an empty text, which
  // `Number` turns into 0.
  it.each([
    ['a_b_123', { amount: -20 }, '123', -20],
    ['123', { amount: '35.5' }, '123', 35.5],
    [null, null, '', 0],
  ])('have the number and the result of an SBO bet: %s', (billNo, netAmount, number, result) => {
    expect(SboBet.fromJson({ betTime: 1, billNo, netAmount })).toMatchObject({
      billNo: number,
      netAmount: result,
    });
  });

  // The plain number 5000 and the money object both mean 5.00.
  it.each([[5000], [five]])(
    'accept amounts of card games as thousandths or as money: %j',
    (inputMoney) => {
      expect(ChessGameBet.fromJson({ createTime: 1, inputMoney })).toMatchObject({
        inputMoney: { amount: '5.00' },
        costMoney: { amount: '0.00' },
      });
    },
  );

  // Texts stay as sent, so "1.5" isn't padded, while the number -3.5 gets two decimals and 0.125
  // keeps its third.
  it('are summed in reports of texts and of numbers', () => {
    const report = { totalIncomeMoney: '1.5', donateFee: -3.5, totalWinningMoney: 0.125 };
    expect(GameReport.fromJson(report)).toMatchObject({
      totalIncomeMoney: '1.5',
      donateFee: '-3.50',
      totalWinningMoney: '0.125',
      totalOfferMoney: '0.00',
    });
  });
});
