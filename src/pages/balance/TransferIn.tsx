import { YebApi } from '../../server/apis/YebApi';
import { selectKnownBalance } from '../../store/slices/userBalance';
import { useAppState } from '../../store/useAppState';
import { Page } from '../../ui/page/Page';
import { TransferForm } from './savings/TransferForm';

/** Moves money from the main balance into savings. */
export const TransferIn = () => {
  const balance = useAppState(selectKnownBalance);
  return (
    <Page>
      <TransferForm
        all={balance?.amount}
        allText="全部转入"
        balance={balance?.printString ?? '--'}
        label="转入金额"
        send={YebApi.transferIn}
        sendsEmpty
        source="账户余额"
        submitText="确认转入"
      />
    </Page>
  );
};
