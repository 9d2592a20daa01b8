import { RouteHelper } from '../../navigation/RouteHelper';
import { banners } from '../../services/announcements';
import { useAppState } from '../../store/useAppState';
import { Swiper } from '../../ui/movement/Swiper';
import { NetworkPicture } from '../../ui/picture/NetworkPicture';
import logo from '../../ui/pictures/logo.svg';
import styles from './Banners.module.css';
import { Missing } from './Missing';

/** The platform's pictures. Each leads to the promotions. */
export const Banners = () => {
  const addresses = useAppState((state) => state.homeState.listHomeSliders);
  return (
    <div className={styles.banners}>
      {addresses.length === 0 ? (
        <Missing load={banners}>
          <img alt="" className={styles.blank} src={logo} />
        </Missing>
      ) : (
        <Swiper>
          {addresses.map((address) => (
            <button
              className={styles.banner}
              key={address}
              onClick={() => RouteHelper.pushWidget('ActivitieIndex')}
              type="button"
            >
              <NetworkPicture alt="最新活动" className={styles.picture} src={address} />
            </button>
          ))}
        </Swiper>
      )}
    </div>
  );
};
