/** The host shell has something to tell the member about its games. */
export class HostNoteEvent {
  constructor(readonly text: string) {}
}
