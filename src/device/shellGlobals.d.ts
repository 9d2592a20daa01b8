/** The bridge that the native shell defines before the client starts. */
interface ShellBridge {
  /** Calls a method of the shell with one argument and returns its answer. */
  invoke(channel: string, method: string, argument: unknown): Promise<unknown>;
  /** Passes on all events of one of the shell's channels. */
  listen(channel: string, handle: (event: unknown) => void): void;
}

declare var hostShell: ShellBridge | undefined;
declare var Capacitor: { getPlatform(): string; isNativePlatform(): boolean } | undefined;

/** The request for the platform server's address, sent by index.html before the client's code has loaded. */
declare var firstRequest:
  | {
      readonly address: string;
      readonly answer: Promise<{ readonly status: number; readonly text: string }>;
    }
  | undefined;
