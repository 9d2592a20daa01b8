/*
 * Holds the members' avatars as data: each figure is a list of SVG paths with tints. `drawFigure`
 * in `avatars.ts` picks a figure by the number in the name and swaps its tints for the colours of
 * a palette, and `ChatAvatar` draws the paths in their order. A figure's position is therefore
 * part of the picture's name: `user/3.png` is the boat, and inserting, removing or moving a figure
 * changes the avatars of existing names. Numbers past the end start over in other colours: with 30
 * figures, `user/31.png` is the leaf again, in the second palette.
 */
import { circle, ellipse } from './shapes';

/** The colours of a figure; `light` is for eyes and bellies. */
export type Tint = 'main' | 'second' | 'accent' | 'light';
/**
 * The tint stands for a colour, so one drawing serves five palettes. In the dark one `light`
 * equals the ground, so eyes look like holes there. `ChatAvatar` uses the path as the React key,
 * so no two shapes of a figure may have the same path. Shapes of one tint can share a path, as two
 * eyes do by adding `circle` strings. The number of figures matters for the colours: each round
 * moves the palette on by the length plus one, modulo 5. With 30 figures that is one step, but
 * with 29 it would be none, and `user/30.png` would equal `user/1.png`.
 */
type Shape = readonly [tint: Tint, path: string];

