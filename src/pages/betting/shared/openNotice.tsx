import type { ComponentProps } from 'react';
import { type ConfirmDialog, openConfirmDialog } from '../../../ui/dialog/ConfirmDialog';
import type { DialogHandle } from '../../../ui/dialog/openDialog';
import styles from './openNotice.module.css';

type Options = Partial<ComponentProps<typeof ConfirmDialog>> & { readonly body: string };

/** Opens a notice or question of the betting pages. Only its buttons close it. */
export const openNotice = ({ body, ...options }: Options): DialogHandle =>
  openConfirmDialog({
    title: '提示',
    titleBottomBorder: false,
    body: <p className={styles.text}>{body}</p>,
    ...options,
  });
