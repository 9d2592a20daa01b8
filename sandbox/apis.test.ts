import { afterAll, expect, it } from 'vitest';
import { RuntimeData } from '../src/device/RuntimeData';
import { ActivitiesApi } from '../src/server/apis/ActivitiesApi';
import { AdvApi } from '../src/server/apis/AdvApi';
import { ChatImApi } from '../src/server/apis/ChatImApi';
import { LotteryApi } from '../src/server/apis/LotteryApi';
import { LotteryOrderApi } from '../src/server/apis/LotteryOrderApi';
import { LotteryResultApi } from '../src/server/apis/LotteryResultApi';
import { MessageApi } from '../src/server/apis/MessageApi';
import { OauthApi } from '../src/server/apis/OauthApi';
import { RedPacketApi } from '../src/server/apis/RedPacketApi';
import { SettlementApi } from '../src/server/apis/SettlementApi';
import { SignApi } from '../src/server/apis/SignApi';
import { SysConfigApi } from '../src/server/apis/SysConfigApi';
import { ThirdGameAgApi } from '../src/server/apis/ThirdGameAgApi';
import { ThirdGameBBliveApi } from '../src/server/apis/ThirdGameBBliveApi';
import { ThirdGameChessGameApi } from '../src/server/apis/ThirdGameChessGameApi';
import { ThirdGameIBOApi } from '../src/server/apis/ThirdGameIBOApi';
import { ThirdGameJDBApi } from '../src/server/apis/ThirdGameJDBApi';
import { ThirdGamePGGameApi } from '../src/server/apis/ThirdGamePGGameApi';
import { ThirdGameSBOApi } from '../src/server/apis/ThirdGameSBOApi';
import { UserBrokerageApi } from '../src/server/apis/UserBrokerageApi';
import { VipLvApi } from '../src/server/apis/VipLvApi';
import { YebApi } from '../src/server/apis/YebApi';
import { startSandbox } from './testing/startSandbox';

const server = await startSandbox();
afterAll(server.close);
RuntimeData.apiServer = `${server.url}/api`;

const today = new Date().toISOString().slice(0, 10);
const days = ['2020-01-01', '2099-01-01'] as const;
const page = { currentPage: 1, pageSize: 15 };
const period = { startTime: days[0], endTime: days[1] };
const users = { ...period, currentPage: 1, userName: '' };
const sports = { currentPage: 1, dateStart: today, dateEnd: today, settle: '0' } as const;

const keepSession = ({ sid = '' }) => RuntimeData.set('sessionId', sid);

it('registers a member, binds an authenticator and requires its code from then on', async () => {
  RuntimeData.set('token', await OauthApi.getToken());
  expect(await OauthApi.getCaptcha()).toMatch(/^data:image\/png;base64,/);
  const captcha = String(await server.control({ captcha: true }));
  const loginPassword = 'Newcomer1';
  const account = { account: 'newcomer', loginPassword, confirmPassword: loginPassword, captcha };
  const contacts = { trueName: '', contactQQ: '', contactWeixin: '', contactMobile: '' };
  keepSession(
    await OauthApi.register({ ...account, ...contacts, contactEmail: '', agentAccount: 'linxia' }),
  );
  const change = { oldpwd: '', newpwd: '246810', repwd: '246810', googleCode: '' };
  await OauthApi.saveWithdrawPassword(change);
  const { secretKey } = await OauthApi.getGoogleSecretKey({ withdrawPassword: '246810' });
  expect(secretKey).toMatch(/^[A-Z2-7]{16}$/);
  const readCode = async () => String(await server.control({ dynamicCode: 'newcomer' }));
  await OauthApi.bindGoogleSecretKey(await readCode());

  const login = OauthApi.login({ userName: 'newcomer', loginPassword, captcha: '' });
  const refusal = await login.catch((error) => error);
  expect(refusal).toMatchObject({ code: 'NEED_GOOGLE_CODE' });
  const sid = refusal.message;
  await expect(OauthApi.googleCodeLogin({ sid, googleCode: '' })).rejects.toThrow();
  keepSession(await OauthApi.googleCodeLogin({ sid, googleCode: await readCode() }));
  expect(await OauthApi.getBalance()).toMatchObject({ amount: '2000.00' });
});

