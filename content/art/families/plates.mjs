// Plates for text: panels, strips, balloons, tabs, ribbons and the bars at the edges of the screen.
// `borders` are the parts that must not stretch: [left, top, right, bottom]. Slanted pieces stretch sideways only.
import {
  HAIRLINE, INK, PAPER, PAPER_SHADE, PURPLE, RED, TONES, YELLOW, clip, d, dot, halftone, picture, place, rect, shadow,
  shape, stroke,
} from '../tools/ink.mjs';
import { box, roundBox, slanted } from '../tools/shapes.mjs';

const LINE = 5;
const outlined = (path, fill) => shape(path, fill, { line: LINE });

// ---- upright plates

// Hardly larger than its corners: what lies between them would blur when it is squeezed
function roundPlate(radius, drop, line, fill = PAPER) {
  const size = 2 * radius + 28;
  const edge = line / 2 + 0.5;
  const plate = roundBox(edge, edge, size, size, radius);
  const whole = Math.ceil(size + 2 * edge + drop);
  const border = Math.ceil(radius + edge + 8);
  return picture(whole, whole, [drop && shadow(plate, drop, line), shape(plate, fill, { line })], {
    borders: [border, border, border + drop, border + drop],
  });
}

// ---- popups: dots rise from the lower right corner, which stays in shape

const POPUP = { size: 240, edge: 3.5, drop: 8, dots: 130 };

function popupPlate(fill, line, dotted) {
  const { size, edge, drop, dots } = POPUP;
  const plate = roundBox(edge, edge, size, size, 18);
  const inner = roundBox(edge + 10, edge + 10, size - 20, size - 20, 10);
  const start = edge + size - dots;
  const tone = halftone([start, start, dots, dots], 12, (u, v) => Math.min(0.7, u + v - 1), dotted);
  const border = Math.ceil(18 + edge + 8);
  const far = Math.ceil(dots + edge + drop);
  return picture(size + 2 * edge + drop, size + 2 * edge + drop, [
    shadow(plate, drop, 6),
    shape(plate, fill, { line: 6 }),
    clip(plate, tone),
    stroke(plate, 6),
    stroke(inner, 2.5, line),
  ], { borders: [border, border, far, far] });
}

/** The plate for a popup's title: like a button of that colour, but 60 high and with its shadow. */
function titlePlate({ main, light }) {
  const [height, width] = [60, 150];
  const plate = slanted(3, 3, width, height);
  const tone = halftone([width - 87, -1, 90, height], 10, (u, v) => Math.min(0.92, u * 1.1 - v * 0.9), light, {
    opacity: 0.75,
  });
  return picture(width + 12, height + 12, [
    shadow(plate, 6), shape(plate, main), clip(plate, tone), stroke(plate, LINE),
  ], { borders: [24, 0, 98, 0], stretch: 'x' });
}

// ---- slanted strips for names, tags and counters

export function strip(height, fill, { line = LINE, ink = INK, width = 120 } = {}) {
  const edge = line / 2 + 0.5;
  const side = Math.ceil(height / 4 + edge + 3);
  return picture(
    Math.ceil(width + 2 * edge),
    Math.ceil(height + 2 * edge),
    shape(slanted(edge, edge, width, height), fill, { line, ink }),
    { borders: [side, 0, side, 0], stretch: 'x' },
  );
}

/** Names and counters: lighter than the ink around them, above a shadow of their own. */
function raisedStrip(height) {
  const [edge, width, drop] = [3, 150, 5];
  const plate = slanted(edge, edge, width, height);
  const tone = halftone([width - 70, 0, 74, height], 9, (u, v) => Math.min(0.8, u * 0.9 - v * 0.8), PURPLE);
  const side = Math.ceil(height / 4 + edge + 3);
  return picture(width + 2 * edge + drop, height + 2 * edge + drop, [
    shadow(plate, drop, LINE), shape(plate, '#2B2435'), clip(plate, tone), stroke(plate, LINE),
  ], { borders: [side, 0, 78, 0], stretch: 'x' });
}

// ---- balloons: the tail lies in a border, so a balloon can grow without bending it

const BUBBLE = roundBox(2.5, 2.5, 145, 75, 12);
const BUBBLE_SIZE = [161, 91];
const CORNER = 18;
const DROP = 5;

/** `room` is what the tail needs at [left, right, bottom]; `borders` keep it in shape. */
const TAILS = {
  plain: { room: [0, 0, 0], borders: [CORNER, CORNER, CORNER + DROP, CORNER + DROP] },
  left: { path: 'M24 70L16 114L62 76Z', tip: [16, 114], room: [0, 0, 37], borders: [68, 18, 23, 59] },
  right: { path: 'M126 70L134 114L88 76Z', tip: [134, 114], room: [0, 0, 37], borders: [18, 18, 73, 59] },
  side_left: { path: 'M8 26L-42 50L8 54Z', tip: [-42, 50], room: [45, 0, 0], borders: [63, 68, 23, 22] },
  side_right: { path: 'M142 26L192 50L142 54Z', tip: [192, 50], room: [0, 45, 0], borders: [18, 68, 68, 22] },
};

