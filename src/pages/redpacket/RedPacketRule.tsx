/*
 * Shows a rules page from the API server in a web frame, with one tab for each of the three kinds
 * of packet.
 */
import { RuntimeData } from '../../device/RuntimeData';
import { type RedPacketKind, redPacketKinds } from '../../domain/chat/RedPacketKind';
import { getPageUrl } from '../../server/getPageUrl';
import { Tabs } from '../../ui/list/Tabs';
import { Page } from '../../ui/page/Page';
import { useWebFrame } from '../../ui/web/useWebFrame';
import { WebFrame } from '../../ui/web/WebFrame';

/**
 * The kind is part of the path, so "thunder" loads /redpacket/rule/thunder.html. A new kind needs
 * a page of that name on the server as well as a tab below.
 */
const Rule = ({ kind }: { readonly kind: RedPacketKind }) => {
  const frame = useWebFrame({
    address: getPageUrl(RuntimeData.apiServer, `/redpacket/rule/${kind}.html`),
    isRepeatable: true,
  });
  return <WebFrame canRun={false} frame={frame} title={redPacketKinds[kind]} />;
};

/** The platform's rules for each kind of red packet. */
export const RedPacketRule = () => (
  <Page>
    <Tabs
      canSwipe={false}
      tabs={(['thunder', 'cattle', 'normal'] as const).map((kind) => ({
        value: kind,
        label: redPacketKinds[kind],
        content: <Rule kind={kind} />,
      }))}
    />
  </Page>
);
