/*
 * Looks up a member's command in one table made of four, runs it, and answers a refusal as `error`
 * on the same channel.
 */
import { parseJson } from '../../../src/domain/json/parseJson';
import { asMap } from '../../../src/domain/json/read';
import type { Message2ServerCmd } from '../../../src/server/sockets/commands';
import { isCallersFault } from '../../protocol/isCallersFault';
import { Refusal } from '../../protocol/Refusal';
import type { Command, Commands } from './Command';
import { friendCommands } from './friendCommands';
import { groupCommands } from './groupCommands';
import { messageCommands } from './messageCommands';
import { profileCommands } from './profileCommands';

const commands: Commands = {
  ...profileCommands,
  ...friendCommands,
  ...groupCommands,
  ...messageCommands,
};

/** Executes a command, or answers why not. */
export const answerCommand = (
  cmd: Message2ServerCmd | undefined,
  command: Omit<Command, 'body'>,
) => {
  try {
    const answer = cmd && commands[cmd];
    if (!answer) throw new Refusal('unknown_method', `未知的命令：${cmd}`);
    // Some commands, such as `deleteFriend`, send a bare id. They read `text` and get an empty
    // body.
    const body = command.text.startsWith('{') ? asMap(parseJson(command.text)) : {};
    answer({ ...command, body });
  } catch (error) {
    // Only the caller's own mistakes become answers; any other error goes on to whoever called.
    if (!isCallersFault(error)) throw error;
    command.tell('error', error.message);
  }
};
