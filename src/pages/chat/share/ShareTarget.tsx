import { ChatUserInfo } from '../../../domain/chat/ChatUserInfo';
import { DateUtil } from '../../../domain/time/DateUtil';
import { ZuCheckbox } from '../../../ui/form/ZuCheckbox';
import { PartyRow } from '../../../ui/rows/PartyRow';
import { VipIcon } from '../../../ui/VipIcon';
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

/** A friend or a group with its tick, which the whole row turns. */
export const ShareTarget = ({ target, isChosen, onToggle }: Props) => {
  const { name, avatar, note, level, state, isOnline } = describe(target);
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the box lies inside
    <label className={styles.target}>
      <PartyRow
        avatar={avatar}
        end={
          <span className={styles.end}>
            <span className={isOnline ? styles.online : undefined}>{state}</span>
            <ZuCheckbox
              label={name}
              materialTapTargetSize="shrinkWrap"
              onChange={onToggle}
              value={isChosen}
            />
          </span>
        }
        name={
          <>
            <VipIcon level={level} />
            {name}
          </>
        }
        note={note}
      />
    </label>
  );
};
