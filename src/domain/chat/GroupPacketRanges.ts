/** The minimum and maximum amounts of a group's red packets, as typed. null leaves a limit unchanged. */
export type GroupPacketRanges = Readonly<
  Record<`${'min' | 'max'}${'Normal' | 'Cattle' | 'Thunder'}Money`, string | null>
>;
