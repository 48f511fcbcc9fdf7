// What belongs to every screen: the flash under a finger, the ground that drifts behind menus, and the splash.
import {
  INK, NIGHT, PAPER, TONES, d, dice, dot, halftoneRows, layers, picture, place, rect, shape, stroke,
} from '../tools/ink.mjs';
import { onCircle, slanted, spiky } from '../tools/shapes.mjs';
import { HEIGHT, WIDTH } from '../places/sky.mjs';

const around = (width, height, ...art) => picture(width, height, place(layers(art), width / 2, height / 2));

// ---- the flash under a finger, in the colour of the player's faction

const TAPS = {
  white: { main: PAPER, light: '#FFE9A0' },
  green: TONES.green,
  red: TONES.red,
  blue: TONES.blue,
  yellow: TONES.gold,
  black: TONES.violet,
};
const tap = ({ main, light }) => [
  around(48, 48, shape(spiky(0, 0, 8, 20, 11), main, { line: 5 })),
  around(92, 92, [shape(spiky(0, 0, 8, 42, 23), main, { line: 6 }), shape(spiky(0, 0, 8, 24, 13), light)]),
  around(
    118,
    118,
    Array.from({ length: 8 }, (_, i) => {
      const [[x1, y1], [x2, y2]] = [onCircle(0, 0, 26, i * 45), onCircle(0, 0, 52, i * 45)];
      return [stroke(d`M${x1} ${y1}L${x2} ${y2}`, 13), stroke(d`M${x1} ${y1}L${x2} ${y2}`, 6, main)];
    }),
  ),
  around(
    132,
    132,
    Array.from({ length: 8 }, (_, i) => {
      const [x, y] = onCircle(0, 0, 58, i * 45);
      return dot(x, y, i % 2 ? 4 : 6, main, { line: 3 });
    }),
  ),
];

// ---- grounds

/** Slanted bands with roofs below; its sides join, so that it can drift for ever. */
function drifting() {
  const roll = dice(9);
  const lean = (HEIGHT + 18) / 4;
  const bands = Array.from({ length: 8 }, (_, i) => slanted(i * 142 - lean, -9, 71 + lean, HEIGHT + 18, lean));
  const stars = Array.from({ length: 30 }, () => {
    const [x, y, size] = [roll() * WIDTH, 40 + roll() * 420, 5 + roll() * 9];
    return [x - WIDTH, x, x + WIDTH].map(at => shape(spiky(at, y, 4, size, size * 0.3), PAPER, { opacity: 0.5 }));
  });
  return picture(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, '#3A2468'),
      bands.map(path => [-WIDTH, 0, WIDTH].map(x => shape(path, '#4A2F86', { transform: `translate(${x} 0)` }))),
      halftoneRows([0, 420, WIDTH, 440], 14.2, v => v * 1.1, NIGHT, { opacity: 0.8 }),
      stars,
    ],
    { tile: 'x' },
  );
}

/** Even dots, for what lies behind a popup. */
const dimming = () =>
  picture(
    14,
    14,
    [rect(0, 0, 14, 14, INK, { opacity: 0.72 }), dot(3.5, 3.5, 1.6, INK), dot(10.5, 10.5, 1.6, INK)],
    { tile: 'xy' },
  );

// ---- splash

export const folder = 'Screen';

export function* screen() {
  for (const [colour, tones] of Object.entries(TAPS)) {
    for (const [i, frame] of tap(tones).entries()) yield [`Tap/${colour}/${i}`, { ...frame, sheet: true }];
  }
  yield ['drifting', drifting()];
  yield ['dimming', dimming()];
}
