/*
 * Loads one message by its id and shows it, with a pull to load it again. The page's result goes
 * back to whoever opened it: the message lists wait for it and mark the message as read only when
 * it is true.
 */
import { DateUtil } from '../../domain/time/DateUtil';
import { useBack, usePage } from '../../navigation/PageContext';
import type { PageArgs } from '../../navigation/Pages';
import { MessageApi } from '../../server/apis/MessageApi';
import { Loaded } from '../../ui/page/Loaded';
import { PulledPage } from '../../ui/page/PulledPage';
import { useLoad } from '../../ui/useLoad';
import styles from './MessageDetail.module.css';

/** One message in full. Closes with whether it could be loaded. */
export const MessageDetail = ({ id }: PageArgs<'MessageDetail'>) => {
  const { close } = usePage<'MessageDetail'>();
  const message = useLoad(() => MessageApi.getMessageDetail(id));
  // A message that is still loading or has failed has no value, so going back then closes with
  // false.
  useBack(() => close(message.value !== undefined));
  return (
    <PulledPage isLoading={message.isLoading} onRefresh={message.reload}>
      <Loaded load={message}>
        {({ title, textBody, createdTime }) => (
          <article className={styles.message}>
            <h2>{title}</h2>
            <p>{textBody}</p>
            <time>{DateUtil.formatDateTimeFromMilliseconds(createdTime)}</time>
          </article>
        )}
      </Loaded>
    </PulledPage>
  );
};
