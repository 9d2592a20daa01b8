import { BinaryReader, BinaryWriter, WireType } from '@bufbuild/protobuf/wire';

/** A binary message of a socket: the number of a command and its encrypted body. */
export interface Frame {
  readonly cmd: number;
  readonly bodyData: string;
}

export const encodeFrame = ({ cmd, bodyData }: Frame): Uint8Array<ArrayBuffer> => {
  const writer = new BinaryWriter();
  if (cmd !== 0) writer.tag(1, WireType.Varint).int32(cmd);
  if (bodyData) writer.tag(2, WireType.LengthDelimited).string(bodyData);
  return new Uint8Array(writer.finish());
};

/** Parses a frame. A missing command is 0, a missing body is empty, and unknown fields are ignored. */
export const decodeFrame = (bytes: Uint8Array): Frame => {
  const reader = new BinaryReader(bytes);
  let frame: Frame = { cmd: 0, bodyData: '' };
  while (reader.pos < reader.len) {
    const [field, wireType] = reader.tag();
    if (field === 1 && wireType === WireType.Varint) frame = { ...frame, cmd: reader.int32() };
    else if (field === 2 && wireType === WireType.LengthDelimited)
      frame = { ...frame, bodyData: reader.string() };
    else reader.skip(wireType, field);
  }
  return frame;
};
