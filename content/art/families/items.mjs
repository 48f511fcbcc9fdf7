// Things in the player's bag: souls, coins, stones, tickets and food.
import {
  CYAN, INK, PAPER, PAPER_SHADE, RED, TONES, YELLOW, clip, dot, halftone, layers, lighten, mix, picture, place,
  rect, shape, stroke,
} from '../tools/ink.mjs';
import { circle, polygon, regular, roundBox, slanted, spiky, star } from '../tools/shapes.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';

const SIZE = 180;
const CENTRE = SIZE / 2;
const LINE = 6;
const DROP = 6;

/** Ink outline, hard shadow and a lit upper left corner for any closed path around 0,0. */
export function solid(path, { main, dark, light }, ...details) {
  const lit = halftone([-80, -80, 130, 130], 11, (u, v) => Math.max(0, 0.95 - (u + v) * 1.05), light);
  return layers(
    shape(path, INK, { line: 2 * LINE, transform: `translate(${DROP} ${DROP})` }),
    shape(path, INK, { line: 2 * LINE }),
    shape(path, main),
    clip(path, [shape('M90-30V90H-60Z', dark, { opacity: 0.6 }), lit, details]),
  );
}

/** Small solid pieces that lie on others. */
export const piece = (path, fill, line = 5) => shape(path, fill, { line });

export const centred = (art, turn) => picture(SIZE, SIZE, place(art, CENTRE - DROP / 2, CENTRE - DROP / 2, { turn }));

// ---- souls: a flame that carries the sign of what it makes grow

const FLAME =
  'M-4-76C6-52 34-44 46-16C62 20 48 66 0 66C-48 66-64 22-46-12C-40-24-34-30-32-46C-22-42-16-36-14-28C-6-40-6-56-4-76Z';
const CORE = 'M2-40C10-22 36-8 36 24C36 48 20 60 0 60C-22 60-36 44-34 22C-32 4-20 2-14-10C-4-6-2-20 2-40Z';
const SHADOW_TONES = { main: '#3A2E58', dark: '#1E1636', light: '#9C7CE8' };
const WHITE_TONES = { main: PAPER, dark: '#D9CBA8', light: TONES.gold.light };

const SOULS = {
  hp: ['hearts', TONES.red],
  power: ['fist', TONES.orange],
  technique: ['sprint', TONES.gold],
  defence: ['shield', TONES.blue],
  equip: ['t-shirt', TONES.green],
  skill: ['card-play', TONES.violet],
  common: ['round-star', WHITE_TONES],
  limit_break: ['breaking-chain', SHADOW_TONES],
};

/** The higher the grade (0 to 2), the more it shines. */
export function soul(kind, grade = 0) {
  const [name, tones] = SOULS[kind];
  const core = tones === WHITE_TONES ? tones.light : mix(tones.light, PAPER, 0.55);
  const shine = [
    grade > 1 && shape(spiky(2, 6, 14, 84, 58), YELLOW, { line: 5 }),
    grade > 0 && shape(spiky(2, 6, 14, grade > 1 ? 68 : 76, 52), PAPER, grade > 1 ? {} : { line: 5 }),
  ];
  const flame = [solid(FLAME, tones, shape(CORE, core)), sign(name, -25, -2, 50, INK)];
  return centred([shine, grade ? place(flame, 0, 6, { scale: 0.84 }) : flame]);
}

// ---- coins and gems

const coinArt = face => [solid(circle(0, 0, 62), TONES.gold, stroke(circle(0, 0, 47), 4, TONES.gold.dark)), face];
const coin = () =>
  centred([
    place(coinArt(), 14, -12, { scale: 0.86 }),
    place(coinArt(piece(star(0, 2, 32), PAPER, 6)), -8, 8, { scale: 0.94 }),
  ]);

/** A cut gem: the outline, facets that catch the light from the upper left, and a sparkle. */
const gem = (outline, facets, tones, sparkle) =>
  centred([
    solid(
      polygon(outline),
      tones,
      facets.map(([points, colour]) => piece(polygon(points), colour, 3)),
    ),
    shape(sparkle, PAPER),
  ]);

function stone() {
  const tones = { main: CYAN, dark: '#0B7FA6', light: '#A6F3FF' };
  const { main, dark, light } = tones;
  const [a, b, c, tip] = [[-44, -52], [44, -52], [68, -18], [0, 64]];
  const left = [-68, -18];
  const [top, inner, outer] = [[0, -52], [-26, -18], [26, -18]];
  return gem(
    [a, b, c, tip, left],
    [
      [[a, top, inner], light],
      [[top, b, outer], main],
      [[a, inner, left], PAPER],
      [[b, c, outer], dark],
      [[top, outer, inner], lighten(main, 0.3)],
      [[left, inner, tip], lighten(main, 0.5)],
      [[inner, outer, tip], main],
      [[outer, c, tip], dark],
    ],
    tones,
    'M-34-30L-28-44L-22-30L-8-24L-22-18L-28-4L-34-18L-48-24Z',
  );
}

