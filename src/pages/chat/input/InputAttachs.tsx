import { type ChangeEvent, useRef } from 'react';
import { getRestrictionText, isRestrictedAccount } from '../../../domain/account/accountType';
import type { Conversation } from '../../../domain/chat/Conversation';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { store } from '../../../store/store';
import { showToast } from '../../../ui/dialog/showToast';
import { Icon, type IconPath } from '../../../ui/Icon';
import { iconTransfer } from '../../../ui/icons/account';
import {
  iconBull,
  iconCamera,
  iconMine,
  iconPicture,
  iconRedPacket,
  iconSliders,
} from '../../../ui/icons/chat';
import { openQuickPacket } from '../../redpacket/shared/openQuickPacket';
import styles from './InputAttachs.module.css';
import { sendPicture } from './sendPicture';

interface Action {
  readonly label: string;
  readonly icon: IconPath;
  readonly run: () => unknown;
}

/** Restricted accounts can't move money. */
const runForMembers = (run: () => unknown) => {
  const typeCode = store.getState().authInfo?.userType?.code ?? 0;
  if (isRestrictedAccount(typeCode))
    showToast(getRestrictionText(typeCode) || '对不起，您暂时无法使用此功能', 'long');
  else run();
};

const listMoneyActions = (conversation: Conversation): readonly Action[] => {
  const { relationType, relationId } = conversation;
  const redPacket = {
    label: '红包',
    icon: iconRedPacket,
    run: () => RouteHelper.pushWidget('CreateRedPacket', conversation),
  };
  if (relationType === 'friend')
    return [
      redPacket,
      {
        label: '转账',
        icon: iconTransfer,
        run: () => RouteHelper.pushWidget('TransferMoney', { toChatId: relationId }),
      },
    ];
  return [
    redPacket,
    { label: '扫雷快捷', icon: iconMine, run: () => openQuickPacket('thunder', conversation) },
    { label: '牛牛快捷', icon: iconBull, run: () => openQuickPacket('cattle', conversation) },
    {
      label: '快捷设置',
      icon: iconSliders,
      run: () => RouteHelper.pushWidget('QuickRedPacketSetting'),
    },
    {
      label: '好友转账',
      icon: iconTransfer,
      run: () => RouteHelper.pushWidget('TransferMoneyToFriend'),
    },
  ];
};

/** The panel for everything that can be sent except text. */
export const InputAttachs = ({ conversation }: { readonly conversation: Conversation }) => {
  const album = useRef<HTMLInputElement>(null);
  const camera = useRef<HTMLInputElement>(null);

  const send = ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    const picture = currentTarget.files?.[0];
    if (picture) sendPicture(conversation, picture);
    // Otherwise the same picture couldn't be chosen again.
    currentTarget.value = '';
  };
  const picker = { accept: 'image/*', hidden: true, onChange: send, type: 'file' };

  const actions: readonly Action[] = [
    ...listMoneyActions(conversation).map(({ run, ...action }) => ({
      ...action,
      run: () => runForMembers(run),
    })),
    { label: '照片', icon: iconPicture, run: () => album.current?.click() },
    { label: '拍摄', icon: iconCamera, run: () => camera.current?.click() },
  ];

  return (
    <div className={styles.panel}>
      {actions.map(({ label, icon, run }) => (
        <button key={label} onClick={run} type="button">
          <span>
            <Icon path={icon} size={96} />
          </span>
          {label}
        </button>
      ))}
      <input {...picker} aria-label="从相册选择" ref={album} />
      <input {...picker} aria-label="用相机拍摄" capture="environment" ref={camera} />
    </div>
  );
};
