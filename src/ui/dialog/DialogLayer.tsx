import { type ReactNode, type SyntheticEvent, useLayoutEffect, useRef, useState } from 'react';
import { goBack } from '../../navigation/layers';
import { Backdrop } from '../page/Backdrop';
import { useIsSeen } from '../page/Kept';
import { DialogBoundary } from './DialogBoundary';
import { DialogContext } from './DialogContext';
import styles from './DialogLayer.module.css';
import type { OpenDialog } from './overlays';

/** The focused element before each dialog opened. The browser forgets it while another page covers the dialog. */
const openers = new WeakMap<Element, Element>();

/** Finds where the focus returns to: the opener itself or, if that was in a dialog that has closed, the dialog's opener. */
export const findFocusTarget = (opener: Element | undefined): Element | undefined => {
  const around = opener?.closest('dialog');
  return around && !around.open ? findFocusTarget(openers.get(around)) : opener;
};

const returnFocus = (layer: HTMLDialogElement) => {
  const target = findFocusTarget(openers.get(layer));
  if (target instanceof HTMLElement) target.focus({ preventScroll: true });
};

interface Props {
  readonly dialog: OpenDialog;
  /** Toasts and menus, in the topmost dialog. */
  readonly children: ReactNode;
}

/** The full-screen element of a dialog. Everything below it is inert. */
export const DialogLayer = ({ dialog, children }: Props) => {
  const { content, frame, label, onBeside, close, isLeaving } = dialog;
  const layer = useRef<HTMLDialogElement>(null);
  const isMeantOpen = useRef(false);
  // Renders the content after opening, because a field in a closed dialog can't take the focus.
  const [hasOpened, setHasOpened] = useState(false);
  // A covered dialog would also make the page above it inert.
  const isModal = useIsSeen() && !isLeaving;

  useLayoutEffect(() => {
    const element = layer.current;
    if (!element) return;
    if (!isModal) {
      // Without support for `inert`, React has just put the focus back into the leaving dialog.
      if (element.contains(document.activeElement)) returnFocus(element);
      return;
    }
    if (document.activeElement && !openers.has(element))
      openers.set(element, document.activeElement);
    element.showModal();
    isMeantOpen.current = true;
    setHasOpened(true);
    return () => {
      isMeantOpen.current = false;
      element.close();
      returnFocus(element);
    };
  }, [isModal]);

  const stepBack = (event: SyntheticEvent) => {
    if (event.target !== event.currentTarget) return;
    event.preventDefault();
    goBack();
  };

  // Browsers close a dialog on the second press of the back key without a cancel event.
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
      // While it fades out, the dialog can't be used.
      inert={isLeaving}
      aria-hidden={isLeaving}
      onCancel={stepBack}
      onClose={stayOpen}
    >
      {hasOpened && (
        <DialogContext value={close}>
          {onBeside && <Backdrop onPress={onBeside} />}
          <DialogBoundary onFail={close}>
            {frame === 'none' ? content : <div className={styles.content}>{content}</div>}
          </DialogBoundary>
        </DialogContext>
      )}
      {children}
    </dialog>
  );
};
