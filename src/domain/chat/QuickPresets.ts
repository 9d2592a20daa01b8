/** The choices of the quick sheets, as texts of digits. An entry can be empty. */
export type QuickPresets = Readonly<
  Record<'cattleMoneys' | 'cattleQuantitys' | 'thunderPacketMoneys', readonly string[]>
>;

const initial: QuickPresets = {
  cattleMoneys: ['2', '5', '10', '20', '50', '100'],
  cattleQuantitys: ['2', '3', '4', '5'],
  thunderPacketMoneys: ['10', '20', '50', '100', '200', '500'],
};

type Stored = Readonly<Partial<Record<keyof QuickPresets, unknown>>> | undefined;

/** Fills a damaged or incomplete list with the initial entries. */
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

  /** Reads the presets stored on the device, if any. */
  read: (stored: Stored): QuickPresets => ({
    cattleMoneys: readList(stored, 'cattleMoneys'),
    cattleQuantitys: readList(stored, 'cattleQuantitys'),
    thunderPacketMoneys: readList(stored, 'thunderPacketMoneys'),
  }),

  /** Returns each number of a list once, or the initial ones if the list is empty. */
  listChoices(presets: QuickPresets, key: keyof QuickPresets): readonly number[] {
    const offered = listOffered(presets[key]);
    return offered.length > 0 ? offered : listOffered(initial[key]);
  },
};
