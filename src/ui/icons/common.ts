/*
 * Holds general icons as SVG path data, mostly single strings, with a separate closed area just
 * for the two speakers. Capital letters take absolute coordinates and small ones relative steps,
 * except that a small m at the very start of a path is absolute too.
 */
import type { IconPath } from '../Icon';

export const iconBack = 'M15.2 4.4 7.6 12l7.6 7.6';
/**
 * Mirrors the icon above. The pairs after the small m are steps, so 7.6 7.6 leads from 8.8,4.4 to
 * 16.4,12, while the pair 7.6 12 above is a position.
 */
export const iconForward = 'm8.8 4.4 7.6 7.6-7.6 7.6';
export const iconDown = 'm5.4 9 6.6 6.6L18.6 9';
export const iconUp = 'm5.4 15.6L12 9l6.6 6.6';
export const iconClose = 'm5.8 5.8 12.4 12.4M18.2 5.8 5.8 18.2';
export const iconCheck = 'm5 12.6 4.6 4.6L19 7.2';
export const iconPlus = 'M12 4.5v15M4.5 12h15';
/**
 * The arc's last stroke ends at 20.2,7.6, the corner of the arrowhead drawn first.
 */
export const iconRefresh = 'M20.2 3.6v4h-4M20.2 12a8.2 8.2 0 1 1-3.1-6.4l3.1 2';
export const iconMenu = 'M4.3 6.6h15.4M4.3 12h15.4M4.3 17.4h10';
export const iconMore =
  'M4.9 12a.3.3 0 1 0 .6 0 .3.3 0 1 0-.6 0M11.7 12a.3.3 0 1 0 .6 0 .3.3 0 1 0-.6 0M18.5 12a.3.3 0 1 0 .6 0 .3.3 0 1 0-.6 0';
export const iconSearch = 'M4 10.6a6.6 6.6 0 1 0 13.2 0 6.6 6.6 0 1 0-13.2 0M15.5 15.5l4.7 4.7';
export const iconInfo = 'M3.7 12a8.3 8.3 0 1 0 16.6 0 8.3 8.3 0 1 0-16.6 0M12 11.2v5M12 7.8h0';
export const iconCheckCircle =
  'M3.7 12a8.3 8.3 0 1 0 16.6 0 8.3 8.3 0 1 0-16.6 0M8 12.2l3 3 5.2-5.8';
export const iconClock = 'M3.7 12a8.3 8.3 0 1 0 16.6 0 8.3 8.3 0 1 0-16.6 0M12 7.2V12l3.2 2.4';
export const iconExit =
  'M12.2 4H5.4a1.2 1.2 0 0 0-1.2 1.2v13.6A1.2 1.2 0 0 0 5.4 20h6.8M9.8 12h10.4M16 7.8l4.2 4.2-4.2 4.2';
export const iconEdit = 'M4 20l1-4.4L16.2 4.4l3.4 3.4L8.4 19zM13.6 7l3.4 3.4';
/**
 * The rear sheet's outline stops at 15.8,8.2 and 8.2,15.8, on the edges of the front sheet, so
 * that it doesn't show through.
 */
export const iconCopy =
  'M9.4 8.2h9a1.2 1.2 0 0 1 1.2 1.2v9a1.2 1.2 0 0 1-1.2 1.2h-9a1.2 1.2 0 0 1-1.2-1.2v-9a1.2 1.2 0 0 1 1.2-1.2M15.8 8.2V5.6a1.2 1.2 0 0 0-1.2-1.2h-9a1.2 1.2 0 0 0-1.2 1.2v9a1.2 1.2 0 0 0 1.2 1.2h2.6';
export const iconDelete =
  'M4.2 6.8h15.6M9 6.8V4.2h6v2.6M6.2 6.8l.8 13.2h10l.8-13.2M10.2 10.8v5.4M13.8 10.8v5.4';
export const iconPlay = 'm7.2 4.6 12 7.4-12 7.4z';
export const iconPause = 'M8.6 5v14M15.4 5v14';
export const iconDownload = 'M12 4v11.4M7.2 10.8l4.8 4.8 4.8-4.8M4.4 20h15.2';
export const iconEye =
  'M2.9 12C5 8.2 8.2 6.2 12 6.2s7 2 9.1 5.8c-2.1 3.8-5.3 5.8-9.1 5.8S5 15.8 2.9 12zM9.2 12a2.8 2.8 0 1 0 5.6 0 2.8 2.8 0 1 0-5.6 0';
export const iconEyeClosed =
  'M3.4 9.4c2.2 3.3 5 4.9 8.6 4.9s6.4-1.6 8.6-4.9M12 14.4v3M6.6 13.2 5 15.8M17.4 13.2l1.6 2.6';
export const iconSpeaker: IconPath = {
  area: 'M4.1 9.4h3.2l6.6-4.6v14.4l-6.6-4.6H4.1z',
  line: 'M17 8.8c1.6 1.8 1.6 4.6 0 6.4',
};
/**
 * Has the same area as the icon above, so the speaker stays in place when one replaces the other.
 */
export const iconSpeakerOff: IconPath = {
  area: 'M4.1 9.4h3.2l6.6-4.6v14.4l-6.6-4.6H4.1z',
  line: 'm16.8 9.8 4.2 4.4M21 9.8l-4.2 4.4',
};
export const iconChart = 'M4.2 4v14.6A1.2 1.2 0 0 0 5.4 19.8H20M7.6 14.6l4-4.8 2.8 2.8L19 7.2';
