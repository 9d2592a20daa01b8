import type { IconPath } from '../Icon';
import { iconDiscover, iconFriends, iconShare } from '../icons/chat';
import { iconEdit } from '../icons/common';
import { iconChat, iconHome, iconReceipt } from '../icons/main';

interface Messenger {
  readonly url: string;
  readonly missing: string;
}

export interface ShareTarget {
  readonly label: string;
  readonly icon: IconPath;
  /** Shown after copying the text. */
  readonly message: string;
  /** The app to paste the text into. */
  readonly messenger?: Messenger;
}

const weixin = {
  url: 'weixin://',
  missing: '检测到您的手机尚未安装微信，请安装微信后使用该功能',
};
const qq = {
  url: 'mqqwpa://im/chat?chat_type=wpa',
  missing: '检测到您的手机尚未安装QQ，请安装QQ后使用该功能',
};
const qzone = {
  url: 'mqzone://',
  missing: '检测到您的手机尚未安装QQ空间，请安装QQ空间后使用该功能',
};
const weibo = {
  url: 'sinaweibo://',
  missing: '检测到您的手机尚未安装微博，请安装微博后使用该功能',
};

export const shareTargets: readonly ShareTarget[] = [
  { label: '复制分享', icon: iconReceipt, message: '复制成功，快去粘贴分享给好友吧' },
  {
    label: '微信好友',
    icon: iconChat,
    message: '复制成功，立即打开微信粘贴分享给好友吧',
    messenger: weixin,
  },
  {
    label: '微信朋友圈',
    icon: iconDiscover,
    message: '复制成功，立即打开微信粘贴分享到朋友圈吧',
    messenger: weixin,
  },
  {
    label: 'QQ好友',
    icon: iconFriends,
    message: '复制成功，立即打开QQ粘贴分享给好友吧',
    messenger: qq,
  },
  {
    label: 'QQ空间',
    icon: iconHome,
    message: '复制成功，立即打开QQ空间粘贴分享给好友吧',
    messenger: qzone,
  },
  {
    label: '微博',
    icon: iconEdit,
    message: '复制成功，立即打开微博粘贴分享给好友吧',
    messenger: weibo,
  },
];

/** Offered only on iOS. */
export const systemShare = { label: '更多分享', icon: iconShare };
