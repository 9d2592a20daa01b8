import { findWave, type Wave } from '../../domain/lottery/findWave';
import { findLotteryFamily } from '../../domain/lottery/LotteryFamily';
import type { OpenCodeSplit } from '../../domain/lottery/OpenCodeSplit';

const colors: Readonly<Record<Wave, string>> = {
  red: '#F44336',
  blue: '#2196F3',
  green: '#4CAF50',
};
const grey = '#9E9E9E';

const raceColors: Readonly<Record<string, string>> = {
  '01': '#E6DE00',
  '02': '#0092DD',
  '03': '#4B4B4B',
  '04': '#FF7600',
  '05': '#17E2E5',
  '06': '#97509F',
  '07': '#BFBFBF',
  '08': '#FF2600',
  '09': '#780B00',
  '10': '#3771DE',
};

/** In a 28 draw, the sum follows the three numbers and the signs between them. */
const SUM_POSITION = 6;

const getSumColor = (sum: string | undefined): string => {
  if (['0', '13', '14', '27'].includes(sum ?? '')) return grey;
  return colors[findWave('B28', sum) ?? 'blue'];
};

/** Returns the platform's colour of a ball, or undefined for a sign between balls. */
export const getBallColor = (
  lotteryId: number,
  { isNumber, value }: OpenCodeSplit,
  position: number,
): string | undefined => {
  const family = findLotteryFamily(lotteryId);
  if (family === 'SSC') return colors.red;
  if (!isNumber) return undefined;
  if (family === 'PK10') return raceColors[value ?? ''];
  if (family === 'HK6') return colors[findWave('HK6', value) ?? 'blue'];
  if (family !== 'B28') return colors.blue;
  return position === SUM_POSITION ? getSumColor(value) : colors.red;
};
