import type { ChatTransferMoney } from '../../domain/chat/ChatTransferMoney';

/** A money-transfer bubble was tapped. */
export class ShowTransferMoneyEvent {
  constructor(
    readonly transferMoney: ChatTransferMoney,
    readonly uuid: string,
  ) {}
}
