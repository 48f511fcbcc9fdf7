// What frames every screen: the title plate of the bar at the top, wipes, and what shows that the game is waiting.
import {
  INK, PAPER, RED, TONES, YELLOW, blend, clip, d, dot, halftone, halftoneRows, picture, place, shadow, shape, stroke,
} from '../tools/ink.mjs';
import { box, onCircle, rays, roundBox, slanted } from '../tools/shapes.mjs';

const LINE = 5;

// ---- the bar at the top

/** Slanted on the right only; the left end lies below the back button or outside the screen. Grows to the right of its left third. */
function titlePlate() {
  const [height, width, light] = [56, 170, 84];
  const plate = d`M-12 3H${width}L${width - height / 4} ${3 + height}H-12Z`;
  const dots = halftone([width - light, -1, light, height], 10, (u, v) => Math.min(0.92, u * 1.1 - v * 0.9), '#FFF1A6');
  return picture(width + 10, height + 12, [
    shadow(plate, 5), shape(plate, YELLOW), clip(plate, dots), stroke(plate, LINE),
  ], { borders: [20, 0, light + 14, 0], stretch: 'x' });
}

/** Buys more of what stands beside it. */
const plus = () => {
  const plate = slanted(2.5, 2.5, 36, 28);
  return picture(41, 33, [shape(plate, YELLOW, { line: 4 }), stroke('M20.5 9.5v14M13.5 16.5h14', 5)]);
};

const battery = () =>
  picture(38, 20, [shape(roundBox(2, 2, 30, 16, 4), '#0C0910', { line: 3, ink: PAPER }), shape(box(33.5, 6.5, 3, 7), PAPER)]);

/** Behind the back button where there is no bar. */
const corner = () =>
  picture(142, 66, [shape('M-8 -8H136L119 60H-8Z', INK), stroke('M-8 60H119L136 -8', 5, YELLOW)]);

// ---- wipes: the slanted edge runs ahead of a plain rest, one stripe for each faction

// Behind them the sky at dusk, which bears being stretched.
const EDGE = 245;
const HIGH = 640;
const sky = blend({ 0: '#2A1850', 0.45: '#74205F', 0.8: '#EC3E66', 1: '#FF9A3D' });
/** Everything to the right of a slanted edge, or to the left of one. */
const side = (at, isLeft) =>
  isLeft
    ? d`M${at + HIGH / 4} -2H${EDGE + 20}V${HIGH + 2}H${at}Z`
    : d`M${EDGE + 8 - at} -2H-20V${HIGH + 2}H${EDGE + 8 - at - HIGH / 4}Z`;

function wipe(isLeft) {
  const stripe = (EDGE - HIGH / 4) / 5;
  const colours = ['gold', 'green', 'blue', 'violet', 'red'].map(name => TONES[name].main);
  const stripes = colours.map((colour, i) => [
    shape(side(i * stripe, isLeft), INK),
    shape(side(i * stripe + 6, isLeft), colour),
  ]);
  const rest = [shape(side(4.7 * stripe, isLeft), INK), sky.svg, shape(side(4.7 * stripe + 7, isLeft), sky.fill)];
  return picture(EDGE + 8, HIGH, [stripes, rest], { borders: isLeft ? [EDGE, 0, 2, 0] : [2, 0, EDGE, 0] });
}

/** Lies over the colour of a faction, light and dark alike. */
function panel() {
  const [width, height] = [1136, 852];
  return picture(width, height, [
    shape(rays(width / 2, height / 2, 760, 13), '#FFFFFF', { opacity: 0.13 }),
    halftoneRows([0, height * 0.45, width, height * 0.55], 14.2, v => v * 0.9, INK, { opacity: 0.35 }),
  ]);
}

// ---- waiting

/** Waves from an aerial, one more in each picture. */
const aerial = waves => {
  const arc = radius => {
    const [[x1, y1], [x2, y2]] = [onCircle(30, 26, radius, -42), onCircle(30, 26, radius, 42)];
    return d`M${x1} ${y1}A${radius} ${radius} 0 0 1 ${x2} ${y2}`;
  };
  const both = [1, 2, 3].slice(0, waves).map(i => arc(6 + i * 7));
  const art = width => [
    both.map(path => [stroke(path, width), place(stroke(path, width), 60, 0, { flip: true })]),
  ];
  const body = 'M30 28L20 54M30 28L40 54M24 44H36';
  return picture(60, 60, [
    stroke(body, 11), dot(30, 26, 8, INK), ...art(11),
    stroke(body, 4.5, PAPER), dot(30, 26, 4.5, RED),
    both.map(path => [stroke(path, 4.5, YELLOW), place(stroke(path, 4.5, YELLOW), 60, 0, { flip: true })]),
  ], { sheet: true });
};

/** One light of the ring around the emblem; the game turns and places them. */
const spark = () => {
  const plate = slanted(3, 3, 26, 12, 5);
  return picture(32, 18, shape(plate, YELLOW, { line: 4 }));
};

/** A message that slides in: a place for an icon, then the text. */
function toast() {
  const [height, width] = [68, 200];
  const plate = slanted(3, 3, width, height);
  return picture(width + 12, height + 12, [
    shadow(plate, 6),
    shape(plate, PAPER),
    clip(plate, [
      shape(d`M-4 -4H104L${104 - (height + 14) / 4} ${height + 10}H-4Z`, RED),
      halftone([0, 0, 96, height], 10, (u, v) => Math.min(0.9, v * 0.9 - u * 0.5), '#8E0F45'),
      stroke(d`M104 -4L${104 - (height + 14) / 4} ${height + 10}`, LINE),
    ]),
    stroke(plate, LINE),
  ], { borders: [112, 0, 30, 0], stretch: 'x' });
}

export const folder = 'Root';

export function* chrome() {
  yield ['title', titlePlate()];
  yield ['plus', plus()];
  yield ['battery', battery()];
  yield ['corner', corner()];
  yield ['wipe_left', wipe(true)];
  yield ['wipe_right', wipe(false)];
  yield ['panel', panel()];
  for (const waves of [0, 1, 2, 3]) yield [`Aerial/${waves}`, aerial(waves)];
  yield ['spark', spark()];
  yield ['toast', toast()];
}
