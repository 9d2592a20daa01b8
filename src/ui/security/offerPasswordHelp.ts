import { Modal } from '../dialog/Modal';
import { openCustomService } from '../openCustomService';

/** For who has forgotten a password, be it that of the login or that of payments: only people can set a new one. */
export const offerPasswordHelp = () =>
  Modal.confirm('修改密码需要联系在线客服！是否联系在线客服？', {
    okText: '联系客服',
    okCallback: openCustomService,
  });
