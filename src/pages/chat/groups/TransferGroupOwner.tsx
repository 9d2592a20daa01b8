import { useState } from 'react';
import type { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { Modal } from '../../../ui/dialog/Modal';
import { EditPage } from '../../../ui/page/EditPage';
import { useSendCommand } from '../../../ui/useSendCommand';
import { BottomButton } from '../shared/BottomButton';
import { MemberChoice } from './MemberChoice';

/** Lets the owner transfer the group to another member. */
export const TransferGroupOwner = ({ group }: PageArgs<'TransferGroupOwner'>) => {
  const { close } = usePage<'TransferGroupOwner'>();
  const send = useSendCommand();
  const [chosen, setChosen] = useState<ChatUserInfo>();

  const handOver = ({ id: newOwnerId }: ChatUserInfo) => {
    if (send('transferGroupOwner', { groupId: group.id, newOwnerId })) close(newOwnerId);
  };

  return (
    <EditPage
      footer={
        <BottomButton
          disabled={!chosen}
          onClick={() =>
            chosen &&
            Modal.confirm(`确定要把群主管理权转让给${chosen.nickName ?? ''}`, {
              okCallback: () => handOver(chosen),
            })
          }
        >
          转让群主管理权
        </BottomButton>
      }
      onCancel={() => close(undefined)}
    >
      <MemberChoice
        canSearch={false}
        chosenIds={chosen ? [chosen.id] : []}
        group={group}
        onPress={setChosen}
        title="选择新的群主"
      />
    </EditPage>
  );
};
