/*
 * Keeps uploaded pictures in memory under a random path, which `save` returns and `find` looks up.
 * The format comes from the content itself.
 */
import { Refusal } from '../protocol/Refusal';
import { createUuid } from './Messages';

interface Picture {
  readonly type: string;
  readonly body: Buffer;
}

/** The first bytes of each picture format. */
const kinds = [
  ['png', 'image/png', /^\x89PNG\r\n/],
  ['jpg', 'image/jpeg', /^\xff\xd8\xff/],
  ['gif', 'image/gif', /^GIF8[79]a/],
  ['webp', 'image/webp', /^RIFF.{4}WEBP/s],
] as const;

const largestSize = 5_000_000;

/** Uploaded pictures by their path. */
export class Pictures {
  readonly #byPath = new Map<string, Picture>();

  find(path: string) {
    return this.#byPath.get(path);
  }

  save(base64: string): string {
    const body = Buffer.from(base64, 'base64');
    // Latin-1 turns each byte into one character, so the patterns can test raw bytes. The longest
    // pattern, WebP, needs 12 of the 16.
    const start = body.toString('latin1', 0, 16);
    const [extension, type] = kinds.find(([, , pattern]) => pattern.test(start)) ?? [];
    if (!extension || body.length > largestSize)
      throw new Refusal('invalid_parameter', '只能发送5MB以内的图片');
    const path = `chat/${createUuid()}.${extension}`;
    this.#byPath.set(path, { type, body });
    return path;
  }
}
