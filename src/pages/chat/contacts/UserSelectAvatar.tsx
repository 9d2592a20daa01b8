import { useState } from 'react';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { Page } from '../../../ui/page/Page';
import { AvatarGrid } from './AvatarGrid';

/** Lets the member choose a picture for the own profile. */
export const UserSelectAvatar = ({ current }: PageArgs<'UserSelectAvatar'>) => {
  const { close } = usePage<'UserSelectAvatar'>();
  const [chosen, setChosen] = useState<string>();
  return (
    <Page
      left={
        <button onClick={() => close(current)} type="button">
          取消
        </button>
      }
      right={
        <button onClick={() => chosen !== current && close(chosen)} type="button">
          保存
        </button>
      }
    >
      <AvatarGrid chosen={chosen} count={150} folder="user" onChoose={setChosen} />
    </Page>
  );
};
