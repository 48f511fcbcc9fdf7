// Small scenes that explain a page of the help. They lie on the server beside the pictures of the news.
import { INK, PAPER, RED, TONES, YELLOW, clip, d, halftone, picture, place, shadow, shape, stroke } from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { circle, roundBox, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { edge, floorShade, shout, titlePlate, view, whole } from '../places/posters.mjs';
import { nightStreet } from '../places/streets.mjs';
import { GOLD } from '../tools/headlines.mjs';

const WIDTH = 560;
const HEIGHT = 170;

// Room between the picture and the first line below it
const MARGIN = 10;

const FLOOR = '#4A3F6E';
const scene = (...art) => picture(WIDTH, HEIGHT + MARGIN, [clip(d`M0 0H${WIDTH}V${HEIGHT}H0Z`, [shape(d`M0 0H${WIDTH}V${HEIGHT}H0Z`, '#332A4E'), ...art]), edge(WIDTH, HEIGHT)]);

/** Two rows of the board, seen from the side of the player; `lit` gives cells a colour: column + row * 6. */
const board = (lit = {}) =>
  [0, 1].map(row => [0, 1, 2, 3, 4, 5].map(column => {
    const [x, y] = [14 + column * 92 - row * 16, 34 + row * 66];
    return shape(d`M${x} ${y}h88l-15 62h-88Z`, lit[column + row * 6] ?? FLOOR, { line: 4 });
  }));

/** Where somebody stands in the front row. */
const spot = column => 44 + column * 92;
const GROUND = 146;

const burst = (words, x, y, size = 24) =>
  place([shape(spiky(0, 0, 14, 58, 45), YELLOW, { line: 5 }), lettering(words, 0, size * 0.36, size, RED)], x, y, { turn: 8 });

const arrow = (x, y, long) => {
  const path = d`M${x} ${y - 9}h${long}v-13l26 22l-26 22v-13h${-long}Z`;
  return [shadow(path, 4, 5), shape(path, YELLOW, { line: 5 })];
};

const pin = (x, y) => place([
  shape('M0 0Q-36-42-36-66a36 36 0 1 1 72 0Q36-42 0 0Z', RED, { line: 6 }),
  shape(circle(0, -66, 15), PAPER, { line: 5 }),
], x, y, { scale: 0.72 });

const card = (letter, words, tone, x, turn) => {
  const path = roundBox(-62, -70, 124, 140, 12);
  return place([
    shadow(path, 6, 5),
    shape(path, PAPER, { line: 5 }),
    shape(roundBox(-52, -60, 104, 84, 8), tone.main, { line: 4 }),
    clip(roundBox(-52, -60, 104, 84, 8), halftone([-52, -60, 104, 84], 11, (u, v) => u - v * 0.8, tone.light)),
    lettering(letter, 0, 6, 62, PAPER, { line: 11 }),
    lettering(words, 0, 54, 21, INK),
  ], x, 86, { turn });
};

const knot = (x, y, name, on) => [
  shape(circle(x, y, 34), on ? YELLOW : '#5A4F80', { line: 6 }),
  inkedSign(name, x - 20, y - 20, 40, on ? PAPER : '#A79CC8', { line: 4 }),
];

export const folder = 'news';

export function* lessons() {
  yield ['help_town', scene(
    view(nightStreet, WIDTH, HEIGHT, { at: [0.5, 0.5], zoom: 1.2 }), floorShade(WIDTH, HEIGHT, 0.5),
    whole('kai', 72, 164, 0.48, { pose: 'ready' }), whole('ren', 166, 164, 0.5, { pose: 'fist' }), whole('momo', 256, 164, 0.48, { pose: 'victory' }),
    titlePlate('五色横丁', 318, 56, 38, { main: RED }),
  )];
  yield ['help_fight', scene(
    board({ 7: '#1E7BE0', 8: '#1E7BE0', 1: '#1E7BE0', 10: RED }),
    arrow(122, 116, 62), whole('ren', spot(0), GROUND, 0.42, { pose: 'ready' }), whole('yuta', spot(4), GROUND, 0.42, { pose: 'ready', flip: true }),
    titlePlate('移動', 92, 10, 20, { main: RED }), titlePlate('敵', 424, 6, 20, { main: RED }),
  )];
  yield ['help_chase', scene(
    board({ 8: RED, 9: YELLOW }),
    whole('ren', spot(1) + 12, GROUND, 0.42, { pose: 'punch' }), whole('yuta', spot(2) + 14, GROUND, 0.42, { pose: 'hit', flip: true }),
    whole('momo', spot(3) + 8, GROUND, 0.42, { pose: 'punch', flip: true }), burst('追撃！', 470, 78),
  )];
  yield ['help_pin', scene(
    board({ 8: RED, 9: RED, 2: RED, 3: RED, 6: '#18A874' }),
    whole('momo', spot(2) + 10, GROUND, 0.42, { pose: 'ready', flip: true }), place(arrow(0, 0, 66), 196, 116, { flip: true }), pin(spot(0) - 2, 128),
    shout('危険！', 410, 96, 44, GOLD),
  )];
  yield ['help_cards', scene(
    halftone([0, 0, WIDTH, HEIGHT], 16, (u, v) => 0.2 + v * 0.3, '#4A3F6E'),
    card('攻', 'なぐる', TONES.red, 122, -5), card('守', 'まもる', TONES.blue, 280, 0), card('技', 'ねらう', TONES.yellow, 438, 5),
  )];
  yield ['help_growth', scene(
    halftone([0, 0, WIDTH, HEIGHT], 16, (u, v) => 0.2 + v * 0.3, '#4A3F6E'),
    stroke('M80 88H280L390 46H490M280 88L390 130H490', 18), stroke('M80 88H280', 9, YELLOW), stroke('M280 88L390 46H490M280 88L390 130H490', 9, '#7A6FA4'),
    knot(80, 88, 'fist', true), knot(180, 88, 'checked-shield', true), knot(280, 88, 'sprint', true), knot(390, 46, 'fist', false), knot(490, 46, 'padlock', false), knot(390, 130, 'checked-shield', false), knot(490, 130, 'padlock', false),
  )];
}
