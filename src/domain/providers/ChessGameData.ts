interface GameInfo {
  /** Name of the picture, or of the folder with its frames. */
  readonly icon: string;
  readonly name: string;
  readonly gameType: number;
  readonly animationIcon?: true;
}

const games: readonly GameInfo[] = [
  { gameType: 2, icon: 'qznn', name: '抢庄牛牛', animationIcon: true },
  { gameType: 4, icon: 'brnn', name: '百人牛牛', animationIcon: true },
  { gameType: 17, icon: 'fqzs', name: '飞禽走兽', animationIcon: true },
  { gameType: 15, icon: 'hlsb', name: '欢乐骰宝', animationIcon: true },
  { gameType: 5, icon: 'lhd', name: '龙虎斗', animationIcon: true },
  { gameType: 11, icon: 'bjl', name: '百家乐', animationIcon: true },
  { gameType: 16, icon: 'bcbm', name: '奔驰宝马', animationIcon: true },
  { gameType: 7, icon: 'hhdz', name: '红黑大战', animationIcon: true },
  { gameType: 3, icon: 'ddz', name: '斗地主' },
  { gameType: 6, icon: 'pdk', name: '跑得快' },
  { gameType: 18, icon: 'dbl', name: '大菠萝' },
  { gameType: 9, icon: 'erqs', name: '二人雀神' },
];

/** The card games of the host's engine, in display order. */
export const ChessGameData = {
  /** By the game's number in the engine and on the server. */
  gameInfoMap: new Map(games.map((game) => [game.gameType, game])),
};
