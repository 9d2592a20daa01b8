/*
 * Opens the result dialog, with the message's fields spread as the content's props.
 */
import { Modal } from '../../../ui/dialog/Modal';
import type { PacketMessage } from './PacketMessage';
import { ReceiveRedPacketInfo } from './ReceiveRedPacketInfo';

export const openResult = (message: PacketMessage) =>
  Modal.open(<ReceiveRedPacketInfo {...message} />, { label: '红包详情' });
