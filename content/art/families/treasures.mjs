// What collectors put together: each treasure, and the parts it is made of.
import { CYAN, INK, PAPER, PAPER_SHADE, RED, TONES, YELLOW, clip, d, dot, layers, place, rect, shape, stroke } from '../tools/ink.mjs';
import { circle, onCircle, polygon, roundBox } from '../tools/shapes.mjs';
import { inkedSign, paintedSign } from '../tools/signs.mjs';
import { centred, piece, solid } from './items.mjs';

const WOOD = { main: '#B5713C', dark: '#7E4A22', light: '#E2A368' };

// ---- the big carp that flies over the roofs

const scales = (fromX, toX, colour) => {
  const arcs = [];
  for (let x = fromX; x < toX; x += 20)
    for (let y = -50; y < 60; y += 20) arcs.push(d`M${x + ((y / 20) % 2 ? 10 : 0)} ${y}a10 10 0 0 0 0 20`);
  return stroke(arcs.join(''), 4, colour);
};
const seam = x => stroke(d`M${x}-56V56`, 5, PAPER, { 'stroke-dasharray': '9 9' });
const eye = (x, y, size) => [dot(x, y, size, PAPER, { line: 5 }), dot(x - size * 0.2, y, size * 0.45, INK)];

const carp = () =>
  centred(
    [
      solid(
        'M-74-26Q-30-46 22-28L74-50L62-2L74 44L22 24Q-30 42-74 24Z',
        TONES.blue,
        scales(-34, 30, TONES.blue.light),
        shape('M22-40L90-60V60L22 34Q34 0 22-40Z', RED),
        stroke('M40-24L62-34M42-2H62M40 18L62 28', 5, PAPER),
      ),
      piece('M-82-28Q-66-32-62-26V24Q-66 30-82 26Z', PAPER, 6),
      eye(-44, -8, 12),
      piece('M-16 24L4 50L16 22Z', RED, 6),
    ],
    -10,
  );
const carpHead = () =>
  centred([
    solid('M-48-44Q6-66 52-48V48Q6 64-48 42Z', TONES.blue, seam(40)),
    piece('M-66-48Q-44-54-38-42V40Q-44 52-66 46Z', PAPER, 6),
    eye(2, -10, 23),
    stroke('M-16 28Q4 38 24 26', 6),
  ]);
const carpScale = () => {
  const scale = 'M-32-26H32Q38 24 0 44Q-38 24-32-26Z';
  return centred(
    [
      [-30, -14, TONES.red], [30, -14, TONES.blue], [0, 18, TONES.gold],
    ].map(([x, y, tones]) => place(solid(scale, tones, stroke('M-14-8V12M0-8V24M14-8V12', 5, tones.light)), x, y)),
  );
};
const carpBelly = () =>
  centred([
    solid('M-54-46Q0-58 54-46V46Q0 58-54 46Z', TONES.blue, scales(-50, 60, TONES.blue.light), rect(-60, 18, 120, 50, PAPER), seam(-42), seam(42)),
    piece('M-18 40L4 74L22 42Z', RED, 6),
  ]);
const carpTail = () =>
  centred([
    solid('M-56-30Q-20-32 4-22L64-66L48-2L64 62L4 22Q-20 32-56 30Z', TONES.red, stroke('M14-22L46-46M16 0H44M14 22L46 42', 7, PAPER), seam(-42)),
  ]);

// ---- the clock in which two children fight at noon

const dial = radius =>
  layers(
    dot(0, 0, radius, PAPER, { line: 6 }),
    Array.from({ length: 12 }, (_, i) => {
      const [from, to] = [0.76, 0.9].map(share => onCircle(0, 0, radius * share, i * 30));
      return stroke(d`M${from[0]} ${from[1]}L${to[0]} ${to[1]}`, i % 3 ? 3 : 6, i % 3 ? INK : RED);
    }),
    stroke(d`M0 0V${-radius * 0.62}M0 0L${radius * 0.4} ${radius * 0.22}`, 6),
    dot(0, 0, 5, YELLOW, { line: 4 }),
  );
const doll = ({ main, dark }, flip) =>
  place(
    [
      shape('M-22 50L-14 2H14L22 50Z', main, { line: 10 }),
      shape('M4 2H14L22 50H4Z', dark),
      stroke('M12 14L36 4', 15),
      stroke('M12 14L36 4', 7, main),
      dot(38, 2, 9, '#F7C9A0', { line: 5 }),
      dot(0, -20, 24, '#F7C9A0', { line: 5 }),
      shape('M-25-20A25 25 0 0 1 25-22Q0-34-25-20Z', INK),
      stroke('M4-16V-12M16-16V-12', 5),
      stroke('M4-3Q10 1 15-3', 4),
    ],
    0,
    0,
    { flip },
  );

