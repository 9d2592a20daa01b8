import { useGesture } from '@use-gesture/react';
import { useRef, useState } from 'react';
import { useCloseDialog } from '../dialog/DialogContext';
import { openDialog } from '../dialog/openDialog';
import { Icon } from '../Icon';
import { iconDownload } from '../icons/common';
import styles from './ImagePreview.module.css';
import { NetworkPicture } from './NetworkPicture';
import { saveImage2Photo } from './saveImage2Photo';

interface View {
  readonly scale: number;
  readonly x: number;
  readonly y: number;
}

const scaleBounds = { min: 0.9, max: 3 };

/** Keeps the picture on the screen. */
const settle = ({ scale, x, y }: View): View => {
  const clamp = (shift: number, length: number) => {
    const most = (Math.max(scale - 1, 0) * length) / 2;
    return Math.min(Math.max(shift, -most), most);
  };
  return { scale, x: clamp(x, innerWidth), y: clamp(y, innerHeight) };
};

/** How long a picture keeps moving after a swipe, in milliseconds of its last speed. */
const throwTime = 150;

/** A picture in full screen. Two fingers zoom, one moves it, a tap closes it. */
const ImagePreview = ({ address }: { readonly address: string }) => {
  const close = useCloseDialog();
  const area = useRef<HTMLDivElement>(null);
  const [view, setView] = useState<View>({ scale: 1, x: 0, y: 0 });
  const [isHeld, setIsHeld] = useState(false);

  const show = (next: View, isDown: boolean) => {
    setIsHeld(isDown);
    setView(isDown ? next : settle(next));
  };

  useGesture(
    {
      onDrag: ({ tap, pinching, down, offset: [x, y], velocity, direction }) => {
        if (tap) return close();
        if (pinching) return;
        const rest = down ? 0 : throwTime;
        show(
          {
            scale: view.scale,
            x: x + velocity[0] * direction[0] * rest,
            y: y + velocity[1] * direction[1] * rest,
          },
          down,
        );
      },
      onPinch: ({ offset: [scale], origin, down, memo = { view, origin } }) => {
        // The point between the fingers stays in place.
        const growth = scale / memo.view.scale;
        const x = origin[0] - innerWidth / 2;
        const y = origin[1] - innerHeight / 2;
        const startX = memo.origin[0] - innerWidth / 2;
        const startY = memo.origin[1] - innerHeight / 2;
        show(
          {
            scale,
            x: x - growth * (startX - memo.view.x),
            y: y - growth * (startY - memo.view.y),
          },
          down,
        );
        return memo;
      },
    },
    {
      target: area,
      drag: { filterTaps: true, from: () => [view.x, view.y] },
      pinch: { from: () => [view.scale, 0], scaleBounds, rubberband: true },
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
