import type { ReactNode } from 'react';
import type { ChatApplication } from '../../../domain/chat/ChatApplication';
import type { RelationType } from '../../../domain/chat/Conversation';
import type { ListedApplication } from '../../../domain/chat/describeApplication';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { ChatNoteEvent } from '../../../store/events/NoteEvents';
import { useEvent } from '../../../store/useEvent';
import { PagedList } from '../../../ui/list/PagedList';
import { usePagedList } from '../../../ui/list/usePagedList';
import { useAction } from '../../../ui/useAction';
import { useSendCommand } from '../../../ui/useSendCommand';
import { ApplicationRow, type Decision } from './ApplicationRow';

const outcomes = {
  agree: { code: 1, descrip: '已同意' },
  refuse: { code: 2, descrip: '已拒绝' },
} as const;

interface Props {
  readonly requestType: RelationType;
  /** Returns undefined for applications that aren't shown. */
  readonly describe: (application: ChatApplication) => ListedApplication | undefined;
  readonly header: ReactNode;
}

/** Lists sent and received applications, with buttons to accept or refuse them. */
export const ApplicationList = ({ requestType, describe, header }: Props) => {
  const list = usePagedList({
    fetch: (currentPage) =>
      ChatImApi.findApplyRecordPage({ currentPage, pageSize: 15, requestType }),
    getKey: ({ id }: ChatApplication) => String(id),
  });
  const send = useSendCommand();
  // The server may refuse a decision that the row already shows.
  useEvent(ChatNoteEvent, ({ isError }) => {
    if (isError) list.refresh();
  });

  const { run: decide } = useAction(async (applyId: ChatApplication['id'], state: Decision) => {
    if (!send('confirmApplyRelation', { applyId, state })) return;
    list.editRows((rows) =>
      rows.map((row) => (row.id === applyId ? { ...row, state: outcomes[state] } : row)),
    );
  });

  return (
    <PagedList
      emptyText=""
      header={header}
      list={list}
      renderRow={(application) => {
        const listed = describe(application);
        return (
          listed && (
            <ApplicationRow
              {...listed}
              onDecide={(decision) => decide(application.id, decision)}
              state={application.state?.descrip}
            />
          )
        );
      }}
    />
  );
};
