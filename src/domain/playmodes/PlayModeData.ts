import { findLotteryFamily } from '../lottery/LotteryFamily';
import type { PlayMode } from './PlayMode';

/** Keeps the result at hand, because an `import()` of loaded code still resolves only after the next frame. */
const keep = (load: () => Promise<readonly PlayMode[]>) => {
  const catalogue = {
    loaded: undefined as readonly PlayMode[] | undefined,
    load: async (): Promise<readonly PlayMode[]> => {
      catalogue.loaded ??= await load();
      return catalogue.loaded;
    },
  };
  return catalogue;
};

/** The built-in catalogues by name. Each family is a file of its own, loaded on first use. */
export const PlayModeData = {
  SSC: keep(async () => (await import('./catalogues/SSC')).SSC),
  lhpl5: keep(async () => (await import('./catalogues/SSC')).lhpl5),
  qxssc: keep(async () => (await import('./catalogues/SSC')).qxssc),
  pl5: keep(async () => (await import('./catalogues/SSC')).pl5),
  HK6: keep(async () => (await import('./catalogues/HK6')).HK6),
  amhk6: keep(async () => (await import('./catalogues/HK6')).amhk6),
  wfhk6: keep(async () => (await import('./catalogues/HK6')).wfhk6),
  B11x5: keep(async () => (await import('./catalogues/B11x5')).B11x5),
  wf11x5: keep(async () => (await import('./catalogues/B11x5')).wf11x5),
  FC3D: keep(async () => (await import('./catalogues/FC3D')).FC3D),
  fc3d1: keep(async () => (await import('./catalogues/FC3D')).fc3d1),
  K3: keep(async () => (await import('./catalogues/K3')).K3),
  PK10: keep(async () => (await import('./catalogues/PK10')).PK10),
  B28: keep(async () => (await import('./catalogues/B28')).B28),
} satisfies Record<string, ReturnType<typeof keep>>;

/** Lotteries whose catalogue differs from that of their family. */
const ownCatalogues: Readonly<Record<number, keyof typeof PlayModeData>> = {
  1025: 'fc3d1',
  1026: 'fc3d1',
  1034: 'wfhk6',
  1046: 'wf11x5',
  1048: 'amhk6',
  1049: 'pl5',
  1050: 'lhpl5',
  1056: 'amhk6',
  1080: 'wfhk6',
  1081: 'wfhk6',
  1090: 'qxssc',
};

const findCatalogue = (lotteryId: number) => {
  const name = ownCatalogues[lotteryId] ?? findLotteryFamily(lotteryId);
  return name && PlayModeData[name];
};

/** Loads the play modes of a lottery, without odds. Empty for a lottery without a family. */
export const loadCatalogue = async (lotteryId: number): Promise<readonly PlayMode[]> =>
  findCatalogue(lotteryId)?.load() ?? [];

/** Returns the same play modes if their file has loaded. */
export const findLoadedCatalogue = (lotteryId: number) => findCatalogue(lotteryId)?.loaded;
