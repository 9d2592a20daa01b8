/** The store has new draws of a lottery: the current and the previous one. */
export class ExpectIsRefreshedEvent {
  constructor(readonly lotteryId: number) {}
}
