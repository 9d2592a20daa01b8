import { useEffect, useEffectEvent } from 'react';
import { openLayer } from '../../../navigation/layers';
import { eventBus } from '../../../store/eventBus';
import { ClosePlayHelpMenuEvent } from '../../../store/events/BuyPageCloseEvent';
import { Icon, type IconPath } from '../../../ui/Icon';
import styles from './HelpMenu.module.css';

interface Props<Name extends string> {
  readonly entries: readonly {
    readonly name: Name;
    readonly text: string;
    readonly icon: IconPath;
  }[];
  readonly onPressed: (name: Name) => void;
  readonly onClose: () => void;
}

/** A list of ways out, in the upper right corner of the area that it is put into. A tap beside it closes it. */
export const HelpMenu = <Name extends string>({ entries, onPressed, onClose }: Props<Name>) => {
  const close = useEffectEvent(onClose);
  useEffect(() => openLayer(() => close()), []);
  useEffect(() => eventBus.listen(ClosePlayHelpMenuEvent, () => close()), []);
  return (
    <nav className={styles.area}>
      <button type="button" className={styles.beside} aria-label="关闭" onClick={onClose} />
      <ul className={styles.menu}>
        {entries.map(({ name, text, icon }) => (
          <li key={name}>
            <button type="button" onClick={() => onPressed(name)}>
              <Icon path={icon} look="tinted" />
              {text}
            </button>
          </li>
        ))}
      </ul>
    </nav>
  );
};
