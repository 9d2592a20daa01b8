import { Refusal } from '../protocol/Refusal';

/** Picture codes by client token. */
export class Captchas {
  readonly #codes = new Map<string, string>();
  /** The code of the latest picture, for tests. */
  last = '';

  create(token: string): string {
    this.last = String(Math.floor(Math.random() * 10_000)).padStart(4, '0');
    this.#codes.set(token, this.last);
    return this.last;
  }

  /** Each code can be used once. */
  check(token: string, code: string) {
    const expected = this.#codes.get(token);
    this.#codes.delete(token);
    if (!expected || code !== expected) throw new Refusal('captcha_invalid', '验证码错误');
  }
}
