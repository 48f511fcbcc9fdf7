// Skill cards: frames that lie over a skill picture. Name, value and cost are written by the program.
import {
  HOLES,
  INK,
  PAPER,
  TONES,
  YELLOW,
  clip,
  d,
  halftoneRows,
  layers,
  mix,
  picture,
  place,
  shape,
} from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { character } from './digits.mjs';
import { BEST, metal } from '../tools/rarity.mjs';
import { box, roundBox, star } from '../tools/shapes.mjs';
import { FACTIONS, emblemArt } from '../people/emblems.mjs';
import { CLASSES } from './skills.mjs';

const WIDTH = 128;
const HEIGHT = 162;
// Room around a card for the edge that marks it
const EDGE = 6;

/** Where things go on a card: the skill picture as [x, y, width, height], texts by their base line. */
const SLOTS = { picture: [10, 4, 108, 108], name: [62, 118], label: [21, 145], value: [114, 149], cost: [19, 34] };

/** The card outline with its cut corners, drawn `inset` pixels inside. */
function outline(inset = 0) {
  const cut = 14 - inset * 0.5;
  const right = WIDTH - inset;
  const bottom = HEIGHT - inset;
  const lowerLeft = d`H${inset + cut}L${inset} ${bottom - cut}Z`;
  return d`M${inset} ${inset}H${right - cut}L${right} ${inset + cut}V${bottom}` + lowerLeft;
}
const WINDOW = 'M10 10H110L118 18V102H10Z';

const stars = count =>
  Array.from({ length: count }, (_, i) =>
    shape(star(64 + (i - (count - 1) / 2) * 13.5, 95, 7.4), YELLOW, { line: 2 }),
  );

const classMark = ({ letter, tones }) => [
  shape('M98 8H111L120 17.5V33H94Z', INK),
  shape('M100.5 10.5H110L117.5 18V30.5H97Z', tones.main),
  lettering(letter, 107.4, 26.4, 15, tones.text, { font: 'small' }),
];
const costPlate = [shape('M0 0H44L35 40H0Z', INK), shape('M3.5 3.5H39.5L32.5 36.5H3.5Z', YELLOW)];
const nameBand = [shape('M4 101H124L119 124H4Z', INK), shape('M8 104H120.5L116.5 121.5H8Z', PAPER)];

export function cardFrame(kind, rarity) {
  const band = metal(rarity);
  const caption = mix(INK, CLASSES[kind].tones.dark, 0.28);
  return picture(
    WIDTH,
    HEIGHT,
    [
      band.svg,
      shape(outline() + WINDOW, INK, HOLES),
      shape(outline(3.5) + outline(8), band.fill, HOLES),
      clip(outline(8), [shape(box(0, 124, WIDTH, 40), caption), shape('M0 162L128 130V170H0Z', INK)]),
      nameBand,
      stars(rarity),
      classMark(CLASSES[kind]),
      costPlate,
    ],
    { slots: SLOTS },
  );
}

function cardBack(faction) {
  const { main, light, dark } = FACTIONS[faction].tones;
  const pattern = [
    halftoneRows([0, 9, 140, 70], 10, v => 0.75 - v, light),
    shape('M0 130L128 60V100L0 170Z', dark),
    shape('M0 116L128 46V54L0 124Z', YELLOW),
  ];
  return picture(WIDTH, HEIGHT, [
    shape(outline(), INK),
    shape(outline(4), PAPER),
    shape(outline(9), main),
    clip(outline(9), pattern),
    place(emblemArt(faction, 86), WIDTH / 2, HEIGHT / 2),
  ]);
}

/** A coloured edge to lay under a card: selected, or part of a chain. */
function cardEdge(colour) {
  const art = shape(outline(), colour, { line: 2 * EDGE - 2, ink: colour });
  return picture(WIDTH + 2 * EDGE, HEIGHT + 2 * EDGE, art, { offset: [-EDGE, -EDGE] }, [-EDGE, -EDGE]);
}

// ---- the pieces of which the program builds a card by itself: picture, face over it, band, cost, stars and value

const FACE_KINDS = { red: 'attack', blue: 'guard', gold: 'trick' };
// How dark the field of the value is, by the letter of the rarity: up to three stars, four, five
const FACE_FIELDS = { a: 0.28, b: 0.4, c: 0.52 };
const NAME_FILLS = { a: PAPER, b: '#FFF0A0', c: '#FFD9EC' };
const CREST = 16;

const rim = rarity => {
  const band = metal(rarity);
  return [band.svg, shape(outline(3.5) + outline(8), band.fill, HOLES)];
};

/** A frame with a window for the skill picture and a dark field for the value; the rim of metal lies over it. */
const face = (kind, letter) => [
  shape(outline() + WINDOW, INK, HOLES),
  clip(outline(8), [
    shape(box(0, 112, WIDTH, 60), mix(INK, CLASSES[kind].tones.dark, FACE_FIELDS[letter])),
    shape('M0 162L128 130V170H0Z', INK),
  ]),
  classMark(CLASSES[kind]),
];

/** A character's own card stands higher and wears a crown of flames. */
function ownFace(kind) {
  const flames = 'M22 12L28 0L40 9L50-7L62 6L74-8L82 8L94-2L100 12Z';
  return picture(127, HEIGHT + CREST, [
    shape(flames, INK, { line: 8, transform: `translate(0 ${CREST - 6})` }),
    shape(flames, CLASSES[kind].tones.main, { transform: `translate(0 ${CREST - 6})` }),
    place(layers(...face(kind, 'c'), ...rim(BEST)), 0, CREST, { scale: 0.992 }),
  ]);
}

