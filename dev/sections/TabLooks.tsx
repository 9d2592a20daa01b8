import { useState } from 'react';
import { iconSettings } from '../../src/ui/icons/account';
import { iconChat, iconUser } from '../../src/ui/icons/main';
import { TabBar } from '../../src/ui/list/TabBar';
import { TabPanels } from '../../src/ui/list/TabPanels';
import { Tabs } from '../../src/ui/list/Tabs';
import { TitleBar } from '../../src/ui/page/TitleBar';
import styles from './TabLooks.module.css';

/** Its count shows whether a tab stayed mounted or restarted. */
const Counter = () => {
  const [count, setCount] = useState(0);
  return (
    <button onClick={() => setCount(count + 1)} type="button">
      {count}
    </button>
  );
};

const chat = [
  { value: 'recent', label: '消息', icon: iconChat, badge: 19, content: <Counter />, isKept: true },
  { value: 'friends', label: '好友群', icon: iconUser, badge: 200, content: <Counter /> },
  { value: 'settings', label: '设置', icon: iconSettings, content: <Counter /> },
];

const games = [
  { value: 'pg', label: 'PG电子', content: <Counter /> },
  { value: 'jdb', label: 'JDB电子', content: <Counter /> },
  { value: 'fish', label: '捕鱼机', content: <Counter /> },
];

const traces = [
  { value: 'doubly', label: '翻倍追号', content: <Counter /> },
  { value: 'auto', label: '智能追号', content: <Counter /> },
] as const;

export const TabLooks = () => {
  const [trace, setTrace] = useState<(typeof traces)[number]['value']>('doubly');
  return (
    <div className={styles.list}>
      <TitleBar
        title={<TabBar look="switch" onSelect={setTrace} selected={trace} tabs={traces} />}
      />
      <TabPanels selected={trace} tabs={traces} />
      <Tabs canSwipe={false} tabs={chat} />
      <Tabs look="rail" tabs={games} />
      <Tabs look="foot" tabs={chat.map(({ badge: _, ...tab }) => tab)} />
    </div>
  );
};
