import type { Conversation } from '../../../domain/chat/Conversation';
import type { RedPacketKind } from '../../../domain/chat/RedPacketKind';
import { showToast } from '../../../ui/dialog/showToast';

/** Will send a packet in one step, from the member's own presets. */
export const openQuickPacket = (_kind: RedPacketKind, _conversation: Conversation) =>
  showToast('此功能正在建设中');
