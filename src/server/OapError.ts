/** A call that the platform server has rejected or answered with a bad status. */
export class OapError extends Error {
  override readonly name = 'OapError';
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export const networkErrorText = '网络异常，请稍后再试';
/** For calls that may have moved money: repeating them could move it twice. */
export const unknownOutcomeText = '网络异常，暂时无法确认是否成功。请先核对余额，以免重复操作。';

/**
 * Whether the server has certainly not executed the call. A bad status can come from a gateway although the server did.
 */
export const isRefusal = (error: unknown): error is OapError =>
  error instanceof OapError && error.code !== 'network_error';

/** Whether a code means the end of the session. */
export const isSessionEnd = (code: string) =>
  code === 'expire_session' || code === 'invalid_session';

/** Returns whether an error means the end of the session, which has an alert of its own. */
export const isSessionEndError = (error: unknown) =>
  error instanceof OapError && isSessionEnd(error.code);

/** Replaces the error of a lost answer with advice, for calls that may have succeeded. */
export const explainLoss = (text: string) => (error: unknown) => {
  throw isRefusal(error) ? error : new OapError('network_error', text);
};

/** The message to show for an error: the server's own, or the network text for all other errors. */
export const errorMessage = (error: unknown): string =>
  error instanceof OapError && error.message ? error.message : networkErrorText;
