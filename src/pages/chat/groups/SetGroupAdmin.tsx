import { useState } from 'react';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { Modal } from '../../../ui/dialog/Modal';
import { EditPage } from '../../../ui/page/EditPage';
import { useSendCommand } from '../../../ui/useSendCommand';
import { BottomButton } from '../shared/BottomButton';
import { MemberChoice } from './MemberChoice';
import { toggle } from './toggle';

/** Lets the owner choose the group's admins. */
export const SetGroupAdmin = ({ group }: PageArgs<'SetGroupAdmin'>) => {
  const { close } = usePage<'SetGroupAdmin'>();
  const send = useSendCommand();
  const [groupAdmins, setGroupAdmins] = useState(group.adminUsers);

  const save = () => {
    if (send('setGroupAdmins', { groupId: group.id, groupAdmins })) close();
  };

  return (
    <EditPage
      footer={
        <BottomButton
          onClick={() => Modal.confirm('确定要把选中的人设置成管理员吗', { okCallback: save })}
        >
          设置群管理员
        </BottomButton>
      }
      onCancel={close}
    >
      <MemberChoice
        canSearch
        chosenIds={groupAdmins}
        group={group}
        onPress={({ id }) => setGroupAdmins(toggle(groupAdmins, id))}
        title="请选择群管理员"
      />
    </EditPage>
  );
};
