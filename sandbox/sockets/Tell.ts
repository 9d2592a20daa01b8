import type { Json } from '../../src/domain/json/parseJson';
import type { Message2ClientCmd } from '../../src/server/sockets/commands';

/** Sends a command to one client. Objects are sent as JSON text. */
export type Tell = (cmd: Message2ClientCmd, body: Json) => void;
