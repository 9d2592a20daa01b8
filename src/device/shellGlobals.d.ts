/** What the native shell puts on the page before the client starts. */
interface ShellBridge {
  /** Calls a host method with one argument; the host's one answer comes back. */
  invoke(channel: string, method: string, argument: unknown): Promise<unknown>;
  /** Events and messages of a named host channel. */
  listen(channel: string, handle: (event: unknown) => void): void;
}

declare var hostShell: ShellBridge | undefined;
declare var Capacitor: { getPlatform(): string; isNativePlatform(): boolean } | undefined;

/** The question for the platform server's address that the page has asked before the client's code came. */
declare var firstQuestion:
  | { readonly address: string; readonly answer: Promise<Response> }
  | undefined;
