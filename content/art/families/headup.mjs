// What hangs over the fighters and at the edges of the screen while they fight.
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
  oval,
  picture,
  place,
  rect,
  shadow,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { GOLD, headline } from '../tools/headlines.mjs';
import { lettering } from '../tools/lettering.mjs';
import { slanted, spiky } from '../tools/shapes.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';
import { DARK, plate } from '../battle/controls.mjs';

const cut = (x, y, width, height, art, details) => picture(width, height, layers(art), details, [x, y]);
const flat = colour => ({ main: colour, dark: mix(colour, INK, 0.4), light: mix(colour, PAPER, 0.5) });
const whitened = svg => svg.replace(/#[0-9a-f]{6}\b/gi, '#FFFFFF');

const slim = (fill, line) => slantedBar(108, 9, 2.5, fill, line);
const slantedBar = (width, height, lean, fill, line = 0) => shape(slanted(0, 0, width, height, lean), fill, { line });

/** A plate for words that stretches between its ends. */
const wide = (width, height, tones, lean = height / 4) =>
  cut(-4, -4, width + 14, height + 14, plate(0, 0, width, height, tones, { lean, dots: false }), {
    borders: [Math.ceil(lean) + 10, 8, Math.ceil(lean) + 16, 12],
  });

function arrow(tones) {
  const path = 'M-22-17H2L24 0L2 17H-22L-12 0Z';
  return cut(-28, -23, 62, 52, [shadow(path, 4, 6), shape(path, tones.main, { line: 6 }), clip(path, shape('M-30 2H30V20H-30Z', tones.dark, { opacity: 0.5 }))]);
}

/** A soul with a face: it has lost, but it is still cross. */
function soul({ main, dark, light }, lean) {
  const path = d`M0-34C${6 + lean}-24 24-16 24 4A24 24 0 0 1-24 4C-24-10-8-14 ${lean - 4}-34Z`;
  return cut(-34, -42, 68, 78, [
    shadow(path, 3, 7),
    shape(path, main, { line: 7 }),
    clip(path, [shape('M-30 12H30V34H-30Z', dark, { opacity: 0.45 }), oval(-10, -6, 16, 22, light, { opacity: 0.7 })]),
    stroke('M-14-2L-5 3M14-2L5 3', 4),
    dot(-7, 7, 3.4, INK),
    dot(7, 7, 3.4, INK),
    stroke('M-6 17Q0 12 6 17', 3.5),
  ]);
}

/** A coin that turns; `open` tells how much of its face is seen. */
function coin(open) {
  const half = Math.max(4, 15 * Math.abs(open));
  return cut(-20, -20, 42, 42, [
    oval(2, 3, 2 * half + 6, 36, INK),
    oval(0, 0, 2 * half + 6, 36, INK),
    oval(0, 0, 2 * half, 30, YELLOW),
    Math.abs(open) > 0.4 && oval(0, 0, 2 * half - 9, 20, 'none', { line: 3, ink: '#E39A00' }),
    oval(-half * 0.35, -8, half * 0.5, 7, '#FFF6C0'),
  ]);
}

/** A band that repeats to both sides. */
function startBand() {
  const beam = x => shape(`M${x} 24H${x + 46}L${x - 8} 236H${x - 94}Z`, '#FF3D2E', { opacity: 0.75 });
  const ground = 'M-10 24H310V236H-10Z';
  return picture(300, 260, [
    rect(-10, 8, 320, 244, INK),
    rect(-10, 24, 320, 212, RED),
    clip(ground, [...[20, 320].map(beam), halftoneRows([-15, 110, 330, 140], 15, v => v * 0.85, '#8C0E3A')]),
    rect(-10, 18, 320, 7, YELLOW),
    rect(-10, 235, 320, 7, YELLOW),
  ]);
}

const LOOT = { soul: ['flame', '#D58BFF'], coin: ['two-coins', YELLOW], box: ['locked-chest', '#5CD0FF'] };

export const folder = 'Battle/Hud';

export function* headup() {
  // over heads
  yield ['barrier_ground', cut(-5, -5, 120, 22, [place(slim(INK, 6), 2, 2), slim('#23405C', 6)])];
  yield ['barrier', picture(108, 9, slim('#7FF0FF'))];
  yield ['barrier_lost', picture(108, 9, slim(PAPER))];
  yield [
    'own_plate',
    cut(-46, -4, 98, 38, [
      shape('M-42 0H42L37 25H-37Z', INK, { line: 6, transform: 'translate(3 3)' }),
      shape('M-42 0H42L37 25H-37Z', '#FEEF00', { line: 6 }),
    ], { borders: [14, 0, 18, 0] }),
  ];
  yield [
    'own_point',
    cut(-14, -5, 30, 22, [
      shape('M-9-3L0 9L9-3', INK, { transform: 'translate(2 3)' }),
      shape('M-9-3L0 9L9-3', '#FEEF00'),
      stroke('M-10-1L0 11L10-1', 3.5),
    ]),
  ];
  yield [
    'boss_mark',
    cut(-30, -32, 64, 64, [
      shape(spiky(0, 0, 9, 26, 19), INK, { line: 5, transform: 'translate(2 3)' }),
      shape(spiky(0, 0, 9, 26, 19), RED, { line: 5 }),
      inkedSign('crowned-skull', -16, -17, 32, PAPER, { line: 2.5 }),
    ]),
  ];
  yield ['ai', cut(-5, -4, 44, 30, [plate(0, 0, 32, 21, TONES.violet, { drop: 0, line: 3, dots: false }), lettering('AI', 16, 16.5, 15, PAPER, { font: 'small' })])];
  yield [
    'blocked',
    cut(-62, -26, 128, 62, [
      ['translate(3 4)', ''].map(move => shape('M-54-20H56L50 16H8L0 28L-8 16H-58Z', move ? INK : PAPER, { line: 6, transform: move })),
      lettering('ジャマ！', -1, 7, 22, RED),
    ]),
  ];

  // edges
  yield ['glow', picture(90, 640, halftone([0, 0, 90, 660], 15, u => 1 - u * 1.1, '#FFFFFF', { opacity: 0.45 }))];
  for (const [name, tones] of Object.entries({ ours: flat('#12E2F0'), theirs: TONES.orange })) yield [`away_${name}`, arrow(tones)];

  // the bar on top
  const bar = 'M338-12H798L784 46H668L661 60.5H475L468 46H352Z';
  yield ['bar', cut(334, -12, 474, 75, shape(bar, '#241D30', { line: 5 }))];
  yield ['bar_line', cut(334, -12, 474, 75, stroke('M346 4L355 41H472L479 56.5H657L664 41H781L790 4', 3.5, '#FFFFFF'))];
  yield ['clock', picture(28, 28, sign('stopwatch', 0, 0, 28, '#FFFFFF'))];
  yield ['line', picture(64, 8, [rect(0, 0, 64, 8, INK), rect(0, 0, 64, 5, '#FFFFFF')], { borders: [4, 0, 4, 0] })];
  yield ['gain', cut(-3, -3, 74, 40, shape(slanted(0, 0, 66, 32), '#FFFFFF', { line: 4 }))];
  for (const [side, colour] of Object.entries({ blue: '#1E7BE0', orange: '#D65200' }))
    for (const [order, word] of Object.entries({ first: '先攻', second: '後攻' }))
      yield [`${order}_${side}`, cut(-4, -3, 54, 27, [shape(slanted(0, 0, 46, 21), colour, { line: 3.5 }), lettering(word, 23, 16, 15, PAPER, { font: 'small' })])];
  const PAUSE = 'M26 24h10v28h-10ZM44 24h10v28h-10Z';
  for (const [name, tones] of Object.entries({ pause: TONES.paper, pause_open: TONES.yellow }))
    yield [name, cut(0, 0, 118, 76, [plate(4, -2, 120, 66, tones, { drop: 5 }), shape(PAUSE, INK, { transform: 'translate(4 -4)' })])];
  yield ['auto_off', cut(0, 0, 152, 62, [plate(4, -2, 134, 54, DARK, { drop: 5 }), lettering('オート', 71, 34, 21, PAPER, { font: 'small' })])];
  // The lesson wants a pin first
  yield ['auto_locked', cut(0, 0, 152, 62, [plate(4, -2, 134, 54, TONES.violet, { drop: 5 }), lettering('まずピン！', 71, 34, 19, PAPER, { font: 'small' })])];
  yield ['auto_on', cut(0, 0, 152, 62, [plate(4, -2, 134, 54, TONES.yellow, { drop: 5 }), lettering('オート中', 71, 34, 21, INK, { font: 'small' })])];

  // loot
  for (const [name, [icon, colour]] of Object.entries(LOOT)) {
    const art = inkedSign(icon, 3, 3, 30, colour, { line: 3 });
    yield [name, picture(36, 36, art)];
    yield [`${name}_white`, picture(36, 36, whitened(art))];
  }
  for (const [i, open] of [1, 0.6, 0, -0.6].entries()) yield [`coin_${i + 1}`, coin(open)];

  // souls of those who have fallen
  yield ['soul_ours', soul(flat('#00C4FF'), 4)];
  yield ['soul_theirs', soul(flat('#FF3500'), 4)];
  yield ['tail', picture(48, 48, dot(24, 24, 22, '#FFFFFF'))];
  yield ['soul_core', cut(-22, -24, 44, 48, [shape('M0-20C10-8 18-2 18 8A18 16 0 0 1-18 8C-18-2-10-8 0-20Z', PAPER), dot(-6, 6, 3.2, INK), dot(6, 6, 3.2, INK)])];

  // combo
  yield ['combo_plate', wide(132, 36, TONES.red)];
  yield ['combo_ground', cut(-6, -6, 226, 30, [place(slantedBar(210, 14, 4, INK, 8), 2, 3), slantedBar(210, 14, 4, '#3B3150', 8)])];
  yield ['combo_bar', picture(210, 14, slantedBar(210, 14, 4, '#FFFFFF'))];

  // speech
  yield [
    'words',
    cut(-26, -6, 252, 102, [shadow('M0 0H214L206 62H-10L-20 78L-8 46Z', 5, 6), shape('M0 0H214L206 62H-10L-20 78L-8 46Z', PAPER, { line: 6 })], {
      borders: [46, 20, 30, 46],
    }),
  ];
  for (const [name, tones] of Object.entries({ ours: TONES.red, theirs: TONES.violet })) {
    const frame = 'M-12 0H118L98 104H-12Z';
    yield [`speaker_${name}`, cut(-12, -6, 142, 122, [shape(frame, INK, { transform: 'translate(5 6)', line: 6 }), shape(frame, tones.main, { line: 6 }), clip(frame, halftoneRows([-12, 50, 140, 60], 10, v => v, tones.dark))])];
  }
  // hair may leave the frame
  yield ['speaker_mask', cut(-12, -46, 152, 162, shape('M-12-46H140V0H118L98.6 101H-12Z', '#FFFFFF'))];
  yield ['speaker_edge', cut(-12, -6, 142, 122, stroke('M-12 104H98', 6))];

  // neighbours who strike together
  for (const [name, tones] of Object.entries({ ours: flat('#12B4D8'), theirs: TONES.orange })) {
    const frame = slanted(0, 0, 96, 84, 14);
    yield [`striker_${name}`, cut(-5, -5, 112, 100, [shadow(frame, 5, 6), shape(frame, tones.main, { line: 6 }), clip(frame, halftone([0, 0, 96, 84], 10, (u, v) => v, tones.dark))])];
  }
  yield ['striker_mask', cut(-5, -5, 112, 100, shape(slanted(0, 0, 96, 84, 14), '#FFFFFF'))];

  // the battle begins
  yield ['start_band', startBand()];
  yield ['start_battle', headline('バトル', 176, { 0: '#FFFFFF', 0.5: '#FFF6C0', 1: '#FFD21F' })];
  yield ['start_go', headline('スタート！', 160, GOLD)];

  // skills that begin
  for (const [name, tones] of Object.entries({ ready_1: DARK, ready_2: TONES.yellow, ready_3: TONES.violet })) yield [name, wide(190, 38, tones)];
  for (const [name, colour] of Object.entries({ ring_green: '#39DA41', ring_red: '#FF3B4E' }))
    yield [name, picture(190, 190, [dot(95, 95, 84, 'none', { line: 16 }), dot(95, 95, 84, 'none', { line: 8, ink: colour })])];

  // words of one's own, as wide as they are
  for (const [name, colour] of Object.entries({ yellow: YELLOW, blue: CYAN })) {
    yield [
      `call_${name}`,
      cut(-24, -36, 48, 92, [
        rect(-24, -29, 48, 60, INK, { transform: 'translate(0 5)' }),
        shape('M-16 28L0 50L16 28', INK, { line: 7, transform: 'translate(4 5)' }),
        shape('M-40-30H40V30H16L0 50L-16 30H-40Z', colour, { line: 7 }),
      ]),
    ];
    yield [
      `call_${name}_side`,
      cut(-4, -36, 64, 92, [
        clip('M-5-50H80V80H-5Z', [shape('M64-30H14Q0-30 0-16V16Q0 30 14 30H64Z', INK, { line: 7, transform: 'translate(4 5)' }), shape('M64-30H14Q0-30 0-16V16Q0 30 14 30H64Z', colour, { line: 7 })]),
      ], { borders: [30, 0, 4, 0] }),
    ];
  }
}
