// Buttons without labels: slanted ones in seven colours, three sizes and three states, and some with a fixed sign.
// `borders` are the parts that must not stretch: [left, top, right, bottom]. Slanted pieces stretch sideways only.
import {
  CYAN, INK, PAPER, RED, TONES, YELLOW, clip, dot, halftone, picture, shadow, shape, stroke,
} from '../tools/ink.mjs';
import { circle, slanted } from '../tools/shapes.mjs';

const LINE = 5;
// Room for the outline
const EDGE = LINE / 2 + 0.5;

// ---- slanted buttons

const SIZES = { small: { height: 48, drop: 5 }, medium: { height: 66, drop: 6 }, large: { height: 112, drop: 7 } };
const COLOURS = ['red', 'blue', 'green', 'orange', 'violet', 'yellow', 'paper'];
const DISABLED = '#A9A2B3';

/** Fill and dots by state; a pressed button moves to where its shadow was. */
const STATES = {
  normal: ({ main, light }) => ({ fill: main, dots: light, pushed: false }),
  pressed: ({ main, dark }) => ({ fill: dark, dots: main, pushed: true }),
  disabled: () => ({ fill: DISABLED }),
};

/** Light dots in the upper right corner; they belong to the right border, so they never stretch. */
const cornerLight = (x, y, width, height, colour) =>
  halftone(
    [x, y - 4, width, height * 0.9],
    height > 80 ? 12 : 10,
    (u, v) => Math.min(0.92, u * 1.1 - v * 0.9),
    colour,
    { opacity: 0.75 },
  );

export function slantedButton(colour, size, state) {
  const { height, drop } = SIZES[size];
  const { fill, dots, pushed } = STATES[state](TONES[colour]);
  const lean = height / 4;
  const corner = Math.round(height * 1.5);
  const width = Math.round(2 * lean + corner + 24);
  const start = EDGE + (pushed ? drop - 1 : 0);
  const plate = slanted(start, start, width, height);
  return picture(
    Math.ceil(width + 2 * EDGE + drop),
    Math.ceil(height + 2 * EDGE + drop),
    [
      pushed === false && shadow(plate, drop, LINE),
      shape(plate, fill),
      dots && clip(plate, cornerLight(start + width - corner, start, corner, height, dots)),
      stroke(plate, LINE),
    ],
    { borders: [Math.ceil(EDGE + lean + 4), 0, Math.ceil(corner + EDGE + drop), 0], stretch: 'x' },
  );
}

// ---- buttons with a fixed shape

function roundButton(radius, fill, ring) {
  const size = 2 * radius + 12;
  const centre = radius + 3;
  return picture(size, size, [
    dot(centre + 5, centre + 6, radius, INK, { line: LINE }),
    dot(centre, centre, radius, fill, { line: LINE }),
    ring && stroke(circle(centre, centre, radius - 8), 3.5, ring),
  ]);
}

const arrow = path => picture(56, 68, [shadow(path, 4), shape(path, YELLOW, { line: LINE })]);

function closeButton() {
  const plate = slanted(3, 3, 58, 52);
  return picture(68, 62, [
    shadow(plate, 4),
    shape(plate, '#2B2435', { line: LINE }),
    stroke('M24 20L40 38M40 20L24 38', 6.5, PAPER),
  ]);
}

function backButton() {
  const sign = 'M68 31H30M46 13L27 31L46 49';
  return picture(106, 62, [
    shape('M-10 3H98L84 59H-10Z', RED, { line: LINE }),
    stroke(sign, 15),
    stroke(sign, 7.5, PAPER),
  ]);
}

export const folder = 'Widgets/Buttons';

export function* buttons() {
  for (const colour of COLOURS) {
    for (const size of Object.keys(SIZES)) {
      for (const state of Object.keys(STATES)) {
        yield [`${colour}_${size}_${state}`, slantedButton(colour, size, state)];
      }
    }
  }
  yield ['round_large', roundButton(60, CYAN, PAPER)];
  yield ['round_medium', roundButton(46, CYAN, PAPER)];
  yield ['round_small', roundButton(28, PAPER)];
  yield ['arrow_left', arrow('M47 4L4 32L47 60Z')];
  yield ['arrow_right', arrow('M5 4L48 32L5 60Z')];
  yield ['close', closeButton()];
  yield ['back', backButton()];
}
