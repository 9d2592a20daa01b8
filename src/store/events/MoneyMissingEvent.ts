/** After a payment the balance has gone down by more than it cost. */
export class MoneyMissingEvent {}
