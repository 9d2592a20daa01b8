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
  /** Without it there is no cancel button. */
  readonly cancleText?: string;
  readonly cancleColor?: DialogButton['color'];
  readonly canclePressed?: () => void;
  readonly canBeClosed?: boolean;
  readonly closePressed?: () => void;
  /** The callbacks close the dialog themselves. */
  readonly disappearByCallback?: boolean;
}

/** The content of the betting pages' dialogs. `openConfirmDialog` opens a dialog with it. */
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

/** Opens a dialog that neither the back key nor a tap beside it closes. */
export const openConfirmDialog = (props: Props): DialogHandle =>
  openDialog(<ConfirmDialog {...props} />, { leaveBy: 'nothing' });
