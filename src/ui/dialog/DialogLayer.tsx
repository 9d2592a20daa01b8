import { type ReactNode, type SyntheticEvent, useLayoutEffect, useRef, useState } from 'react';
import { goBack } from '../../navigation/layers';
import { useIsSeen } from '../page/Kept';
import { DialogBoundary } from './DialogBoundary';
import { DialogContext } from './DialogContext';
import styles from './DialogLayer.module.css';
import type { OpenDialog } from './overlays';

/** Where the focus was when each dialog opened; on the return from a page that has covered it, it is nowhere. */
const openers = new WeakMap<Element, Element>();

/** The opener can stand in a dialog that has closed since; then the focus goes where that one took it from. */
const findFocusTarget = (layer: HTMLDialogElement): Element | undefined => {
  const opener = openers.get(layer);
  const around = opener?.closest('dialog');
  return around && !around.open ? findFocusTarget(around) : opener;
};

interface Props {
  readonly dialog: OpenDialog;
  /** What floats above this dialog while it is the topmost one. */
  readonly children: ReactNode;
}

/** The screen-high element of one dialog, which makes everything below it deaf. */
export const DialogLayer = ({ dialog, children }: Props) => {
  const { content, frame, label, onBeside, close, isLeaving } = dialog;
  const layer = useRef<HTMLDialogElement>(null);
  const isMeantOpen = useRef(false);
  // The content comes when the dialog is open: a field can take the focus only then.
  const [hasOpened, setHasOpened] = useState(false);
  // Under another page it would still make everything deaf.
  const isModal = useIsSeen() && !isLeaving;

  useLayoutEffect(() => {
    const element = layer.current;
    if (!element || !isModal) return;
    if (document.activeElement && !openers.has(element))
      openers.set(element, document.activeElement);
    element.showModal();
    isMeantOpen.current = true;
    setHasOpened(true);
    return () => {
      isMeantOpen.current = false;
      element.close();
      const target = findFocusTarget(element);
      if (target instanceof HTMLElement) target.focus({ preventScroll: true });
    };
  }, [isModal]);

  const stepBack = (event: SyntheticEvent) => {
    if (event.target !== event.currentTarget) return;
    event.preventDefault();
    goBack();
  };

  // Browsers close a dialog on the second step back without asking.
  const stayOpen = () => {
    if (!isMeantOpen.current || layer.current?.open) return;
    layer.current?.showModal();
    goBack();
  };

  return (
    <dialog
      ref={layer}
      aria-label={label}
      className={`${styles.layer} ${styles[frame] ?? ''} ${isLeaving ? styles.leaving : ''}`}
      // What only fades away can't be used or focused again.
      inert={isLeaving}
      aria-hidden={isLeaving}
      onCancel={stepBack}
      onClose={stayOpen}
    >
      {hasOpened && (
        <DialogContext value={close}>
          {onBeside && (
            <button
              type="button"
              tabIndex={-1}
              aria-label="关闭"
              className={styles.beside}
              onClick={onBeside}
            />
          )}
          <DialogBoundary onFail={close}>
            {frame === 'none' ? content : <div className={styles.content}>{content}</div>}
          </DialogBoundary>
        </DialogContext>
      )}
      {children}
    </dialog>
  );
};
