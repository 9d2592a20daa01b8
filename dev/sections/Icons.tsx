import { Icon, type IconPath } from '../../src/ui/Icon';
import * as account from '../../src/ui/icons/account';
import * as betting from '../../src/ui/icons/betting';
import * as chat from '../../src/ui/icons/chat';
import * as common from '../../src/ui/icons/common';
import * as main from '../../src/ui/icons/main';
import styles from './Icons.module.css';

const groups: readonly Record<string, IconPath>[] = [main, common, account, chat, betting];

const tabs = ['iconHome', 'iconGames', 'iconTrophy', 'iconChat', 'iconUser'] as const;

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
      {tabs.map((name) => (
        <Icon key={name} path={main[name]} size={84} look="filled" />
      ))}
    </div>
  </>
);
