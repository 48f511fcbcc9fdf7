// What lies, stands and moves on the board of a battle besides the fighters. Marks that take a colour are white.
import {
  INK, PAPER, TONES, YELLOW, clip, d, define, dot, halftone, oval, picture, place, rect, shade, shape, stroke, use,
} from '../tools/ink.mjs';
import { box, circle, onCircle, polygon, rays } from '../tools/shapes.mjs';
import { FANS, ONLOOKERS, fanArt } from '../places/crowd.mjs';
import { figureArt } from './figures.mjs';

const WHITE = '#FFFFFF';
const centred = (width, height, ...art) => picture(width, height, art, {}, [-width / 2, -height / 2]);

// ---- the audience

// The last ones stand far behind
const WATCHERS = [...ONLOOKERS].sort((a, b) => (a.body === 'large') - (b.body === 'large'));
const watcher = (who, pose) => centred(176, 216, place(figureArt(who, pose), 0, 100, { scale: 0.58 }));

/** Everybody jumps and shouts in turns. */
function watchers(step) {
  const people = FANS.slice(3, 15).map((fan, i) => define(fanArt(fan, (i * 5 + step * 2) % 4 < 2)));
  const seats = people.map(({ id }, i) => place(use(id), -275 + i * 50, 22 - ((i + step) % 4 === 0) * 16 + (i % 2) * 10, { scale: 0.84 }));
  return centred(640, 220, people.map(({ svg }) => svg), seats);
}

// ---- cells

const CELL = box(-58, -58, 116, 116);
const frame = [stroke(CELL, 8, INK, { opacity: 0.6 }), stroke(CELL, 4.5, WHITE)];
const stripes = Array.from({ length: 14 }, (_, i) => d`M${-140 + i * 21} 70L${-10 + i * 21} -70`).join('');
const wideStripes = Array.from({ length: 8 }, (_, i) => d`M${-130 + i * 37} 70L${10 + i * 37} -70`).join('');
const corners = (out, long) =>
  [[-1, -1], [1, -1], [1, 1], [-1, 1]].map(([x, y]) => d`M${x * out} ${y * (out - long)}V${y * out}H${x * (out - long)}`).join('');

/** Two trestles from above: nobody stands here. */
const obstacle = centred(128, 128, [
  rect(-64, -64, 128, 128, '#5A5470'),
  clip(box(-64, -64, 128, 128), stroke(stripes, 10, INK, { opacity: 0.35 })),
  [-26, 26].map(y =>
    place([
      shape(box(-54, -9, 108, 22), INK, { line: 6 }),
      shape(box(-54, -12, 108, 20), WHITE, { line: 5 }),
      clip(box(-52, -10, 104, 16), shape('M-44-12h16l-12 22h-16ZM-8-12h16l-12 22h-16ZM28-12h16l-12 22h-16Z', '#5C566C')),
    ], 0, y),
  ),
]);

// ---- pins and flags

// The foot of the pole is where the tip of a pin is
const flagPicture = art => picture(110, 128, art, { pivot: [27, 64] }, [-55, -64]);
const flag = ({ main, dark, light }) => {
  const cloth = 'M-26-52Q0-66 20-52Q32-44 46-50V-8Q30-2 18-10Q0-22-26-8Z';
  return flagPicture(place([
    oval(-26, 56, 20, 8, INK, { opacity: 0.5 }),
    stroke('M-30-56V54', 15),
    shape(cloth, main, { line: 6 }),
    clip(cloth, [shape('M-30-20Q0-34 20-22Q34-14 50-20V0H-30Z', dark, { opacity: 0.6 }), halftone([4, -64, 46, 30], 9, (u, v) => u - v * 0.6, light)]),
    stroke('M-30-56V54', 6, PAPER),
    dot(-30, -58, 7, YELLOW, { line: 4 }),
  ], 2, 0));
};
const flagShape = flagPicture(place([stroke('M-30-56V54', 15, WHITE), shape('M-26-52Q0-66 20-52Q32-44 46-50V-8Q30-2 18-10Q0-22-26-8Z', WHITE, { line: 6, ink: WHITE })], 2, 0));

// ---- marks

const arcs = (radius, width, colour) =>
  [0, 90, 180, 270].map(start => {
    const [a, b] = [onCircle(0, 0, radius, start + 12), onCircle(0, 0, radius, start + 78)];
    return stroke(d`M${a[0]} ${a[1]}A${radius} ${radius} 0 0 1 ${b[0]} ${b[1]}`, width, colour, { 'stroke-linecap': 'round' });
  });
const ring = centred(160, 160, [arcs(66, 17, INK), arcs(66, 9, WHITE), [45, 135, 225, 315].map(angle => {
  const [tip, a, b] = [onCircle(0, 0, 40, angle), onCircle(0, 0, 58, angle - 9), onCircle(0, 0, 58, angle + 9)];
  return shape(polygon([tip, a, b]), WHITE, { line: 4 });
})]);

