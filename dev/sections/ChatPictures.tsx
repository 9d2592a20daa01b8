/*
 * Shows the avatars of the listed folders and then the stickers of two sets, one block for each.
 * The names come from listAvatars and listStickers, so a picture they return appears without a
 * change here.
 */
import { type AvatarFolder, listAvatars } from '../../src/ui/chat/avatars';
import { ChatAvatar } from '../../src/ui/chat/ChatAvatar';
import { Sticker } from '../../src/ui/chat/Sticker';
import { listStickers } from '../../src/ui/chat/stickers';
import styles from './ChatPictures.module.css';

/**
 * Also the order of the blocks. A further folder shows up only when it's added here.
 */
const folders: readonly AvatarFolder[] = [
  'user',
  'group/redpacket',
  'group/interest',
  'group/text',
  'group/payway',
  'group/chess_cards',
];

export const ChatPictures = () => (
  <>
    {folders.map((folder) => (
      <div className={styles.avatars} key={folder}>
        {listAvatars(folder).map((name) => (
          <ChatAvatar key={name} name={name} />
        ))}
      </div>
    ))}
    {(['mushroom', 'funny'] as const).map((set) => (
      <div className={styles.stickers} key={set}>
        {listStickers(set).map((name) => (
          <Sticker key={name} name={name} />
        ))}
      </div>
    ))}
  </>
);
