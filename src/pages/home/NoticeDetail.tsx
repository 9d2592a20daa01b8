/*
 * Lists the notices in full, loading them anew through the shared `notices` each time the list
 * fetches.
 */
import type { AdvAdvertisement } from '../../domain/content/AdvAdvertisement';
import { notices } from '../../services/announcements';
import styles from './Announcement.module.css';
import { AnnouncementList } from './AnnouncementList';
import { NoticeText } from './NoticeText';

const Notice = ({ title, content, date }: AdvAdvertisement) => (
  <article className={styles.announcement}>
    <h2 className={styles.red}>{title}</h2>
    <NoticeText text={content} />
    <p className={styles.note}>{date}</p>
  </article>
);

/**
 * `reload` reports a failure in its outcome, but the list expects a rejection, so the error is
 * thrown here. An outcome that is neither failed nor loaded counts as no notices.
 */
const loadNotices = async () => {
  const outcome = await notices.reload();
  if (outcome.status === 'failed') throw outcome.error;
  return outcome.status === 'loaded' ? outcome.value : [];
};

/** The platform's notices. */
export const NoticeDetail = () => (
  <AnnouncementList load={loadNotices} renderRow={(notice) => <Notice {...notice} />} />
);
