import type { SubPlayMode } from '../../../domain/playmodes/PlayMode';

/** Returns the odds for the end of the rule text. Empty if the odds are unknown or stand on the bars. */
export const writeOddsNote = ({
  code,
  bonus,
  bonusType,
  carrierType,
}: Pick<SubPlayMode, 'code' | 'bonus' | 'bonusType' | 'carrierType'>): string => {
  if (bonus <= 0) return '';
  if (bonusType === 1) return `赔${bonus}倍`;
  if (bonusType !== 2 || !/[AB]$/.test(carrierType)) return '';
  if (code === 'lm_sze') return `赔${bonus}~100.0倍`;
  if (code === 'lm_ezt') return `赔33.0~${bonus}倍`;
  return `约赔${bonus}倍`;
};
