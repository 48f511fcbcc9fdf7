// The shells of the five-coloured fireworks, from the first flash to the last sparks, on one page for the skeleton that shows them.
import { CYAN, INK, PAPER, RED, YELLOW, d, dice, layers, picture, place, shape, stroke } from '../tools/ink.mjs';
import { onCircle, polygon, spiky } from '../tools/shapes.mjs';

const CELL = 256;
const COLOURS = [RED, YELLOW, CYAN, '#B070FF', '#3FD68A'];

/** A drop whose thick end points outwards. */
const petal = (angle, near, far, wide) => {
  const [tip, left, right, end] = [
    onCircle(0, 0, near, angle),
    onCircle(0, 0, far - wide, angle - (wide * 46) / far),
    onCircle(0, 0, far - wide, angle + (wide * 46) / far),
    onCircle(0, 0, far + wide * 0.4, angle),
  ];
  return d`M${tip[0]} ${tip[1]}L${left[0]} ${left[1]}Q${end[0]} ${end[1]} ${right[0]} ${right[1]}Z`;
};

const ring = (count, near, far, wide, turn, colour) => {
  const petals = Array.from({ length: count }, (_, i) => petal(turn + (i * 360) / count, near, far, wide));
  return [petals.map(path => shape(path, INK, { line: 8 })), petals.map((path, i) => shape(path, colour(i)))];
};

function falling() {
  const roll = dice(8);
  return Array.from({ length: 26 }, (_, i) => {
    const [x, y] = onCircle(0, 0, 52 + roll() * 66, i * 14);
    const size = 4 + roll() * 5;
    return shape(spiky(x, y + 10, 4, size * 1.5, size * 0.6), COLOURS[i % 5], { line: 3 });
  });
}

const CELLS = [
  [shape(spiky(0, 0, 14, 92, 46), YELLOW, { line: 9 }), shape(spiky(0, 0, 14, 62, 34), PAPER)],
  [ring(12, 18, 78, 11, 0, i => COLOURS[i % 5]), shape(spiky(0, 0, 10, 40, 22), PAPER, { line: 5 })],
  [ring(18, 46, 118, 11, 5, i => COLOURS[(i + 2) % 5]), ring(11, 26, 72, 9, 12, i => COLOURS[i % 5])],
  [ring(18, 84, 121, 8, 9, i => COLOURS[(i + 2) % 5]), ring(11, 56, 84, 7, 16, i => COLOURS[i % 5])],
  falling(),
  // The trail on which a shell has come up
  [
    shape(polygon([[0, -120], [17, 40], [0, 120], [-17, 40]]), INK, { line: 8 }),
    shape(polygon([[0, -120], [17, 40], [0, 120], [-17, 40]]), '#FF8A2A'),
    stroke('M0-84V70', 9, '#FFE06A'),
  ],
];

export const folder = 'bundles/skill_effects_atlas__fireworks/ef_fireworks_sp_bloom';

export function* fireworks() {
  yield ['page', picture(CELL * 3, CELL * 2, layers(CELLS.map((art, i) => place(layers(art), CELL * ((i % 3) + 0.5), CELL * (Math.floor(i / 3) + 0.5)))))];
}
