import type { ReactNode } from 'react';
import { HtmlText } from '../html/HtmlText';
import { LoadingSpinKitWaveWidget } from '../page/LoadingSpinKitWaveWidget';
import { useCloseDialog } from './DialogContext';
import { DialogFrame } from './DialogFrame';
import styles from './Modal.module.css';
import { type DialogHandle, type DialogOptions, openDialog } from './openDialog';

/** The dialog has its own margins and size of text. */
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

/** Each button closes the dialog first and then calls back. */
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
  /** Whether a tap beside the dialog closes it; the back key always does. */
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
  /** There is a cancel button only with this. */
  readonly cancelCallback?: () => void;
}

interface LoadingOptions {
  readonly text?: string;
  /** Whether the user can send the box away while the work goes on. */
  readonly barrierDismissible?: boolean;
  readonly onClose?: () => void;
}

/**
 * The client's dialogs, opened from anywhere. Each call gives the handle of its own dialog. Callbacks are called after
 * the dialog has closed, and not when the user leaves it by the back key or a tap beside it.
 */
export const Modal = {
  /** A dialog with a content of its own, which closes it with `useCloseDialog` or the given function. */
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

  /** A question that the server or the page writes in HTML. A tap beside it leaves it open. */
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

  /** A box that shows that work is going on. Whoever opened it closes it, and only then shows the result. */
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

  /** Shows the loading box as long as the work lasts, and gives its result when the box has closed. */
  async loadingWhile<T>(work: Promise<T>, options?: LoadingOptions): Promise<T> {
    const box = Modal.loading(options);
    try {
      return await work;
    } finally {
      box.close();
    }
  },
};
