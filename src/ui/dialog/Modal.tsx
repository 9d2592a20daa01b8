import type { ReactNode } from 'react';
import { HtmlText } from '../html/HtmlText';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import { useCloseDialog } from './DialogContext';
import { DialogFrame } from './DialogFrame';
import styles from './Modal.module.css';
import { type DialogHandle, type DialogOptions, openDialog } from './openDialog';

/** Adapts HTML texts to the dialog. */
const htmlStyle = { body: { margin: '0', fontSize: { size: 15, units: '' } } } as const;

interface Choice {
  readonly text: string;
  readonly callBack: (() => void) | undefined;
  readonly isCancel?: boolean;
}

interface MessageProps {
  readonly title: string | undefined;
  readonly message: ReactNode;
  readonly choices: readonly Choice[];
}

/** Closes the dialog before it calls a button's callback. */
const MessageDialog = ({ title, message, choices }: MessageProps) => {
  const close = useCloseDialog();
  return (
    <DialogFrame
      title={title}
      buttons={choices.map(({ text, callBack, isCancel }) => ({
        text,
        color: isCancel ? 'grey' : 'red',
        onPress: () => {
          close();
          callBack?.();
        },
      }))}
    >
      <div className={`${styles.message} ${title === undefined ? styles.alone : ''}`}>
        <div>{message}</div>
      </div>
    </DialogFrame>
  );
};

interface AlertOptions {
  readonly title?: string;
  readonly okText?: string;
  readonly callBack?: () => void;
  /** Whether a tap beside the dialog closes it. The back key always does. */
  readonly barrierDismissible?: boolean;
  /** Keeps the dialog open when pages close. */
  readonly isAbovePages?: boolean;
  /** Called however the dialog was closed. */
  readonly onClose?: () => void;
}

interface ConfirmOptions {
  readonly title?: string;
  readonly cancelText?: string;
  readonly cancelCallback?: () => void;
  readonly okText?: string;
  readonly okCallback?: () => void;
}

interface HtmlConfirmOptions {
  readonly title: string;
  readonly okText: string;
  readonly okCallback?: () => void;
  readonly cancelText?: string;
  /** Without it there is no cancel button. */
  readonly cancelCallback?: () => void;
}

interface LoadingOptions {
  readonly text?: string;
  /** Whether the user can close the box while the work continues. */
  readonly barrierDismissible?: boolean;
  readonly onClose?: () => void;
}

/**
 * Opens the client's standard dialogs from anywhere. A button's callback runs after the dialog has closed. The back key
 * and a tap beside the dialog close it without a callback.
 */
export const Modal = {
  /** Opens a dialog with custom content, which closes it with `useCloseDialog` or the given function. */
  open: (
    content: ReactNode | ((close: () => void) => ReactNode),
    options?: DialogOptions,
  ): DialogHandle => {
    const handle: DialogHandle = openDialog(
      typeof content === 'function' ? content(() => handle.close()) : content,
      options,
    );
    return handle;
  },

  alert: (
    message: string,
    { title, okText = '确定', callBack, barrierDismissible = true, ...options }: AlertOptions = {},
  ): DialogHandle =>
    openDialog(
      <MessageDialog title={title} message={message} choices={[{ text: okText, callBack }]} />,
      {
        ...options,
        label: title ?? message,
        leaveBy: barrierDismissible ? 'tapOrBack' : 'back',
      },
    ),

  confirm: (
    message: string,
    {
      title,
      cancelText = '取消',
      cancelCallback,
      okText = '确定',
      okCallback,
    }: ConfirmOptions = {},
  ): DialogHandle =>
    openDialog(
      <MessageDialog
        title={title}
        message={message}
        choices={[
          { text: cancelText, callBack: cancelCallback, isCancel: true },
          { text: okText, callBack: okCallback },
        ]}
      />,
      { label: title ?? message },
    ),

  /** Asks a question in HTML. A tap beside the dialog leaves it open. */
  confirm2: (
    html: string,
    { title, okText, okCallback, cancelText = '取消', cancelCallback }: HtmlConfirmOptions,
  ): DialogHandle => {
    const cancel = { text: cancelText, callBack: cancelCallback, isCancel: true };
    const ok = { text: okText, callBack: okCallback };
    return openDialog(
      <MessageDialog
        title={title}
        message={<HtmlText html={html} style={htmlStyle} />}
        choices={cancelCallback ? [cancel, ok] : [ok]}
      />,
      { label: title, leaveBy: 'back' },
    );
  },

  /** Shows a loading box. The caller closes it before showing the result. */
  loading: ({
    text = '数据加载中，请稍后',
    barrierDismissible = true,
    onClose,
  }: LoadingOptions = {}) =>
    openDialog(
      <div className={styles.loading}>
        <LoadingSpinKitWaveWidget text={text} />
      </div>,
      {
        label: text,
        frame: 'none',
        leaveBy: barrierDismissible ? 'tapOrBack' : 'nothing',
        onClose,
      },
    ),

  /** Shows a loading box during the work. Returns the result after the box has closed. */
  async loadingWhile<T>(work: Promise<T>, options?: LoadingOptions): Promise<T> {
    const box = Modal.loading(options);
    try {
      return await work;
    } finally {
      box.close();
    }
  },
};
