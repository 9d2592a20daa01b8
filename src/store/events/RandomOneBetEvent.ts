/** The cart asks the open betting page of a lottery for one random bet. */
export class RandomOneBetEvent {
  constructor(
    readonly lotteryId: number,
    readonly lotteryCode: string,
  ) {}
}
