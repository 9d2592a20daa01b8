import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { DateUtil } from '../../../domain/time/DateUtil';
import { VipIcon } from '../../../ui/VipIcon';
import { TickRow } from '../shared/TickRow';
import styles from './ShareTarget.module.css';
import type { Target } from './useTargets';

const describe = ({ group, friend }: Target) => {
  if (group)
    return {
      name: group.name ?? '',
      avatar: group.avatar,
      note: `创建于:${DateUtil.formatDate(new Date(group.createdTime))}`,
      state: `(${group.userCount ?? 0}人)`,
    };
  return {
    name: (friend && ChatUserInfo.getDtailName(friend)) ?? '',
    avatar: friend?.avatar,
    level: friend?.vipLevelNum,
    state: friend?.online ? '在线' : '离线',
    isOnline: friend?.online,
  };
};

interface Props {
  readonly target: Target;
  readonly isChosen: boolean;
  readonly onToggle: () => void;
}

/** A friend or group with a checkbox. A tap anywhere on the row toggles it. */
export const ShareTarget = ({ target, isChosen, onToggle }: Props) => {
  const { name, avatar, note, level, state, isOnline } = describe(target);
  return (
    <TickRow
      avatar={avatar}
      end={<span className={isOnline ? styles.online : undefined}>{state}</span>}
      isChosen={isChosen}
      label={name}
      name={
        <>
          <VipIcon level={level} />
          {name}
        </>
      }
      note={note}
      onToggle={onToggle}
    />
  );
};
