import type { ComponentProps } from 'react';
import { Button } from '../../../ui/Button';
import styles from './BottomButton.module.css';

/** The main button at the lower edge of a page. */
export const BottomButton = (props: ComponentProps<typeof Button>) => (
  <div className={styles.bar}>
    <Button {...props} isBig />
  </div>
);
