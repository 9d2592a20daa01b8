/*
 * Lists the messages of one tab and keeps the rows in step with what has been read. Opening a
 * message waits for the detail page to close and then posts an event, and the mounted lists, this
 * one included, each edit their own rows on it. This spares a new request unless an answer is
 * still on its way.
 */
import { useState } from 'react';
import type { Message } from '../../domain/content/Message';
import { DateUtil } from '../../domain/time/DateUtil';
import { RouteHelper } from '../../navigation/RouteHelper';
import { MessageApi } from '../../server/apis/MessageApi';
import { eventBus } from '../../store/eventBus';
import { RefreshMessageRecordEvent } from '../../store/events/RefreshMessageRecordEvent';
import { useEvent } from '../../store/useEvent';
import { PagedList } from '../../ui/list/PagedList';
import { usePagedList } from '../../ui/list/usePagedList';
import { RecordRow } from '../../ui/rows/RecordRow';
import styles from './PlatformMessageList.module.css';

/**
 * Spread into the request, so the `all` tab sends no condition on `isRead`.
 */
const parameters = { all: {}, read: { isRead: 'Y' }, unread: { isRead: 'N' } } as const;
/**
 * Takes the place of a row's `isRead`. Its code must differ from 0, for which the unread badge is
 * drawn.
 */
const read = { code: 1, descrip: '是' };

/** All messages, or only the read or unread ones. */
export const PlatformMessageList = ({ shown }: { readonly shown: keyof typeof parameters }) => {
  /** Changing the number reloads the list. */
  const [round, setRound] = useState(0);
  const list = usePagedList<Message, number>({
    filter: round,
    keepsRows: true,
    fetch: (currentPage) =>
      MessageApi.getMessages({ currentPage, limit: 15, ...parameters[shown] }),
    getKey: ({ id }) => id,
  });

  /** Applies to all tabs: a read message that stayed in the unread list would shift the next pages. */
  useEvent(RefreshMessageRecordEvent, ({ readId }) => {
    // An event with id 7 affects only row 7, and one without an id affects each row.
    const isAffected = ({ id }: Message) => readId === undefined || id === readId;
    // Only rows already loaded are edited. The `read` tab gains no row here; a newly read message
    // appears there with the next load.
    list.editRows((rows) =>
      shown === 'unread'
        ? rows.filter((row) => !isAffected(row))
        : rows.map((row) => (isAffected(row) ? { ...row, isRead: read } : row)),
    );
    // A pending answer may still show the message as unread, so it is requested again.
    if (list.loading) setRound(round + 1);
  });

  const open = async ({ id }: Message) => {
    // Resolves when the detail page closes. Without a true result nothing is posted, so a message
    // that couldn't be loaded stays unread.
    const isLoaded = await RouteHelper.pushWidget('MessageDetail', { id });
    if (isLoaded) eventBus.post(new RefreshMessageRecordEvent(id));
  };

  return (
    <PagedList
      list={list}
      renderRow={(message) => (
        <div className={styles.card}>
          <RecordRow
            name={message.title}
            notes={[
              [message.desc || '...'],
              [
                '',
                {
                  text: DateUtil.formatDateTimeFromMilliseconds(message.createdTime),
                  tone: 'quiet',
                },
              ],
            ]}
            onOpen={() => open(message)}
          />
          {message.isRead.code === 0 && <span className={styles.unread}>未读</span>}
        </div>
      )}
    />
  );
};
