/** The in-app messages changed and their lists load again. */
export class RefreshMessageRecordEvent {}
