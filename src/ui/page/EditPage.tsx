import type { ComponentProps } from 'react';
import { Page } from './Page';

interface Props extends Omit<ComponentProps<typeof Page>, 'left' | 'right'> {
  readonly onCancel: () => void;
  /** Without it, a button on the page saves. */
  readonly onSave?: () => void;
}

/** A page whose changes take effect when the user saves them. */
export const EditPage = ({ onCancel, onSave, ...page }: Props) => (
  <Page
    {...page}
    left={
      <button onClick={onCancel} type="button">
        取消
      </button>
    }
    right={
      onSave && (
        <button onClick={onSave} type="button">
          保存
        </button>
      )
    }
  />
);