it('answers every call in a form that the client can read', async () => {
  keepSession(await OauthApi.login({ userName: 'linxia', loginPassword: 'Play2027', captcha: '' }));
  const settings = [
    'IM_CHAT_CONFIG',
    'SHOW_USER_REPORT',
    'SYSTEM_MAINTENANCE_SETTINGS',
    'VIP_TODAY_PLUS_GIFT_CONFIG',
    'TRANSFER_MONEY_RED_PACKET_CONFIG',
    'THIRD_GAME_CONFIG',
    'HAPPY_CAPTCHA_CONFIG',
    'USER_BROKERAGE_SET',
    'USER_LOGIN',
    'USER_REGISTER',
    'USER_TRIAL',
    'USER_VIP_CONFIG',
    'CUSTOM_SERVICE_URL',
  ] as const;
  const questions: readonly (() => Promise<unknown>)[] = [
    ...settings.map((key) => () => SysConfigApi.getConfig(key)),
    SysConfigApi.getAppIndexSettings,
    SysConfigApi.getBettingConfig,
    SysConfigApi.getWithdrawConfig,
    OauthApi.getAuth,
    OauthApi.getBaseUserInfo,
    OauthApi.checkWeakSecurity,
    OauthApi.hasWithdrawPassword,
    OauthApi.isEnableGoogleCode,
    () => OauthApi.getLoginLogs(page),
    () => OauthApi.saveUserPhone({ contactMobile: '86 13800000000', validationCode: '' }),
    LotteryApi.getLotteryAll,
    () => LotteryResultApi.getCurrentPreviousExpect(1034),
    () => LotteryResultApi.getLatelyTenLotteryResult(1034),
    () => LotteryResultApi.getLastLotteryExpect(1033),
    () => LotteryResultApi.getLotteryResultPage({ lotteryId: 1023, endExpect: '' }),
    () => LotteryResultApi.getLongDragonList(3),
    () => LotteryOrderApi.getLotteryOrderPage({ ...page, state: 'WAITING' }),
    () => LotteryOrderApi.getTraceOrderPage(page),
    LotteryOrderApi.getIndexRanking,
    LotteryOrderApi.getYesterdayWinRanking,
    () => AdvApi.getAdv('index_slider'),
    () => AdvApi.getAdv('public_notice'),
    ActivitiesApi.getActivitiesList,
    () => MessageApi.getMessages({ currentPage: 1, limit: 15 }),
    () => MessageApi.getMessageDetail('1'),
    MessageApi.getNewMessageCount,
    MessageApi.setAllRead,
    VipLvApi.getVipLvInfo,
    VipLvApi.receiveVipGiftMoney,
    VipLvApi.vipTodayPlusGiftMoney,
    VipLvApi.receiveVipTodayPlusGiftMoney,
    SignApi.userSign,
    () => YebApi.transferIn('20.5', ''),
    () => YebApi.transferOut('0.5', ''),
    YebApi.getYebConfig,
    () => YebApi.getBalanceLogs({ ...page, logType: '', timelineType: 'today' }),
    () => SettlementApi.getSettlementReport(...days),
    () => RedPacketApi.findParticipationLogs({ ...page, packetType: 'thunder' }),
    () => RedPacketApi.findReceiveLogs('600001'),
    () => RedPacketApi.queryReport(...days, 'cattle'),
    UserBrokerageApi.getUserBrokerage,
    UserBrokerageApi.getCanReceiveBrokerageMoney,
    UserBrokerageApi.receiveBrokerageMoney,
    () => UserBrokerageApi.findSonBrokerageUsers({ ...users, parentId: '0' }),
    () => UserBrokerageApi.findSonBrokerageUsersBettingOrders({ ...users, state: 'ALL' }),
    () => UserBrokerageApi.findUserBrokerageLog({ ...page, ...period }),
    () => OauthApi.getBalanceLogs({ ...page, logType: 'ALL' }),
    ThirdGameAgApi.checkOrCreateGameAccount,
    ThirdGameAgApi.transferCreditInAg,
    ThirdGameAgApi.getBalance,
    ThirdGameAgApi.transferCreditOutAg,
    () => ThirdGameAgApi.forwardGame('21', 'h'),
    () => ThirdGameAgApi.queryBr({ gameKind: 2, currentPage: 1 }),
    () => ThirdGameAgApi.queryUserBrokerageBr({ gameKind: 1, ...users }),
    () => ThirdGameAgApi.findAgReport(...days),
    ThirdGameBBliveApi.createSession,
    ThirdGameBBliveApi.getBalance,
    () => ThirdGameBBliveApi.getGameUrl({ uriMethod: 'LobbyUrl', activeSite: 'live' }),
    () => ThirdGameBBliveApi.betRecord({ gamekind: '5', currentPage: 1 }),
    () => ThirdGameBBliveApi.queryUserBrokerageBetRecord({ gamekind: '3', ...users }),
    () => ThirdGameBBliveApi.findBBliveReport(...days, '5'),
    ThirdGameChessGameApi.loginOrRegister,
    ThirdGameChessGameApi.checkMoney,
    () => ThirdGameChessGameApi.launchGame(true),
    ThirdGameChessGameApi.roomOpenTimeListServer,
    () => ThirdGameChessGameApi.gameRecordList({ ...period, page: 1 }),
    () => ThirdGameChessGameApi.queryUserBrokerageBetRecord(users),
    () => ThirdGameChessGameApi.findReport(...days),
    ThirdGameIBOApi.checkOrCreateGameAccount,
    ThirdGameIBOApi.getBalance,
    ThirdGameIBOApi.launchGame,
    () => ThirdGameIBOApi.queryWagerData(sports),
    () => ThirdGameIBOApi.queryUserBrokerageWagerData(users),
    () => ThirdGameIBOApi.findIboReport(...days),
    ThirdGamePGGameApi.checkBalance,
    () => ThirdGamePGGameApi.isGameValid(7),
    () => ThirdGamePGGameApi.launchGameHTML(7),
    ThirdGamePGGameApi.launchGameLobbyHTML,
    () => ThirdGamePGGameApi.betRecord(1),
    () => ThirdGamePGGameApi.brokerage(users),
    () => ThirdGamePGGameApi.findPGGameReport(...days),
    ThirdGameJDBApi.checkBalance,
    () => ThirdGameJDBApi.isGameValid('7'),
    () => ThirdGameJDBApi.launchGame('7'),
    ThirdGameJDBApi.launchGameLobbyHTML,
    () => ThirdGameJDBApi.betRecord(1),
    () => ThirdGameJDBApi.brokerage(users),
    () => ThirdGameJDBApi.findJDBGameReport(...days),
    ThirdGameSBOApi.transferOut,
    () => ThirdGameSBOApi.launchGame('1'),
    () => ThirdGameSBOApi.betRecord(sports),
    () => ThirdGameSBOApi.brokerage(users),
    () => ThirdGameSBOApi.findJDBGameReport(...days),
  ];
  const failures: string[] = [];
  for (const ask of questions)
    await ask().catch((error) => failures.push(`${ask}: ${error.message}`));
  expect(failures).toEqual([]);
  // 10000, plus gifts of 8, 3, 12.5 and 0.5, minus 20 in savings.
  expect(await OauthApi.getBalance()).toMatchObject({ amount: '10004.00' });
});

