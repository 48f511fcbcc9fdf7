// Buttons, marks and digits at the lower edge of a fight.
import {
  CYAN,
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
  mix,
  picture,
  place,
  rect,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { letters, lettering } from '../tools/lettering.mjs';
import { circle, onCircle, rays, regular, roundBox, slanted, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { character } from './digits.mjs';

const around = (width, height, ...art) => picture(width, height, place(layers(art), width / 2, height / 2));
const MOVE = { main: '#14A9D6', dark: '#0B6F94', light: '#8BE9FF' };
const GREY = { main: '#7E768C', dark: '#5A5168', light: '#A9A2B3' };

/** A round button of a given radius with its sign above the middle, where a label finds room below. */
function round(radius, { main, dark, light }, name, { label, ring = PAPER } = {}) {
  const size = 2 * radius + 22;
  return around(
    size,
    size,
    place(
      [
        place(dot(0, 0, radius + 3, INK), 5, 6),
        dot(0, 0, radius + 3, INK),
        dot(0, 0, radius - 2, ring),
        dot(0, 0, radius - 7, main),
        clip(circle(0, 0, radius - 7), [
          shape(d`M${radius} ${-radius * 0.3}V${radius}H${-radius * 0.7}Z`, dark, { opacity: 0.5 }),
          halftone([-radius, -radius, 2 * radius, radius], 10, (u, v) => 0.75 - v, light),
        ]),
        name
          && inkedSign(name, -radius * 0.52, -radius * (label ? 0.72 : 0.54), radius * 1.04, PAPER, { line: 4.5 }),
        label && lettering(label, 0, radius * 0.64, radius * 0.38, PAPER, { line: radius * 0.13 }),
      ],
      -2,
      -3,
    ),
  );
}

const label = (text, size, fill = PAPER) => {
  const width = Math.ceil(letters(text, size).width + size * 0.4);
  return picture(
    width,
    Math.ceil(size * 1.3),
    lettering(text, width / 2, size, size, fill, { line: size * 0.26 }),
  );
};

/** A ring that the program fills by angle. */
const gauge = (radius, width, colour) =>
  around(2 * radius + 6, 2 * radius + 6, [stroke(circle(0, 0, radius - width / 2), width, colour)]);

const badge = ({ main, dark }, size = 60) =>
  around(
    size + 10,
    size + 10,
    place(
      [
        place(shape(regular(6, size / 2, 0), INK, { line: 7 }), 3, 4),
        shape(regular(6, size / 2, 0), main, { line: 7 }),
        clip(regular(6, size / 2, 0), shape('M40-14V40H-24Z', dark, { opacity: 0.55 })),
      ],
      -1,
      -2,
    ),
  );

const glow = (colour, points) => around(200, 200, shape(spiky(0, 0, points, 98, 66), colour, { opacity: 0.85 }));
const ringOfSparks = colour =>
  around(
    180,
    180,
    Array.from({ length: 12 }, (_, i) => {
      const [x, y] = onCircle(0, 0, 74, i * 30);
      return place(shape(spiky(0, 0, 4, i % 2 ? 13 : 8, 3), colour), x, y);
    }),
  );

// ---- what lies on the board

const tile = (colour, { hatched, line = 4 } = {}) =>
  around(128, 128, [
    rect(-58, -58, 116, 116, colour, { opacity: 0.55 }),
    hatched
      && clip(
        'M-58-58H58V58H-58Z',
        Array.from({ length: 12 }, (_, i) => stroke(d`M${-130 + i * 22} 70L${10 + i * 22} -70`, 8, colour)),
      ),
    stroke(roundBox(-56, -56, 112, 112, 4), line + 4),
    stroke(roundBox(-56, -56, 112, 112, 4), line, mix(colour, PAPER, 0.65)),
  ]);
const pin = ({ main, dark }) =>
  around(90, 116, [
    [5, 0].map(move =>
      shape('M0 52L-26 8A34 34 0 1 1 26 8Z', move ? INK : main, {
        line: 7,
        transform: `translate(${move} ${move})`,
      }),
    ),
    clip('M0 52L-26 8A34 34 0 1 1 26 8Z', shape('M4-60H60V60H-4Z', dark, { opacity: 0.5 })),
    dot(0, -14, 15, PAPER, { line: 5 }),
  ]);

export const folder = 'Battle';

export function* fight() {
  yield ['btm_move_go_base', round(62, MOVE, 'running-shoe', { label: '移動' })];
  yield ['btm_move_lock_base', round(62, GREY, 'running-shoe', { label: '移動' })];
  yield ['btm_move_lock_base02', round(62, GREY, 'padlock')];
  yield ['btm_move_cancel_base', round(62, TONES.red, 'cross-mark', { label: 'やめる' })];
  yield ['btm_move_gauge', gauge(66, 8, YELLOW)];
  yield ['btm_chain_base', round(50, TONES.violet, 'crossed-chains')];
  yield ['btm_chain_lock_base', round(50, GREY, 'crossed-chains')];
  yield ['btm_chain_gauge', gauge(54, 8, '#D58BFF')];
  yield ['btm_chain_label', label('チェイン', 20)];
  yield ['btm_chain_go_label', label('つなげ！', 24, YELLOW)];
  yield ['btm_chain_Ready_label', label('READY', 24, CYAN)];
  yield ['btm_chain_Burst_label', label('BURST', 28, YELLOW)];
  yield ['btm_chain_eff', glow('#D58BFF', 14)];

  const ap = { size: 34, fill: YELLOW, line: 5 };
  yield ['num_ap_plus', character('+', ap)];
  yield ['ap_step_on', picture(40, 28, shape(slanted(3, 3, 34, 22), YELLOW, { line: 4 }))];
  yield ['ap_step_off', picture(40, 28, shape(slanted(3, 3, 34, 22), '#3A3352', { line: 4 }))];

  yield ['skill_icon_ap', badge(TONES.gold)];
  yield ['skill_icon_ap_mask', around(70, 70, shape(regular(6, 30, 0), '#FFFFFF'))];
  yield ['skill_icon_ap_eff', ringOfSparks(YELLOW)];
  yield ['skill_icon_sp_ap_eff', ringOfSparks(CYAN)];

  yield ['eff_sp00', glow(PAPER, 8)];
  yield ['eff_ko_03', around(420, 420, shape(rays(0, 0, 208, 18), YELLOW, { opacity: 0.8 }))];
  yield ['eff_ko_04', around(360, 360, shape(spiky(0, 0, 14, 176, 120), RED, { line: 8 }))];
  yield ['thum_eff', around(220, 220, shape(rays(0, 0, 108, 14), '#FFF08A', { opacity: 0.85 }))];

  yield ['Board/move', tile('#14A9D6')];
  yield ['Board/attack', tile(RED, { hatched: true })];
  yield ['Board/support', tile('#0E9F7A', { hatched: true })];
  yield ['Board/own', tile(YELLOW)];
  yield ['Board/chosen', tile(PAPER, { line: 8 })];
  yield [
    'Board/cell',
    around(128, 128, [
      rect(-64, -64, 128, 128, '#3C3468', { opacity: 0.82 }),
      stroke(roundBox(-62, -62, 124, 124, 2), 5, '#17122E'),
    ]),
  ];
  yield [
    'Board/blocked',
    around(128, 128, [
      rect(-58, -58, 116, 116, INK, { opacity: 0.6 }),
      stroke('M-34-34L34 34M34-34L-34 34', 12, '#8D869C'),
    ]),
  ];
  yield ['Board/pin_red', pin(TONES.red)];
  yield ['Board/pin_blue', pin(TONES.blue)];
  yield ['Board/pin_yellow', pin(TONES.yellow)];
  yield ['Board/arrow', around(96, 96, shape('M-40-14H6V-38L42 0L6 38V14H-40Z', YELLOW, { line: 7 }))];
  for (const [name, colour] of Object.entries({ ally: '#FF5A8A', enemy: '#5CB8FF', own: YELLOW })) {
    yield [`Board/ring_${name}`, around(180, 74, [oval(colour)])];
  }
  yield [
    'Board/light',
    around(
      256,
      256,
      halftoneRows([-128, -128, 256, 256], 12, v => 0.8 - Math.abs(v - 0.5) * 1.6, '#FFF6C8', { opacity: 0.5 }),
    ),
  ];
}

function oval(colour) {
  const path = 'M-84 0A84 30 0 1 1 84 0A84 30 0 1 1-84 0Z';
  return [shape(path, colour, { opacity: 0.3 }), stroke(path, 9), stroke(path, 5, colour)];
}
