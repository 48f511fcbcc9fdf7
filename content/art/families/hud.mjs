// Calls, labels, coins and cut-ins around a fight.
import {
  CYAN,
  INK,
  NIGHT,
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
  lighten,
  mix,
  oval,
  picture,
  place,
  rect,
  shadow,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { FIRE, GOLD, ICE, headline } from '../tools/headlines.mjs';
import { lettering } from '../tools/lettering.mjs';
import { circle, polygon, rays, slanted, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { FACTIONS, emblemArt } from '../people/emblems.mjs';

const COLOUR_NAMES = { suifu: 'green', guren: 'red', soha: 'blue', kinrai: 'yellow', shigetsu: 'black' };
const around = (width, height, ...art) => picture(width, height, place(layers(art), width / 2, height / 2));

/** A leaning plate with a word, for announcements that slide in. */
function call(text, width, { main, dark, light }, ink = PAPER) {
  const height = 84;
  const path = slanted(5, 5, width - 16, height - 16);
  return picture(width, height, [
    shadow(path, 6),
    shape(path, main),
    clip(path, [
      shape(d`M${width * 0.6} 0H${width}V${height}H${width * 0.56}Z`, dark, { opacity: 0.55 }),
      halftone([width * 0.5, 0, width / 2, height], 10, (u, v) => u * 0.9 - v * 0.7, light, { opacity: 0.7 }),
    ]),
    stroke(path, 5),
    lettering(text, width / 2 - 3, 55, 38, ink, ink === PAPER ? { line: 10 } : {}),
  ]);
}

// ---- coins of the toss that decides who begins

function coin(face, { main, dark, light }) {
  const size = 170;
  return around(size, size, [
    place(dot(0, 0, 76, INK), 5, 6),
    dot(0, 0, 76, INK),
    dot(0, 0, 70, lighten(main, 0.35)),
    dot(0, 0, 58, main, { line: 5 }),
    clip(circle(0, 0, 56), [
      shape('M70-30V70H-50Z', dark, { opacity: 0.6 }),
      halftone([-60, -60, 120, 60], 10, (u, v) => 0.8 - v, light),
    ]),
    face,
  ]);
}
/** The coin as it turns: almost open to one side, or only its edge. */
function coinSide(turn) {
  const half = 13 + Math.abs(turn) * 22;
  const edge = d`M${-half} 0V-10Q${-half}-76 ${-13 * !turn}-76H${13 * !turn}Q${half}-76 ${half}-10V10Q${half} 76 ${13 * !turn} 76H${-13 * !turn}Q${-half} 76 ${-half} 10Z`;
  const ridges = Array.from({ length: 17 }, (_, i) => d`M-60 ${-72 + i * 9}h120`).join('');
  return around(
    170,
    170,
    place(shape(edge, INK, { line: 12 }), 4, 5),
    shape(edge, YELLOW, { line: 12 }),
    clip(edge, stroke(ridges, 4, '#B5620E')),
    turn && [
      oval(turn * 9, 0, 2 * half - 16, 152, '#FFE06A', { line: 5 }),
      oval(turn * 9, 0, 2 * half - 36, 116, TONES.gold.main, { line: 4 }),
    ],
  );
}

// ---- the boss

const WARNING = 'M0 0H60L36 60H-24Z';
function warningBand(width, text) {
  return picture(width, 96, [
    rect(0, 0, width, 96, INK),
    rect(0, 10, width, 76, RED),
    halftoneRows([0, 10, width, 76], 9, v => v * 0.8, '#8E0F45'),
    [0, 82].map(y =>
      clip(d`M0 ${y}H${width}v14H0Z`, [
        rect(0, y, width, 14, YELLOW),
        Array.from({ length: width / 48 + 1 }, (_, i) =>
          place(shape(WARNING, INK, { transform: 'scale(0.4)' }), i * 48, y - 4),
        ),
      ]),
    ),
    Array.from({ length: Math.floor(width / 380) }, (_, i) =>
      lettering(text, 190 + i * 380, 66, 50, PAPER, { line: 12, spacing: 6 }),
    ),
  ]);
}

const cutInPlate = ({ main, dark }) => {
  const path = polygon([
    [90, 0],
    [1136, 0],
    [1046, 260],
    [0, 260],
  ]);
  return picture(1136, 260, [
    clip(path, [
      rect(0, 0, 1136, 260, main),
      shape(rays(380, 130, 1000, 26), dark, { opacity: 0.6 }),
      halftoneRows([0, 120, 1136, 140], 14, v => v * 0.9, INK, { opacity: 0.35 }),
    ]),
    stroke('M90 4H1136M0 256H1046', 8),
    stroke('M88 14H1136M0 246H1048', 4, YELLOW),
  ]);
};

const speedCut = colour =>
  picture(
    1136,
    220,
    Array.from({ length: 26 }, (_, i) => {
      const y = ((i * 71) % 210) + 5;
      const x = (i * 173) % 700;
      return shape(d`M${x} ${y}L${x + 300 + ((i * 37) % 300)} ${y - 3}V${y + 3}Z`, i % 3 ? colour : PAPER);
    }),
  );

// ---- things that a fight leaves

const box = ({ main, dark, light }, open) =>
  around(
    150,
    150,
    open && [
      shape('M-40 2L-66-62L-30-44L-16-72L2-48L22-72L32-44L66-62L40 2Z', YELLOW, { line: 6 }),
      shape('M-28 2L-40-36L-18-26L0-46L18-26L40-36L28 2Z', PAPER),
    ],
    shape('M-46 0H46V58H-46Z', INK, { line: 12, transform: 'translate(4 5)' }),
    shape('M-46 0H46V58H-46Z', main, { line: 7 }),
    shape('M20 2H44V56H12Z', dark),
    stroke('M0 0V58', 14),
    stroke('M0 2V56', 6, YELLOW),
    open
      ? place([shape('M-30-8H30V8H-30Z', light, { line: 7 }), shape('M-5-8H5V8H-5Z', YELLOW)], 50, -34, { turn: 52 })
      : [
          shape('M-54-24H54V2H-54Z', light, { line: 7 }),
          shape('M-7-22H7V0H-7Z', YELLOW),
          shape('M0-26Q-44-26-34-50Q-14-58 0-26Q14-58 34-50Q44-26 0-26Z', YELLOW, { line: 6 }),
          dot(0, -28, 7, YELLOW, { line: 5 }),
        ],
  );

// ---- calls of the players: word, colour, sign
const EMOTES = {
  emo_01_img_chance01: ['チャンス', GOLD],
  emo_01_img_chance03: ['！', FIRE],
  emo_01_img_comeon: ['カモン！', FIRE],
  emo_01_img_finish: ['やりきった！', GOLD],
  emo_03_img_nice01: ['ナイス', GOLD],
  emo_03_img_nice02: ['！！', GOLD],
  emo_04_img_otu01: ['おつかれ', ICE],
  emo_04_img_otu02: ['さま！', ICE],
  emo_04_img_yoro01: ['よろしく', GOLD],
  emo_04_img_yoro02: ['！', GOLD],
  emo_img_sorry: ['ごめんね', ICE],
  emo_img_tanks01: ['ありがとう', GOLD],
  emo_img_tanks02: ['！', GOLD],
  emo_img_yabai01: ['ヤ', ICE],
  emo_img_yabai02: ['バ', ICE],
  emo_img_yabai03: ['い！', ICE],
};
const EMOTE_GROUNDS = { emo_01_base: TONES.red, emo_02_base: TONES.blue, emo_03_base: TONES.gold };

export const folder = 'Battle';

export function* hud() {
  yield ['label_vs', headline('VS', 150, FIRE)];

  for (const [faction, colour] of Object.entries(COLOUR_NAMES)) {
    const { tones } = FACTIONS[faction];
    yield [`embrem_l_${colour}`, around(320, 320, emblemArt(faction, 310))];
    yield [`coin_${colour}`, coin(emblemArt(faction, 92, { plain: true }), tones)];
  }
  yield ['coin_A', coin(lettering('先', 0, 26, 70, PAPER, { line: 14 }), TONES.gold)];
  yield [
    'coin_B',
    coin(lettering('後', 0, 26, 70, PAPER, { line: 14 }), { main: '#A9B6C8', dark: '#5F6E84', light: PAPER }),
  ];
  for (const [number, turn] of [
    ['01', -1],
    ['03', 0],
    ['05', 1],
  ])
    yield [`coin_side${number}`, coinSide(turn)];

  yield ['boss_warning', warningBand(1136, '危険')];
  yield ['boss_eff01', around(700, 700, shape(rays(0, 0, 348, 20), TONES.violet.main))];
  yield ['boss_text_base', cutInPlate({ main: INK, dark: '#2B2435' })];
  yield ['boss_text_boss', headline('BOSS', 130, FIRE)];
  yield ['eff_boss_kire_line01', speedCut(RED)];
  yield ['eff_boss_kire_line02', speedCut(YELLOW)];

  yield ['ko_k', headline('K', 190, FIRE)];
  yield ['ko_o', headline('O', 190, FIRE)];
  yield ['ko_dot', headline('.', 190, FIRE)];
  yield ['ko_boss00', headline('BOSS', 110, GOLD)];
  yield ['ko_boss01', headline('撃', 170, FIRE)];
  yield ['ko_boss02', headline('破', 170, FIRE)];
  yield ['combo', headline('COMBO', 60, GOLD)];
  yield ['Rating/perfect', headline('PERFECT!!', 110, GOLD)];
  yield ['Rating/nice', headline('NICE!', 46, ICE)];
  yield ['Rating/good', headline('GOOD!', 48, { 0: '#E9FFC0', 0.5: '#8BE36B', 1: '#0E9F7A' })];
  yield ['Rating/great', headline('GREAT!', 50, GOLD)];
  yield ['Rating/excellent', headline('EXCELLENT!!', 44, FIRE)];
  yield ['Rating/marvelous', headline('MARVELOUS!!', 44, { 0: '#FFE9FF', 0.45: '#FF9AD2', 0.55: '#C05BFF', 1: '#5A2FD0' })];
  yield ['label_standby', headline('順番待ち', 26, ICE)];
  yield ['label_action', headline('GO!', 44, FIRE)];
  yield ['label_cancel', headline('失敗…', 32, PAPER)];
  yield ['turn', headline('TURN', 40, PAPER, { rim: 0 })];
  yield ['thum_booty01', box(TONES.blue, false)];
  yield ['thum_booty02', box(TONES.gold, false)];

  for (const [name, { main, dark }] of Object.entries(EMOTE_GROUNDS)) {
    yield [
      name,
      around(220, 220, [
        place(shape(spiky(0, 0, 15, 102, 76), INK, { line: 8 }), 5, 6),
        shape(spiky(0, 0, 15, 102, 76), main, { line: 8 }),
        shape(spiky(0, 0, 15, 76, 56), dark, { opacity: 0.5 }),
      ]),
    ];
  }
  // Points to the one who calls
  for (const [name, tones] of [['emo_02_tip', TONES.blue], ['emo_03_tip', TONES.gold]]) {
    const path = 'M30-42L-40 30L42 20Z';
    yield [name, around(100, 84, [place(shape(path, INK, { line: 8 }), 5, 6), shape(path, tones.main, { line: 8 })])];
  }
  yield [
    'emo_img_ase',
    around(56, 72, shape('M0-30C8-12 22 0 22 14A22 20 0 0 1-22 14C-22 0-8-12 0-30Z', CYAN, { line: 6 })),
  ];
  yield ['emo_cb_label', call('チェイン！', 300, TONES.violet)];
  yield ['emo_cb_lbase', call('', 300, TONES.violet)];
  for (const [name, [text, fill]] of Object.entries(EMOTES)) yield [name, headline(text, 62, fill)];
  yield [
    'waiting',
    around(120, 120, [
      dot(0, 0, 50, mix(NIGHT, INK, 0.5), { line: 6 }),
      inkedSign('stopwatch', -32, -34, 64, PAPER, { line: 4 }),
    ]),
  ];
}
