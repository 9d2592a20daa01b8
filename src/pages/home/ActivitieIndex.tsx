/*
 * Gives `AnnouncementList` a loader and a card for each promotion. The list does the loading and
 * the page around it; a tap on a card opens the promotion's own web page, addressed by its `id`.
 */
import type { Activitie } from '../../domain/content/Activitie';
import { DateUtil } from '../../domain/time/DateUtil';
import { RouteHelper } from '../../navigation/RouteHelper';
import { ActivitiesApi } from '../../server/apis/ActivitiesApi';
import { NetworkPicture } from '../../ui/picture/NetworkPicture';
import styles from './Announcement.module.css';
import { AnnouncementList } from './AnnouncementList';

/**
 * Takes milliseconds since 1970, as `Date` does, and keeps just the day.
 */
const writeDay = (time: number) => DateUtil.formatDate(new Date(time));

/**
 * The whole card is one button. Its picture has an empty `alt`, because the heading already names
 * the promotion to a screen reader.
 */
const Promotion = ({ id, title, startTime, endTime, litpic, briefly }: Activitie) => (
  <button
    className={styles.announcement}
    onClick={() =>
      RouteHelper.pushWidget('WebViewPage', {
        title: '活动详情',
        path: `/lottery/activity/${id}.html`,
      })
    }
    type="button"
  >
    <h2>{title}</h2>
    <p className={styles.note}>
      活动时间：{writeDay(startTime)} - {writeDay(endTime)}
    </p>
    <NetworkPicture alt="" className={styles.picture} fit="contain" src={litpic} />
    <p>{briefly}</p>
  </button>
);

/** The platform's promotions. */
export const ActivitieIndex = () => (
  <AnnouncementList
    load={ActivitiesApi.getActivitiesList}
    renderRow={(promotion) => <Promotion {...promotion} />}
  />
);
