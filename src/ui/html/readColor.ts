import type { Term } from './readDeclarations';

const toHex = (channel: number) => (channel & 0xff).toString(16).padStart(2, '0');

/** Three digits are doubled. More than six begin with the alpha channel, unlike in CSS. */
const readHex = (digits: string): string | undefined => {
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  const value = Number(`0x${full}`);
  if (Number.isNaN(value)) return undefined;
  const argb = value.toString(16).padStart(6, '0').slice(-8);
  return argb.length === 6 ? `#${argb}` : `#${argb.slice(-6)}${argb.slice(0, -6).padStart(2, '0')}`;
};

const readChannels = (argument: string): string | undefined => {
  const parts = argument.replaceAll(' ', '').split(',');
  const [red = 0, green = 0, blue = 0, alpha = 1] = parts.map((part) =>
    part === '' ? Number.NaN : Number(part),
  );
  const channels = [red, green, blue, alpha * 255];
  if (parts.length < 3 || parts.length > 4 || channels.some(Number.isNaN)) return undefined;
  return `#${channels.map(toHex).join('')}`;
};

/** Converts a colour to CSS. Names are passed on, since browsers ignore unknown ones. */
export const readColor = ({ kind, text, argument }: Term): string | undefined => {
  if (kind === 'hex') return readHex(text);
  if (kind === 'word') return text;
  return text === 'rgb' || text === 'rgba' ? readChannels(argument) : undefined;
};