const arrow = 'M-17-42H17V0H40L0 44L-40 0H-17Z';
const beam = 'M-6 0H6L92 560Q96 600 0 604Q-96 600-92 560Z';

/** An edge that shines: a line at its foot, and light above it that fades. */
const border = (line, height) =>
  centred(156, height, [
    halftone([-78, -height / 2, 156, height - line], 5, (u, v) => v * 0.95, WHITE, { opacity: 0.75 }),
    rect(-78, height / 2 - line, 156, line, WHITE),
  ]);
const shine = centred(156, 29, halftone([-78, -14, 156, 28], 5, (u, v) => v * 0.8, WHITE, { opacity: 0.8 }));

/** A dark violet that closes in from above and the outermost edges, and spares the fighters. Red there would call out the rivals' turn. */
const danger = centred(568, 320, [
  halftone([-284, -160, 568, 46], 12, (u, v) => 1.1 - v * 1.2, '#3E0E78', { opacity: 0.6 }),
  [-1, 1].map(side => halftone([side < 0 ? -284 : 236, -100, 48, 260], 12, u => (side < 0 ? 1 - u : u) * 1.1, '#3E0E78', { opacity: 0.6 })),
]);

export const folder = 'Battle/Stage';

export function* board() {
  for (const [i, who] of WATCHERS.entries()) {
    yield [`watcher_${i + 1}_1`, watcher(who, 'idle')];
    yield [`watcher_${i + 1}_2`, watcher(who, i % 3 ? 'victory' : 'fist')];
  }
  for (const step of [1, 2, 3, 4]) yield [`watchers_${step}`, watchers(step)];
  // Large and opaque, so that it gets a page of its own and is quickly drawn
  yield ['square', picture(256, 256, [rect(0, 0, 256, 256, '#554F78'), rect(5, 5, 246, 246, WHITE)], { tile: 'xy' })];
  yield ['obstacle', obstacle];
  // Seen until the ground of the place has been loaded
  yield ['ground', picture(16, 16, rect(0, 0, 16, 16, '#2A1748'))];

  // Where a skill can be aimed, what it hits, where somebody can go
  yield ['reach', centred(128, 128, [rect(-58, -58, 116, 116, WHITE, { opacity: 0.14 }), clip(CELL, halftone([-64, -64, 128, 128], 15, () => 0.5, WHITE)), frame])];
  yield ['hit', centred(128, 128, [rect(-58, -58, 116, 116, WHITE, { opacity: 0.85 }), clip(CELL, stroke(stripes, 8, INK, { opacity: 0.28 })), frame])];
  // An enemy is going to strike here: the stripes leave enough of what lies below
  yield ['peril', centred(128, 128, [rect(-60, -60, 120, 120, WHITE, { opacity: 0.16 }), clip(CELL, stroke(wideStripes, 13, WHITE, { opacity: 0.9 }))])];
  yield ['plain', centred(128, 128, rect(-60, -60, 120, 120, WHITE))];
  yield ['blink', centred(128, 128, [rect(-56, -56, 112, 112, WHITE), stroke(box(-56, -56, 112, 112), 5, WHITE)])];
  yield ['chosen', centred(128, 128, [stroke(corners(56, 30), 16), stroke(corners(56, 30), 9, YELLOW)])];
  yield ['border', border(8, 29)];
  yield ['border_side', border(14, 29)];
  yield ['shine', shine];

  for (const colour of ['red', 'blue', 'yellow']) yield [`flag_${colour}`, flag(TONES[colour])];
  yield ['flag_shape', flagShape];
  yield ['pin_shape', picture(90, 116, shape('M45 108Q12 66 12 42a33 33 0 1 1 66 0Q78 66 45 108Z', WHITE, { line: 6, ink: WHITE }))];

  yield ['ring', ring];
  yield ['ring_flash', centred(200, 200, shape(rays(0, 0, 96, 16), WHITE))];
  yield ['aim', centred(150, 150, [stroke(circle(0, 0, 54), 14), stroke(circle(0, 0, 54), 7, YELLOW), stroke('M0-72V-44M0 44V72M-72 0H-44M44 0H72', 14), stroke('M0-70V-46M0 46V70M-70 0H-46M46 0H70', 7, YELLOW)])];
  yield ['arrow', centred(104, 108, [place(shape(arrow, INK, { line: 8 }), 4, 5), shape(arrow, YELLOW, { line: 8 }), clip(arrow, shape('M0-50H50V50H0Z', shade(YELLOW), { opacity: 0.7 })), stroke(arrow, 7)])];
  yield ['beam', picture(200, 612, [shape(beam, WHITE, { opacity: 0.2 }), clip(beam, halftone([-96, 0, 192, 604], 16, (u, v) => 0.15 + v * 0.45, WHITE, { opacity: 0.4 }))], { pivot: [100, 0] }, [-100, 0])];
  yield ['danger', danger];
}
