import { UnexpectedJsonError } from '../../src/domain/json/read';
import { Refusal } from './Refusal';
import { UnreadableRequestError } from './readRequest';

/** Whether the error is the caller's and can be answered. All others are faults of the sandbox. */
export const isCallersFault = (error: unknown): error is Error =>
  [Refusal, UnreadableRequestError, UnexpectedJsonError, SyntaxError].some(
    (kind) => error instanceof kind,
  );
