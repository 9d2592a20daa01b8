/** The member has taken back a lottery bet, or has tried to. */
export class BetCancelledEvent {}
