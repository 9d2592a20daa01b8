import type { IboBet } from '../../../domain/games/IboBet';
import type { RecordTexts } from '../../../ui/rows/RecordRow';
import { writeStake } from './writeStake';

/** Describes a sports bet with IBO, without its outcome and owner. */
export const describeIboBet = (bet: IboBet): RecordTexts => ({
  caption: `交易单序号：${bet.id}`,
  time: bet.adddate,
  name: bet.gameName,
  detail: `${bet.tnameHome || '未知'},${bet.tnameAway || '未知'}`,
  money: writeStake(bet.gold.amount),
});
