import type { Outcome } from '../../../services/payments/Outcome';
import { Button } from '../../../ui/Button';
import { Modal } from '../../../ui/dialog/Modal';
import { usePayment } from '../../../ui/payment/usePayment';

interface Props {
  readonly canClaim: boolean;
  readonly claim: () => Promise<Outcome>;
  /** Called when the user has closed the success message. */
  readonly onRead: () => void;
}

/** Claims a gift and shows the outcome. */
export const ClaimButton = ({ canClaim, claim, onRead }: Props) => {
  const { run, isBusy } = usePayment(claim, {
    onPlaced: ({ message }) => void Modal.alert(message, { callBack: onRead }),
  });
  return (
    <Button disabled={!canClaim} isBig isBusy={isBusy} onClick={run}>
      点击领取
    </Button>
  );
};
