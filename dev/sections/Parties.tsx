/*
 * Shows chat rows that can be swiped to delete them. Deleting changes only the local state, so a
 * reload brings the rows back.
 */
import { useState } from 'react';
import { showToast } from '../../src/ui/dialog/showToast';
import { PartyRow } from '../../src/ui/rows/PartyRow';
import { SwipeRow } from '../../src/ui/rows/SwipeRow';

/**
 * The avatar path serves as the React key and must differ between rows. The last entry repeats its
 * texts nine times to give an overlong row.
 */
const parties = [
  { name: '河畔茶友群', avatar: 'group/text/3.png', note: '阿杰领取了小满的红包', count: 1250 },
  { name: '阿杰', avatar: 'user/3.png', note: '[注单分享]', count: 2 },
  {
    name: '江边钓鱼的老周'.repeat(9),
    avatar: 'user/7.png',
    note: '新年快乐！'.repeat(9),
    count: 0,
  },
];

export const Parties = () => {
  const [rows, setRows] = useState(parties);
  return (
    <ul>
      {rows.map((party) => (
        <li key={party.avatar}>
          <SwipeRow action="删除" onAction={() => setRows(rows.filter((other) => other !== party))}>
            <PartyRow {...party} end="20:16" onOpen={() => showToast('打开')} />
          </SwipeRow>
        </li>
      ))}
    </ul>
  );
};
