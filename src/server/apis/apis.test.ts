import { afterEach, describe, expect, it, vi } from 'vitest';
import { RuntimeData } from '../../device/RuntimeData';
import { HttpUtil } from '../HttpUtil';
import { ActivitiesApi } from './ActivitiesApi';
import { AdvApi } from './AdvApi';
import { ChatImApi } from './ChatImApi';
import { LotteryApi } from './LotteryApi';
import { LotteryBuyApi } from './LotteryBuyApi';
import { LotteryOrderApi } from './LotteryOrderApi';
import { LotteryResultApi } from './LotteryResultApi';
import { MessageApi } from './MessageApi';
import { OauthApi } from './OauthApi';
import { RedPacketApi } from './RedPacketApi';
import { SettlementApi } from './SettlementApi';
import { SignApi } from './SignApi';
import { SysConfigApi } from './SysConfigApi';
import { ThirdGameAgApi } from './ThirdGameAgApi';
import { ThirdGameBBliveApi } from './ThirdGameBBliveApi';
import { ThirdGameChessGameApi } from './ThirdGameChessGameApi';
import { ThirdGameIBOApi } from './ThirdGameIBOApi';
import { ThirdGameJDBApi } from './ThirdGameJDBApi';
import { ThirdGamePGGameApi } from './ThirdGamePGGameApi';
import { ThirdGameSBOApi } from './ThirdGameSBOApi';
import { UserBrokerageApi } from './UserBrokerageApi';
import { VipLvApi } from './VipLvApi';
import { YebApi } from './YebApi';

const password = { oldpwd: 'a', newpwd: 'b', repwd: 'b', googleCode: '' };
const account = { account: 'a', loginPassword: 'b', confirmPassword: 'b', captcha: 'c' };
const payment = { withdrawPassword: '246810', googleCode: '' };
const page = { currentPage: 2, pageSize: 15 };
const days = ['2027-01-01', '2027-01-02'] as const;
const sentDays = 'startDate=2027-01-01 endDate=2027-01-02';
const users = { currentPage: 1, startTime: 's', endTime: 'e', userName: '' };
const sentUsers = 'currentPage=1 startTime=s endTime=e userName=';
const sports = { currentPage: 1, dateStart: 's', dateEnd: 'e', settle: '0' } as const;
const sentSports = 'currentPage=1 dateStart=s dateEnd=e settle=0';

/**
 * The request of each wrapper: method, version unless 1.0, parameters, "*" if it moves money, and a quotation mark if
 * the answer is text.
 */
