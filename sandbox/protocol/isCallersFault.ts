import { UnexpectedJsonError } from '../../src/domain/json/read';
import { Refusal } from './Refusal';
import { UnreadableRequestError } from './readRequest';

/** Whether whoever asked can be told what was wrong; all else is a fault of the sandbox itself. */
export const isCallersFault = (error: unknown): error is Error =>
  [Refusal, UnreadableRequestError, UnexpectedJsonError, SyntaxError].some(
    (kind) => error instanceof kind,
  );
