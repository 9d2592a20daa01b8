import { useEffect, useRef, useState } from 'react';
import { usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { Page } from '../../ui/page/Page';
import styles from './TextEditWidget.module.css';

/** Edits one text; closes with it when it was saved and is another than before. */
export const TextEditWidget = ({
  title,
  text: initialText,
  hint = '',
  lines = 1,
  maxLength,
}: PageArgs<'TextEditWidget'>) => {
  const { close } = usePage<'TextEditWidget'>();
  const [text, setText] = useState(initialText);
  const field = useRef<HTMLTextAreaElement>(null);
  useEffect(() => field.current?.focus(), []);

  return (
    <Page
      left={
        <button onClick={() => close(undefined)} type="button">
          取消
        </button>
      }
      right={
        <button onClick={() => close(text === initialText ? undefined : text)} type="button">
          保存
        </button>
      }
      title={title}
    >
      <textarea
        aria-label={title}
        className={styles.field}
        enterKeyHint="done"
        maxLength={maxLength}
        onChange={({ target }) =>
          setText(lines > 1 ? target.value : target.value.replaceAll('\n', ''))
        }
        onKeyDown={(event) => {
          if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
          event.preventDefault();
          event.currentTarget.blur();
        }}
        placeholder={hint}
        ref={field}
        rows={lines}
        value={text}
      />
    </Page>
  );
};
