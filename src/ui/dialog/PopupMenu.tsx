import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import styles from './PopupMenu.module.css';
import { placePopupMenu } from './placePopupMenu';

interface Props {
  readonly anchor: DOMRect;
  readonly items: readonly string[];
  readonly columns: number;
  readonly onChoose: (item: string) => void;
  /** Called when the user touches anything else or types. */
  readonly onLeave: () => void;
}

export const PopupMenu = ({ anchor, items, columns, onChoose, onLeave }: Props) => {
  const menu = useRef<HTMLFieldSetElement>(null);
  const leave = useEffectEvent((event: Event) => {
    if (event.target instanceof Node && !menu.current?.contains(event.target)) onLeave();
  });

  useEffect(() => {
    // Ignores the input event that the boxes for a code dispatch when they get the focus.
    const listen = (event: Event) => event.isTrusted && leave(event);
    document.addEventListener('pointerdown', listen, true);
    document.addEventListener('input', listen, true);
    return () => {
      document.removeEventListener('pointerdown', listen, true);
      document.removeEventListener('input', listen, true);
    };
  }, []);

  useLayoutEffect(() => {
    const box = menu.current;
    if (!box) return;
    const { x, y, isAbove, arrowX } = placePopupMenu({
      anchor,
      width: box.offsetWidth,
      height: box.offsetHeight,
      screenWidth: innerWidth,
      insetTop: Number.parseFloat(getComputedStyle(box).scrollMarginTop),
    });
    box.dataset.above = String(isAbove);
    box.style.left = `${x}px`;
    box.style.top = `${y}px`;
    box.style.setProperty('--arrow', `${arrowX - x}px`);
  }, [anchor]);

  return (
    <fieldset
      ref={menu}
      className={styles.menu}
      style={{ gridTemplateColumns: `repeat(${columns}, 1fr)` }}
      // Keeps the focus in the field for which the menu opened.
      onMouseDown={(event) => event.preventDefault()}
    >
      {items.map((item, index) => (
        <button
          key={item}
          type="button"
          data-first={index % columns === 0}
          onClick={() => onChoose(item)}
        >
          {item}
        </button>
      ))}
    </fieldset>
  );
};
