import { type ReactNode, useRef, useState } from 'react';
import { Icon } from '../Icon';
import { iconBack, iconPlus } from '../icons/common';
import { useLayer } from '../page/useLayer';
import styles from './CircularMenu.module.css';
import { type CircularMenuAlignment, circularMenuArcs, placeOnArc } from './circularMenuArcs';

interface ItemProps {
  /** What the button is called; it stands beside the picture, which says nothing. */
  readonly label: string;
  readonly icon: ReactNode;
  readonly onTap: () => void;
}

export const CircularMenuItem = ({ label, icon, onTap }: ItemProps) => (
  <button aria-label={label} className={styles.item} onClick={onTap} type="button">
    {icon}
    <span className={styles.caption}>{label}</span>
  </button>
);

interface Props {
  /** In the order of the arc; an empty one keeps its place free. */
  readonly items: readonly ReactNode[];
  readonly label: string;
  /** Where the knob sits in the area around it, and so on which side the items come out. */
  readonly alignment: CircularMenuAlignment;
  /** From the knob to every item, in pixels of the 1080-wide drawing. */
  readonly radius: number;
  /** Whether the closed knob lies half behind the right edge of the screen, so that it covers nothing. */
  readonly isTucked?: boolean;
  readonly toggleButtonOnPressed?: (isOpen: boolean) => void;
}

/**
 * A round knob whose items fly out along an arc around it and back again. A choice, the way back and a tap beside it close
 * it, too. Fills the area that it is put into.
 */
export const CircularMenu = ({
  items,
  label,
  alignment,
  radius,
  isTucked = false,
  toggleButtonOnPressed,
}: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const { x, y } = circularMenuArcs[alignment];
  const places = placeOnArc(alignment, items.length);
  const knob = useRef<HTMLButtonElement>(null);
  const isResting = isTucked && !isOpen;

  const toggle = () => {
    // The items can't keep the focus when they are out of reach.
    if (isOpen) knob.current?.focus({ preventScroll: true });
    setIsOpen(!isOpen);
    toggleButtonOnPressed?.(!isOpen);
  };
  useLayer(isOpen, toggle);

  return (
    <div className={styles.area}>
      {isOpen && (
        <button
          type="button"
          tabIndex={-1}
          aria-label="关闭"
          className={styles.beside}
          onClick={toggle}
        />
      )}
      <div
        className={isOpen ? `${styles.menu} ${styles.open}` : styles.menu}
        style={{
          left: `${x * 100}%`,
          top: `${y * 100}%`,
          transform: `translate(${-x * 100}%, ${-y * 100}%)`,
        }}
      >
        <button
          ref={knob}
          aria-expanded={isOpen}
          aria-label={label}
          className={styles.toggle}
          data-tucked={isResting}
          onClick={toggle}
          type="button"
        >
          <span className={styles.knob}>
            <Icon path={isResting ? iconBack : iconPlus} size={isResting ? 45 : 60} />
          </span>
        </button>
        {places.map((place, index) => {
          const way = `${(place.x * radius) / 100}rem, ${(place.y * radius) / 100}rem`;
          return (
            // biome-ignore lint/a11y/noStaticElementInteractions: the item in it is a button.
            // biome-ignore lint/a11y/useKeyWithClickEvents: the item in it is a button.
            <div
              className={styles.place}
              inert={!isOpen}
              // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place on the arc.
              key={index}
              onClick={toggle}
              style={
                isOpen ? { transform: `translate(${way}) rotate(360deg) scale(1)` } : undefined
              }
            >
              {items[index]}
            </div>
          );
        })}
      </div>
    </div>
  );
};
