/** The current and previous draw of a lottery are in the store. */
export class ExpectIsRefreshedEvent {
  constructor(
    readonly lotteryId: number,
    readonly lotteryCode: string,
    readonly previousExpect: string,
    readonly previousShortExpect: string,
    readonly currentExpect: string,
    readonly currentShortExpect: string,
  ) {}
}
