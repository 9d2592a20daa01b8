/** Money of the member has stayed in the wallet of a game that is over. */
export class GameMoneyLeftEvent {}
