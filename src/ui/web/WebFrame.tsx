import { useEffect, useEffectEvent, useRef } from 'react';
import { networkErrorText } from '../../server/OapError';
import { ErrorPage } from '../page/ErrorPage';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import type { useWebFrame } from './useWebFrame';
import styles from './WebFrame.module.css';

interface Props {
  readonly frame: ReturnType<typeof useWebFrame>;
  readonly title: string;
  /** Called with each text that the shown page posts to the client. */
  readonly onMessage?: (text: string) => void;
}

/** Shows a page from outside, which can run but can't reach the client around it. */
export const WebFrame = ({ frame, title, onMessage }: Props) => {
  const { source, count, state } = frame;
  const element = useRef<HTMLIFrameElement>(null);

  // A page of the client's own origin must not act in its name; others keep theirs, and their storage with it.
  const address = 'html' in source ? '/frame.html' : source.address;
  const isOwn = new URL(address, location.href).origin === location.origin;

  const finish = () => {
    if ('html' in source && state !== 'shown')
      element.current?.contentWindow?.postMessage(source.html, '*');
    frame.finish();
  };

  const receive = useEffectEvent(({ source: sender, data }: MessageEvent<unknown>) => {
    if (sender === element.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => receive(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return (
    <div className={styles.place}>
      <iframe
        // A frame that is pointed elsewhere would leave its earlier pages in the way back.
        key={count}
        ref={element}
        src={address}
        title={title}
        className={styles.frame}
        hidden={state !== 'shown'}
        allow="autoplay"
        sandbox={`allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox ${isOwn ? '' : 'allow-same-origin'}`}
        onLoad={finish}
      />
      {state === 'loading' && <LoadingSpinKitWaveWidget />}
      {state === 'late' && (
        <ErrorPage text={networkErrorText} buttonText="刷新" callBack={frame.reload} />
      )}
    </div>
  );
};
