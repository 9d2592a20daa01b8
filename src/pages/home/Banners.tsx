/*
 * Follows the shared `banners` load and shows its pictures in a swiper. As long as there are none,
 * `Missing` takes the place and shows a spinner, a failure with a retry, or the logo if the load
 * ended without pictures.
 */
import { RouteHelper } from '../../navigation/RouteHelper';
import { banners } from '../../services/announcements';
import { useObservable } from '../../store/useObservable';
import { Swiper } from '../../ui/movement/Swiper';
import { NetworkPicture } from '../../ui/picture/NetworkPicture';
import logo from '../../ui/pictures/logo.svg';
import styles from './Banners.module.css';
import { Missing } from './Missing';

/** The platform's banners. Each opens the promotions. */
export const Banners = () => {
  // Before the first load there is no value. The empty default lets "not loaded" and "loaded but
  // empty" take the same path to `Missing`, which tells them apart.
  const { value: pictures = [] } = useObservable(banners.state);
  return (
    <div className={styles.banners}>
      {pictures.length === 0 ? (
        <Missing load={banners}>
          <img alt="" className={styles.blank} src={logo} />
        </Missing>
      ) : (
        <Swiper>
          {pictures.map(({ id, content }) => (
            <button
              className={styles.banner}
              key={id}
              onClick={() => RouteHelper.pushWidget('ActivitieIndex')}
              type="button"
            >
              <NetworkPicture alt="最新活动" className={styles.picture} src={content} />
            </button>
          ))}
        </Swiper>
      )}
    </div>
  );
};
