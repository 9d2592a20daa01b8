import type { AdvAdvertisement } from '../../domain/content/AdvAdvertisement';
import { AdvApi } from '../../server/apis/AdvApi';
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

/** The platform's notices. */
export const NoticeDetail = () => (
  <AnnouncementList
    load={() => AdvApi.getAdv('public_notice')}
    renderRow={(notice) => <Notice {...notice} />}
  />
);
