/** The member has placed lottery bets or taken one back, or may have, or bets have a result. */
export class BetsChangedEvent {}