const nameBandOf = fill =>
  picture(124, 28, [shape('M0 1H124L118 27H0Z', INK), shape('M4 4.5H120L115.5 23.5H4Z', fill)]);
const shine = more => picture(WIDTH, HEIGHT + more, place(shape(outline(), '#FFFFFF'), 0, more));
const valueMark = (word, colour) => picture(34, 18, lettering(word, 17, 14.5, 14.5, colour, { font: 'small' }));

const VALUE_DIGITS = {
  cost: { fill: INK, line: 0 },
  value: { fill: PAPER },
  buff: { fill: { 0: '#FFF08A', 1: '#FF8A2A' } },
  debuff: { fill: { 0: '#BDF3FF', 1: '#1E7BE0' } },
  more: { fill: '#FFD21F' },
  less: { fill: '#5CD0FF' },
};

function* faces() {
  for (const [colour, kind] of Object.entries(FACE_KINDS)) {
    for (const letter of Object.keys(FACE_FIELDS)) yield [`Face/${colour}_${letter}`, picture(WIDTH, HEIGHT, face(kind, letter))];
    yield [`Face/${colour}_character`, ownFace(kind)];
  }
  for (let rarity = 1; rarity <= BEST; rarity++) yield [`Face/rim_${rarity}`, picture(WIDTH, HEIGHT, rim(rarity))];
  for (const [letter, fill] of Object.entries(NAME_FILLS)) yield [`Face/name_${letter}`, nameBandOf(fill)];
  const ap = lettering('AP', 18, 13.5, 10.5, INK, { font: 'small' });
  yield ['Face/cost', picture(46, 42, [costPlate, ap])];
  yield [
    'Face/cost_blue',
    picture(46, 42, [shape('M0 0H44L35 40H0Z', INK), shape('M3.5 3.5H39.5L32.5 36.5H3.5Z', TONES.blue.light), ap]),
  ];
  yield ['Face/cost_mask', picture(46, 42, shape('M0 0H44L35 40H0Z', '#FFFFFF'))];
  yield ['Face/shine', shine(0)];
  yield ['Face/shine_character', shine(CREST)];
  yield ['Face/value_power', valueMark('威力', '#FFB48A')];
  yield ['Face/value_technique', valueMark('技術', '#FFE79A')];
  yield ['Face/value_heal', valueMark('回復', '#8FE9F5')];
  yield ['Face/value_none', valueMark('効果', '#CFC3E8')];
  for (const [name, { fill, line = 2.5 }] of Object.entries(VALUE_DIGITS)) {
    const style = { size: 25, fill, line };
    for (const digit of '0123456789')
      yield [`Digits/${name}/${digit}`, { ...character(digit, style), sheet: true }];
  }
  yield ['Digits/plus', character('+', { size: 27, fill: '#FFD21F', line: 2.5 })];
  yield ['Digits/minus', character('−', { size: 27, fill: '#5CD0FF', line: 2.5 })];
}

/** The page that explains a card: the squares of its range, the ground below them, the lines of its values. */
function* detail() {
  const cell = (fill, edge) => picture(48, 36, shape(roundBox(2, 2, 44, 32, 6), fill, { line: 3, ink: edge }));
  yield ['Detail/cell', cell('#FFFBEF', '#CFC3A4')];
  yield ['Detail/cell_reach', cell(YELLOW, INK)];
  yield ['Detail/cell_blast', cell(TONES.red.main, INK)];
  yield ['levelup', picture(28, 28, shape('M14 2L26 14H19.5V25H8.5V14H2Z', '#8BE36B', { line: 3.5 }))];
  const aim = [shape('M24 3V11M24 25V33M9 18H17M31 18H39', 'none', { line: 7 }), shape('M24 3V11M24 25V33M9 18H17M31 18H39', 'none', { line: 3, ink: PAPER })];
  yield ['Detail/aim', picture(48, 36, aim)];
  for (const [name, tones] of Object.entries({ green: TONES.green, purple: TONES.violet, red: TONES.red })) {
    const ground = shape(roundBox(0, 0, 60, 60, 10), mix('#EDE6D0', tones.main, 0.22));
    yield [`Detail/ground_${name}`, picture(60, 60, ground, { borders: [14, 14, 14, 14] })];
  }
  yield ['Detail/line', picture(40, 34, shape(roundBox(0, 0, 40, 34, 6), '#EDE6D0'), { borders: [10, 10, 10, 10] })];
  yield ['Detail/line_up', picture(40, 34, shape(roundBox(1.5, 1.5, 37, 31, 6), '#FFF0A0', { line: 3, ink: '#F0A81C' }), { borders: [10, 10, 10, 10] })];
  // A value that stands alone
  yield ['Detail/value', picture(250, 112, shape('M22 3H246L228 109H4Z', '#FFF0CB', { line: 5, ink: '#F0A81C' }))];
}

export const folder = 'Widgets/Cards';

export function* cards() {
  yield ['back', cardBack('guren')];
  yield ['edge_selected', cardEdge(YELLOW)];
  yield* faces();
  yield* detail();
}
