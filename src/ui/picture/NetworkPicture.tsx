import { type ComponentProps, useEffect, useState } from 'react';
import { useIsSeen } from '../page/Kept';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import failedPicture from '../pictures/load_image_fail.svg';
import styles from './NetworkPicture.module.css';

/** 64 MB once decoded. A file of 1 MB can decode to 1 GB and crash the tab. */
const MOST_PIXELS = 16_000_000;

interface Props extends Omit<ComponentProps<'img'>, 'onLoad' | 'onError'> {
  readonly src: string;
  readonly alt: string;
  readonly fit?: 'fill' | 'contain' | 'cover';
}

type State = 'loading' | 'shown' | 'failed' | 'oversized';

/** A picture from the network with a loading view and placeholders. The caller sets the size of its box. */
export const NetworkPicture = ({ src, alt, fit = 'fill', className = '', ...rest }: Props) => {
  const [ended, setEnded] = useState<{ readonly src: string; readonly state: State }>();
  const findState = (): State => {
    // Without an address the browser fires no event.
    if (!src) return 'failed';
    return ended?.src === src ? ended.state : 'loading';
  };
  const state = findState();

  // Retries a failed picture when its page is shown again or the device is back online.
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    const retry = () => setEnded((last) => (last?.state === 'failed' ? undefined : last));
    retry();
    addEventListener('online', retry);
    return () => removeEventListener('online', retry);
  }, [isSeen]);

  /** The browser knows the size from the first bytes, also across origins, and decodes only what is rendered. */
  const checkSize = ({ naturalWidth, naturalHeight }: HTMLImageElement) =>
    setEnded({ src, state: naturalWidth * naturalHeight > MOST_PIXELS ? 'oversized' : 'shown' });

  return (
    <div className={`${styles.box} ${className}`}>
      {state === 'oversized' ? (
        <p className={styles.cover}>图片太大，无法显示</p>
      ) : (
        <img
          {...rest}
          // A new element, so that the last picture disappears at once.
          key={src}
          src={state === 'failed' ? failedPicture : src}
          alt={alt}
          hidden={state === 'loading'}
          className={styles.picture}
          style={{ objectFit: fit }}
          onLoad={({ currentTarget }) => state === 'loading' && checkSize(currentTarget)}
          onError={() => setEnded({ src, state: 'failed' })}
        />
      )}
      {state === 'loading' && (
        <div className={styles.cover}>
          <LoadingSpinKitWaveWidget text="图片加载中，请稍后..." />
        </div>
      )}
    </div>
  );
};
