import { useState } from 'react';
import { Icon } from '../../../ui/Icon';
import { iconDown, iconSpeaker, iconUp } from '../../../ui/icons/common';
import { EndlessStrip } from '../../../ui/movement/EndlessStrip';
import { useLayer } from '../../../ui/page/useLayer';
import styles from './Notices.module.css';

/** Shows texts in one moving line. A tap shows them in full. */
export const ShowTextNotice = ({
  listNoticeTexts,
}: {
  readonly listNoticeTexts: readonly string[];
}) => {
  const [isOpen, setIsOpen] = useState(false);
  useLayer(isOpen, () => setIsOpen(false));
  // Two texts can be the same.
  const texts = listNoticeTexts.map((text, place) => ({ text, key: `${place} ${text}` }));
  return (
    <div className={styles.texts}>
      <button
        aria-expanded={isOpen}
        className={styles.line}
        onClick={() => setIsOpen(!isOpen)}
        type="button"
      >
        <Icon path={iconSpeaker} size={60} />
        <EndlessStrip speed={20} way="left">
          {texts.map(({ text, key }) => (
            <span className={styles.text} key={key}>
              {text.replace(/[\r\n]+/g, '').trim()}
            </span>
          ))}
        </EndlessStrip>
        <Icon path={isOpen ? iconUp : iconDown} size={54} />
      </button>
      {isOpen && (
        <button className={styles.panel} onClick={() => setIsOpen(false)} type="button">
          {texts.map(({ text, key }) => (
            <span key={key}>{text}</span>
          ))}
        </button>
      )}
    </div>
  );
};
