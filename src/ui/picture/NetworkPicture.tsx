import { type ComponentProps, useEffect, useState } from 'react';
import { useIsSeen } from '../page/Kept';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import failedPicture from '../pictures/load_image_fail.svg';
import styles from './NetworkPicture.module.css';

interface Props extends Omit<ComponentProps<'img'>, 'onLoad' | 'onError'> {
  readonly src: string;
  readonly alt: string;
  readonly fit?: 'fill' | 'contain' | 'cover';
}

interface LoadState {
  readonly src: string;
  readonly hasFailed: boolean;
}

/** A picture from the network, with what stands in its place until it is there. Its box has the size from outside. */
export const NetworkPicture = ({ src, alt, fit = 'fill', className = '', ...rest }: Props) => {
  const [ended, setEnded] = useState<LoadState>();
  const isLoading = ended?.src !== src;
  const hasFailed = !isLoading && ended.hasFailed;

  // What couldn't be fetched gets another try when its page or the connection comes back.
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    const retry = () => setEnded((last) => (last?.hasFailed ? undefined : last));
    retry();
    addEventListener('online', retry);
    return () => removeEventListener('online', retry);
  }, [isSeen]);

  return (
    <div className={`${styles.box} ${className}`}>
      <img
        {...rest}
        // A new address must not show the last picture.
        key={src}
        src={hasFailed ? failedPicture : src}
        alt={alt}
        className={styles.picture}
        style={{ objectFit: fit, opacity: isLoading ? 0 : 1 }}
        onLoad={() => isLoading && setEnded({ src, hasFailed: false })}
        onError={() => setEnded({ src, hasFailed: true })}
      />
      {isLoading && (
        <div className={styles.loading}>
          <LoadingSpinKitWaveWidget text="图片加载中，请稍后..." />
        </div>
      )}
    </div>
  );
};
