/** A call that the platform server refused, or answered with a bad status. */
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
/** For a call that moves money and may have done so: to try again at once could move it twice. */
export const unknownOutcomeText = '网络异常，暂时无法确认是否成功。请先核对余额，以免重复操作。';

/** The server has certainly not done it. A bad status can come from a gateway behind which it was done all the same. */
export const isRefusal = (error: unknown): error is OapError =>
  error instanceof OapError && error.code !== 'network_error';

/** Codes that end a session. */
export const isSessionEnd = (code: string) =>
  code === 'expire_session' || code === 'invalid_session';

/** The end of the session has an alert of its own, wherever it is noticed. */
export const isSessionEndError = (error: unknown) =>
  error instanceof OapError && isSessionEnd(error.code);

/** For the failure of a call that may have been done although its answer was lost: says what to do then. */
export const explainLoss = (text: string) => (error: unknown) => {
  throw isRefusal(error) ? error : new OapError('network_error', text);
};

/** What a page shows of a failed call: the server's own words, or the network text for all that lies below. */
export const errorMessage = (error: unknown): string =>
  error instanceof OapError && error.message ? error.message : networkErrorText;
