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

/** What a page shows of a failed call: the server's own words, or the network text for all that lies below. */
export const errorMessage = (error: unknown): string =>
  error instanceof OapError && error.message ? error.message : networkErrorText;
