/** Closes an open confirm dialog as its cancel button does. */
export class CloseConfirmDialogEvent {}
