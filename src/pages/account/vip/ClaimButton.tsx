import { Button } from '../../../ui/Button';
import { Modal } from '../../../ui/dialog/Modal';
import { useAction } from '../../../ui/useAction';

interface Props {
  /** Something waits to be paid out. */
  readonly canClaim: boolean;
  /** Gives the server's words on it. */
  readonly claim: () => Promise<string>;
  /** The member has read them. */
  readonly onRead: () => void;
}

/** Pays out a gift, once for each press. */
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
