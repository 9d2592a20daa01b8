import { crc32, deflateSync } from 'node:zlib';

const chunk = (type: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
};

/** Encodes a black-and-white picture in Base64. Each dot becomes a square of `scale` pixels. */
export const encodePng = (dots: readonly (readonly boolean[])[], scale: number): string => {
  const width = (dots[0]?.length ?? 0) * scale;
  const rows = dots.flatMap((row) => {
    const line = Buffer.alloc(width + 1, 255);
    line[0] = 0;
    row.forEach((isBlack, index) => {
      if (isBlack) line.fill(0, 1 + index * scale, 1 + (index + 1) * scale);
    });
    return Array<Buffer>(scale).fill(line);
  });
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(rows.length, 4);
  header[8] = 8;
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]).toString('base64');
};
