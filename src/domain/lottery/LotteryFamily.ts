/** Lotteries of a family share a betting page, named after the family, and its rules. */
export type LotteryFamily = 'PK10' | 'K3' | 'B11x5' | 'SSC' | 'FC3D' | 'B28' | 'HK6';

const lotteryIds: Readonly<Record<LotteryFamily, readonly number[]>> = {
  PK10: [1010, 1028, 1035, 1042, 1047],
  K3: [
    1014, 1030, 1031, 1032, 1033, 1036, 1037, 1038, 1039, 1040, 1041, 1043, 1044, 1059, 1060, 1061,
    1062,
  ],
  B11x5: [1000, 1001, 1002, 1003, 1046],
  SSC: [1004, 1020, 1021, 1027, 1029, 1049, 1050, 1070, 1071, 1072, 1073, 1090],
  FC3D: [1005, 1025, 1026],
  B28: [1023, 1024],
  HK6: [1022, 1034, 1045, 1048, 1056, 1080, 1081],
};

const families = new Map(
  (Object.keys(lotteryIds) as LotteryFamily[]).flatMap((family) =>
    lotteryIds[family].map((id) => [id, family] as const),
  ),
);

export const findLotteryFamily = (lotteryId: number): LotteryFamily | undefined =>
  families.get(lotteryId);
