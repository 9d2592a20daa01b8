/*
 * Puts a list of messages under each of three tabs, beside a button that marks everything as read.
 * The button holds no reference to the lists; it reaches them through an event on the bus.
 */
import { MessageApi } from '../../server/apis/MessageApi';
import { eventBus } from '../../store/eventBus';
import { RefreshMessageRecordEvent } from '../../store/events/RefreshMessageRecordEvent';
import { showToast } from '../../ui/dialog/showToast';
import { FilterTabs } from '../../ui/list/FilterTabs';
import { Page } from '../../ui/page/Page';
import { useAction } from '../../ui/useAction';
import { PlatformMessageList } from './PlatformMessageList';

/** The platform's messages to the member. */
export const MessageRecord = () => {
  const readAll = useAction(async () => {
    showToast(await MessageApi.setAllRead());
    // Without an id the event stands for every message. If the server call fails, this line isn't
    // reached and the lists keep their rows.
    eventBus.post(new RefreshMessageRecordEvent());
  }, 'toast');
  return (
    <Page
      right={
        <button onClick={() => readAll.run()} type="button">
          一键已读
        </button>
      }
    >
      <FilterTabs isKept labels={{ all: '全部', read: '已读', unread: '未读' }}>
        {(shown) => <PlatformMessageList shown={shown} />}
      </FilterTabs>
    </Page>
  );
};
