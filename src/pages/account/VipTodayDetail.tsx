import { buildGiftTable } from '../../domain/vip/buildGiftTable';
import type { VipTodayPlusGiftConfig } from '../../domain/vip/VipTodayPlusGiftConfig';
import type { VipTodayPlusGiftMoney } from '../../domain/vip/VipTodayPlusGiftMoney';
import { claimDailyGift } from '../../services/account/claimVipGifts';
import { vipGift } from '../../services/account/vip';
import { vipGiftSettings } from '../../services/platformSettings';
import { useAppState } from '../../store/useAppState';
import { ErrorPage } from '../../ui/page/ErrorPage';
import { Failure } from '../../ui/page/Failure';
import { Loaded } from '../../ui/page/Loaded';
import { PulledPage } from '../../ui/page/PulledPage';
import { LineTitleBar } from '../../ui/rows/LineTitleBar';
import { useAction } from '../../ui/useAction';
import { useShared } from '../../ui/useShared';
import styles from './VipTodayDetail.module.css';
import { ClaimButton } from './vip/ClaimButton';
import { VipFigures } from './vip/VipFigures';
import { VipTable } from './vip/VipTable';
import picture from './vip/vip_today_gift_bg.svg';

const AMOUNT = 1;
const RATE = 2;
const units: Readonly<Record<number, string>> = { [AMOUNT]: '元', [RATE]: '%' };

interface Props {
  readonly config: VipTodayPlusGiftConfig;
  readonly gift: VipTodayPlusGiftMoney;
}

const DailyBonus = ({ config: { giftType = 0, giftRule, explain }, gift }: Props) => {
  const unit = units[giftType] ?? '';
  return (
    <>
      <VipFigures
        figures={[
          { name: '当前等级', value: gift.currentVipLv },
          { name: '可得加奖', value: gift.giftMoney },
          { name: '昨日投注', value: gift.yesterdayTotalBettingMoney },
          ...(giftType === AMOUNT
            ? []
            : [{ name: '加奖比例', value: `${gift.giftRate || '--'}%` }]),
        ]}
      >
        <ClaimButton
          canClaim={Number(gift.giftMoney) > 0}
          claim={claimDailyGift}
          onRead={vipGift.reload}
        />
      </VipFigures>
      <LineTitleBar title={giftType === RATE ? '加奖比例' : '加奖金额'} />
      <VipTable
        heads={['等级\\投注', ...giftRule.map((rule) => `${rule.yesterdayBettingMoney}+`)]}
        rows={buildGiftTable(giftRule).map(({ levelNum, gifts }) => ({
          levelNum,
          cells: gifts.map((value) => value && value + unit),
          isOwn: gift.currentVipLv.replace('VIP', '') === levelNum,
        }))}
      />
      <LineTitleBar title="活动说明" />
      <p className={styles.explanation}>{explain}</p>
    </>
  );
};

const refresh = async () => {
  vipGift.reload();
  const outcome = await vipGiftSettings.reload();
  if (outcome.status === 'failed') throw outcome.error;
};

/** The daily bonus for VIP members, based on the bets of the previous day. */
export const VipTodayDetail = () => {
  const config = useAppState((state) => state.vipTodayPlusGiftConfig);
  // Reloads the figures when the page opens, because they change daily.
  const gift = useShared(vipGift);
  const grade = useAppState((state) => state.authInfo?.userGradeId) ?? '';
  const { run: reload, isBusy } = useAction(refresh, 'toast');

  const renderContent = () => {
    const isEligible = !config || config.userGrades.includes(grade);
    if (isEligible && config?.openTodayGift)
      return (
        <Loaded load={gift}>
          {(value) => (
            <>
              <img alt="" className={styles.picture} src={picture} />
              {gift.error !== undefined && (
                <Failure error={gift.error} isLine onRetry={gift.reload} />
              )}
              <DailyBonus config={config} gift={value} />
            </>
          )}
        </Loaded>
      );
    const text = isEligible ? '每日加奖暂未开奖，请返回' : '对不起，您暂时无法使用此功能';
    return <ErrorPage buttonText="刷新" callBack={reload} text={text} />;
  };
  return (
    <PulledPage isLoading={isBusy || gift.isLoading} onRefresh={reload}>
      {renderContent()}
    </PulledPage>
  );
};
