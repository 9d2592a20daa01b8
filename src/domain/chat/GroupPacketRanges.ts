/** The least and greatest amounts of a group's red packets as they were typed; null leaves one as it is. */
export type GroupPacketRanges = Readonly<
  Record<`${'min' | 'max'}${'Normal' | 'Cattle' | 'Thunder'}Money`, string | null>
>;
