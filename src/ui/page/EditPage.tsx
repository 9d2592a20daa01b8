import type { ComponentProps } from 'react';
import { Page } from './Page';

interface Props extends Omit<ComponentProps<typeof Page>, 'left' | 'right'> {
  readonly onCancel: () => void;
  /** Without it something on the page itself saves. */
  readonly onSave?: () => void;
}

/** A page on which nothing has changed before it is saved. */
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
