import type { Json } from '../../src/domain/json/parseJson';

/** The answers of "get.config" by key. */
export type Settings = Record<string, Json>;

/** The grade of every member. */
const userGrades = [1];

export const defaultSettings = (): Settings => ({
  SYSTEM_MAINTENANCE_SETTINGS: {
    openSystemMaintenanceSettings: false,
    startMaintenanceTime: '',
    endMaintenanceTime: '',
  },
  SHOW_USER_REPORT: 'true',
  IM_CHAT_CONFIG: {
    isOpenChat: true,
    allowUserAddFriend: true,
    allowUserCreateGroup: true,
    allowGroupAdminInvitationUser: true,
    allowUserApplyGroup: true,
    allowShareOrder: true,
    shareUrl: 'https://tingyu.example/',
    copyText: '来汀语和我聊天吧，我的汀语账号：{chatAccount}，下载地址：{url}',
    timelineTabName: '动态',
    timelineUrl: '',
  },
  TRANSFER_MONEY_RED_PACKET_CONFIG: {
    minNormalMoney: '1',
    maxNormalMoney: '200',
    maxNormalQuantity: '10',
    minCattleQuantity: '2',
    maxCattleQuantity: '10',
    minCattleMoney: '2',
    maxCattleMoney: '200',
    minThunderMoney: '5',
    maxThunderMoney: '200',
    thunderSettlementBonus: '1.5',
    userGrades,
  },
  WITHDRAW_CONFIG: { withdrawFeeRate: 1, maxWithdrawFee: 50 },
  VIP_TODAY_PLUS_GIFT_CONFIG: {
    openTodayGift: true,
    giftType: 2,
    startTime: '00:00:00',
    endTime: '23:59:59',
    giftRule: [
      { yesterdayBettingMoney: '1000', levelNumRules: { 1: '0.3', 2: '0.4', 3: '0.5' } },
      { yesterdayBettingMoney: '5000', levelNumRules: { 1: '0.4', 2: '0.5', 3: '0.6' } },
    ],
    explain: '加奖按昨日投注和当前等级计算，每天可领取一次。',
    userGrades,
  },
  THIRD_GAME_CONFIG: {
    openAgGames: true,
    openBBGames: true,
    openChessGames: true,
    openIboGames: true,
  },
  HAPPY_CAPTCHA_CONFIG: {
    openDynamicCaptcha: true,
    androidDownloadUrl: 'https://authenticator.example/android',
    iosDownloadUrl: 'https://authenticator.example/ios',
    installExplainUrl: 'https://authenticator.example/help',
    explainText: '<p>绑定后，登录和转出资金时需要输入<b>动态验证码</b>。</p>',
  },
  USER_BROKERAGE_SET: {
    isOpen: true,
    url: 'https://tingyu.example/',
    registerCopyText: '账号：{account}，密码：{password}，下载地址：{url}',
    spreadCopyText: '我是{account}，一起来汀语吧：{url}',
    introduction: '好友每次投注，您都能得到一份礼金。您的推荐地址：{url}',
  },
  USER_LOGIN: { needCaptcha: false },
  USER_REGISTER: {
    openUserRegister: true,
    openCaptcha: true,
    openAgent: true,
    forceAgent: false,
    openRemindText: false,
    remindText: '',
  },
  USER_TRIAL: { openUserTrial: true },
  USER_VIP_CONFIG: { vipDescrip: '每投注1元积1分，升级时自动发放晋级礼金。' },
  CUSTOM_SERVICE_URL: 'https://help.example/',
  WEAK_SECURITY_PROMPTS: [],
  APP_INDEX_SETTINGS: {
    lotteryRankingType: { showName: '中奖榜' },
    defaultTab: 0,
    defaultMenu: 0,
    siteKey: '1',
  },
});
