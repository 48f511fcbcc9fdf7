// Buttons without labels: slanted faces in seven colours and four sizes, their shadows, and some with a fixed sign.
// A slanted button is a face that lies above its shadow and is pushed into it.
// `borders` are the parts that must not stretch: [left, top, right, bottom]. Slanted pieces stretch sideways only.
import {
  CYAN, INK, PAPER, RED, TONES, YELLOW, clip, dot, halftone, picture, shadow, shape, stroke,
} from '../tools/ink.mjs';
import { circle, slanted } from '../tools/shapes.mjs';

const LINE = 5;
// Room for the outline
const EDGE = LINE / 2 + 0.5;

// ---- slanted buttons

const SIZES = { small: 48, medium: 66, menu: 84, large: 112 };
const COLOURS = ['red', 'blue', 'green', 'orange', 'violet', 'yellow', 'paper'];
const DISABLED = '#A9A2B3';

/** Light dots in the upper right corner; they belong to the right border, so they never stretch. */
const cornerLight = (x, y, width, height, colour) =>
  halftone(
    [x, y - 4, width, height * 0.9],
    height > 80 ? 12 : 10,
    (u, v) => Math.min(0.92, u * 1.1 - v * 0.9),
    colour,
    { opacity: 0.75 },
  );

/** `dots` lie on the fill in the upper right corner. */
export function face(height, fill, dots) {
  const lean = height / 4;
  const corner = dots ? Math.round(height * 1.5) : lean + 4;
  const width = Math.round(lean + corner + 28);
  const plate = slanted(EDGE, EDGE, width, height);
  return picture(
    Math.ceil(width + 2 * EDGE),
    height + 2 * EDGE,
    [
      shape(plate, fill),
      dots && clip(plate, cornerLight(EDGE + width - corner, EDGE, corner, height, dots)),
      stroke(plate, LINE),
    ],
    { borders: [Math.ceil(EDGE + lean + 4), 0, Math.ceil(corner + EDGE), 0], stretch: 'x' },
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
  for (const [size, height] of Object.entries(SIZES)) {
    for (const colour of COLOURS) {
      const { main, dark, light } = TONES[colour];
      yield [`${colour}_${size}`, face(height, main, light)];
      yield [`${colour}_${size}_pressed`, face(height, dark, main)];
    }
    yield [`disabled_${size}`, face(height, DISABLED)];
    yield [`shadow_${size}`, face(height, INK)];
  }
  yield ['round_large', roundButton(60, CYAN, PAPER)];
  yield ['round_medium', roundButton(46, CYAN, PAPER)];
  yield ['round_small', roundButton(28, PAPER)];
  yield ['arrow_left', arrow('M47 4L4 32L47 60Z')];
  yield ['arrow_right', arrow('M5 4L48 32L5 60Z')];
  yield ['close', closeButton()];
  yield ['back', backButton()];
}
