import { useState } from 'react';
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
  openUrl(address).catch(() => debugLog('a web page requested an address that is not opened'));
};

/**
 * Handles a page's requests to open addresses outside the client. Asks the user unless a tap came just before, which
 * older browsers can't report. Stops asking after a refusal, because endless questions would block the client.
 */
const createOpener = () => {
  let mayAsk = true;
  return (address: string) => {
    if (navigator.userActivation?.isActive) return open(address);
    if (!mayAsk) return;
    mayAsk = false;
    const okCallback = () => {
      mayAsk = true;
      open(address);
    };
    Modal.confirm('网页请求打开其它应用，是否允许？', { okCallback });
  };
};

/** A titled page that shows a page of the server or any full address. */
export const WebViewPage = ({ title, path }: PageArgs<'WebViewPage'>) => {
  const frame = useWebFrame({
    address: path.startsWith('http') ? path : getPageUrl(RuntimeData.apiServer, path),
    isRepeatable: true,
  });
  const [openOutside] = useState(createOpener);
  return (
    <Page title={title}>
      <WebFrame frame={frame} title={title} onMessage={openOutside} />
    </Page>
  );
};
