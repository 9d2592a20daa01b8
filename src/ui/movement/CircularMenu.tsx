import { type ReactNode, useRef, useState } from 'react';
import { Icon } from '../Icon';
import { iconBack, iconPlus } from '../icons/common';
import { Backdrop } from '../page/Backdrop';
import { useLayer } from '../page/useLayer';
import styles from './CircularMenu.module.css';
import { type CircularMenuAlignment, circularMenuArcs, placeOnArc } from './circularMenuArcs';

interface ItemProps {
  /** The name and the caption. */
  readonly label: string;
  readonly icon: ReactNode;
  readonly onPress: () => void;
}

export const CircularMenuItem = ({ label, icon, onPress }: ItemProps) => (
  <button aria-label={label} className={styles.item} onClick={onPress} type="button">
    {icon}
    <span className={styles.caption}>{label}</span>
  </button>
);

interface Props {
  /** In the order of the arc. An empty item leaves a gap. */
  readonly items: readonly ReactNode[];
  readonly label: string;
  /** Where the knob sits in the menu's area. The items fly out to the opposite side. */
  readonly alignment: CircularMenuAlignment;
  /** The distance between the knob and the items, in pixels of the 1080-wide drawing. */
  readonly radius: number;
  /** Whether the closed knob is a narrow tab at the right edge of the screen. */
  readonly isTucked?: boolean;
  readonly toggleButtonOnPressed?: (isOpen: boolean) => void;
}

/** A round knob whose items fly out along an arc. It fills its container. */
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
    // The items are about to become inert.
    if (isOpen) knob.current?.focus({ preventScroll: true });
    setIsOpen(!isOpen);
    toggleButtonOnPressed?.(!isOpen);
  };
  useLayer(isOpen, toggle);

  return (
    <div className={styles.area}>
      {isOpen && <Backdrop className={styles.beside} onPress={toggle} />}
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
            <Icon path={isResting ? iconBack : iconPlus} size={isResting ? 36 : 60} />
          </span>
        </button>
        {places.map((place, index) => {
          const way = `${(place.x * radius) / 100}rem, ${(place.y * radius) / 100}rem`;
          return (
            // biome-ignore lint/a11y/noStaticElementInteractions: the item inside is a button.
            // biome-ignore lint/a11y/useKeyWithClickEvents: the item inside is a button.
            <div
              className={styles.place}
              inert={!isOpen}
              // biome-ignore lint/suspicious/noArrayIndexKey: items are identified by their place on the arc.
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
