/** The member has read an in-app message, or all of them. */
export class RefreshMessageRecordEvent {
  constructor(readonly readId?: string) {}
}