const clock = () =>
  centred([
    solid('M-50 64V-22L0-72L50-22V64Z', WOOD, rect(-60, 42, 120, 40, WOOD.dark)),
    shape('M-64-14L0-78L64-14', 'none', { line: 18 }),
    shape('M-64-14L0-78L64-14', 'none', { line: 8, ink: RED }),
    place(dial(32), 0, -6),
    piece('M-30 34H30V64H-30Z', '#24403A', 5),
    place(doll(TONES.red), -14, 50, { scale: 0.3 }),
    place(doll(TONES.blue, true), 14, 50, { scale: 0.3 }),
  ]);
const clockFace = () => centred([solid(circle(0, 0, 66), TONES.gold), dial(52)]);
const clockGear = () =>
  centred([
    place(paintedSign('cog', -64, -64, 128, TONES.gold, { line: 6, drop: 6 }), -6, 6),
    place(piece('M-7-4H7V30H-7ZM-34-30A18 18 0 0 1 0-22A18 18 0 0 1 34-30A18 18 0 0 1 0-6A18 18 0 0 1-34-30Z', '#C9C1D6', 6), 24, -26, { turn: 40 }),
  ]);
const clockDolls = () => centred([place(doll(TONES.red), -34, 12, { scale: 1.05 }), place(doll(TONES.blue, true), 36, 12, { scale: 1.05 })]);
const clockBell = () => centred(paintedSign('ringing-bell', -66, -66, 132, TONES.gold, { line: 6, drop: 6 }));

// ---- the screen with the four seasons

const SEASONS = {
  spring: [{ main: '#FF9DB8', dark: '#E0688C', light: '#FFD3DF' }, 'flower-emblem', PAPER],
  summer: [{ main: '#2FB7E8', dark: '#14779E', light: '#9BE6FF' }, 'water-gun', YELLOW],
  autumn: [{ main: '#F08A2C', dark: '#B4541A', light: '#FFC98A' }, 'maple-leaf', '#E71858'],
  winter: [{ main: '#6E7FD6', dark: '#44509C', light: '#C6D0FF' }, 'snowman', PAPER],
};
const panel = season => {
  const [tones, name, colour] = SEASONS[season];
  return centred(
    [
      solid('M-46-70H46V70H-46Z', TONES.gold),
      piece('M-35-59H35V59H-35Z', tones.main, 5),
      clip('M-35-59H35V59H-35Z', [
        shape('M-40 26Q-12 8 10 26T50 22V70H-40Z', tones.dark),
        dot(20, -40, 11, tones.light),
      ]),
      inkedSign(name, -28, -24, 56, colour, { line: 4 }),
    ],
    4,
  );
};
const screen = () =>
  centred(
    Object.values(SEASONS).map(([tones, name, colour], i) => {
      const x = -72 + i * 36;
      const [left, right] = i % 2 ? [12, 0] : [0, 12];
      const edge = polygon([[x, -58 + left], [x + 36, -58 + right], [x + 36, 50 + right], [x, 50 + left]]);
      return [
        place(shape(edge, INK, { line: 12 }), 5, 6),
        shape(edge, tones.main, { line: 12 }),
        shape(edge, tones.main, { line: 5, ink: YELLOW }),
        i % 2 ? shape(edge, INK, { opacity: 0.14 }) : '',
        inkedSign(name, x + 5, -10, 26, colour, { line: 3 }),
      ];
    }),
  );

/** For the arrow booth: a wooden tag on a cord. */
export const woodenTag = () =>
  centred(
    [
      stroke('M0-50Q-26-84 4-80Q28-78 0-50', 10),
      stroke('M0-50Q-26-84 4-80Q28-78 0-50', 4, RED),
      solid('M-40-32L-22-56H22L40-32V66H-40Z', WOOD, stroke('M-30-20V60M26-26V30', 3, WOOD.dark)),
      dot(0, -38, 7, PAPER_SHADE, { line: 5 }),
      dot(0, 16, 29, PAPER, { line: 5 }),
      dot(0, 16, 19, RED),
      dot(0, 16, 9, PAPER),
      stroke('M2 14L44-26', 11),
      stroke('M2 14L44-26', 5, CYAN),
      piece(roundBox(36, -42, 18, 18, 3), CYAN, 5),
    ],
    -10,
  );

export const folder = 'drawn';

export function* treasures() {
  yield ['gear_ticket', woodenTag()];
  yield ['carp', carp()];
  yield ['carp_head', carpHead()];
  yield ['carp_scale', carpScale()];
  yield ['carp_belly', carpBelly()];
  yield ['carp_tail', carpTail()];
  yield ['clock', clock()];
  yield ['clock_face', clockFace()];
  yield ['clock_gear', clockGear()];
  yield ['clock_doll', clockDolls()];
  yield ['clock_bell', clockBell()];
  yield ['screen', screen()];
  for (const season of Object.keys(SEASONS)) yield [`screen_${season}`, panel(season)];
}
