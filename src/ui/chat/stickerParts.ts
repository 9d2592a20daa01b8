/*
 * Supplies the SVG pieces of the stickers: eyes, mouths, small things and two bodies.
 * `drawSticker` in `stickers.ts` joins one string of eyes and one of a mouth into a single path,
 * so each must begin with an absolute `M` and use the same origin, midway between the eyes.
 * `Sticker` moves this face to x 30 and the body's `faceY`, and puts the thing in the top right
 * corner, reading its colour first and its path second. The keys are also the types of the rows in
 * `stickers.ts`, so renaming one breaks the build until the rows follow.
 */
import { circle, ellipse } from './shapes';

/* Faces, drawn as lines around their centre on a grid of 60 by 60. */
export const eyes = {
  open: 'M-6-.5v1M6-.5v1',
  happy: 'M-8 1q2-3.5 4 0M4 1q2-3.5 4 0',
  closed: 'M-8-.5q2 2.5 4 0M4-.5q2 2.5 4 0',
  wink: 'M-6-.5v1M4 0h4',
  angry: 'M-9-4l5 2M9-4l-5 2M-6 .8v.8M6 .8v.8',
  sad: 'M-9-2l4-2M9-2l-4-2M-6 .8v.8M6 .8v.8',
  wide: `${circle(-6.5, 0, 2.2)}${circle(6.5, 0, 2.2)}`,
  flat: 'M-8 0h4M4 0h4',
} as const;

/**
 * Mouths lie roughly 4 to 10 units below the origin that they share with the eyes, which keeps
 * them clear of every pair of eyes, so all combinations work. For example, `smile` starts at -3,
 * 5. On the mushroom, with a `faceY` of 33, that becomes 27, 38, and on the other body, with 24,
 * it becomes 27, 29. A mouth drawn around its own centre would land between the eyes.
 */
export const mouths = {
  smile: 'M-3 5q3 3 6 0',
  laugh: 'M-4 4.5h8q-.5 5-4 5t-4-5z',
  round: ellipse(0, 6.5, 1.6, 2),
  flat: 'M-2.5 6h5',
  frown: 'M-3 7.5q3-3 6 0',
  wave: 'M-4.5 6q1.5-2 3 0t3 0 3 0',
  cat: 'M-4 5q2 2.5 4 0 2 2.5 4 0',
} as const;

/* Small things in a corner of 14 by 14. */
export const things = {
  heart: ['#c9463a', 'M7 12.5 1.5 7Q0 2 4 1.5 6 1.5 7 4q1-2.5 3-2.5 4 .5 2.5 5.500z'],
  drop: ['#4f8fc0', 'M7 1q5 6.5 5 8.500a5 4 0 0 1-10 0Q2 7.5 7 1z'],
  sleep: [
    '#5d5a93',
    'M1 1h6v1.800L3.8 7H7v2H.500V7.200L3.7 3H1zM9 8h4.500v1.500L11.3 12h2.200v1.600H8.700V12l2.2-2.400H9z',
  ],
  note: [
    '#5d5a93',
    `M5 1l7.5-1v9.500h-1.700V3L6.7 3.600v7.400H5z${ellipse(4.4, 11, 2.4, 1.9)}${ellipse(10.2, 9.7, 2.4, 1.9)}`,
  ],
  flower: [
    '#dd7f9a',
    `${circle(7, 3, 2.8)}${circle(11, 6, 2.8)}${circle(9.5, 10.6, 2.8)}${circle(4.5, 10.6, 2.8)}${circle(3, 6, 2.8)}`,
  ],
  cup: [
    '#2f7a45',
    'M1 4h9v1h1.500a2.5 2.5 0 0 1 0 5H9.800a4 3.5 0 0 1-3.5 2.500H4.500A3.5 3.5 0 0 1 1 9zM3 0h1.200v3H3zM6.3 0h1.200v3H6.300z',
  ],
  bowl: ['#3a6a80', 'M0 6h14q0 5-4 6.500V14H4v-1.500Q0 11 0 6zM10 0h1.300L9 5H7.700z'],
  umbrella: [
    '#3a6a80',
    'M0 7a7 6.5 0 0 1 14 0zM6.4 7h1.200v4.500a2 2 0 0 1-4 0h1.200a.8.8 0 0 0 1.6 0z',
  ],
  book: ['#8a5a2b', 'M0 2q4-1.5 6.5.5v10Q4 11 0 12.300zM14 2q-4-1.5-6.5.5v10Q10 11 14 12.300z'],
  ball: ['#d07a2d', circle(7, 7, 6)],
  star: ['#e2a93b', 'm7 .5 2 4.3 4.7.5-3.5 3.2 1 4.700L7 10.800l-4.2 2.4 1-4.700L.3 5.3 5 4.800z'],
  gift: [
    '#c9463a',
    'M1 4h12v3H1zM2 8h4.300v6H2zM7.7 8H12v6H7.700zM7 3.500Q2 3.5 3.5.8 5.5-.5 7 3.500q1.5-4 3.5-2.700Q12 3.5 7 3.500z',
  ],
  sun: [
    '#e2a93b',
    `${circle(7, 7, 3.8)}M6.3 0h1.400v2H6.300zM6.3 12h1.400v2H6.300zM0 6.300h2v1.400H0zM12 6.300h2v1.400h-2z`,
  ],
  moon: ['#e2a93b', 'M9 1a6.5 6.5 0 1 0 4.5 9A6 6 0 0 1 9 1z'],
  question: [
    '#3a6a80',
    `M2.5 4.500a4.5 4 0 1 1 6.3 3.600q-.8.4-.8 1.900H6q0-2.6 1.7-3.500A2.3 2 0 1 0 4.5 4.500z${circle(7, 12.4, 1.3)}`,
  ],
  exclamation: ['#c9463a', `M5.5 0h3L8 9H6z${circle(7, 12, 1.6)}`],
  steam: ['#c9463a', 'M1 6 6 7 1 9zM8 1l1 5 1.5-4.500zM13 9 9 9.500l3.5 2.500z'],
  clock: ['#4a5568', `${circle(7, 7, 6.5)}M6.3 2.6h1.4v4l3 1.8-.8 1.2-3.6-2.2z`],
  check: ['#2f7a45', 'm0 7.5 2-2L5.5 9 12 1.500l2 1.700L5.6 13z'],
  leaf: ['#2f7a45', 'M13.5.500C5 .5 0 5 .8 13.3 9 14 14 9 13.5.500z'],
  dots: ['#666872', `${circle(2, 10, 1.5)}${circle(7, 10, 1.5)}${circle(12, 10, 1.5)}`],
  car: ['#3a6a80', `M0 7l2-1 1.5-3.500h6L12 6l2 1v4H0z${circle(3.5, 11, 2)}${circle(10.5, 11, 2)}`],
} as const;

/** The figures that the faces belong to. */
export const bodies = {
  mushroom: {
    tones: ['#b8574a', '#3a7d74', '#c98a2e', '#6f6a9f'],
    ground: '#f4ede2',
    skin: 'M18 25h24l2 13q.5 6-5 6H21q-5.5 0-5-6z',
    skinTone: '#fff8ea',
    coat: 'M9 24a21 19 0 0 1 42 0q0 3-3 3H12q-3 0-3-3z',
    faceY: 33,
  },
  funny: {
    tones: ['#d39a55', '#8c8f99', '#b07a57', '#5f7f8f'],
    ground: '#e6eef0',
    skin: 'M13 9l9 6h16l9-6v18a17 17 0 0 1-34 0z',
    skinTone: undefined,
    coat: '',
    faceY: 24,
  },
} as const;
