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

const loadNotices = async () => {
  const { value = [], error } = await notices.reload();
  if (error !== undefined) throw error;
  return value;
};

/** The platform's notices. */
export const NoticeDetail = () => (
  <AnnouncementList load={loadNotices} renderRow={(notice) => <Notice {...notice} />} />
);
