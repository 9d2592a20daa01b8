import { Money } from '../../domain/money/Money';
import { YebApi } from '../../server/apis/YebApi';
import { followTransfer } from '../../services/account/savings';
import { selectKnownBalance } from '../../store/slices/userBalance';
import { useAppState } from '../../store/useAppState';
import { Page } from '../../ui/page/Page';
import { TransferForm } from './savings/TransferForm';

const transferIn = (money: string, googleCode: string) =>
  followTransfer(YebApi.transferIn(money, googleCode), Money.fromText(money || '0').cent);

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
        send={transferIn}
        sendsEmpty
        source="账户余额"
        submitText="确认转入"
      />
    </Page>
  );
};
