import type { PageArgs } from '../../../navigation/Pages';
import { Page } from '../../../ui/page/Page';
import { LineActionBar } from '../../../ui/rows/LineActionBar';
import { LineSection } from '../../../ui/rows/LineSection';
import { VipIcon } from '../../../ui/VipIcon';
import { PartyHead } from '../shared/PartyHead';
import { Relation } from '../shared/Relation';

/** The profile of a person from the search. */
export const ChatUserInfoDetail = ({ user }: PageArgs<'ChatUserInfoDetail'>) => (
  <Page title={user.nickName}>
    <PartyHead
      avatar={user.avatar}
      name={
        <>
          <VipIcon level={user.vipLevelNum} />
          {user.nickName}
        </>
      }
      note={`汀语账号：${user.chatAccount}`}
    />
    <LineSection>
      <LineActionBar text="VIP等级：" value={`VIP${user.vipLevelNum}`} />
    </LineSection>
    <Relation relationId={user.id} relationType="friend" />
  </Page>
);
