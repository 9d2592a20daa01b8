/** The kinds of lottery. Each has a betting page, a set of rules and a catalogue of its own. */
export type LotteryFamily = 'SSC' | 'B11x5' | 'FC3D' | 'PK10' | 'K3' | 'HK6' | 'B28';

const families: ReadonlyMap<LotteryFamily, readonly number[]> = new Map([
  ['SSC', [1004, 1020, 1021, 1027, 1029, 1049, 1050, 1070, 1071, 1072, 1073, 1090]],
  ['B11x5', [1000, 1001, 1002, 1003, 1046]],
  ['FC3D', [1005, 1025, 1026]],
  ['PK10', [1010, 1028, 1035, 1042, 1047]],
  [
    'K3',
    [
      1014, 1030, 1031, 1032, 1033, 1036, 1037, 1038, 1039, 1040, 1041, 1043, 1044, 1059, 1060,
      1061, 1062,
    ],
  ],
  ['HK6', [1022, 1034, 1045, 1048, 1056, 1080, 1081]],
  ['B28', [1023, 1024]],
]);

export const LotteryFamily = {
  /** The family of a lottery, or undefined for one that can't be played here. */
  find: (lotteryId: number): LotteryFamily | undefined =>
    [...families].find(([, lotteryIds]) => lotteryIds.includes(lotteryId))?.[0],

  /** Whether the family's play modes are shown as two lists, official and 两面. */
  hasLianmian: (family: LotteryFamily): boolean =>
    ['SSC', 'B11x5', 'FC3D', 'PK10'].includes(family),
};
