/*
 * Holds more icons as SVG path data, in the same two forms: one string, or a closed area with
 * separate lines. The game marks are put together from a shared outline and a varying ending. Such
 * an ending has to start with a capital M, because a small m would count from the point where the
 * outline stopped.
 */
import type { IconPath } from '../Icon';

export const iconSmile =
  'M3.5 12a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0M8.4 14.2c.9 1.4 2.1 2 3.6 2s2.7-.6 3.6-2M9.3 9.7h0M14.7 9.7h0';
export const iconPlusCircle = 'M3.5 12a8.5 8.5 0 1 0 17 0 8.5 8.5 0 1 0-17 0M12 8v8M8 12h8';
export const iconKeyboard =
  'M4.9 6.4h14.2a1.3 1.3 0 0 1 1.3 1.3v8.6a1.3 1.3 0 0 1-1.3 1.3H4.9a1.3 1.3 0 0 1-1.3-1.3V7.7a1.3 1.3 0 0 1 1.3-1.3M7.4 10h0M12 10h0M16.6 10h0M8.8 14h6.4';
/**
 * The closing z draws the last edge, from 13.6,8.6 up to the tip at 13.6,4.7.
 */
export const iconShare =
  'M13.6 4.7 20.4 12l-6.8 6.2v-3.9c-4-.2-7.1 1.1-9.8 4.3.5-5.6 4-9.6 9.8-10z';
/**
 * The flap's two curves stop at 9.7 and 14.3, which leaves a gap for the seal around 12.
 */
export const iconRedPacket =
  'M6.7 3.8h10.6a1.3 1.3 0 0 1 1.3 1.3v13.8a1.3 1.3 0 0 1-1.3 1.3H6.7a1.3 1.3 0 0 1-1.3-1.3V5.1a1.3 1.3 0 0 1 1.3-1.3M5.4 8.4c1.3 1.3 2.7 2.1 4.3 2.5M18.6 8.4c-1.3 1.3-2.7 2.1-4.3 2.5M10.9 11.4a1.1 1.1 0 1 0 2.2 0 1.1 1.1 0 1 0-2.2 0M12 11.4h0';
export const iconFriends: IconPath = {
  area: 'M5.4 8.2a3.3 3.3 0 1 0 6.6 0 3.3 3.3 0 1 0-6.6 0z',
  line: 'M3.2 19.6c.3-3.9 2.3-5.9 5.5-5.9s5.2 2 5.5 5.9M15 5.2a3.2 3.2 0 0 1 0 6M16.6 13.9c2.5.3 4 2.2 4.2 5.7',
};
export const iconAddGroup =
  'M3.7 8.2a3 3 0 1 0 6 0 3 3 0 1 0-6 0M3.2 18.8c.2-3.4 1.5-5 3.5-5s3.3 1.6 3.5 5M12.2 5.5a3 3 0 0 1 0 5.4M13 13.9c1.3.5 2 2.1 2.1 4.9M18.6 8.8v5M16.1 11.3h5';
export const iconDiscover: IconPath = {
  area: 'm15.6 8.4-2.2 5-5 2.2 2.2-5z',
  line: 'M3.7 12a8.3 8.3 0 1 0 16.6 0 8.3 8.3 0 1 0-16.6 0',
};
export const iconPicture =
  'M5 4.6h14a1.3 1.3 0 0 1 1.3 1.3v12.2a1.3 1.3 0 0 1-1.3 1.3H5a1.3 1.3 0 0 1-1.3-1.3V5.9A1.3 1.3 0 0 1 5 4.6M4 16.6l4.6-4.8 4 4.2 2.8-2.8 4.6 4.4M15.4 8.9h0';
export const iconCamera =
  'M4.9 7.3h2.9L9.2 5h5.6l1.4 2.3h2.9a1.2 1.2 0 0 1 1.2 1.2v9.3a1.2 1.2 0 0 1-1.2 1.2H4.9a1.2 1.2 0 0 1-1.2-1.2V8.5a1.2 1.2 0 0 1 1.2-1.2M8.8 13a3.2 3.2 0 1 0 6.4 0 3.2 3.2 0 1 0-6.4 0';
/**
 * The first z draws the cut corner from 20.3,13.8 to 13.8,20.3. The fold after it joins the same
 * two points, so they have to move together.
 */
export const iconSticker =
  'M13.8 20.3H6a2.3 2.3 0 0 1-2.3-2.3V6A2.3 2.3 0 0 1 6 3.7h12A2.3 2.3 0 0 1 20.3 6v7.8zM13.8 20.3v-4.2a2.3 2.3 0 0 1 2.3-2.3h4.2M8.8 9.2h0M15.2 9.2h0M8.6 12.6c.8.9 1.8 1.3 3 1.3';
export const iconReturned = 'M8.6 4.6 4.4 8.8l4.2 4.2M4.4 8.8h9.8a5.3 5.3 0 0 1 0 10.6H8';
/* The marks of red packets with a game. The second ones have a tick, for packets of which the reader has a share. */
const mine = 'M5.2 13.6a6.4 6.4 0 1 0 12.8 0 6.4 6.4 0 1 0-12.8 0M16.2 9.2l1.9-1.9';
/**
 * Continues at 18.1,7.3, exactly where the shared outline ends.
 */
export const iconMine = `${mine}M18.1 7.3c-.4-1.8.6-3 2.3-3.2M8.6 13.6a3 3 0 0 1 3-3`;
export const iconMineTaken = `${mine}M8.7 13.8l2.1 2.1 3.7-4.1`;
/**
 * The horns start at 7.4,8.6 and 16.6,8.6, the upper corners of the head.
 */
const bull =
  'M7.4 8.6C4.8 8.4 3.6 6.8 3.9 4.3M16.6 8.6c2.6-.2 3.8-1.8 3.5-4.3M7.4 8.6c1.4-.8 2.9-1.1 4.6-1.1s3.2.3 4.6 1.1l-.9 6.6c-.3 2.9-1.6 4.7-3.7 4.7s-3.4-1.8-3.7-4.7z';
export const iconBull = `${bull}M10.6 16.6h0M13.4 16.6h0M10 11.6h0M14 11.6h0`;
export const iconBullTaken = `${bull}M10 13.3l1.5 1.5 2.6-3`;
/**
 * The lines are interrupted for the knobs: the upper one stops at 12 and resumes at 17.4, where
 * its circle ends.
 */
export const iconSliders =
  'M4 7.4h8M17.4 7.4H20M4 16.6h2.6M12 16.6h8M12 7.4a2.7 2.7 0 1 0 5.4 0 2.7 2.7 0 1 0-5.4 0M6.6 16.6a2.7 2.7 0 1 0 5.4 0 2.7 2.7 0 1 0-5.4 0';
/**
 * The stem is open at the top, since its ends at 9 and 15 lie on the cap's lower edge at 13.4.
 */
export const iconMushroom: IconPath = {
  area: 'M3.7 12.4a8.3 8 0 0 1 16.6 0c0 .7-.4 1-1.1 1H4.8c-.7 0-1.1-.3-1.1-1z',
  line: 'M9 13.4l-.6 5.4a1.5 1.5 0 0 0 1.5 1.5h4.200a1.5 1.5 0 0 0 1.5-1.5l-.6-5.4',
};
