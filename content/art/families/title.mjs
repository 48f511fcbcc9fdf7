// The title: lettering cut in two by a blow, flames and skyline.
import { INK, PAPER, RED, YELLOW, clip, d, dice, element, halftone, picture, place, rect, shadow, shape, stroke } from '../tools/ink.mjs';
import { letter, letters, lettering } from '../tools/lettering.mjs';
import { box, polygon, roundBox, slanted } from '../tools/shapes.mjs';
import { WIDTH, skyline } from '../places/sky.mjs';

const SUBTITLE = '五色横丁ケンカ絵巻';

// ---- the logo: two names in one block, cut apart by a blow. The last letter is the citadel's tower, and it stands.

const LOGO = { width: 1076, height: 350, middle: 175 };
const LEAN = 14;
const TOP = 86;
const BASE = 261;
const GAP = 9;
const HOT = '#FF8A2A';
const DARK = '#8F0C3A';
const cut = x => 188 - x * 0.031;

const SIZE = 100;
const CAPITAL = 72.6;
const BEARING = 4;
const KERNING = { CI: 1, IT: 2, TA: -10, AD: -2, KE: -2 };

/** Letters from `left` to `right` that fill the room between two lines, level or not. */
function setWord(text, left, right, top, base) {
  let width = 0;
  let path = '';
  [...text].forEach((character, i) => {
    const next = letter(character, width, 0, SIZE);
    path += next.path;
    width += next.advance - BEARING + (KERNING[character + text[i + 1]] ?? 0);
  });
  const stretch = (right - left) / (width - BEARING);
  return path.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, across, up) => {
    const x = left + (across - BEARING) * stretch;
    return d`${x} ${base(x) + (top(x) - base(x)) * (-up / CAPITAL)}`;
  });
}

// Half of the tower from its tip down: roof, the room of the great lantern, gallery
const TOWER = [[5, 0], [6, 13], [19, 25], [38, 31], [61, 27], [51, 50], [29, 50], [29, 82], [47, 82], [43, 98], [26, 98]];
const towerAt = (x, top, base, foot = [[x + 29, base]]) => polygon([
  ...TOWER.map(([right, down]) => [x + right, top + down]),
  ...foot,
  [x - 31, base],
  ...TOWER.map(([left, down]) => [x - left, top + down]).reverse(),
]);
const lanternAt = (x, top) =>
  shape(d`M${x - 13} ${top + 54}h26q11 12 0 24h-26q-11-12 0-24Z`, YELLOW, { line: 6 });

const tower = { x: 850, top: 36 };
const upper = setWord('OSKEL', 120, 804, () => TOP, x => cut(x) - GAP);
const lower =
  setWord('CITADE', 82, 800, x => cut(x) + GAP, () => BASE)
  + towerAt(tower.x, tower.top, BASE, [[tower.x + 29, BASE - 31], [1004, BASE - 31], [1000, BASE]]);
// Closes the gaps between letters and between roof and gallery
const block = polygon([[170, TOP], [tower.x, TOP], [tower.x, BASE], [130, BASE]]) + box(tower.x - 46, tower.top + 40, 92, 50);

const logoPicture = (...art) => picture(LOGO.width, LOGO.height, art);
const leaning = art => {
  const back = Math.tan((LEAN * Math.PI) / 180) * LOGO.middle;
  return element('g', { transform: d`translate(${back} 0) skewX(${-LEAN})` }, art);
};

function logoGround() {
  const outline = (width, colour, drop = 0) =>
    place(shape(upper + lower + block, colour, { line: width, ink: colour }), drop, drop);
  return leaning([outline(54, INK, 8), outline(54, INK), outline(42, PAPER), outline(31, INK)]);
}

const logoTop = () => leaning([
  shape(upper, YELLOW),
  clip(upper, halftone([0, TOP - 10, 900, 100], 12, (u, v) => 0.95 - v * 1.5, '#FFF6C8')),
]);

/** Still hot where the blow went past. */
const logoBottom = () => leaning([
  shape(lower, RED),
  clip(lower, [
    halftone([0, cut(0) - 70, LOGO.width, 150], 12, (u, v) => 1.1 - Math.abs(v - 0.46) * 2.7, HOT),
    halftone([0, BASE - 80, LOGO.width, 100], 12, (u, v) => v * 1.1 - 0.25, DARK),
  ]),
  lanternAt(tower.x, tower.top),
]);

function logoSlash() {
  const [left, middle, right] = [24, LOGO.width / 2, LOGO.width - 14].map(x => [x, cut(x)]);
  return shape(polygon([left, [middle[0], middle[1] + 7], right, [middle[0], middle[1] - 7]]), PAPER, { line: 5 });
}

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

/** What the desktop shows for the game: the tower before the cut. */
function icon() {
  const plate = roundBox(7, 7, 114, 114, 26);
  const body = towerAt(0, 0, 170);
  return picture(128, 128, [
    shape(plate, RED, { line: 10 }),
    clip(plate, [
      shape(d`M-8 ${92}L136 ${50}V136H-8Z`, YELLOW),
      shape(d`M-8 ${94}L136 ${52}V46L-8 ${88}Z`, PAPER),
      place([shape(body, PAPER, { line: 18 }), shape(body, PAPER), lanternAt(0, 0)], 64, 22, { scale: 0.62 }),
    ]),
    stroke(plate, 10),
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
  yield ['logo_ground', logoPicture(logoGround())];
  yield ['logo_slash', logoPicture(logoSlash())];
  yield ['logo_top', logoPicture(logoTop())];
  yield ['logo_bottom', logoPicture(logoBottom())];
  yield ['subtitle', subtitle()];
  yield ['tap', tapToStart()];
  yield ['icon', icon()];
  yield ['tape', tape()];
  yield ['skyline', roofs()];
  for (let frame = 0; frame < FRAMES; frame++) yield [`flames_${frame + 1}`, flames(frame)];
}
