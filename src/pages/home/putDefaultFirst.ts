/** The tabs of contents in their order, led by the one that the platform names as its default, if there is such. */
export const putDefaultFirst = <T extends { readonly index: number }>(
  tabs: readonly T[],
  defaultTab: number,
): readonly T[] => [
  ...tabs.filter(({ index }) => index === defaultTab),
  ...tabs.filter(({ index }) => index !== defaultTab),
];
