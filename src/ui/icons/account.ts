/*
 * Holds icons as SVG path data, drawn around the point 12,12 with coordinates from about 3 to 21.
 * An icon is either one string or an object that keeps a closed shape, the area, apart from
 * further strokes, the line.
 */
import type { IconPath } from '../Icon';

export const iconLedger: IconPath = {
  area: 'M5.8 4h12.4a1.4 1.4 0 0 1 1.4 1.4v13.2a1.4 1.4 0 0 1-1.4 1.4H5.8a1.4 1.4 0 0 1-1.4-1.4V5.4A1.4 1.4 0 0 1 5.8 4z',
  line: 'M8.4 4v16M12.4 8.6h3.6M12.4 12.2h3.6',
};
export const iconAddUser: IconPath = {
  area: 'M5.9 7.6a3.5 3.5 0 1 0 7 0 3.5 3.5 0 1 0-7 0z',
  line: 'M3.3 20c.3-4.2 2.5-6.4 6.1-6.4s5.8 2.2 6.1 6.4M18.4 7.6v5.2M15.8 10.2H21',
};
export const iconMail: IconPath = {
  area: 'M5 5.2h14a1.2 1.2 0 0 1 1.2 1.2v11.2a1.2 1.2 0 0 1-1.2 1.2H5a1.2 1.2 0 0 1-1.2-1.2V6.4A1.2 1.2 0 0 1 5 5.2z',
  line: 'm4.2 6.2 7.8 6.4 7.8-6.4',
};
export const iconSettings: IconPath = {
  area: 'M8.9 12a3.1 3.1 0 1 0 6.2 0 3.1 3.1 0 1 0-6.2 0z',
  line: 'm12 3.7 7.2 4.2v8.2L12 20.3l-7.2-4.2V7.9z',
};
/**
 * Each arrow is the other one turned by half around 12,12, so change both together.
 */
export const iconTransfer = 'M4.4 9h15.2l-4-3.9M19.6 15H4.4l4 3.9';
export const iconSignIn: IconPath = {
  area: 'M5.2 5.8h13.6A1.2 1.2 0 0 1 20 7v11.8a1.2 1.2 0 0 1-1.2 1.2H5.2A1.2 1.2 0 0 1 4 18.8V7a1.2 1.2 0 0 1 1.2-1.2z',
  line: 'M8 3.7v3.7M16 3.7v3.7M8.8 12.9l2.5 2.5 4-4.6',
};
/**
 * The circle consists of two half arcs, as an arc that ends where it starts draws nothing. It runs
 * from 3.5 to 20.5 and back, so the radius 8.5 and the steps of 17 belong together.
 */
export const iconYuan =
  'M3.5 12a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0M9 7.7l3 4.3 3-4.3M12 12v4.7M9.3 12.2h5.4M9.3 14.5h5.4';
export const iconPerson =
  'M8.4 7.9a3.6 3.6 0 1 0 7.2 0 3.6 3.6 0 1 0-7.2 0M4.6 20c.3-4.1 2.9-6.4 7.4-6.4s7.1 2.3 7.4 6.4';
export const iconLock =
  'M6 10.7h12a1.3 1.3 0 0 1 1.3 1.3v6.7A1.3 1.3 0 0 1 18 20H6a1.3 1.3 0 0 1-1.3-1.3V12A1.3 1.3 0 0 1 6 10.7M8 10.7V8a4 4 0 0 1 8 0v2.7M12 14.2v2.3';
export const iconShield =
  'm12 3.7 7.4 2.6V12c0 3.9-2.9 6.8-7.4 8.3-4.5-1.5-7.4-4.4-7.4-8.3V6.3zM8.8 12l2.5 2.5 4-4.5';
export const iconPhone =
  'M7.8 3.7h8.4a1.4 1.4 0 0 1 1.4 1.4v13.8a1.4 1.4 0 0 1-1.4 1.4H7.8a1.4 1.4 0 0 1-1.4-1.4V5.1a1.4 1.4 0 0 1 1.4-1.4M10.6 17h2.8';
/**
 * The final h0 is a line without length, which shows as a dot if the stroke has round or square
 * caps.
 */
export const iconHelp =
  'M3.7 12a8.3 8.3 0 1 0 16.6 0 8.3 8.3 0 1 0-16.6 0M9.6 9.8a2.4 2.4 0 1 1 3.5 2.2c-.7.4-1.1.8-1.1 1.6M12 16.6h0';
