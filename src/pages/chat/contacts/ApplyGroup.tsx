import { describeGroupApplication } from '../../../domain/chat/describeApplication';
import { RouteHelper } from '../../../navigation/RouteHelper';
import { ChatImApi } from '../../../server/apis/ChatImApi';
import { useAppState } from '../../../store/useAppState';
import { iconPlus } from '../../../ui/icons/common';
import { Page } from '../../../ui/page/Page';
import { TitleIcon } from '../../../ui/page/TitleBar';
import { ApplicationList } from './ApplicationList';
import { PartySearch } from './PartySearch';

const search = async (text: string) => {
  const group = await ChatImApi.getChatGroupInfo(text);
  return () => void RouteHelper.pushWidget('ChatGroupInfoDetail', { group });
};

/** Finds or creates groups, and answers applications and invitations. */
export const ApplyGroup = () => {
  const ownId = useAppState((state) => state.chatUserInfo?.id);
  const config = useAppState((state) => state.chatConfig);
  return (
    <Page
      right={
        config?.allowUserCreateGroup && (
          <TitleIcon
            label="创建群组"
            onClick={() => RouteHelper.pushWidget('CreateGroup', {}, { replaceCurrent: true })}
            icon={iconPlus}
          />
        )
      }
    >
      <ApplicationList
        describe={(application) => describeGroupApplication(application, ownId)}
        header={
          config?.allowUserApplyGroup && <PartySearch hint="请输入群组ID号" search={search} />
        }
        requestType="group"
      />
    </Page>
  );
};
