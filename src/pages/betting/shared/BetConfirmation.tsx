import type { ReactNode } from 'react';
import { useCloseDialog } from '../../../ui/dialog/DialogContext';
import { type DialogButton, DialogFrame } from '../../../ui/dialog/DialogFrame';
import styles from './BetConfirmation.module.css';
import { CheckedBars } from './CheckedBars';
import type { Confirmation } from './useConfirmation';

interface Props {
  readonly confirmation: Confirmation;
  /** The short number of the draw, for the title. */
  readonly shortExpect: string;
  /** The buttons besides "立即购买". */
  readonly otherButtons?: readonly DialogButton[] | undefined;
  readonly buyColor?: DialogButton['color'];
  readonly children: ReactNode;
}

/** The frame of a dialog that confirms a bet. It shows the draw and the selected bars; the content shows the stake. */
export const BetConfirmation = ({
  confirmation: { order, isBuying, buy },
  shortExpect,
  otherButtons = [],
  buyColor = 'red',
  children,
}: Props) => (
  <DialogFrame
    title={
      <>
        {order.lotteryInfo.name}
        <small className={styles.expect}>
          第<b>{shortExpect}</b>期
        </small>
      </>
    }
    hasTitleLine
    onCross={useCloseDialog()}
    buttons={[
      ...otherButtons.map((button) => ({ ...button, isBusy: isBuying })),
      { text: isBuying ? '请稍后...' : '立即购买', color: buyColor, onPress: buy },
    ]}
  >
    <div className={styles.body} inert={isBuying}>
      <CheckedBars order={order} />
      {children}
    </div>
  </DialogFrame>
);
