// @vitest-environment jsdom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { TransferFee } from '../../../domain/settings/TransferFee';
import { OauthApi } from '../../../server/apis/OauthApi';
import { SysConfigApi } from '../../../server/apis/SysConfigApi';
import { sendMoney } from '../../../services/chat/sendMoney';
import { RefreshChatUserInfoAction } from '../../../store/slices/chatUserInfo';
import { store } from '../../../store/store';
import { mount } from '../../../testing/mount';
import { checkChat } from '../../../ui/checkChat';
import { askPaymentPassword } from './askPaymentPassword';
import { FriendTransferForm } from './FriendTransferForm';
import { PacketForm } from './PacketForm';

// The mocks answer like a connected chat and a member who types the password; a test can override
// them for a single call.
vi.mock('../../../ui/checkChat', () => ({ checkChat: vi.fn(() => true) }));
vi.mock('./askPaymentPassword', () => ({ askPaymentPassword: vi.fn(async () => '123456') }));
vi.mock('../../../services/chat/sendMoney', () => ({
  sendMoney: vi.fn(async () => ({ kind: 'busy' })),
}));
// The member has no authenticator bound and the fee settings are empty, so the real
// checkGoogleCode and countTransferFee run without a server.
vi.spyOn(OauthApi, 'isEnableGoogleCode').mockResolvedValue(false);
vi.spyOn(SysConfigApi, 'getWithdrawConfig').mockResolvedValue(TransferFee.fromJson({}));

/**
 * Does nothing, because the transfer's amount is fixed at 10 by its prop.
 */
const done = () => {};

// Runs both payment forms through the same interruption: the chat is connected at the first check
// and gone at the second, after the password. No money may be sent then, while a second submit
// with a connected chat must send exactly once.
it.each([
  [
    'transfer',
    <FriendTransferForm amount="10" key="" onChange={done} onSent={done} toChatId="9" />,
  ],
  [
    'red packet',
    <PacketForm
      conversation={{ relationType: 'friend', relationId: '9' }}
      details={{ quantity: 1 }}
      key=""
      kind="normal"
    >
      {null}
    </PacketForm>,
  ],
])('pays for no %s if the chat disconnects while the codes are typed', async (_, form) => {
  // Calls counted in the previous case would break both expectations on sendMoney below.
  vi.mocked(sendMoney).mockClear();
  vi.mocked(checkChat).mockReset();
  // The transfer form keeps its submit button disabled until the store has a chat profile.
  store.dispatch(RefreshChatUserInfoAction({ id: '7' } as never));
  const { place, click } = await mount(form);
  const field = place.querySelector('input');
  // React tracks the value set on an input, so the prototype's own setter is used to make the
  // event count as a change. The packet form needs this, as its amount starts empty.
  await act(async () => {
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, '10');
    field?.dispatchEvent(new Event('input', { bubbles: true }));
  });
  // Queues the false answer only while the password is asked for, after the first check has
  // already passed. The next check is then the one that fails.
  vi.mocked(askPaymentPassword).mockImplementationOnce(async () => {
    vi.mocked(checkChat).mockReturnValueOnce(false);
    return '123456';
  });
  await click('[type="submit"]');
  // Waits until the second check has really failed. Without this, the next expectation could pass
  // merely because the form had not got that far.
  await vi.waitFor(() => expect(checkChat).toHaveLastReturnedWith(false));
  expect(sendMoney).not.toHaveBeenCalled();
  // Both one-time overrides are used up, so this submit goes through and shows that the failed
  // check alone held back the first.
  await click('[type="submit"]');
  await vi.waitFor(() => expect(sendMoney).toHaveBeenCalledOnce());
});
