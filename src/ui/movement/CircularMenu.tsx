import { type ReactNode, useState } from 'react';
import { Icon } from '../Icon';
import { iconPlus } from '../icons/common';
import styles from './CircularMenu.module.css';
import { type CircularMenuAlignment, circularMenuArcs, placeOnArc } from './circularMenuArcs';

interface ItemProps {
  /** What the button is called; its picture says nothing. */
  readonly label: string;
  readonly icon: ReactNode;
  readonly onTap: () => void;
}

export const CircularMenuItem = ({ label, icon, onTap }: ItemProps) => (
  <button aria-label={label} className={styles.item} onClick={onTap} type="button">
    {icon}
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
  readonly toggleButtonOnPressed?: (isOpen: boolean) => void;
}

/** A round knob whose items fly out along an arc around it and back again. Fills the area that it is put into. */
export const CircularMenu = ({ items, label, alignment, radius, toggleButtonOnPressed }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const { x, y } = circularMenuArcs[alignment];
  const places = placeOnArc(alignment, items.length);

  const toggle = () => {
    setIsOpen(!isOpen);
    toggleButtonOnPressed?.(!isOpen);
  };

  return (
    <div className={styles.area}>
      <div
        className={isOpen ? `${styles.menu} ${styles.open}` : styles.menu}
        style={{
          left: `${x * 100}%`,
          top: `${y * 100}%`,
          transform: `translate(${-x * 100}%, ${-y * 100}%)`,
        }}
      >
        {places.map((place, index) => {
          const way = `${(place.x * radius) / 100}rem, ${(place.y * radius) / 100}rem`;
          return (
            <div
              className={styles.place}
              inert={!isOpen}
              // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place on the arc.
              key={index}
              style={
                isOpen ? { transform: `translate(${way}) rotate(360deg) scale(1)` } : undefined
              }
            >
              {items[index]}
            </div>
          );
        })}
        <button
          aria-expanded={isOpen}
          aria-label={label}
          className={styles.toggle}
          onClick={toggle}
          type="button"
        >
          <span className={styles.knob}>
            <Icon path={iconPlus} size={60} />
          </span>
        </button>
      </div>
    </div>
  );
};
