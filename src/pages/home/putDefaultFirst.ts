/** Moves the tab at the platform's default position to the front, if it exists. */
export const putDefaultFirst = <T>(tabs: readonly T[], defaultTab: number): readonly T[] => [
  ...tabs.filter((_, place) => place === defaultTab),
  ...tabs.filter((_, place) => place !== defaultTab),
];
