/** Closes the open bet confirmation. */
export class CloseBuyConfirmDialogEvent {}

/** Closes the play-mode menu of the betting page. */
export class ClosePlayModeMenuEvent {}

/** Closes the assistant menu of the betting page. */
export class ClosePlayHelpMenuEvent {}

/** The table of recent draws loads again. */
export class RefreshLatelyLotteryResultEvent {
  constructor(readonly lotteryId: number) {}
}

/** Closes the table of recent draws. */
export class CloseLatelyLotteryResultEvent {}