export function balloon(tail) {
  const { path, tip, room, borders } = TAILS[tail];
  const [left, right, bottom] = room;
  const paths = path ? [BUBBLE, path] : [BUBBLE];
  const start = [-3 - left, -3];
  const outline = paths.map(part => shape(part, INK, { line: 2 * LINE }));
  return picture(
    BUBBLE_SIZE[0] + left + right,
    BUBBLE_SIZE[1] + bottom,
    [place(outline, DROP, DROP), outline, paths.map(part => shape(part, PAPER))],
    { borders, ...(tip && { tip: tip.map((value, axis) => value - start[axis]) }) },
    start,
  );
}

// Tails of balloons that may sit anywhere on an edge; they cover its line.
const SPIKES = {
  up: ['M4 40L22 5L40 40', 44, 40],
  down: ['M4 0L22 33L40 0', 49, 45],
  left: ['M40 4L5 22L40 40', 40, 44],
  right: ['M0 4L33 22L0 40', 45, 49],
};
function spike([path, width, height]) {
  return picture(width, height, [shadow(path, DROP), shape(path + 'Z', PAPER), stroke(path, LINE)]);
}

// ---- tabs

function sideTab(width, fill) {
  const height = 50;
  const point = width - height / 4;
  const path = d`M-8 3H${point}L${width} ${3 + height / 2}L${point} ${3 + height}H-8Z`;
  return picture(width + 8, height + 10, [shadow(path, 4), outlined(path, fill)], {
    borders: [10, 0, 24, 0],
    stretch: 'x',
  });
}

const topTab = (height, path, fill) =>
  picture(140, height, outlined(path, fill), { borders: [20, 0, 20, 0], stretch: 'x' });

// ---- ribbons, bars at the edge of the screen, patterns

function banner({ main, dark }) {
  const tail = outlined('M3 11H50V53H3L17 32Z', dark);
  return picture(236, 56, [tail, place(tail, 236, 0, { flip: true }), outlined(box(27, 3, 182, 42), main)], {
    borders: [60, 0, 60, 0],
    stretch: 'x',
  });
}

const screenBar = (height, lineAt) =>
  picture(64, height, [rect(0, 0, 64, height, INK), rect(0, lineAt, 64, 5, YELLOW)], {
    borders: [0, 0, 0, 0],
    stretch: 'x',
  });
const dots = colour => picture(12, 12, [dot(3, 3, 2.5, colour), dot(9, 9, 2.5, colour)], { tile: 'xy' });

export const folder = 'Widgets/Plates';

export function* plates() {
  yield ['popup', popupPlate(PAPER, HAIRLINE, PAPER_SHADE)];
  yield ['popup_black', popupPlate('#2A1850', '#5B3FA8', '#452C8C')];
  yield ['title_red', titlePlate(TONES.red)];
  yield ['title_violet', titlePlate(TONES.violet)];
  yield ['title_yellow', titlePlate(TONES.yellow)];
  yield ['panel', roundPlate(16, 6, 5)];
  yield ['info', roundPlate(10, 0, 0, PAPER_SHADE)];
  // Slots of gear: empty, then the colours of their effects
  for (const [i, colour] of ['#5A5068', TONES.orange.main, TONES.green.main, TONES.blue.main].entries()) {
    yield [`effect_${i}`, roundPlate(10, 4, 4, colour)];
  }
  yield ['field', roundPlate(10, 0, 4, '#FFFFFF')];
  yield ['strip_ink', strip(64, INK, { line: 4, ink: YELLOW })];
  yield ['strip_raised', raisedStrip(46)];
  yield ['strip_name', strip(46, PAPER)];
  yield ['strip_chosen', strip(46, RED)];
  // The same for cells with a picture
  yield ['cell', strip(96, PAPER, { width: 150 })];
  yield ['cell_chosen', strip(96, RED, { width: 150 })];
  // Warnings of one to four lines
  for (const lines of [1, 2, 3, 4]) {
    yield [`alert_${lines}`, strip(18 + 30 * lines, INK, { line: 4, ink: YELLOW, width: 160 })];
  }
  yield ['strip_level', strip(44, INK, { line: 3 })];
  yield ['strip_counter', strip(36, '#0C0910', { line: 3, ink: '#5A5068' })];
  for (const colour of ['red', 'blue', 'green', 'orange', 'yellow']) {
    yield [`ribbon_${colour}`, strip(26, TONES[colour].main, { line: 4, width: 96 })];
  }
  for (const tail of Object.keys(TAILS)) yield [`balloon_${tail}`, balloon(tail)];
  for (const [side, look] of Object.entries(SPIKES)) yield [`spike_${side}`, spike(look)];
  yield ['tab_side_on', sideTab(178, YELLOW)];
  yield ['tab_side_off', sideTab(158, PURPLE)];
  // Open below, where it joins its panel
  yield ['tab_top_on', topTab(54, 'M3 54L15.5 3H136L123.5 54', PAPER)];
  yield ['tab_top_off', topTab(57, 'M3 54L14 9H136L125 54Z', PURPLE)];
  yield ['banner_red', banner(TONES.red)];
  yield ['header', screenBar(66, 56)];
  yield ['footer', screenBar(95, 0)];
  yield ['dots_dark', dots(INK)];
}