it('plays red packets and sends money to a friend in a form that the client can read', async () => {
  keepSession(await OauthApi.login({ userName: 'linxia', loginPassword: 'Play2027', captcha: '' }));
  const withdrawPassword = '246810';
  const change = { oldpwd: '', newpwd: withdrawPassword, repwd: withdrawPassword, googleCode: '' };
  await OauthApi.saveWithdrawPassword(change);
  const {
    data: [application],
  } = await ChatImApi.findApplyRecordPage({ ...page, requestType: 'friend' });
  expect(application).toMatchObject({ state: { code: 0 }, applyUserInfo: { nickName: '小满' } });
  const groups = await ChatImApi.findApplyRecordPage({ ...page, requestType: 'group' });
  const group = await ChatImApi.getChatGroupInfo(groups.data[0]?.relationObject?.id ?? '');
  const members = await ChatImApi.getGroupUsers(group.id);
  const me = members.find(({ id }) => id === group.ownerId);
  const friend = members.find(({ id }) => id !== group.ownerId);
  if (!me || !friend) throw new Error('the group has no members');
  expect(await ChatImApi.findApplyFriendInfo(friend.chatAccount)).toEqual(friend);
  const relation = { relationType: 'friend', relationId: friend.id } as const;
  expect(await ChatImApi.checkRelation(me.id, relation)).toBe(true);

  const place = { relationType: 'group', relationId: group.id } as const;
  const game = { packetType: 'cattle', totalMoney: '20.00', quantity: 5 } as const;
  const packet = await RedPacketApi.saveRedPacket({ ...game, ...place });
  const { id } = packet.record;
  // Messages contain the packet as the server sent it.
  expect(String(packet.json.id)).toBe(id);
  const won = await RedPacketApi.receiveRedPacket(id);
  expect(await RedPacketApi.checkReceiveState(id)).toMatchObject({
    isReceived: true,
    userReceivedMoney: won.json,
  });
  expect(await RedPacketApi.findRedPacketInfoDetail(id)).toMatchObject({
    packetInfo: { id, quantity: 5 },
    userReceivedMoney: won.record,
    listData: [{ id: me.id }],
  });

  await server.control({ bindDynamicCode: 'linxia' });
  const googleCode = String(await server.control({ dynamicCode: 'linxia' }));
  const payment = { toChatId: friend.id, transferMoney: '8.00', withdrawPassword, googleCode };
  const transfer = await ChatImApi.chatTransferMoney(payment);
  expect(await ChatImApi.findTransferMoney(transfer.record.id)).toEqual(transfer);
  expect(transfer.record).toMatchObject({
    transferMoney: { cent: 8000 },
    receiveState: { code: 0 },
  });
});
