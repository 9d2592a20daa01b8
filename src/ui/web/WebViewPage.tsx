import { debugLog } from '../../device/debugLog';
import { openUrl } from '../../device/openUrl';
import { RuntimeData } from '../../device/RuntimeData';
import type { PageArgs } from '../../navigation/Pages';
import { getPageUrl } from '../../server/getPageUrl';
import { Modal } from '../dialog/Modal';
import { Page } from '../page/Page';
import { useWebFrame } from './useWebFrame';
import { WebFrame } from './WebFrame';

const open = (address: string) => {
  openUrl(address).catch(() => debugLog('a web page asked for an address that is not opened'));
};

/**
 * The page asks for an address to be opened outside the client; one that can't be is passed over. Without a tap before
 * it, which older browsers can't tell of, the user decides.
 */
const openOutside = (address: string) => {
  if (navigator.userActivation?.isActive) open(address);
  else Modal.confirm('网页请求打开其它应用，是否允许？', { okCallback: () => open(address) });
};

/** A page of the server, or any full address, below a title. */
export const WebViewPage = ({ title, path }: PageArgs<'WebViewPage'>) => {
  const frame = useWebFrame({
    address: path.startsWith('http') ? path : getPageUrl(RuntimeData.apiServer, path),
    isRepeatable: true,
  });
  return (
    <Page title={title}>
      <WebFrame frame={frame} title={title} onMessage={openOutside} />
    </Page>
  );
};
