import { useState } from 'react';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { EditPage } from '../../../ui/page/EditPage';
import { AvatarGrid } from './AvatarGrid';

/** Lets the user choose a profile picture. */
export const UserSelectAvatar = ({ current }: PageArgs<'UserSelectAvatar'>) => {
  const { close } = usePage<'UserSelectAvatar'>();
  const [chosen, setChosen] = useState<string>();
  return (
    <EditPage onCancel={() => close(current)} onSave={() => chosen !== current && close(chosen)}>
      <AvatarGrid chosen={chosen} count={150} folder="user" onChoose={setChosen} />
    </EditPage>
  );
};
