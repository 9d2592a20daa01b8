import { useState } from 'react';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { Tabs } from '../../../ui/list/Tabs';
import { EditPage } from '../../../ui/page/EditPage';
import { AvatarGrid } from './AvatarGrid';

const sets = [
  { label: '红包', folder: 'group/redpacket', count: 28 },
  { label: '趣图', folder: 'group/interest', count: 50 },
  { label: '文字', folder: 'group/text', count: 19 },
  { label: '玩法', folder: 'group/payway', count: 30 },
  { label: '棋牌', folder: 'group/chess_cards', count: 14 },
];

/** Lets an admin choose the picture of a group. */
export const GroupSelectAvatar = ({ current }: PageArgs<'GroupSelectAvatar'>) => {
  const { close } = usePage<'GroupSelectAvatar'>();
  const [chosen, setChosen] = useState(current);
  return (
    <EditPage onCancel={() => close(current)} onSave={() => chosen !== current && close(chosen)}>
      <Tabs
        tabs={sets.map(({ label, folder, count }) => ({
          value: folder,
          label,
          content: (
            <AvatarGrid chosen={chosen} count={count} folder={folder} onChoose={setChosen} />
          ),
        }))}
      />
    </EditPage>
  );
};
