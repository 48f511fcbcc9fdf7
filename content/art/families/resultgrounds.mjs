// What results stand on: the sign of a quest before its street, and the hall of the arena with the player's own corner.
import { INK, RED, YELLOW, clip, d, halftone, halftoneRows, layers, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { FIRE, headline } from '../tools/headlines.mjs';
import { rays, roundBox, spiky } from '../tools/shapes.mjs';
import { panel, starAt } from '../tools/show.mjs';
import { FANS, fanArt } from '../places/crowd.mjs';
import { arenaHall } from '../places/halls.mjs';
import { streetView } from './grounds.mjs';
import { soul } from './items.mjs';
import { label } from './results.mjs';

const street = () => [
  place(streetView().svg, 0, -106),
  rect(0, 0, 1136, 640, '#1B1230', { opacity: 0.35 }),
];

/** A red board with rounded corners, and paper to write on. */
const questSign = () => [
  panel(92, 26, 952, 530, { fill: RED, radius: 26, drop: 9, line: 7 }),
  clip(roundBox(96, 30, 944, 522, 24), halftone([92, 26, 952, 130], 13, (u, v) => 0.8 - v, '#FF7A5C')),
  panel(122, 70, 892, 454, { radius: 14, drop: 0, dots: '#E4D9BC' }),
];

const arena = () => [
  place(layers(arenaHall()), -40, -70, { scale: 1.12 }),
  rect(0, 0, 1136, 640, '#1D1440', { opacity: 0.62 }),
  shape(rays(712, 212, 900, 18), '#4A2F86', { opacity: 0.7 }),
];

const corner = () => {
  const path = d`M-20 -10H392L232 650H-20Z`;
  return [
    shape(path, RED),
    clip(path, [shape(rays(170, 300, 600, 14), '#8E0F45', { opacity: 0.8 }), halftoneRows([0, 340, 400, 300], 13, v => v * 0.9, INK, { opacity: 0.4 })]),
    stroke(d`M392 -10L232 650`, 8), stroke(d`M402 -10L242 650`, 5, YELLOW),
  ];
};

const seal = () => [
  shape(spiky(8, 9, 20, 190, 158), INK, { line: 8 }), shape(spiky(0, 0, 20, 190, 158), RED, { line: 8 }),
  clip(spiky(0, 0, 20, 190, 158), halftone([-190, -190, 380, 190], 14, (u, v) => 0.8 - v, '#FF7A5C')),
];

/** Whoever has watched the fight; wider than the screen. */
const crowd = () => [
  Array.from({ length: 17 }, (_, i) => place(layers(fanArt(FANS[(i * 4) % FANS.length], true)), 50 + i * 90, 92 + (i % 3) * 7, { scale: 0.84 })),
];

export const folder = 'Results/Grounds';

export function* resultgrounds() {
  yield ['street', picture(1136, 640, street())];
  yield ['quest_sign', picture(980, 556, questSign(), {}, [84, 20])];
  yield ['clear', label('CLEAR!', 'red', { size: 17, height: 28 })];
  yield ['complete', headline('コンプリート！', 92, FIRE, { line: 13, rim: 9 })];
  yield ['soul', soul('common')];
  yield ['arena', picture(1136, 640, arena())];
  yield ['corner', picture(420, 640, corner())];
  yield ['seal', picture(420, 420, place(seal(), 205, 205))];
  yield ['crowd', picture(1540, 170, crowd())];
  yield ['star_off', picture(210, 210, starAt(105, 105, 84, false))];
  yield ['bonus', picture(180, 180, [shape(spiky(94, 95, 14, 74, 56), INK, { line: 7 }), shape(spiky(89, 89, 14, 74, 56), YELLOW, { line: 7 })])];
}
