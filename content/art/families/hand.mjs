// What the player's hands are on in a battle: marks on cards, the chosen card, its page, friends, words to them, who comes in next.
import {
  INK,
  PAPER,
  RED,
  TONES,
  YELLOW,
  clip,
  d,
  dot,
  halftone,
  halftoneRows,
  layers,
  picture,
  rect,
  shadow,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { focusLines } from '../tools/comic.mjs';
import { circle, regular, roundBox, slanted, spiky } from '../tools/shapes.mjs';
import { DARK, plate, text } from '../battle/controls.mjs';
import { character } from './digits.mjs';

/** A picture around a drawing whose upper left corner is not 0,0. */
const cut = (x, y, width, height, art, details) => picture(width, height, layers(art), details, [x, y]);
const DIGITS = [...'0123456789'];

/** One word that says why a card can't be played, a little askew. */
const REASONS = {
  ap: ['AP不足', TONES.blue],
  far: ['届かない', TONES.violet],
  moved: ['移動ずみ', TONES.orange],
  none: ['使えない', TONES.paper],
};
const reason = ([word, tones]) =>
  cut(-70, -34, 142, 70, [
    `<g transform="rotate(-6)">`,
    plate(-58, -16, 116, 32, tones, { drop: 4, line: 4, dots: false }),
    text(word, 0, 7.5, 20, tones === TONES.paper ? INK : PAPER, tones === TONES.paper ? {} : { line: 5 }),
    '</g>',
  ]);

/** A plate of a fixed size with the frame that says: tap here. */
const invoke = tones => {
  const path = slanted(0, 0, 168, 54);
  return cut(-12, -12, 196, 84, [
    shadow(path, 7, 6),
    shape(path, tones.main),
    clip(path, [
      shape('M104-4H184V60H84Z', tones.dark, { opacity: 0.5 }),
      halftone([64, -2, 110, 54], 10, (u, v) => u - v, tones.light),
    ]),
    stroke(path, 13),
    stroke(path, 6.5, YELLOW),
  ]);
};

const wide = (width, height, tones, more) =>
  cut(-4, -4, width + 14, height + 14, plate(0, 0, width, height, tones, more), {
    borders: [Math.ceil(height / 4) + 8, 10, Math.ceil(height / 4) + 14, 14],
  });

const face = (x, y) => [
  dot(x, y, 16, PAPER, { line: 4 }),
  stroke(d`M${x - 6} ${y - 5}v4M${x + 6} ${y - 5}v4`, 4.5),
  shape(d`M${x - 9} ${y + 2}q9 12 18 0Z`, RED, { line: 3 }),
];

const CHAINS = 'M-6 44L134 100M134 40L-6 104';
const OCTAGON = regular(8, 43, 22.5);
const PIN = 'M0 52L-26 8A34 34 0 1 1 26 8Z';

export const folder = 'Battle/Hand';

export function* hand() {
  for (const digit of DIGITS) yield [`Points/${digit}`, { ...character(digit, { size: 48, fill: PAPER, line: 6 }), sheet: true }];
  for (const digit of DIGITS) yield [`Few/${digit}`, { ...character(digit, { size: 56, fill: INK }), sheet: true }];
  yield [
    'few',
    cut(-56, -52, 118, 112, [shape(regular(6, 43, 0), INK, { line: 14, transform: 'translate(5 7)' }), shape(regular(6, 43, 0), YELLOW, { line: 14 })]),
  ];

  for (const [name, parts] of Object.entries(REASONS)) yield [`reason_${name}`, reason(parts)];
  yield [
    'chains',
    cut(-20, 24, 168, 96, [
      stroke(CHAINS, 20),
      stroke(CHAINS, 11, '#C9C0DA'),
      stroke(CHAINS, 11, '#6E667E', { 'stroke-dasharray': '3 14' }),
    ]),
  ];
  yield ['seal', cut(-50, -50, 100, 100, shape(spiky(0, 0, 10, 42, 32), '#7A45E0', { line: 6 }))];
  yield ['unit_turn', cut(-32, -14, 64, 26, text('ターン', 0, 6, 17, PAPER, { line: 5 }))];
  yield ['unit_second', cut(-16, -14, 32, 26, text('秒', 0, 6, 17, PAPER, { line: 5 }))];

  yield ['attack', invoke(TONES.red)];
  yield ['support', invoke(TONES.green)];

  yield ['chosen', cut(-14, -14, 168, 170, [
    shape(roundBox(-4, -4, 136, 136, 14), INK, { transform: 'translate(7 8)' }),
    shape(roundBox(-4, -4, 136, 136, 14), YELLOW, { line: 6 }),
    shape(roundBox(4, 4, 120, 120, 8), '#3B3150', { line: 4 }),
  ])];
  yield ['chosen_3', wide(330, 66, TONES.paper, { drop: 6 })];
  yield ['chosen_4', wide(330, 66, TONES.gold, { drop: 6 })];
  yield ['chosen_5', wide(330, 66, { main: '#7A45E0', dark: '#3C1F86', light: '#FF9AD2' }, { drop: 6 })];
  yield ['back', wide(124, 66, TONES.paper, { drop: 6 })];

  const word = 'M-12 1H186L177 39H-12Z';
  const said = (fill, line) => cut(0, -3, 192, 46, [shape(word, fill), stroke(word, 4)], { borders: [2, 4, 24, 4] });
  yield ['word', said('#2B2435')];
  yield ['word_pressed', said(YELLOW)];
  const tab = 'M-12 0H58L48 50H-12Z';
  yield ['tab', cut(0, -4, 62, 64, [shadow(tab, 4), shape(tab, YELLOW, { line: 5 })], { borders: [2, 6, 30, 12] })];
  yield ['tab_shade', cut(0, -4, 62, 64, shape(tab, INK, { line: 5, opacity: 0.5 }), { borders: [2, 6, 30, 12] })];
  yield ['tab_face', cut(-20, -20, 40, 40, face(0, 0))];

  yield ['pin_away', cut(-42, -58, 84, 124, stroke(PIN, 5, '#B8AFC6', { 'stroke-dasharray': '9 9' }))];

  for (const [name, main, dark] of [['red', '#FF4A78', '#8E0F45'], ['blue', '#37B6FF', '#123F8F']]) {
    yield [`friend_${name}`, cut(-48, -48, 96, 96, [
      clip(OCTAGON, [rect(-46, -46, 92, 92, main), halftoneRows([-46, 0, 96, 46], 10, v => v * 0.9, dark)]),
    ])];
    yield [`frame_${name}`, cut(-52, -52, 106, 106, [stroke(OCTAGON, 9), stroke(OCTAGON, 4.5, main)])];
  }
  yield ['frame_ready', cut(-52, -52, 106, 106, [stroke(OCTAGON, 9), stroke(OCTAGON, 5, YELLOW)])];
  yield ['frame_light', cut(-58, -58, 116, 116, stroke(regular(8, 50, 22.5), 7, '#FFF6C0'))];
  yield ['go', cut(-42, -20, 88, 42, [
    plate(-34, -12, 68, 26, TONES.violet, { drop: 3, line: 4, dots: false }),
    text('GO！', 0, 8, 19, YELLOW, { line: 4 }),
  ])];
  yield ['out', cut(-44, -36, 88, 66, `<g transform="rotate(-12)">${text('KO', 0, 14, 38, '#FF5A3A', { line: 10 })}</g>`)];

  const body = roundBox(0, 0, 676, 372, 18);
  yield ['page', cut(-6, -6, 700, 396, [
    shadow(body, 8, 6),
    shape(body, PAPER),
    clip(body, [halftoneRows([0, 250, 686, 130], 12, v => v * 0.55, '#E6D9B8')]),
    stroke(body, 6),
  ])];
  const head = 'M18 0H658Q676 0 676 18V66H0V18Q0 0 18 0Z';
  yield ['page_head', cut(-6, -6, 688, 80, [clip(head, rect(0, 0, 676, 66, '#FFFFFF'))])];
  yield ['page_dots', cut(-6, -6, 688, 80, clip(head, [
    shape('M400 0H700V66H382Z', '#000000', { opacity: 0.25 }),
    halftone([300, 0, 400, 66], 11, (u, v) => u - v * 0.8, '#FFFFFF', { opacity: 0.7 }),
  ]))];
  yield ['page_line', cut(-6, -6, 688, 80, [rect(0, 64, 676, 5, INK), stroke(head, 6)])];
  for (const [name, tones] of Object.entries({ red: TONES.red, green: TONES.green, purple: TONES.violet }))
    yield [`for_${name}`, wide(110, 30, tones, { drop: 0, line: 3.5, dots: false })];
  yield ['bonus', wide(222, 70, TONES.violet)];

  const panel = 'M116 0H540V466H0Z';
  yield ['next', cut(-8, -8, 560, 490, [
    shadow(panel, 10, 7),
    shape(panel, PAPER),
    clip(panel, [
      rect(0, 0, 560, 466, '#E71858'),
      focusLines([0, 0, 560, 466], [188, 240], '#A80F45', { seed: 5, count: 60, thick: 2.2, calm: [130, 170] }),
      halftoneRows([0, 220, 560, 250], 13, v => v, '#6E0A34', { opacity: 0.7 }),
      rect(0, 0, 560, 64, YELLOW),
      rect(0, 64, 560, 6, INK),
    ]),
    stroke(panel, 7),
  ])];
  yield ['next_glow', cut(-8, -8, 560, 80, clip('M116 0H540V64H100Z', rect(0, 0, 560, 64, '#FFFFFF')))];
  yield ['countdown', cut(-58, -58, 116, 116, shape(spiky(0, 0, 11, 50, 38), RED, { line: 7 }))];
  yield ['name', wide(240, 50, DARK, { drop: 6 })];
  yield ['who', wide(254, 66, TONES.paper, { drop: 6 })];
  yield ['change', wide(210, 66, TONES.paper)];
  yield ['decide', wide(290, 82, TONES.yellow)];
  yield ['wait_ours', wide(300, 96, { main: '#0A7FA6', dark: '#064A66', light: '#12E2F0' }, { drop: 6 })];
  yield ['wait_theirs', wide(300, 96, { main: '#A83A00', dark: '#6B2200', light: '#FF7A14' }, { drop: 6 })];
  yield ['spark', cut(-40, -40, 80, 80, [shape(spiky(0, 0, 4, 38, 9), '#D58BFF'), shape(spiky(0, 0, 4, 24, 6), '#FFFFFF'), dot(0, 0, 9, '#FFFFFF')])];
  yield ['surface', cut(-73, -73, 146, 146, shape(circle(-2, -3, 55), '#FFFFFF'))];
}
