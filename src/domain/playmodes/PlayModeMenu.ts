import { findLotteryFamily } from '../lottery/LotteryFamily';
import type { PlayMode, SubPlayMode } from './PlayMode';

/** The position of a sub play mode in a list of play modes. */
export interface CheckedMenuIndex {
  readonly modeIndex: number;
  readonly subModeIndex: number;
}

export interface SubPlayModeMenu extends CheckedMenuIndex {
  readonly code: string;
  readonly name: string;
  readonly bonusText: string;
  /** An example throw. Only quick-three has one. */
  readonly diceFaces: readonly number[];
}

/** A group of the menu. The first one has no name. */
export interface PlayModeMenu {
  readonly name: string;
  readonly subPlayModeMenu: readonly SubPlayModeMenu[];
}

const dice: Readonly<Record<string, readonly [name: string, ...faces: number[]]>> = {
  hz_hz: ['和值', 1, 2, 3],
  sth_tx: ['三同号通选', 1, 1, 1],
  sth_dx: ['三同号单选', 1, 1, 1],
  sbth_bz: ['三不同号', 2, 3, 5],
  slh_tx: ['三连号通选', 1, 2, 3],
  eth_fx: ['二同号复选', 1, 1, 3],
  eth_dx: ['二同号单选', 1, 1, 3],
  ebth_bz: ['二不同号', 1, 4, 4],
};

/** Empty until the server has sent the odds. */
const writeOdds = (sub: SubPlayMode): string => {
  if (sub.bonusType !== 3) return sub.bonus > 0 ? String(sub.bonus) : '';
  const odds = sub.selectRowList[0]?.rowBars.flatMap(({ bonus }) => bonus || []) ?? [];
  return odds.length > 0 ? `${Math.min(...odds)}-${Math.max(...odds)}` : '';
};

const listEnabled = (
  { subPlayModelList }: PlayMode,
  modeIndex: number,
): readonly SubPlayModeMenu[] =>
  subPlayModelList.flatMap((sub, subModeIndex) => {
    const { code, name, disable } = sub;
    const entry = { code, name, modeIndex, subModeIndex, bonusText: writeOdds(sub), diceFaces: [] };
    return disable ? [] : [entry];
  });

export const PlayModeMenu = {
  /** Builds the menu: first all play modes with a single choice in one group, then a group for each other play mode. */
  flatPlayModeList: (list: readonly PlayMode[]): readonly PlayModeMenu[] => {
    const groups = list.map((playMode, modeIndex) => ({
      name: playMode.name,
      subPlayModeMenu: listEnabled(playMode, modeIndex),
    }));
    const isSingle = (group: PlayModeMenu) => group.subPlayModeMenu.length === 1;
    const singles = groups.filter(isSingle).flatMap((group) =>
      group.subPlayModeMenu.map((entry) => ({
        ...entry,
        name: entry.name === group.name ? entry.name : group.name + entry.name,
      })),
    );
    return [{ name: '', subPlayModeMenu: singles }, ...groups.filter((group) => !isSingle(group))];
  },

  flatK3PlayModeList: (list: readonly PlayMode[]): readonly SubPlayModeMenu[] =>
    list.flatMap(listEnabled).map((entry) => {
      const [name, ...diceFaces] = dice[entry.code] ?? [entry.name];
      return { ...entry, name, diceFaces };
    }),

  /** The initial selection of a list. */
  resolvCheckedMenuIndex: (list: readonly PlayMode[]): CheckedMenuIndex => {
    for (const [modeIndex, playMode] of list.entries()) {
      const subModeIndex = playMode.subPlayModelList.findIndex((sub) => sub.check);
      if (playMode.check && subModeIndex >= 0) return { modeIndex, subModeIndex };
    }
    return { modeIndex: 0, subModeIndex: 0 };
  },

  /** Whether a lottery has two lists of play modes: official and 两面. */
  hasLianmian: (lotteryId: number): boolean =>
    ['SSC', 'B11x5', 'FC3D', 'PK10'].includes(findLotteryFamily(lotteryId) ?? ''),

  /**
   * Splits the play modes into both lists. Without a 两面 list, all are official: the "lm" of Mark Six is an ordinary
   * play mode.
   */
  resolvOfficialLianmian: (list: readonly PlayMode[], lotteryId: number) => {
    const code = PlayModeMenu.hasLianmian(lotteryId) ? 'lm' : undefined;
    return {
      officialList: list.filter((playMode) => playMode.code !== code),
      lianmianList: list.filter((playMode) => playMode.code === code),
    };
  },
};
