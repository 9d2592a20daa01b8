import { useState } from 'react';
import type { Conversation } from '../../../domain/chat/Conversation';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { ChatNoteEvent } from '../../../store/events/NoteEvents';
import { useAppState } from '../../../store/useAppState';
import { useEvent } from '../../../store/useEvent';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { iconCheckCircle } from '../../../ui/icons/common';
import { Failure } from '../../../ui/page/Failure';
import { useLoad } from '../../../ui/useLoad';
import { useSendCommand } from '../../../ui/useSendCommand';
import styles from './Relation.module.css';

const texts = {
  friend: { related: '已经是好友关系', apply: '添加好友' },
  group: { related: '已经加入此群', apply: '申请加入' },
};

/** Shows whether the user is a friend or member, or else the button that applies. */
export const Relation = ({ relationType, relationId }: Conversation) => {
  const ownId = useAppState((state) => state.chatUserInfo?.id);
  const [hasApplied, setHasApplied] = useState(false);
  const { value, error, reload } = useLoad(
    async () => ownId !== undefined && ChatImApi.checkRelation(ownId, { relationType, relationId }),
    ownId,
  );

  const send = useSendCommand();
  const apply = () => {
    if (send('applyRelation', { relationId, relationType })) setHasApplied(true);
  };
  // The application was sent, but the server may still refuse it.
  useEvent(ChatNoteEvent, ({ isError }) => {
    if (isError) setHasApplied(false);
  });

  if (error !== undefined) return <Failure error={error} onRetry={reload} />;
  if (value === undefined || ownId === undefined) return null;
  if (value) return <p className={styles.related}>{texts[relationType].related}</p>;
  if (hasApplied)
    return (
      <p className={styles.sent}>
        <Icon path={iconCheckCircle} />
        发送成功
      </p>
    );
  return (
    relationId !== ownId && (
      <div className={styles.apply}>
        <Button isBig onClick={apply}>
          {texts[relationType].apply}
        </Button>
      </div>
    )
  );
};
