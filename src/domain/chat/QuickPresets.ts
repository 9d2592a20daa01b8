/** What the quick sheets offer, as texts of digits; an entry can be empty. */
export type QuickPresets = Readonly<
  Record<'cattleMoneys' | 'cattleQuantitys' | 'thunderPacketMoneys', readonly string[]>
>;

const initial: QuickPresets = {
  cattleMoneys: ['2', '5', '10', '20', '50', '100'],
  cattleQuantitys: ['2', '3', '4', '5'],
  thunderPacketMoneys: ['10', '20', '50', '100', '200', '500'],
};

type Stored = Readonly<Partial<Record<keyof QuickPresets, unknown>>> | undefined;

/** A list that is damaged or has lost some entries is filled up with the initial ones. */
const readList = (stored: Stored, key: keyof QuickPresets) => {
  const list: unknown = stored?.[key];
  return initial[key].map((preset, place) => {
    const entry: unknown = Array.isArray(list) ? list[place] : undefined;
    return typeof entry === 'string' && /^\d{0,5}$/.test(entry) ? entry : preset;
  });
};

const listOffered = (presets: readonly string[]) => [
  ...new Set(presets.map(Number).filter((number) => number > 0)),
];

export const QuickPresets = {
  initial,

  /** Takes what the device has kept, if it has. */
  read: (stored: Stored): QuickPresets => ({
    cattleMoneys: readList(stored, 'cattleMoneys'),
    cattleQuantitys: readList(stored, 'cattleQuantitys'),
    thunderPacketMoneys: readList(stored, 'thunderPacketMoneys'),
  }),

  /** What can be chosen of a list: each number once, and the initial ones where none is left. */
  listChoices(presets: QuickPresets, key: keyof QuickPresets): readonly number[] {
    const offered = listOffered(presets[key]);
    return offered.length > 0 ? offered : listOffered(initial[key]);
  },
};
