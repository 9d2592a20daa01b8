import { useGesture } from '@use-gesture/react';
import { useRef, useState } from 'react';
import { useCloseDialog } from '../dialog/DialogContext';
import { openDialog } from '../dialog/openDialog';
import { Icon } from '../Icon';
import { iconDownload } from '../icons/common';
import styles from './ImagePreview.module.css';
import { NetworkPicture } from './NetworkPicture';
import { saveImage2Photo } from './saveImage2Photo';

const unmoved = { scale: 1, x: 0, y: 0 };
const smallest = 0.9;
const largest = 3;

/** A picture over the whole screen. Two fingers scale it, one moves it, a tap closes it. */
const ImagePreview = ({ address }: { readonly address: string }) => {
  const close = useCloseDialog();
  const area = useRef<HTMLDivElement>(null);
  const [view, setView] = useState(unmoved);
  const [isHeld, setIsHeld] = useState(false);

  /** How far the picture can be moved before its edge comes into view. */
  const limit = (length: number) => (Math.max(view.scale - 1, 0) * length) / 2;

  useGesture(
    {
      onDrag: ({ tap, pinching, offset: [x, y], down }) => {
        if (tap) close();
        if (pinching || tap) return;
        setIsHeld(down);
        setView({ ...view, x, y });
      },
      onPinch: ({ offset: [scale], origin, down, memo = { view, origin } }) => {
        const growth = scale / memo.view.scale;
        setIsHeld(down);
        // What lies between the fingers stays there.
        setView({
          scale,
          x: origin[0] - innerWidth / 2 - growth * (memo.origin[0] - innerWidth / 2 - memo.view.x),
          y:
            origin[1] - innerHeight / 2 - growth * (memo.origin[1] - innerHeight / 2 - memo.view.y),
        });
        return memo;
      },
    },
    {
      target: area,
      drag: {
        filterTaps: true,
        from: () => [view.x, view.y],
        rubberband: true,
        bounds: () => ({
          left: -limit(innerWidth),
          right: limit(innerWidth),
          top: -limit(innerHeight),
          bottom: limit(innerHeight),
        }),
      },
      pinch: {
        from: () => [view.scale, 0],
        scaleBounds: { min: smallest, max: largest },
        rubberband: true,
      },
    },
  );

  return (
    <div className={styles.preview}>
      <div ref={area} className={styles.area}>
        <div
          className={`${styles.moved} ${isHeld ? '' : styles.free}`}
          style={{ transform: `translate(${view.x}px, ${view.y}px) scale(${view.scale})` }}
        >
          <NetworkPicture src={address} alt="图片" fit="contain" className={styles.picture} />
        </div>
      </div>
      <button
        type="button"
        aria-label="保存图片"
        className={styles.save}
        onClick={() => saveImage2Photo(address)}
      >
        <Icon path={iconDownload} size={96} />
      </button>
    </div>
  );
};

export const openImagePreview = (address: string) =>
  openDialog(<ImagePreview address={address} />, { label: '图片', frame: 'none' });
