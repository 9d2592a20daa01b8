import { useEffect, useEffectEvent, useRef } from 'react';
import { errorMessage } from '../../server/OapError';
import { ErrorPage } from '../page/ErrorPage';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import { useLoad } from '../useLoad';
import styles from './WebFrame.module.css';

const timeLimit = 30_000;

/** A frame tells nobody that its page couldn't be fetched, so the same address is asked for beside it. */
const checkAddress = async (address: string) => {
  const rest = new AbortController();
  const answer = await fetch(address, { mode: 'no-cors', signal: rest.signal });
  rest.abort();
  if (answer.type !== 'opaque' && !answer.ok) throw new Error(`Status ${answer.status}`);
};

const loadFrame = async (frame: HTMLIFrameElement | null, address: string) => {
  const hasLoaded = new Promise((resolve, reject) => {
    frame?.addEventListener('load', resolve, { once: true });
    setTimeout(() => reject(new Error('No answer in time')), timeLimit);
  });
  if (frame) frame.src = address;
  await Promise.all([hasLoaded, checkAddress(address)]);
  return true;
};

interface Props {
  readonly title: string;
  readonly address: string;
  /** Called with each text that the shown page posts to the client. */
  readonly onMessage?: (text: string) => void;
}

/** Shows a page from outside, which can run but can't reach the client around it. */
export const WebFrame = ({ title, address, onMessage }: Props) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const load = useLoad(() => loadFrame(frame.current, address));

  // A page of the client's own origin must not act in its name; others keep theirs, and their storage with it.
  const { origin } = new URL(address);
  const isOwn = origin === location.origin;

  const receive = useEffectEvent(({ source, origin: sender, data }: MessageEvent<unknown>) => {
    const isFromPage =
      source === frame.current?.contentWindow && sender === (isOwn ? 'null' : origin);
    if (isFromPage && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => receive(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return (
    <div className={styles.place}>
      <iframe
        ref={frame}
        title={title}
        className={styles.frame}
        hidden={!load.value || load.isLoading}
        allow="autoplay"
        sandbox={`allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox ${isOwn ? '' : 'allow-same-origin'}`}
      />
      {load.isLoading && <LoadingSpinKitWaveWidget />}
      {load.error !== undefined && (
        <ErrorPage text={errorMessage(load.error)} buttonText="刷新" callBack={load.reload} />
      )}
    </div>
  );
};
