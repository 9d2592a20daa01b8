/*
 * Pages through the shared `notices` in a dialog. The pages turn by timer until the first touch,
 * then stay under the user's control. With no notices, `Missing` shows the state of the load
 * instead.
 */
import { useState } from 'react';
import { notices } from '../../services/announcements';
import { useObservable } from '../../store/useObservable';
import { useCloseDialog } from '../../ui/dialog/DialogContext';
import { DialogFrame } from '../../ui/dialog/DialogFrame';
import { Swiper } from '../../ui/movement/Swiper';
import { Missing } from './Missing';
import styles from './NoticeAlert.module.css';
import { NoticeText } from './NoticeText';

/** Milliseconds per page. Pages turn by themselves until the user touches them. */
const turns = { free: 3000, held: 86_400_000 };

/** Shows the platform's notices after the start. Rendered inside an open dialog. */
export const NoticeAlert = () => {
  const close = useCloseDialog();
  const { value: known = [] } = useObservable(notices.state);
  // A touch changes this to `held`, and nothing here changes it back, so the pages stay put until
  // the dialog is opened anew. The held interval is 24 hours, 24 × 60 × 60 × 1000 milliseconds,
  // which in practice means no turning.
  const [turn, setTurn] = useState<keyof typeof turns>('free');
  // The pointer handler sits on the wrapper around the swiper, so a press on any notice or on the
  // dots counts.
  return (
    <DialogFrame buttons={[{ text: '知 道 了', onPress: close }]}>
      {known.length === 0 ? (
        <div className={styles.none}>
          <Missing load={notices}>暂无公告</Missing>
        </div>
      ) : (
        <div className={styles.pages} onPointerDown={() => setTurn('held')}>
          <Swiper indicator="dots" interval={turns[turn]}>
            {known.map(({ id, title, content, date }) => (
              <article className={styles.notice} key={id}>
                <h2>{title}</h2>
                <div className={styles.text}>
                  <NoticeText text={content} />
                </div>
                <time>{date}</time>
              </article>
            ))}
          </Swiper>
        </div>
      )}
    </DialogFrame>
  );
};
