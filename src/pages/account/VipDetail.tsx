import type { CustomVipInfo } from '../../domain/vip/CustomVipInfo';
import { SysConfigApi } from '../../server/apis/SysConfigApi';
import { claimVipGifts } from '../../services/account/claimVipGifts';
import { vipStatus } from '../../services/account/vip';
import { useAppState } from '../../store/useAppState';
import { Failure } from '../../ui/page/Failure';
import { Loaded } from '../../ui/page/Loaded';
import { PulledPage } from '../../ui/page/PulledPage';
import userHead from '../../ui/pictures/user_head.svg';
import { useLoad } from '../../ui/useLoad';
import { useShared } from '../../ui/useShared';
import { VipIcon } from '../../ui/VipIcon';
import styles from './VipDetail.module.css';
import { ClaimButton } from './vip/ClaimButton';
import { VipFigures } from './vip/VipFigures';
import { VipProgress } from './vip/VipProgress';
import { VipTable } from './vip/VipTable';

const Header = ({ status }: { readonly status: CustomVipInfo }) => {
  const nickName = useAppState((state) => state.authInfo?.nickName) ?? '加载中...';
  return (
    <header className={styles.header}>
      <img alt="" src={userHead} />
      <p>
        账号：<b>{nickName}</b>
        <VipIcon label="VIP" level={status.currentVipLv.levelNum} />
      </p>
      <p>当前成长值：{status.integral} 积分</p>
      <div className={styles.progress}>
        <VipProgress status={status} />
        距离下一级还需要{status.differNextVipIntegral}积分
      </div>
    </header>
  );
};

/** The member's VIP level, its benefits, and the requirements of every level. */
export const VipDetail = () => {
  const vip = useShared(vipStatus);
  const description = useLoad(() => SysConfigApi.getConfig('USER_VIP_CONFIG'));
  return (
    <PulledPage isLoading={vip.isLoading} onRefresh={vip.reload}>
      <Loaded load={vip}>
        {(status) => (
          <>
            <Header status={status} />
            {vip.error !== undefined && <Failure error={vip.error} isLine onRetry={vip.reload} />}
            <VipFigures
              figures={[
                { name: '当前等级', value: `VIP${status.currentVipLv.levelNum}` },
                { name: '晋级礼金', value: status.upGiftMoney },
                ...status.listUserVipGiftInfo.map(({ giftName, giftMoney }) => ({
                  name: giftName,
                  value: giftMoney,
                })),
              ]}
            >
              <ClaimButton
                canClaim={!status.totalGiftMoney || status.totalGiftMoney.cent > 0}
                claim={claimVipGifts}
                onRead={vip.reload}
              />
            </VipFigures>
            <div className={styles.levels}>
              <VipTable
                heads={['等级', '成长积分', '晋级奖励']}
                rows={status.listVipLvInfo.map(({ levelNum, upIntegral, upGiftMoney }) => ({
                  levelNum,
                  cells: [upIntegral, upGiftMoney],
                  isOwn: levelNum === status.currentVipLv.levelNum,
                }))}
              />
            </div>
            <p className={styles.description}>{description.value?.vipDescrip}</p>
          </>
        )}
      </Loaded>
    </PulledPage>
  );
};
