/*
 * Runs the texts of the shared `notices` through one strip, each made fit for a single line by
 * `writeInLine`. The whole strip is one button, which works with or without notices.
 */
import { RouteHelper } from '../../navigation/RouteHelper';
import { notices } from '../../services/announcements';
import { useObservable } from '../../store/useObservable';
import { Icon } from '../../ui/Icon';
import { iconForward, iconSpeaker } from '../../ui/icons/common';
import { EndlessStrip } from '../../ui/movement/EndlessStrip';
import styles from './NoticeMarqueeWidget.module.css';
import { writeInLine } from './writeInLine';

/** The platform's notices in one moving line. Opens the page of notices. */
export const NoticeMarqueeWidget = () => {
  // An empty list covers loading, failure and no notices alike: a fixed title stands in for each,
  // with no spinner or retry, unlike `NoticeAlert`.
  const { value: known = [] } = useObservable(notices.state);
  return (
    <button
      className={styles.line}
      onClick={() => RouteHelper.pushWidget('NoticeDetail')}
      type="button"
    >
      <Icon path={iconSpeaker} size={60} />
      {known.length === 0 ? (
        <span className={styles.name}>平台公告</span>
      ) : (
        <EndlessStrip speed={20} way="left">
          {known.map(({ id, content }) => (
            <span className={styles.notice} key={id}>
              {writeInLine(content)}
            </span>
          ))}
        </EndlessStrip>
      )}
      <Icon path={iconForward} size={54} />
    </button>
  );
};
