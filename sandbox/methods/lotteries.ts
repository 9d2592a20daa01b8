import { type Methods, open } from './method';

const lotteryIds = [
  1033, 1059, 1062, 1061, 1060, 1043, 1044, 1029, 1070, 1073, 1072, 1071, 1027, 1042, 1028, 1047,
  1080, 1081, 1034, 1022, 1056, 1048, 1045, 1050, 1046, 1023, 1025, 1026, 1049, 1090,
];

export const lotteryMethods: Methods = {
  'get.lottery.all': open([], () =>
    lotteryIds.map((lotteryId, index) => ({
      lotteryId,
      showIndex: true,
      isOpenToday: true,
      sort: index + 1,
    })),
  ),
};
