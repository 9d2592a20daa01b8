/*
 * Picks the packet forms that fit the conversation: a friend gets the normal form alone, any other
 * relation gets three tabs. Each form receives the same conversation, and a button in the page
 * head opens the rules.
 */
import type { PageArgs } from '../../navigation/Pages';
import { RouteHelper } from '../../navigation/RouteHelper';
import { Tabs } from '../../ui/list/Tabs';
import { Page } from '../../ui/page/Page';
import { CattlePacket } from './forms/CattlePacket';
import { GoogleCodeGate } from './forms/GoogleCodeGate';
import { GradeGate } from './forms/GradeGate';
import { NormalPacket } from './forms/NormalPacket';
import { ThunderPacket } from './forms/ThunderPacket';

/** Creates a red packet for a conversation. Groups also have packets that are games. */
export const CreateRedPacket = ({ relationType, relationId }: PageArgs<'CreateRedPacket'>) => {
  // Just these two fields go on to the forms, as the address of the packet.
  const conversation = { relationType, relationId };
  // Built once and used in both layouts, so the two gates apply to normal packets wherever they
  // are offered. The code gate is the outer one, so the grade gate and the form are its content.
  const normal = (
    <GoogleCodeGate purpose="发送普通红包">
      <GradeGate text="对不起，您暂时无法使用此功能">
        <NormalPacket conversation={conversation} />
      </GradeGate>
    </GoogleCodeGate>
  );
  return (
    <Page
      right={
        <button onClick={() => RouteHelper.pushWidget('RedPacketRule')} type="button">
          玩法规则
        </button>
      }
    >
      {relationType === 'friend' ? (
        normal
      ) : (
        <Tabs
          tabs={[
            {
              value: 'thunder',
              label: '扫雷红包',
              content: <ThunderPacket conversation={conversation} />,
              isKept: true,
            },
            {
              value: 'cattle',
              label: '牛牛红包',
              content: <CattlePacket conversation={conversation} />,
              isKept: true,
            },
            { value: 'normal', label: '普通红包', content: normal, isKept: true },
          ]}
        />
      )}
    </Page>
  );
};
