/** Some of the member's open lottery bets have a result. */
export class BetsDrawnEvent {}