const calls: readonly [ask: () => Promise<unknown>, sent: string][] = [
  [OauthApi.getToken, 'get.token'],
  [OauthApi.getCaptcha, 'get.captcha token=T1'],
  [
    () => OauthApi.login({ userName: 'a', loginPassword: 'b', captcha: 'c' }),
    'login userName=a loginPassword=b captcha=c token=T1 isAutoLogin=true',
  ],
  [
    () => OauthApi.googleCodeLogin({ sid: 's', googleCode: '123456' }),
    'google.code.login sid=s googleCode=123456',
  ],
  [
    () =>
      OauthApi.register({
        ...account,
        agentAccount: '',
        trueName: '',
        contactQQ: '',
        contactWeixin: '',
        contactMobile: '',
        contactEmail: 'e',
      }),
    'regist account=a loginPassword=b confirmPassword=b captcha=c agentAccount= trueName= contactQQ= contactWeixin= contactMobile= contactEmail=e token=T1',
  ],
  [OauthApi.generateTrialAccount, 'generate.trial.account token=T1'],
  [
    () => OauthApi.registerTrial({ account: 'a', loginPassword: 'b' }),
    'regist.trial account=a loginPassword=b token=T1',
  ],
  [
    () => OauthApi.registerByAgent(account),
    'regist.by.agent account=a loginPassword=b confirmPassword=b captcha=c token=T1',
  ],
  [OauthApi.getAuth, 'get.auth'],
  [OauthApi.logout, 'logout'],
  [OauthApi.getBalance, 'get.balance'],
  [OauthApi.getBaseUserInfo, 'get.base.user.info'],
  [
    () => OauthApi.getBalanceLogs({ ...page, logType: 'ALL' }),
    'get.balance.logs currentPage=2 pageSize=15 logType=ALL',
  ],
  [() => OauthApi.getLoginLogs(page), 'get.login.logs currentPage=2 pageSize=15'],
  [
    () => OauthApi.saveLoginPassword(password),
    'save.login.password oldpwd=a newpwd=b repwd=b googleCode=',
  ],
  [
    () => OauthApi.saveWithdrawPassword(password),
    'save.withdraw.password oldpwd=a newpwd=b repwd=b googleCode=',
  ],
  [
    () => OauthApi.verifyWithdrawPassword('123456'),
    'verify.withdraw.password withdrawPassword=123456',
  ],
  [OauthApi.hasWithdrawPassword, 'has.withdraw.password'],
  [OauthApi.isEnableGoogleCode, 'is.enable.google.code'],
  [
    () => OauthApi.getGoogleSecretKey({ googleCode: '123456' }),
    'get.google.secret.key googleCode=123456',
  ],
  [() => OauthApi.bindGoogleSecretKey('123456'), 'bind.google.secret.key googleCode=123456'],
  [() => OauthApi.unbindGoogleSecretKey('123456'), 'unbind.google.secret.key googleCode=123456'],
  [
    () => OauthApi.saveUserPhone({ contactMobile: '86 138', validationCode: '1' }),
    'save.baseUserInfo.contactMobile contactMobile=86 138 validationCode=1',
  ],
  [OauthApi.checkWeakSecurity, 'check.weak.security'],

  [() => SysConfigApi.getConfig('USER_LOGIN'), 'get.config key=USER_LOGIN type=json'],
  [() => SysConfigApi.getConfig('SHOW_USER_REPORT'), 'get.config key=SHOW_USER_REPORT type=string'],
  [
    () => SysConfigApi.getConfig('CUSTOM_SERVICE_URL'),
    'get.config key=CUSTOM_SERVICE_URL type=string',
  ],
  [SysConfigApi.getAppIndexSettings, 'get.app.index.settings'],
  [SysConfigApi.getBettingConfig, 'get.betting.config'],
  [SysConfigApi.getWithdrawConfig, 'get.withdraw.config'],

  [LotteryApi.getLotteryAll, 'get.lottery.all'],
  [() => LotteryBuyApi.getPlayModeBonus(1033), 'get.lottery.playmode 2.0 id=1033'],
  [
    () => LotteryResultApi.getCurrentPreviousExpect(1033),
    'get.current.previous.expect lotteryId=1033',
  ],
  [
    () =>
      LotteryResultApi.getLotteryResultByExpect({ lotteryId: 1, expect: '7', lotteryCode: 'k' }),
    'get.lottery.result.byexpect lotteryId=1 expect=7 lotteryCode=k',
  ],
  [
    () => LotteryResultApi.getLotteryResultPage({ lotteryId: 1033, endExpect: '' }),
    'get.lottery.result.page 2.0 lotteryId=1033 endExpect=',
  ],
  [
    () => LotteryResultApi.getLatelyTenLotteryResult(1033),
    'get.lately.opencode lotteryId=1033 limit=10',
  ],
  [() => LotteryResultApi.getLastLotteryExpect(1033), 'get.last.lottery.result lotteryId=1033'],
  [() => LotteryResultApi.getLongDragonList(3), 'get.lottery.longDragon.list minCount=3'],

  [
    () => LotteryOrderApi.saveLotteryOrder({ orderList: '[]' }),
    'save.lottery.order 2.0 orderList=[] *',
  ],
  [
    () =>
      LotteryOrderApi.saveLotteryOrderPlan({
        lotteryId: 1033,
        bettingPlayMode: 'p',
        bettingSubPlayModeCode: 'c',
        returnRatio: 0,
        traceStartExpect: '7',
        bettingContent: '1,2',
        traceStartBettingEachMoney: '2.0',
        traceStartBettingMoneyUnit: '1.0',
        stopIfWon: true,
        stopIfJumpout: false,
        traceDoubleTimes: 2,
        traceNumber: 5,
        traceModelCode: 2,
      }),
    'save.lottery.order.plan lotteryId=1033 bettingPlayMode=p bettingSubPlayModeCode=c returnRatio=0 traceStartExpect=7 bettingContent=1,2 traceStartBettingEachMoney=2.0 traceStartBettingMoneyUnit=1.0 stopIfWon=true stopIfJumpout=false traceDoubleTimes=2 traceNumber=5 traceModelCode=2 *',
  ],
  [
    () => LotteryOrderApi.getLotteryOrderPage({ ...page, state: 'WAITING' }),
    'get.lottery.order.page currentPage=2 pageSize=15 state=WAITING',
  ],
  [() => LotteryOrderApi.getTraceOrderPage(page), 'get.trace.order.page currentPage=2 pageSize=15'],
  [() => LotteryOrderApi.getLotteryOrderDetail('9'), 'get.lottery.order.detail id=9'],
  [() => LotteryOrderApi.cancelLotteryOrder('9'), 'cancel.lottery.order id=9 *'],
  [LotteryOrderApi.getIndexRanking, 'get.index.ranking'],
  [LotteryOrderApi.getYesterdayWinRanking, 'get.yesterday.win.ranking'],

  [
    () => MessageApi.getMessages({ currentPage: 1, limit: 15 }),
    'get.message currentPage=1 limit=15',
  ],
  [() => MessageApi.getMessageDetail('9'), 'get.message.detail id=9'],
  [MessageApi.setAllRead, 'set.all.read.message'],
  [MessageApi.getNewMessageCount, 'get.new.message.count'],
  [ActivitiesApi.getActivitiesList, 'get.activities.list'],
  [() => AdvApi.getAdv('index_slider'), 'get.adv code=index_slider'],
  [VipLvApi.getVipLvInfo, 'get.vip.lv'],
  [VipLvApi.receiveVipGiftMoney, 'receive.vip.gift.money *'],
  [VipLvApi.vipTodayPlusGiftMoney, 'vip.today.plus.gift.money'],
  [VipLvApi.receiveVipTodayPlusGiftMoney, 'receive.vip.today.plus.gift.money *'],
  [YebApi.getYebConfig, 'get.yeb.config'],
  [() => YebApi.transferIn('5', ''), 'yeb.transfer.in money=5 googleCode= *'],
  [() => YebApi.transferOut('5', ''), 'yeb.transfer.out money=5 googleCode= *'],
  [
    () => YebApi.getBalanceLogs({ ...page, logType: '', timelineType: 'today' }),
    'yeb.find.log.page currentPage=2 pageSize=15 logType= timelineType=today',
  ],
  [SignApi.userSign, 'user.sign *'],
  [() => SettlementApi.getSettlementReport(...days), `get.user.settlement.report ${sentDays}`],

  [() => ChatImApi.uploadChatImages('aGk='), 'chat.upload.chat.images base64File=aGk='],
  [
    () => ChatImApi.checkRelation('1', { relationId: '7', relationType: 'group' }),
    'chat.check.relation chatId=1 relationId=7 relationType=group',
  ],
  [() => ChatImApi.findApplyFriendInfo('林'), 'chat.find.apply.friend.info kw=林'],
  [
    () => ChatImApi.findApplyRecordPage({ ...page, requestType: 'friend' }),
    'chat.find.apply.record.page currentPage=2 pageSize=15 requestType=friend',
  ],
  [() => ChatImApi.getChatGroupInfo('7'), 'chat.get.group.info groupId=7'],
  [() => ChatImApi.getGroupUsers('7'), 'chat.get.group.users groupId=7'],
  [
    () => ChatImApi.chatTransferMoney({ toChatId: '1', transferMoney: '5.00', ...payment }),
    'chat.transfer.money toChatId=1 transferMoney=5.00 withdrawPassword=246810 googleCode= *',
  ],
  [() => ChatImApi.findTransferMoney('9'), 'chat.find.transfer.money transferMoneyId=9'],
  [() => ChatImApi.receiveTransferMoney('9'), 'chat.receive.transfer.money transferMoneyId=9 *'],
  [() => ChatImApi.backTransferMoney('9'), 'chat.back.transfer.money transferMoneyId=9 *'],
  [
    () =>
      RedPacketApi.saveRedPacket({
        totalMoney: '5.00',
        packetType: 'thunder',
        thunderNum: 7,
        relationType: 'group',
        relationId: '7',
      }),
    'save.red.packet totalMoney=5.00 packetType=thunder thunderNum=7 relationType=group relationId=7 *',
  ],
  [() => RedPacketApi.checkReceiveState('9'), 'check.receive.state packetId=9'],
  [() => RedPacketApi.receiveRedPacket('9'), 'receive.red.packet packetId=9 captcha= token= *'],
  [() => RedPacketApi.findRedPacketInfoDetail('9'), 'find.red.packet.info.detail packetId=9'],

  [UserBrokerageApi.getUserBrokerage, 'statistics.user.brokerage'],
  [UserBrokerageApi.getCanReceiveBrokerageMoney, 'get.can.receive.brokerage.money'],
  [UserBrokerageApi.receiveBrokerageMoney, 'receive.brokerage.money *'],
  [
    () => UserBrokerageApi.findSonBrokerageUsers({ ...users, parentId: '0' }),
    `find.son.brokerage.users ${sentUsers} parentId=0`,
  ],
  [
    () => UserBrokerageApi.findSonBrokerageUsersBettingOrders({ ...users, state: 'ALL' }),
    `find.son.brokerage.betting.orders ${sentUsers} state=ALL`,
  ],
  [
    () => UserBrokerageApi.findUserBrokerageLog({ ...page, startTime: 's', endTime: 'e' }),
    'find.user.brokerage.log currentPage=2 pageSize=15 startTime=s endTime=e',
  ],

  [ThirdGameAgApi.checkOrCreateGameAccount, 'ag.check.or.create.game.account'],
  [ThirdGameAgApi.getBalance, 'ag.get.balance'],
  [ThirdGameAgApi.transferCreditInAg, 'ag.transfer.credit.in *'],
  [ThirdGameAgApi.transferCreditOutAg, 'ag.transfer.credit.out *'],
  [() => ThirdGameAgApi.forwardGame('21', 'h:81'), 'ag.forwardGame gameType=21 dm=h:81'],
  [
    () => ThirdGameAgApi.queryBr({ gameKind: 2, currentPage: 1 }),
    'ag.query.br gameKind=2 currentPage=1',
  ],
  [
    () => ThirdGameAgApi.queryUserBrokerageBr({ gameKind: 1, ...users }),
    `ag.query.user.brokerage.br gameKind=1 ${sentUsers}`,
  ],
  [() => ThirdGameAgApi.findAgReport(...days), `ag.query.report ${sentDays}`],
  [() => ThirdGameAgApi.findAgReport(...days, '1,3'), `ag.query.report ${sentDays} gameKind=1,3`],

  [ThirdGameBBliveApi.createSession, 'bblive.createSession'],
  [ThirdGameBBliveApi.getBalance, 'bblive.check.usr.balance'],
  [ThirdGameBBliveApi.transferIn, 'bblive.transfer.in *'],
  [ThirdGameBBliveApi.transferOut, 'bblive.transfer.out *'],
  [
    () => ThirdGameBBliveApi.getGameUrl({ uriMethod: 'LobbyUrl', activeSite: 'live' }),
    'bblive.getGameUrl uriMethod=LobbyUrl activeSite=live',
  ],
  [
    () => ThirdGameBBliveApi.betRecord({ gamekind: '5', currentPage: 1 }),
    'bblive.bet.record gamekind=5 currentPage=1',
  ],
  [
    () => ThirdGameBBliveApi.queryUserBrokerageBetRecord({ gamekind: '3', ...users }),
    `bblive.query.user.brokerage.bet.record gamekind=3 ${sentUsers}`,
  ],
  [
    () => ThirdGameBBliveApi.findBBliveReport(...days, '3,99'),
    `bblive.report ${sentDays} gamekind=3,99`,
  ],

  [ThirdGameChessGameApi.loginOrRegister, 'chess.game.login.or.register'],
  [ThirdGameChessGameApi.checkMoney, 'chess.game.check.money'],
  [ThirdGameChessGameApi.transferIn, 'chess.game.transfer.in *'],
  [ThirdGameChessGameApi.transferOut, 'chess.game.transfer.out *'],
  [() => ThirdGameChessGameApi.launchGame(true), 'chess.game.launchGame checkOpenTime=true'],
  [ThirdGameChessGameApi.roomOpenTimeListServer, 'chess.game.room.open.time.list.server'],
  [
    () => ThirdGameChessGameApi.gameRecordList({ startTime: 's', endTime: 'e', page: 1 }),
    'chess.game.record startTime=s endTime=e page=1',
  ],
  [
    () => ThirdGameChessGameApi.queryUserBrokerageBetRecord(users),
    `chess.game.query.user.brokerage.record ${sentUsers}`,
  ],
  [() => ThirdGameChessGameApi.findReport(...days), `chess.game.find.report ${sentDays}`],

  [ThirdGameIBOApi.checkOrCreateGameAccount, 'ibo.check.or.create.game.account'],
  [ThirdGameIBOApi.getBalance, 'ibo.get.balance'],
  [ThirdGameIBOApi.deposit, 'ibo.deposit *'],
  [ThirdGameIBOApi.withdraw, 'ibo.withdraw *'],
  [ThirdGameIBOApi.launchGame, 'ibo.launchGame'],
  [() => ThirdGameIBOApi.queryWagerData(sports), `ibo.query.wager.data ${sentSports}`],
  [
    () => ThirdGameIBOApi.queryUserBrokerageWagerData(users),
    `ibo.query.user.brokerage.wager.data ${sentUsers}`,
  ],
  [() => ThirdGameIBOApi.findIboReport(...days), `ibo.report ${sentDays}`],

  [ThirdGamePGGameApi.checkBalance, 'pgsoft.game.check.balance'],
  [ThirdGamePGGameApi.transferIn, 'pgsoft.game.transfer.in *'],
  [ThirdGamePGGameApi.transferOut, 'pgsoft.game.transfer.out *'],
  [() => ThirdGamePGGameApi.isGameValid(7), 'pgsoft.game.enable gameId=7'],
  [() => ThirdGamePGGameApi.launchGameHTML(7), 'pgsoft.game.launchhtml gameId=7 "'],
  [ThirdGamePGGameApi.launchGameLobbyHTML, 'pgsoft.game.lobbyhtml "'],
  [() => ThirdGamePGGameApi.betRecord(1), 'pgsoft.game.bet.record currentPage=1'],
  [
    () => ThirdGamePGGameApi.brokerage(users),
    `pgsoft.query.user.brokerage.br gameKind=1 ${sentUsers}`,
  ],
  [() => ThirdGamePGGameApi.findPGGameReport(...days), `pgsoft.game.report ${sentDays}`],

  [ThirdGameJDBApi.checkBalance, 'jdbsoft.game.check.balance'],
  [ThirdGameJDBApi.transferIn, 'jdbsoft.game.transfer.in *'],
  [ThirdGameJDBApi.transferOut, 'jdbsoft.game.transfer.out *'],
  [() => ThirdGameJDBApi.isGameValid('7'), 'jdbsoft.game.enable gameId=7'],
  [() => ThirdGameJDBApi.launchGame('7'), 'jdbsoft.game.launch gameId=7 "'],
  [ThirdGameJDBApi.launchGameLobbyHTML, 'jdbsoft.game.lobbyhtml "'],
  [() => ThirdGameJDBApi.betRecord(1), 'jdbsoft.game.bet.record currentPage=1'],
  [
    () => ThirdGameJDBApi.brokerage(users),
    `jdbsoft.query.user.brokerage.br gameKind=1 ${sentUsers}`,
  ],
  [() => ThirdGameJDBApi.findJDBGameReport(...days), `jdbsoft.game.report ${sentDays}`],

  [ThirdGameSBOApi.transferOut, 'sbosoft.game.transfer.out *'],
  [() => ThirdGameSBOApi.launchGame('1'), 'sbosoft.game.launch gameId=1 "'],
  [() => ThirdGameSBOApi.betRecord(sports), `sbosoft.game.bet.record ${sentSports}`],
  [
    () => ThirdGameSBOApi.brokerage(users),
    `sbosoft.query.user.brokerage.br gameKind=1 ${sentUsers}`,
  ],
  [() => ThirdGameSBOApi.findJDBGameReport(...days), `sbosoft.game.report ${sentDays}`],
];