function ruby() {
  const { main, dark, light } = TONES.red;
  const tints = [light, main, dark, dark, main, lighten(main, 0.6)];
  const ring = [[0, -64], [46, -40], [46, 34], [0, 62], [-46, 34], [-46, -40]];
  const table = ring.map(([x, y]) => [x / 2, y / 2]);
  const sides = ring.map((corner, i) => [[corner, ring[(i + 1) % 6], table[(i + 1) % 6], table[i]], tints[i]]);
  return gem(ring, [...sides, [table, lighten(main, 0.25)]], TONES.red, 'M-14-22L2-28L-10 6L-18 4Z');
}

// ---- paper goods

const cardArt = ({ main }) => [
  solid(
    roundBox(-36, -50, 72, 100, 9),
    TONES.paper,
    piece(roundBox(-27, -41, 54, 82, 5), main, 3),
    piece(slanted(-40, -16, 80, 20, 10), YELLOW, 3),
  ),
  inkedSign('punch', -21, -22, 42, PAPER, { line: 4 }),
];
const skillCard = () => centred(place(cardArt(TONES.red), 0, 0, { scale: 1.16 }), 9);
const skillCards = () =>
  centred(
    [
      [-34, 6, -22, TONES.green], [2, -4, 0, TONES.blue], [34, 8, 21, TONES.red],
    ].map(([x, y, turn, tones]) => place(cardArt(tones), x, y, { turn, scale: 0.92 })),
  );

function ticket() {
  const path = 'M-74-38H74V-14A14 14 0 0 0 74 14V38H-74V14A14 14 0 0 0-74-14Z';
  const art = solid(
    path,
    TONES.yellow,
    shape('M34-50H90V50H34Z', RED),
    stroke('M34-36V38', 5, INK, { 'stroke-dasharray': '1 10' }),
  );
  return centred(
    place([art, piece(star(-20, 2, 30), RED, 6), shape(star(55, 1, 11), PAPER)], 0, 0, { scale: 0.9 }),
    -14,
  );
}

const manual = () =>
  centred(
    [
      solid(
        'M-50-58H44V58H-50Z',
        TONES.blue,
        rect(-50, -60, 18, 120, TONES.blue.dark),
        piece(roundBox(-20, -40, 54, 34, 4), PAPER, 4),
        stroke('M-10-28H24M-10-18H14', 4),
      ),
      place(piece(regular(4, 15, 0), YELLOW), 8, 24),
    ],
    -8,
  );

// ---- food and drink

const riceBall = () =>
  centred([
    solid(
      'M0-62C22-62 70 24 62 44C56 58-56 58-62 44C-70 24-22-62 0-62Z',
      TONES.paper,
      piece('M-26 12H26V80H-26Z', '#24403A'),
      stroke('M-16 24V54M0 24V54M16 24V54', 3, '#3E6A5C'),
    ),
    stroke('M-18-14Q-12-20-6-14M6-14Q12-20 18-14', 5),
    stroke('M-5-2Q0 4 5-2', 4),
    dot(-26, -4, 5, '#FF9EB0'),
    dot(26, -4, 5, '#FF9EB0'),
  ]);

const energyDrink = () =>
  centred(
    [
      solid(
        'M-34-50L-26-64H26L34-50V50L26 62H-26L-34 50Z',
        TONES.red,
        rect(-60, -70, 120, 22, PAPER_SHADE),
        rect(-60, 48, 120, 24, PAPER_SHADE),
        stroke('M-34-48H34M-34 48H34', 4),
        shape('M-40 22L40-14V8L-40 44Z', YELLOW),
      ),
      inkedSign('flame', -25, -32, 50, PAPER, { line: 4 }),
    ],
    10,
  );

const brokenStar = () =>
  centred([
    solid(
      'M0-70L19-26L67-21L31 11L41 58L8 40L-6 10L-22 18L-30-8L-67-21L-19-26Z',
      TONES.violet,
      stroke('M0-70L4-20L-30-8M4-20L31 11M4-20L67-21', 3),
    ),
    place(piece('M-20 26L-8 46L-42 60L-38 32Z', '#B79BF5'), -4, 2),
  ]);

export const THINGS = {
  coin,
  stone,
  ruby,
  skill_single: skillCard,
  skill_multi: skillCards,
  gacha_ticket: ticket,
  star_piece: brokenStar,
  recovery: riceBall,
  fever: energyDrink,
  training_manual: manual,
};

export const folder = 'drawn';

export function* items() {
  for (const kind of Object.keys(SOULS)) {
    yield [`soul_${kind}`, soul(kind)];
    yield [`soul_${kind}_1`, soul(kind, 1)];
    yield [`soul_${kind}_2`, soul(kind, 2)];
  }
  for (const [name, draw] of Object.entries(THINGS)) yield [name, draw()];
}
