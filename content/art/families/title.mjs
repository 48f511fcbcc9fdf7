// The title: lettering cut in two by a blow, flames and skyline.
import { INK, PAPER, RED, YELLOW, clip, d, dice, element, halftone, picture, place, rect, shadow, shape } from '../tools/ink.mjs';
import { letter, letters, lettering } from '../tools/lettering.mjs';
import { polygon, roundBox, slanted } from '../tools/shapes.mjs';
import { WIDTH, skyline } from '../places/sky.mjs';

const WORD = 'HALVO';
const SUBTITLE = '五色横丁ケンカ絵巻';

// ---- lettering

const SIZE = 182;
const GAP = 13;
const OUTER_GROWTH = 1.14;
const INNER_GROWTH = 0.98;
// Shares of the size, by pair of letters
const KERNING = { LV: -0.2, VO: -0.07, AL: -0.02, HA: -0.03 };
// Degrees to the right, and how far the two halves are pushed apart
const LEAN = 14;
const APART = 6;
const LOGO = { width: 1076, height: 330, left: 80, base: 232 };

const spread = values => Math.max(...values) - Math.min(...values);

/** The outermost contour of a letter: its outline without the holes. */
function outerContour(path) {
  const area = contour => {
    const numbers = contour.match(/-?[\d.]+/g).map(Number);
    return spread(numbers.filter((_, i) => i % 2)) * spread(numbers.filter((_, i) => i % 2 === 0));
  };
  const contours = path.split('M').filter(Boolean);
  return 'M' + contours.sort((one, other) => area(other) - area(one))[0];
}

/** The first and the last letter are larger and stand lower. */
function setWord(text) {
  let width = 0;
  let path = '';
  let outer = '';
  [...text].forEach((character, i) => {
    const size = SIZE * (i === 0 || i === text.length - 1 ? OUTER_GROWTH : INNER_GROWTH);
    const next = letter(character, width, (size - SIZE) * 0.3, size);
    path += next.path;
    outer += outerContour(next.path);
    width += next.advance + GAP + (KERNING[character + text[i + 1]] ?? 0) * size;
  });
  return { path, outer, width };
}

const word = setWord(WORD);
const END = word.width + 80;
// Height of the cut at the left and at the right end
const CUT = [-SIZE * 0.22, -SIZE * 0.5];
const HALVES = {
  top: {
    area: d`M-60 ${-SIZE * 1.4}H${END}V${CUT[1]}L-60 ${CUT[0]}Z`,
    shift: [APART, -2],
    colour: YELLOW,
    dots: halftone([-20, -SIZE * 0.95, END, SIZE * 0.6], 13, (u, v) => 0.95 - v * 1.3, '#FFF6C8'),
  },
  bottom: {
    area: d`M-60 ${CUT[0]}L${END} ${CUT[1]}V${SIZE / 2}H-60Z`,
    shift: [-APART, 4],
    colour: RED,
    dots: halftone([-20, -SIZE / 2, END, SIZE * 0.62], 13, (u, v) => v * 1.15 - 0.2, '#8F0C3A'),
  },
};

const leaning = (art, [x, y]) =>
  place(element('g', { transform: `skewX(${-LEAN})` }, art), LOGO.left + x, LOGO.base + y);
const outline = (width, colour, drop = 0) =>
  Object.values(HALVES).map(({ shift: [x, y] }) =>
    leaning(shape(word.outer, colour, { line: width, ink: colour }), [x + drop, y + drop]),
  );

const logoGround = [outline(66, INK, 9), outline(66, INK), outline(54, PAPER), outline(42, INK)];
const logoHalf = ({ area, shift, colour, dots }) =>
  leaning(clip(area, [shape(word.path, colour), clip(word.path, dots)]), shift);

function logoSlash() {
  const lean = Math.tan((LEAN * Math.PI) / 180);
  const end = (x, y) => [x - y * lean, y + 1];
  const left = end(-70, CUT[0]);
  const right = end(word.width + 90, CUT[1]);
  const [x, y] = [(left[0] + right[0]) / 2, (left[1] + right[1]) / 2];
  return place(shape(polygon([left, [x, y + 5], right, [x, y - 5]]), PAPER, { line: 5 }), LOGO.left, LOGO.base);
}

const logoPicture = (...art) => picture(LOGO.width, LOGO.height, art);

function subtitle() {
  const size = 29;
  const spacing = 4;
  const width = Math.ceil(letters(SUBTITLE, size, { spacing }).width) + 76;
  const plate = slanted(3, 3, width, 48);
  const text = lettering(SUBTITLE, width / 2 + 3, 38, size, INK, { spacing });
  return picture(width + 13, 60, [shadow(plate, 6), shape(plate, PAPER, { line: 5 }), text]);
}

