/*
 * Drives a running sandbox over HTTP and WebSocket to check red packets, picture uploads and the
 * frame faults. All tests share one server, which is reset before each of them, and one list of
 * sockets, which is closed after each. open logs a member in and collects the decrypted frames in
 * heard, which the tests poll because frames arrive asynchronously.
 */
import { afterAll, afterEach, beforeEach, expect, it } from 'vitest';
import { WebSocket } from 'ws';
import type { JsonMap } from '../../src/domain/json/parseJson';
import { decryptText, encryptText } from '../../src/server/cipher';
import {
  type Message2ServerCmd,
  message2ClientCmds,
  message2ServerCmds,
} from '../../src/server/sockets/commands';
import { decodeFrame, encodeFrame } from '../../src/server/sockets/frame';
import { drawDigits } from '../pictures/drawDigits';
import { startSandbox } from '../testing/startSandbox';

const server = await startSandbox();
const sockets: WebSocket[] = [];
beforeEach(() => server.control({ reset: true }));
afterEach(() => {
  // splice(0) empties the shared list while handing over its sockets, so the next test starts with
  // none.
  for (const socket of sockets.splice(0)) socket.close();
});
afterAll(server.close);

const open = async (name: string) => {
  const member = await server.logIn(name);
  const socket = new WebSocket(`${server.url}/ws/chat/android/${member.sessionId}`);
  sockets.push(socket);
  /** The frames received, as "command body". "?" marks an unreadable one. */
  const heard: string[] = [];
  socket.on('message', (data: Buffer) => {
    // A cut or garbled frame throws while being decoded or decrypted. Recording "?" keeps its
    // place in the order of arrival.
    try {
      const { cmd, bodyData } = decodeFrame(new Uint8Array(data));
      heard.push(`${message2ClientCmds[cmd]} ${decryptText(bodyData, server.cipherKey)}`);
    } catch {
      heard.push('?');
    }
  });
  // Waits for the three greeting frames, so that what a test triggers afterwards is not mixed up
  // with them.
  await expect.poll(() => heard.length).toBeGreaterThan(2);
  return {
    ...member,
    heard,
    send(cmd: Message2ServerCmd, body: JsonMap = {}) {
      // The body is encrypted with the server's key, and a command travels as its index in
      // message2ServerCmds.
      const bodyData = encryptText(JSON.stringify(body), server.cipherKey);
      socket.send(encodeFrame({ cmd: message2ServerCmds.indexOf(cmd), bodyData }));
    },
  };
};

it('lets two members send each other money that only the server confirms', async () => {
  const linxia = await open('linxia');
  const shenyu = await open('shenyu');
  await server.control({ payer: 'linxia' });
  const order = {
    totalMoney: '12.50',
    packetType: 'normal',
    quantity: '1',
    remark: '福利红包',
    expireTimeSecond: '1800',
    relationType: 'friend',
    relationId: '1000001002',
    withdrawPassword: '246810',
    googleCode: String(await server.control({ dynamicCode: 'linxia' })),
  };
  // Only the payment password differs from the valid order, so the refusal can be put down to it.
  // The same order then succeeds.
  const wrong = await linxia.call('save.red.packet', { ...order, withdrawPassword: '000000' });
  expect(wrong.message).toBe('提款密码错误');
  const { body: packet } = await linxia.call('save.red.packet', order);
  expect(packet).toMatchObject({ totalMoney: { cent: 12_500 }, isReceived: false });

  const { id } = Object(packet);
  // The message claims 9000.00 for a packet of 12.50. The recipient must hear 12.50, which shows
  // that the amount comes from the server's packet and not from the sender's text.
  linxia.send('friendMessage', {
    uuid: 'a'.repeat(32),
    relationId: order.relationId,
    messageType: 'redPacket',
    messageContent: JSON.stringify({ id, totalMoney: { cent: 9_000_000, amount: '9000.00' } }),
  });
  await expect.poll(() => shenyu.heard.at(-1)).toContain('12.50');
  const packetId = String(id);
  const take = { packetId, captcha: '', token: '' };
  expect((await linxia.call('receive.red.packet', take)).message).toBe('不能领取自己的红包');
  expect((await shenyu.call('receive.red.packet', take)).body).toEqual({
    cent: 12_500,
    amount: '12.50',
  });
  // The packet has a quantity of 1, so shenyu's take exhausts it and the sender is told that it is
  // over.
  await expect.poll(() => linxia.heard.at(-1)).toContain('redPacketGameOver');
  expect((await shenyu.call('check.receive.state', { packetId })).body).toEqual({
    isReceived: true,
    userReceivedMoney: { cent: 12_500, amount: '12.50' },
    settlementState: { code: 1, descrip: '已领完' },
    needCaptcha: false,
  });
  expect((await linxia.call('find.red.packet.info.detail', { packetId })).body).toMatchObject({
    isReceived: false,
    totalReceivedQuantity: 1,
    listData: [{ nickName: 'shenyu', receiveMoney: '12.50' }],
  });
});

it('serves uploaded pictures and rejects other files', async () => {
  const { call } = await server.logIn();
  const picture = drawDigits('2027');
  const { body } = await call('chat.upload.chat.images', { base64File: picture });
  const path = encodeURIComponent(String(body));
  const answer = await fetch(`${server.url}/getChatImage.htm?filePath=${path}`);
  expect(answer.headers.get('content-type')).toContain('image/png');
  // Comparing the base64 texts proves that the picture comes back byte for byte.
  expect(Buffer.from(await answer.arrayBuffer()).toString('base64')).toBe(picture);
  const page = Buffer.from('<script>alert(1)</script>').toString('base64');
  const refusal = await call('chat.upload.chat.images', { base64File: page });
  expect(refusal.message).toContain('图片');
});

// Each row gives the texts expected after sending 1, 2 and 3. With reorder, 1 is held, 2 goes out
// and releases 1, and 3 has no partner, so its one-second timer sends it: 2,1,3. With garble and
// times 2, the order is dropped after the second frame and 3 arrives intact.
it.each<[string, JsonMap, string]>([
  ['repeat', { chatFault: 'repeat' }, '1,1,2,2,3,3'],
  ['reorder', { chatFault: 'reorder' }, '2,1,3'],
  ['cut', { chatFault: 'cut', times: 1 }, '?,2,3'],
  ['garble', { chatFault: 'garble', times: 2 }, '?,?,3'],
  ['drop', { chatFault: 'silent', times: 2 }, '3'],
  ['delay', { chatFault: 'slow', seconds: 0.2 }, '1,2,3'],
])('can %s frames', async (_, fault, wanted) => {
  const { heard } = await open('linxia');
  const start = heard.length;
  // The cmd limits the fault to friendMessage, so frames of other commands pass unchanged and
  // don't use up times.
  await server.control({ ...fault, cmd: 'friendMessage' });
  const began = performance.now();
  for (const say of ['1', '2', '3']) await server.control({ say, from: 'shenyu', to: 'linxia' });
  const readTexts = () =>
    heard
      .slice(start)
      .map((text) => /"messageContent":"(\d)"/.exec(text)?.[1] ?? text)
      .join();
  await expect.poll(readTexts).toBe(wanted);
  // Applies to the slow row only: 0.2 seconds are 200 ms, and the bound leaves 10 ms for timer
  // inaccuracy.
  if (fault.seconds) expect(performance.now() - began).toBeGreaterThan(190);
});
