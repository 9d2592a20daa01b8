interface GameInfo {
  readonly name: string;
  readonly gameType: number;
  readonly hasOpeningHours?: true;
}

const games: readonly GameInfo[] = [
  { gameType: 2, name: '抢庄牛牛' },
  { gameType: 4, name: '百人牛牛' },
  { gameType: 17, name: '飞禽走兽' },
  { gameType: 15, name: '欢乐骰宝' },
  { gameType: 5, name: '龙虎斗' },
  { gameType: 11, name: '百家乐' },
  { gameType: 16, name: '奔驰宝马' },
  { gameType: 7, name: '红黑大战' },
  { gameType: 3, name: '斗地主', hasOpeningHours: true },
  { gameType: 6, name: '跑得快', hasOpeningHours: true },
  { gameType: 18, name: '大菠萝', hasOpeningHours: true },
  { gameType: 9, name: '二人雀神', hasOpeningHours: true },
];

/** The card games of the host's engine, in display order. */
export const ChessGameData = {
  /** By the game's number in the engine and on the server. */
  gameInfoMap: new Map(games.map((game) => [game.gameType, game])),
};
