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
import styles from './MessageList.module.css';

const pageSize = 15;
const parameters = { all: {}, read: { isRead: 'Y' }, unread: { isRead: 'N' } } as const;
const read = { code: 1, descrip: '是' };

/** All messages, or those that have or haven't been read. */
export const MessageList = ({ shown }: { readonly shown: keyof typeof parameters }) => {
  /** Another number loads the list anew. */
  const [round, setRound] = useState(0);
  const list = usePagedList<Message, number>({
    filter: round,
    keepsRows: true,
    fetch: (page, _, rows) =>
      MessageApi.getMessages({
        // What has been read here has left the server's list too, and moved the rest of it up.
        currentPage: shown === 'unread' ? Math.floor(rows.length / pageSize) + 1 : page,
        limit: pageSize,
        ...parameters[shown],
      }),
    getKey: ({ id }) => id,
  });

  /** Under each of the tabs: a read message that stayed among the unread ones would shift what follows them. */
  useEvent(RefreshMessageRecordEvent, ({ readId }) => {
    const isMeant = ({ id }: Message) => readId === undefined || id === readId;
    list.editRows((rows) =>
      shown === 'unread'
        ? rows.filter((row) => !isMeant(row))
        : rows.map((row) => (isMeant(row) ? { ...row, isRead: read } : row)),
    );
    // What is on its way was asked for earlier and doesn't know of it. A next page doesn't hold the one that was opened.
    if (list.loading === 'first' || (list.loading && readId === undefined)) setRound(round + 1);
  });

  const open = async ({ id }: Message) => {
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
