import type { ReactNode } from 'react';
import { useCloseDialog } from './DialogContext';
import { type DialogButton, DialogFrame } from './DialogFrame';
import { type DialogHandle, openDialog } from './openDialog';

interface Props {
  readonly title: ReactNode;
  readonly titleBottomBorder?: boolean;
  readonly body: ReactNode;
  readonly okText?: string;
  readonly okColor?: DialogButton['color'];
  readonly okPressed?: () => void;
  /** Without a text there is no cancel button. */
  readonly cancleText?: string;
  readonly cancleColor?: DialogButton['color'];
  readonly canclePressed?: () => void;
  readonly canBeClosed?: boolean;
  readonly closePressed?: () => void;
  /** Leaves closing the dialog to the callbacks. */
  readonly disappearByCallback?: boolean;
}

/** The dialog of the betting pages. It stands in an open dialog; `openConfirmDialog` opens one for it alone. */
export const ConfirmDialog = ({
  title,
  titleBottomBorder = true,
  body,
  okText = '确定',
  okColor = 'red',
  okPressed,
  cancleText = '',
  cancleColor = 'grey',
  canclePressed,
  canBeClosed = true,
  closePressed,
  disappearByCallback = false,
}: Props) => {
  const close = useCloseDialog();
  const press = (callBack: (() => void) | undefined) => () => {
    if (!disappearByCallback) close();
    callBack?.();
  };

  const ok = { text: okText, color: okColor, onPress: press(okPressed) };
  const cancle = { text: cancleText, color: cancleColor, onPress: press(canclePressed) };
  return (
    <DialogFrame
      title={title}
      hasTitleLine={titleBottomBorder}
      onCross={canBeClosed ? press(closePressed) : undefined}
      buttons={cancleText ? [cancle, ok] : [ok]}
    >
      {body}
    </DialogFrame>
  );
};

/** Only its buttons and its cross close it, neither the back key nor a tap beside it. */
export const openConfirmDialog = (props: Props): DialogHandle =>
  openDialog(<ConfirmDialog {...props} />, { leaveBy: 'nothing' });
