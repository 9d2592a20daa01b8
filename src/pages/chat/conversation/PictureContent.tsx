import { RuntimeData } from '../../../device/RuntimeData';
import { getPageUrl } from '../../../server/getPageUrl';
import { openImagePreview } from '../../../ui/picture/ImagePreview';
import { NetworkPicture } from '../../../ui/picture/NetworkPicture';
import styles from './PictureContent.module.css';

interface Props {
  /** Where the server keeps it. */
  readonly path: string;
}

/** A sent picture. Its box has one size for all, so that the messages stay where they are while it comes. */
export const PictureContent = ({ path }: Props) => {
  const address = getPageUrl(
    RuntimeData.apiServer,
    `/getChatImage.htm?filePath=${encodeURIComponent(path)}`,
  );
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