function tapToStart() {
  const plate = slanted(4, 4, 462, 54);
  const arrow = (x, flip) => place(shape('M-8-10L8 0L-8 10Z', YELLOW), x, 31, { flip });
  return picture(470, 64, [
    shape(plate, INK, { line: 8 }),
    shape(plate, INK, { line: 4, ink: YELLOW }),
    lettering('TAP TO START', 235, 43, 33, PAPER, { spacing: 2 }),
    arrow(42),
    arrow(428, true),
  ]);
}

/** What the desktop shows for the game: the first letter, cut like the rest of the word. */
function icon() {
  const plate = roundBox(7, 7, 114, 114, 26);
  return picture(128, 128, [
    shape(plate, RED, { line: 10 }),
    clip(plate, [shape(d`M-8 ${92}L136 ${50}V136H-8Z`, YELLOW), shape(d`M-8 ${94}L136 ${52}V46L-8 ${88}Z`, PAPER)]),
    lettering('H', 64, 101, 100, PAPER, { line: 14 }),
  ]);
}

/** Warning tape that repeats to the right. */
function tape() {
  const bars = y => Array.from({ length: 15 }, (_, i) => d`M${i * 40 - 10} ${y}h20l-6 18h-20Z`).join('');
  return picture(560, 105, [
    rect(0, 0, 560, 105, INK),
    rect(0, 5, 560, 95, YELLOW),
    shape(bars(5) + bars(82), INK),
    lettering('メンテナンス中', 190, 68, 42, INK, { spacing: 2 }),
    lettering('CLOSED', 460, 66, 38, RED, { line: 9 }),
  ], { tile: 'x' });
}

// ---- flames: six drawings that loop and join at the sides

const FRAMES = 6;
const FLAME_HEIGHT = 290;
const TONGUES = [
  { colour: '#8F0C3A', height: 264, count: 11, seed: 5, line: 6 },
  { colour: RED, height: 212, count: 13, seed: 9 },
  { colour: '#F57A18', height: 156, count: 15, seed: 13 },
  { colour: YELLOW, height: 100, count: 18, seed: 21 },
];

function tongues({ colour, height, count, seed, line }, frame) {
  const roll = dice(seed);
  const base = FLAME_HEIGHT;
  const wide = WIDTH / count;
  const valley = () => base - height * (0.16 + roll() * 0.16);
  const first = valley();
  let path = d`M-9 ${base + 20}V${first}H0`;
  let low = first;
  for (let i = 0; i < count; i++) {
    const sway = Math.sin((frame / FRAMES) * 2 * Math.PI + i * 2.4);
    const x = i * wide;
    const next = i === count - 1 ? first : valley();
    const tall = height * (i % 2 ? 0.56 + roll() * 0.18 : 0.8 + roll() * 0.2) * (1 + sway * 0.08);
    const tipX = x + wide * (0.66 + sway * 0.12) + 8;
    const tipY = base - tall;
    path +=
      d`C${x} ${low - tall * 0.38} ${tipX - wide * 0.5} ${tipY + tall * 0.42} ${tipX} ${tipY}`
      + d`C${tipX - wide * 0.16} ${tipY + tall * 0.34} ${x + wide * 1.14} ${next - tall * 0.3} ${x + wide} ${next}`;
    low = next;
  }
  return shape(path + d`H${WIDTH + 9}V${base + 20}Z`, colour, { line });
}

function flames(frame) {
  const rows = TONGUES.map(row => tongues(row, frame));
  return picture(WIDTH, FLAME_HEIGHT, rows);
}
const roofs = () =>
  picture(WIDTH, 170, skyline(190, INK, YELLOW, 41, [60, 150], { widths: [44, 96], opacity: 0.95 }));

export const folder = 'App/Title';

export function* title() {
  const top = logoHalf(HALVES.top);
  const bottom = logoHalf(HALVES.bottom);
  const slash = logoSlash();
  yield ['logo_ground', logoPicture(logoGround)];
  yield ['logo_top', logoPicture(top)];
  yield ['logo_bottom', logoPicture(bottom)];
  yield ['logo_slash', logoPicture(slash)];
  yield ['subtitle', subtitle()];
  yield ['tap', tapToStart()];
  yield ['icon', icon()];
  yield ['tape', tape()];
  yield ['skyline', roofs()];
  for (let frame = 0; frame < FRAMES; frame++) yield [`flames_${frame + 1}`, flames(frame)];
}
