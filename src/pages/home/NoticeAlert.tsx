import { useState } from 'react';
import { AdvApi } from '../../server/apis/AdvApi';
import { RefreshHomeStateAction } from '../../store/slices/homeState';
import { store } from '../../store/store';
import { useAppState } from '../../store/useAppState';
import { useCloseDialog } from '../../ui/dialog/DialogContext';
import { DialogFrame } from '../../ui/dialog/DialogFrame';
import { Swiper } from '../../ui/movement/Swiper';
import { Missing } from './Missing';
import styles from './NoticeAlert.module.css';
import { NoticeText } from './NoticeText';

/** Turning pages, in milliseconds: at first by themselves, and no more once someone has begun to read. */
const turns = { free: 3000, held: 86_400_000 };

const refreshNotices = async () => {
  const listHomeMarqueeNotices = await AdvApi.getAdv('public_notice');
  store.dispatch(RefreshHomeStateAction({ listHomeMarqueeNotices }));
};

/** Greets the user with the platform's notices. It stands in an open dialog. */
export const NoticeAlert = () => {
  const close = useCloseDialog();
  const notices = useAppState((state) => state.homeState.listHomeMarqueeNotices);
  const [turn, setTurn] = useState<keyof typeof turns>('free');
  return (
    <DialogFrame buttons={[{ text: '知 道 了', onPress: close }]}>
      {notices.length === 0 ? (
        <div className={styles.none}>
          <Missing ask={refreshNotices}>暂无公告</Missing>
        </div>
      ) : (
        <div className={styles.pages} onPointerDown={() => setTurn('held')}>
          <Swiper indicator="dots" interval={turns[turn]}>
            {notices.map(({ id, title, content, date }) => (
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
