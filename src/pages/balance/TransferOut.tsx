import { savings, transferOutOfSavings } from '../../services/account/savings';
import { Failure } from '../../ui/page/Failure';
import { Page } from '../../ui/page/Page';
import { useShared } from '../../ui/useShared';
import { SavingsTransferForm } from './savings/SavingsTransferForm';

/** Moves money from savings back to the main balance. */
export const TransferOut = () => {
  const { value, error, reload } = useShared(savings);
  const unknown = value || error !== undefined ? '--' : '加载中...';
  return (
    <Page>
      {error !== undefined && <Failure error={error} isLine onRetry={reload} />}
      <SavingsTransferForm
        all={value?.balance}
        allText="全部转出"
        balance={value?.balance || unknown}
        label="转出金额"
        note={`今天剩余转出次数：${value?.lastTransferTimesDaily || unknown}`}
        send={transferOutOfSavings}
        source="余额宝（余额）"
        submitText="确认转出"
      />
    </Page>
  );
};
