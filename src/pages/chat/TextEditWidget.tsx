import { useEffect, useRef, useState } from 'react';
import { usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { EditPage } from '../../ui/page/EditPage';
import styles from './TextEditWidget.module.css';

/** Edits one text. Closes with the new text if it was changed and saved. */
export const TextEditWidget = ({
  title,
  text: initialText,
  hint = '',
  lines = 1,
  maxLength,
  canSave = () => true,
}: PageArgs<'TextEditWidget'>) => {
  const { close } = usePage<'TextEditWidget'>();
  const [text, setText] = useState(initialText);
  const field = useRef<HTMLTextAreaElement>(null);
  useEffect(() => field.current?.focus(), []);

  const save = () => {
    if (text === initialText) close(undefined);
    else if (canSave()) close(text);
  };

  return (
    <EditPage onCancel={() => close(undefined)} onSave={save} title={title}>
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
      {maxLength !== undefined && (
        <p className={styles.count}>
          {text.length}/{maxLength}
        </p>
      )}
    </EditPage>
  );
};
