/*
 * Draws the icons of five modules in grids, and below them a bar of five main icons in the filled
 * look.
 */
import { Icon, type IconPath } from '../../src/ui/Icon';
import * as account from '../../src/ui/icons/account';
import * as betting from '../../src/ui/icons/betting';
import * as chat from '../../src/ui/icons/chat';
import * as common from '../../src/ui/icons/common';
import * as main from '../../src/ui/icons/main';
import styles from './Icons.module.css';

/**
 * These are whole module namespaces, so an icon newly exported from one appears by itself. Each
 * export must be an IconPath.
 */
const groups: readonly Record<string, IconPath>[] = [main, common, account, chat, betting];

const tabs = [main.iconHome, main.iconGames, main.iconTrophy, main.iconChat, main.iconUser];

/**
 * The label drops the four letters of "icon" from the export's name: iconHome reads Home.
 */
export const Icons = () => (
  <>
    {groups.map((group, index) => (
      <ul key={String(index)} className={styles.grid}>
        {Object.entries(group).map(([name, path]) => (
          <li key={name}>
            <Icon path={path} size={84} look="tinted" />
            {name.slice(4)}
          </li>
        ))}
      </ul>
    ))}
    <div className={styles.bar}>
      {tabs.map((path, index) => (
        <Icon key={String(index)} path={path} size={84} look="filled" />
      ))}
    </div>
  </>
);
