import { DateUtil } from '../../../domain/time/DateUtil';
import type { PageArgs } from '../../../navigation/Pages';
import { Page } from '../../../ui/page/Page';
import { LineActionBar } from '../../../ui/rows/LineActionBar';
import { LineSection } from '../../../ui/rows/LineSection';
import { PartyHead } from '../shared/PartyHead';
import { Relation } from '../shared/Relation';

/** The profile of a group from the search. */
export const ChatGroupInfoDetail = ({ group }: PageArgs<'ChatGroupInfoDetail'>) => (
  <Page title={group.name}>
    <PartyHead avatar={group.avatar} name={group.name} note={`群ID：${group.id}`} />
    <LineSection>
      <LineActionBar text="创建时间：" value={DateUtil.formatDate(new Date(group.createdTime))} />
      <LineActionBar text="群成员数：" value={`${group.userCount ?? 0} 人`} />
      {group.ownerUserInfo && <LineActionBar text="群主：" value={group.ownerUserInfo.nickName} />}
    </LineSection>
    <Relation relationId={group.id} relationType="group" />
  </Page>
);
