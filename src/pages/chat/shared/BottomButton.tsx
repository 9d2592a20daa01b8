import type { ComponentProps } from 'react';
import { Button } from '../../../ui/Button';
import styles from './BottomButton.module.css';

/** What a page is for, at its lower edge. */
export const BottomButton = (props: ComponentProps<typeof Button>) => (
  <div className={styles.bar}>
    <Button {...props} isBig />
  </div>
);
