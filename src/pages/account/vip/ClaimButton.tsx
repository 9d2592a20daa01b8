import { Button } from '../../../ui/Button';
import { Modal } from '../../../ui/dialog/Modal';
import { useAction } from '../../../ui/useAction';

interface Props {
  /** Whether there is a gift to claim. */
  readonly canClaim: boolean;
  /** Returns the server's message. */
  readonly claim: () => Promise<string>;
  /** Called after the member has closed the message. */
  readonly onRead: () => void;
}

/** Claims a gift, once for each press. */
export const ClaimButton = ({ canClaim, claim, onRead }: Props) => {
  const { run, isBusy } = useAction(async () => {
    const notice = await claim();
    return () => Modal.alert(notice || '操作成功', { callBack: onRead });
  });
  return (
    <Button disabled={!canClaim} isBig isBusy={isBusy} onClick={run}>
      点击领取
    </Button>
  );
};
