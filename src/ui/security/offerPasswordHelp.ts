import { Modal } from '../dialog/Modal';
import { openCustomService } from '../openCustomService';

/** Offers the customer service, the only way to reset a forgotten login or payment password. */
export const offerPasswordHelp = () =>
  Modal.confirm('修改密码需要联系在线客服！是否联系在线客服？', {
    okText: '联系客服',
    okCallback: openCustomService,
  });
