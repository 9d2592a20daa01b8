import { RuntimeData } from '../../../device/RuntimeData';
import { getPageUrl } from '../../../server/getPageUrl';
import { openImagePreview } from '../../../ui/picture/ImagePreview';
import { NetworkPicture } from '../../../ui/picture/NetworkPicture';
import styles from './PictureContent.module.css';

interface Props {
  /** The picture's path on the server. */
  readonly path: string;
}

/** A sent picture. All pictures have the same size, so that loading them moves no messages. */
export const PictureContent = ({ path }: Props) => {
  // `encodeURIComponent` would throw at half a surrogate pair.
  const query = new URLSearchParams({ filePath: path });
  const address = getPageUrl(RuntimeData.apiServer, `/getChatImage.htm?${query}`);
  return (
    <button
      aria-label="查看图片"
      className={styles.button}
      onClick={() => openImagePreview(address)}
      type="button"
    >
      <NetworkPicture alt="" className={styles.picture} fit="contain" src={address} />
    </button>
  );
};
