/** The member has placed lottery bets or taken one back, or may have. */
export class BetsChangedEvent {}
