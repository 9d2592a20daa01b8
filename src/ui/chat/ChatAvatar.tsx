import { findAvatar } from './avatars';
import styles from './ChatAvatar.module.css';

interface Props {
  /** The server's name for the picture, such as `user/12.png` or `group/text/3.png`. */
  readonly name: string | undefined;
  /** Pixels of the 1080-wide drawing. */
  readonly size?: number;
}

/** The picture of a chat user or group. Hidden from screen readers, since the name is beside it. */
export const ChatAvatar = ({ name, size = 120 }: Props) => {
  const { ground, sign, shapes } = findAvatar(name);
  const length = `${size / 100}rem`;
  return (
    <svg
      aria-hidden="true"
      className={styles.avatar}
      height={length}
      style={{ background: ground }}
      viewBox="0 0 45 45"
      width={length}
    >
      {shapes?.map(({ path, fill }) => (
        <path d={path} fill={fill} key={path} />
      ))}
      {sign && (
        <text x="22.5" y="31">
          {sign}
        </text>
      )}
    </svg>
  );
};
