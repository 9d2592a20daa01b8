declare var hostShell: import('./HostShell').ShellBridge | undefined;
declare var Capacitor: { getPlatform(): string; isNativePlatform(): boolean } | undefined;

/** The request for the platform server's address, sent by index.html before the client's code has loaded. */
declare var firstRequest:
  | {
      readonly address: string;
      readonly answer: Promise<{ readonly status: number; readonly text: string }>;
    }
  | undefined;
