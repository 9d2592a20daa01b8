/** The tabs in their order, led by the one whose place the platform names as its default, if there is such. */
export const putDefaultFirst = <T>(tabs: readonly T[], defaultTab: number): readonly T[] => [
  ...tabs.filter((_, place) => place === defaultTab),
  ...tabs.filter((_, place) => place !== defaultTab),
];