afterEach(() => vi.restoreAllMocks());

const answer = (body: unknown) => vi.spyOn(HttpUtil, 'fetch').mockResolvedValue(body as never);

describe('the wrappers', () => {
  it('call their server method with the right version and parameters', async () => {
    RuntimeData.set('token', 'T1');
    const call = vi.spyOn(HttpUtil, 'call').mockResolvedValue(undefined);
    for (const [ask] of calls) await ask();
    const sent = call.mock.calls.map(([method, version, params, , options]) =>
      [
        method,
        ...(version === '1.0' ? [] : [version]),
        ...Object.entries(params).map(([key, value]) => `${key}=${value}`),
        ...(options?.movesMoney ? ['*'] : []),
        ...(options?.isReturnStringOnly ? ['"'] : []),
      ].join(' '),
    );
    expect(sent).toEqual(calls.map(([, expected]) => expected));
  });

  it("forget a login even if the server can't be reached", async () => {
    vi.spyOn(HttpUtil, 'fetch').mockRejectedValue(new TypeError('offline'));
    expect(await OauthApi.logout()).toBe(true);
  });

  it.each([
    [null, '0.00'],
    [{ cent: 1500, amount: '1.50' }, '1.50'],
  ])('read the balance %j as %s', async (body, amount) => {
    answer(body);
    expect(await OauthApi.getBalance()).toMatchObject({ amount });
  });

  it('treat a bet as placed or rejected only if the answer says so', async () => {
    const save = () => LotteryOrderApi.saveLotteryOrder({ orderList: '[]' });
    for (const isPlaced of [true, false]) {
      answer(isPlaced);
      expect(await save()).toBe(isPlaced);
    }
    for (const odd of ['true', null, {}]) {
      answer(odd);
      await expect(save()).rejects.toThrow('expected a truth value');
    }
  });

  it("find a game address inside a provider's text", async () => {
    answer('{"data":{"game_url":"https://games.example/1"}}');
    expect(await ThirdGameJDBApi.launchGame('1')).toBe('https://games.example/1');
    await expect(ThirdGameSBOApi.launchGame('1')).rejects.toThrow('data: expected a text');
    answer('{"data":"//sports.example/1"}');
    expect(await ThirdGameSBOApi.launchGame('1')).toBe('https://sports.example/1');
    answer('closed');
    await expect(ThirdGameSBOApi.launchGame('1')).rejects.toThrow('expected JSON text');
  });
});