/** The members' avatars, on a grid of 45 by 45. Later shapes cover earlier ones. */
export const avatarFigures: readonly (readonly Shape[])[] = [
  // leaf
  [
    ['main', 'M36 9C18 9 8 18 10 35c17 1 27-9 26-26z'],
    ['light', 'M7 39C13 26 21 19 30 15 22 20 15 28 9.5 39z'],
  ],
  // mountains
  [
    ['accent', circle(31.5, 13, 4.5)],
    ['main', 'M0 35 14 18l9.5 10L31 21l14 14v10H0z'],
    ['light', 'm14 18-5 6 3-.5 2 2 2.5-2 3 .3z'],
  ],
  // boat
  [
    ['second', 'M0 36h45v9H0z'],
    ['main', 'M8 27h29l-5 8H13z'],
    ['accent', 'M21.5 8v17H11z'],
    ['main', 'M24 12v13h9z'],
  ],
  // cat
  [
    ['main', 'm10 9 8 6h9l8-6v16a12.5 12.5 0 0 1-25 0z'],
    ['light', circle(17.5, 23, 1.9) + circle(27.5, 23, 1.9)],
    ['light', 'M18.5 28.5q4 4.5 8 0-4 1.8-8 0z'],
  ],
  // cup
  [
    ['second', 'M16 8h2v6h-2zM22 6h2v8h-2z'],
    ['main', 'M10 18h21v10a9 9 0 0 1-9 9h-3a9 9 0 0 1-9-9z'],
    ['main', 'M30 20h3.5a5.5 5.5 0 0 1 0 11H29v-3h4.5a2.5 2.5 0 0 0 0-5H30z'],
  ],
  // moon
  [
    ['main', 'M26 8a15 15 0 1 0 11 20A13 13 0 0 1 26 8z'],
    ['accent', circle(33, 13, 1.6) + circle(37.5, 20, 1.1)],
  ],
  // fish
  [
    ['main', 'M6 22.5C11 13 24 11 31 20.5l8-6.5v17l-8-6.5C24 34 11 32 6 22.5z'],
    ['light', `${circle(14, 21, 1.7)}M20 15.5q5 7 0 14h2.5q5-7 0-14z`],
  ],
  // persimmon
  [
    ['main', ellipse(22.5, 26, 14, 11)],
    ['second', 'm22.5 21-9-4 6.5-2 1-7h3l1 7 6.5 2z'],
  ],
  // bird
  [
    ['accent', 'm12 15-7 3.5 7 2z'],
    ['main', 'M10.5 18a8.5 8.5 0 0 1 16.5-3L38 30l-3 5c-8 3-24 1-24.5-12z'],
    ['light', circle(17, 17, 1.6)],
    ['second', 'M18 23q10-1 13.5 8-12 1-13.5-8z'],
  ],
  // rabbit
  [
    ['main', ellipse(17, 13, 3.6, 9) + ellipse(28, 13, 3.6, 9) + circle(22.5, 28, 10.5)],
    ['second', ellipse(17, 13, 1.5, 6) + ellipse(28, 13, 1.5, 6)],
    ['light', circle(18.5, 26.5, 1.7) + circle(26.5, 26.5, 1.7)],
    ['accent', ellipse(22.5, 31, 1.8, 1.3)],
  ],
  // bear
  [
    ['main', circle(12.5, 14.5, 5) + circle(32.5, 14.5, 5) + circle(22.5, 25, 12.5)],
    ['second', ellipse(22.5, 29.5, 6, 4.8)],
    ['light', circle(17, 21.5, 1.7) + circle(28, 21.5, 1.7)],
    ['main', ellipse(22.5, 28, 2, 1.5)],
  ],
  // fox
  [
    ['main', 'm8 8 9.5 7h10L37 8c2 13-3 23-14.5 30C11 31 6 21 8 8z'],
    ['light', 'M9 23q9 0 13.5 15Q12 32 9 23zM36 23q-9 0-13.5 15Q33 32 36 23z'],
    ['second', circle(17, 21, 1.8) + circle(28, 21, 1.8)],
  ],
  // owl
  [
    ['main', 'M10 9q5 5 12.5 5T35 9v17a12.5 12.5 0 0 1-25 0z'],
    ['light', circle(17, 21.5, 4.7) + circle(28, 21.5, 4.7)],
    ['main', circle(17, 21.5, 2) + circle(28, 21.5, 2)],
    ['accent', 'M20.3 26h4.400l-2.2 4z'],
  ],
  // whale
  [
    ['second', 'M15 6h2v6h-2zM11 8h2v3h-2zM19 8h2v3h-2z'],
    [
      'main',
      'M5 25c0-8 6-11 13-11 9 0 12 6 15 6 2 0 2-4 1-8l5 3.5L43 12c2 13-4 23-18 23H15c-6 0-10-4-10-10z',
    ],
    ['light', circle(12.5, 23, 1.6)],
    ['second', 'M6 29q10 4 24 5-3 1-6 1h-9q-6 0-9-6z'],
  ],
  // penguin
  [
    ['accent', ellipse(17.5, 38, 4, 1.8) + ellipse(27.5, 38, 4, 1.8)],
    ['main', ellipse(22.5, 23, 12, 15)],
    ['light', circle(18.6, 18, 4.2) + circle(26.4, 18, 4.2) + ellipse(22.5, 28, 7.8, 9)],
    ['main', circle(19.5, 18, 1.5) + circle(25.5, 18, 1.5)],
    ['accent', 'M20.3 21h4.400l-2.2 3.200z'],
  ],
  // pine
  [
    ['second', 'M20.5 34h4v7h-4z'],
    ['main', 'm22.5 5 9.5 11h-4l8 9.5h-5l8 9.5H6l8-9.5H9L17 16h-4z'],
  ],
  // house
  [
    ['second', 'M11 20h23v18H11z'],
    ['main', 'M22.5 7 40 22H5z'],
    ['accent', 'M19.5 27h6v11h-6z'],
  ],
  // flower
  [
    ['second', 'M21.5 24h2v17h-2zM23 36q1-7 9-7 0 7-9 7z'],
    [
      'main',
      circle(22.5, 10.5, 5) +
        circle(30, 16, 5) +
        circle(27.2, 24.5, 5) +
        circle(17.8, 24.5, 5) +
        circle(15, 16, 5),
    ],
    ['accent', circle(22.5, 18.5, 4)],
  ],
  // cactus
  [
    [
      'main',
      'M18.5 12a4 4 0 0 1 8 0v9h3v-4a2.5 2.5 0 0 1 5 0v4.5a4.5 4.5 0 0 1-4.5 4.5h-3.5v8h-8v-5H15a4.5 4.5 0 0 1-4.5-4.5V19a2.5 2.5 0 0 1 5 0v5h3z',
    ],
    ['accent', 'M14 32h17l-2.5 8h-12z'],
    ['second', circle(22.5, 7.5, 2.3)],
  ],
  // umbrella
  [
    ['second', 'M21.5 20h2v15a4.5 4.5 0 0 1-9 0h2a2.5 2.5 0 0 0 5 0zM21.5 5h2v5h-2z'],
    ['main', 'M5 24a17.5 16 0 0 1 35 0q-4-4-8.5 0-4.5-4-9 0-4.5-4-9 0Q9 20 5 24z'],
  ],
  // kite
  [
    ['second', 'M21.8 30h1.400v11h-1.400zM18 34l4.5 2-4.5 2zM27 34l-4.5 2 4.5 2z'],
    ['main', 'M22.5 5 35 17 22.5 32 10 17z'],
    ['accent', 'M22.5 5 35 17H22.5zM22.5 17v15L10 17z'],
  ],
  // balloon
  [
    ['main', 'M22.5 5A13 13 0 0 1 35.5 18c0 6-6 9-8 14h-10c-2-5-8-8-8-14a13 13 0 0 1 13-13z'],
    ['second', 'M22.5 5c7 4 7 19 2.5 27h-5C15.5 24 15.5 9 22.5 5z'],
    ['accent', 'M18 34.5h9l-1 6h-7z'],
  ],
  // lantern
  [
    ['second', 'M21.7 4h1.600v6h-1.600zM21.7 34h1.600v8h-1.600z'],
    ['main', ellipse(22.5, 22, 15, 11)],
    ['accent', 'M16 9h13v3.5H16zM16 31.5h13V35H16z'],
    ['light', 'M14 15q-5 7 0 14-8-7 0-14zM31 15q5 7 0 14 8-7 0-14z'],
  ],
  // mushroom
  [
    ['second', 'M17 22h11l2 13q.5 4-3.5 4h-8q-4 0-3.5-4z'],
    ['main', 'M6 25a16.5 17 0 0 1 33 0z'],
    ['light', circle(15, 18, 2.6) + circle(24.5, 13, 2.2) + circle(30.5, 20, 2.6)],
  ],
  // cloud
  [
    ['accent', circle(31, 14, 6)],
    ['main', 'M13 34a8.5 8.5 0 0 1-.5-17A11 11 0 0 1 33 19.5 7.3 7.3 0 0 1 32.5 34z'],
  ],
  // star
  [
    [
      'main',
      'm22.5 5 5.4 11.4 12.6 1.7-9.2 8.7 2.3 12.4-11.1-6-11.1 6 2.3-12.4-9.2-8.7 12.6-1.700z',
    ],
    ['light', circle(18.8, 22, 1.6) + circle(26.2, 22, 1.6)],
    ['light', 'M19.5 26q3 3.5 6 0-3 1.2-6 0z'],
  ],
  // ladybird
  [
    ['second', circle(22.5, 13.5, 6.5)],
    ['main', circle(22.5, 26, 13)],
    ['light', 'M21.8 13.5h1.400V39h-1.400z'],
    ['second', circle(15.5, 21.5, 2.5) + circle(29.5, 21.5, 2.5)],
    ['second', circle(16, 30.5, 2.5) + circle(29, 30.5, 2.5)],
  ],
  // turtle
  [
    ['second', `${circle(37, 24, 4.5)}M10 28h6v8h-6zM26 28h6v8h-6zM3 30l8-3v4z`],
    ['main', 'M7 30a14.5 16 0 0 1 29 0z'],
    ['accent', circle(21.5, 20, 2.6) + circle(14.5, 25.5, 2.1) + circle(28.5, 25.5, 2.1)],
    ['light', circle(38.3, 23, 1.1)],
  ],
  // duck
  [
    ['accent', 'm32 13 9 3-8 4z'],
    ['main', 'M5 22q4 3 10 2 5-1 4-6a8 8 0 1 1 14.5 2c-1 3 2 5 2 9 0 6-6 9-13 9C12 38 5 32 5 22z'],
    ['light', circle(27.5, 15, 1.6)],
    ['second', 'M14 28q7-4 14 0-5 7-14 0z'],
  ],
  // sunrise
  [
    ['accent', 'M10 27a12.5 12.5 0 0 1 25 0z'],
    ['main', 'M4 27h37v3.5H4zM9 33h27v3H9zM15 38.5h15V41H15z'],
  ],
];
