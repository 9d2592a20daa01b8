import { ARENA, CHAT, GAME_HALL, HOME, MY } from '../../navigation/tabs';
import { useAppState } from '../../store/useAppState';
import { Badge } from '../../ui/Badge';
import { Icon, type IconPath } from '../../ui/Icon';
import { iconChat, iconGames, iconHome, iconTrophy, iconUser } from '../../ui/icons/main';
import styles from './BottomBar.module.css';
import { countChatNews } from './mainTabs';

const buttons: readonly {
  readonly tab: number;
  readonly label: string;
  readonly icon: IconPath;
}[] = [
  { tab: HOME, label: '首页', icon: iconHome },
  { tab: GAME_HALL, label: '游戏大厅', icon: iconGames },
  { tab: ARENA, label: '竞技汇', icon: iconTrophy },
  { tab: CHAT, label: '汀语', icon: iconChat },
  { tab: MY, label: '我的', icon: iconUser },
];

interface Props {
  readonly tab: number;
  readonly onPress: (tab: number) => void;
}

/** The tab bar. It has a chat button while the platform's chat is open. */
export const BottomBar = ({ tab, onPress }: Props) => {
  const isOpenChat = useAppState((state) => state.chatConfig?.isOpenChat ?? false);
  const chatNews = useAppState(countChatNews);
  return (
    <nav aria-label="主菜单" className={styles.bar}>
      {buttons
        .filter((button) => button.tab !== CHAT || isOpenChat)
        .map((button) => (
          <button
            aria-current={button.tab === tab ? 'page' : undefined}
            key={button.tab}
            onClick={() => onPress(button.tab)}
            type="button"
          >
            <Badge count={button.tab === CHAT ? chatNews : 0}>
              <Icon path={button.icon} size={84} look={button.tab === tab ? 'filled' : 'plain'} />
            </Badge>
            {button.label}
          </button>
        ))}
    </nav>
  );
};
