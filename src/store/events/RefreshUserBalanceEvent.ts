/** The balance may have changed or is about to be shown. */
export class RefreshUserBalanceEvent {}
