import { transferIntoSavings } from '../../services/account/savings';
import { useAppState } from '../../store/useAppState';
import { Page } from '../../ui/page/Page';
import { SavingsTransferForm } from './savings/SavingsTransferForm';

/** Moves money from the main balance into savings. */
export const TransferIn = () => {
  const balance = useAppState((state) => state.userBalance);
  return (
    <Page>
      <SavingsTransferForm
        all={balance?.amount}
        allText="全部转入"
        balance={balance?.printString ?? '--'}
        label="转入金额"
        send={transferIntoSavings}
        sendsEmpty
        source="账户余额"
        submitText="确认转入"
      />
    </Page>
  );
};
