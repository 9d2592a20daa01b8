import { useEffect, useEffectEvent, useRef } from 'react';
import type { useWebFrame } from './useWebFrame';
import styles from './WebFrame.module.css';

/** How long a page may load before it is shown unfinished. */
const PATIENCE_MS = 10_000;

interface Props {
  readonly frame: ReturnType<typeof useWebFrame>;
  readonly title: string;
  /** Whether the page may run scripts. */
  readonly canRun?: boolean;
  /**
   * Accepts messages from any site, since games redirect between sites. Only for messages that can do no harm. Documents
   * have no site, so they need it too.
   */
  readonly hearsAnySite?: boolean;
  /**
   * Called with each text that the page posts to the client. Texts from other sites that its links open are ignored.
   */
  readonly onMessage?: (text: string) => void;
}

/** Loads an external page once. */
export const SandboxedFrame = ({
  frame,
  title,
  canRun = true,
  hearsAnySite = false,
  onMessage,
}: Props) => {
  const { source, state } = frame;
  const element = useRef<HTMLIFrameElement>(null);
  const isSent = useRef(false);

  const isDocument = 'html' in source;
  const address = isDocument ? '/frame.html' : source.address;
  const { origin } = new URL(address, location.href);
  // A page from the client's own origin gets the origin 'null', so that it can't act for the client. Others keep their
  // origin and their storage, as do the sites that a document leads to.
  const isOwn = !isDocument && origin === location.origin;

  const finish = () => {
    if (isDocument && !isSent.current) {
      isSent.current = true;
      // Only a page of the client's own origin can receive it.
      element.current?.contentWindow?.postMessage(source.html, '/');
    } else frame.finish();
  };

  const receive = useEffectEvent((event: MessageEvent<unknown>) => {
    // Frames inside the page, such as advertisements, are ignored.
    const isFromFrame = event.source === element.current?.contentWindow;
    const isFromSource = !isDocument && event.origin === (isOwn ? 'null' : origin);
    const isExpected = isFromFrame && (hearsAnySite || isFromSource);
    if (isExpected && typeof event.data === 'string') onMessage?.(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => receive(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  // The `load` event waits for every picture, so one that hangs would hide the page. The frame's document becomes
  // unreadable once another site's page has replaced the initial empty one.
  const showArrived = useEffectEvent(() => {
    if (!isOwn && state !== 'shown' && element.current?.contentDocument === null) frame.finish();
  });
  useEffect(() => {
    const timer = setInterval(() => showArrived(), PATIENCE_MS);
    return () => clearInterval(timer);
  }, []);

  return (
    <iframe
      ref={element}
      src={address}
      title={title}
      className={styles.frame}
      hidden={state !== 'shown'}
      allow={canRun ? 'autoplay' : ''}
      // A popup outside the sandbox would give a page of the client's own origin access to the client.
      sandbox={
        canRun
          ? `allow-scripts allow-forms allow-popups ${isOwn ? '' : 'allow-same-origin allow-popups-to-escape-sandbox'}`
          : ''
      }
      onLoad={finish}
    />
  );
};
