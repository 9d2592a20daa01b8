import { describeFriendApplication } from '../../../domain/chat/describeApplication';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { useAppState } from '../../../store/useAppState';
import { Page } from '../../../ui/page/Page';
import { ApplicationList } from './ApplicationList';
import { OwnProfileBar } from './OwnProfileBar';
import { PartySearch } from './PartySearch';

const search = async (text: string) => {
  const user = await ChatImApi.findApplyFriendInfo(text);
  return () => void RouteHelper.pushWidget('ChatUserInfoDetail', { user });
};

/** Finds people, and answers friend applications. */
export const ApplyFriend = () => {
  const ownId = useAppState((state) => state.chatUserInfo?.id);
  const friends = useAppState((state) => state.chatMyFriends);
  return (
    <Page>
      <ApplicationList
        describe={(application) => describeFriendApplication(application, ownId, friends)}
        header={
          <>
            <OwnProfileBar />
            <PartySearch hint="请输入好友汀语账号" search={search} />
          </>
        }
        requestType="friend"
      />
    </Page>
  );
};
