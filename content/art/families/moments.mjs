// What takes the whole screen in a battle: openings, turns, cut-ins, ends.
// Grey ones are tinted in the program, with the colour of a faction.
import {
  CYAN,
  INK,
  PAPER,
  RED,
  TONES,
  YELLOW,
  clip,
  d,
  halftone,
  halftoneRows,
  layers,
  mix,
  picture,
  place,
  rect,
  shadow,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { FIRE, GOLD, ICE, RAGE, headline } from '../tools/headlines.mjs';
import { polygon, rays, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { DARK, plate, text } from '../battle/controls.mjs';
import { fire, focusLines, panel, splat, streaks } from '../battle/drama.mjs';

const WHITE = '#FFFFFF';

/** A piece of the screen, 1136 x 640, with whatever lies above and below it. */
const cut = (x, y, width, height, art, details) => picture(width, height, layers(art), details, [x, y]);
const half = ({ svg, width, height }, more) => picture(width / 2, height / 2, place(svg, 0, 0, { scale: 0.5 }), more);

// ---- two teams

const TOP = -106;
const TALL = 852;
/** The line between the two, from the upper to the lower edge. */
const seamAt = y => 648 - ((y + 20) * 160) / 680;
const SEAM = [seamAt(TOP), seamAt(TOP + TALL)];

function side(left) {
  const [x, width] = left ? [-232, 920] : [440, 928];
  const outline = left
    ? polygon([[x, TOP], [SEAM[0], TOP], [SEAM[1], TOP + TALL], [x, TOP + TALL]])
    : polygon([[x + width, TOP], [SEAM[0], TOP], [SEAM[1], TOP + TALL], [x + width, TOP + TALL]]);
  return cut(x, TOP, width, TALL, clip(outline, [
    rect(x, TOP, width, TALL, WHITE),
    focusLines(left ? 286 : 852, 250, 120, '#9C9C9C', { seed: left ? 4 : 3, count: 60, thick: 2.6 }),
    halftoneRows([x, 330, width, 430], 15, v => v * 0.95, '#5C5C5C', { opacity: 0.8 }),
  ]));
}
const seam = () => {
  const line = d`M${SEAM[0]} ${TOP - 20}L${SEAM[1]} ${TOP + TALL + 20}`;
  return cut(430, TOP, 270, TALL, [stroke(line, 40), stroke(line, 24, PAPER), stroke(line, 9, YELLOW)]);
};

const CARD = 'M30 0H176L146 190H0Z';
const CARD_BOX = [-14, -74, 210, 280];
const versusCard = {
  card: () => cut(...CARD_BOX, [
    shape(CARD, WHITE),
    clip(CARD, [shape(rays(88, 110, 220, 12), '#8A8A8A', { opacity: 0.55 }), halftoneRows([0, 100, 190, 90], 11, v => v, INK, { opacity: 0.4 })]),
  ]),
  card_ground: () => cut(...CARD_BOX, [shape(CARD, INK, { transform: 'translate(7 8)' }), shape(CARD, INK, { line: 8 })]),
  card_mask: () => cut(...CARD_BOX, shape('M-10-70H206L146 187H0Z', WHITE)),
  card_edge: () => cut(...CARD_BOX, stroke(CARD, 5, PAPER)),
};

const burstOf = (rim, core) => [
  shape(spiky(0, 0, 16, 228, 168, 4), INK, { line: 12, transform: 'translate(4 7) scale(1 0.74)' }),
  shape(spiky(0, 0, 16, 228, 168, 4), rim, { line: 11, transform: 'scale(1 0.74)' }),
  shape(spiky(0, 0, 16, 190, 142, 4), core, { transform: 'scale(1 0.74)' }),
];
const order = (word, tones) => cut(-8, -8, 196, 90, [plate(0, 0, 176, 62, tones, { drop: 7, line: 6 }), text(word, 90, 46, 42, PAPER, { line: 11 })]);
const condition = () => cut(280, 545, 592, 130, [
  plate(292, 572, 570, 84, TONES.yellow, { drop: 0, line: 6 }),
  plate(306, 553, 130, 38, TONES.red, { drop: 4, line: 4.5, dots: false }),
  text('勝利条件', 371, 579, 21, PAPER, { line: 5 }),
]);

/** A high fire that takes a colour; its foot stands near the lower edge. */
const FIRE_BOX = [-370, -540, 740, 640];
const FIRE_LOOK = { wide: 1.16, count: 5, line: 8, sparks: false };
const emblemFire = seed => half(cut(...FIRE_BOX, fire(0, 0, 470, ['#C4C4C4', '#E6E6E6', WHITE], { seed, ...FIRE_LOOK })));
/** Its heat, which keeps its colour. */
const fireHeat = () => half(cut(...FIRE_BOX, place(fire(0, 0, 440, [WHITE, '#FFFBEF', WHITE], { seed: 8, ...FIRE_LOOK, body: false }), 0, 0)));

// ---- a quest

const PAGE = 'M-40 134H540L452 486H-40Z';
const HEADER = 'M-40-120H880L852 92H-40Z';
function page() {
  return cut(-40, 124, 600, 384, [
    shadow(PAGE, 10, 7),
    shape(PAGE, PAPER),
    clip(PAGE, halftoneRows([-40, 300, 620, 200], 13, v => v * 0.6, '#E6D9B8')),
    stroke(PAGE, 7),
  ]);
}
const header = () => cut(-40, -114, 940, 224, [
  shape(HEADER, INK, { transform: 'translate(8 9)' }),
  shape(HEADER, RED, { line: 7 }),
  clip(HEADER, halftone([410, -40, 470, 140], 13, (u, v) => u * 0.9 - v * 0.7, '#FF7A5C')),
]);
const questGround = () => cut(0, TOP, 1136, TALL, [
  rect(0, TOP, 1136, TALL, '#6A6A6A'),
  focusLines(800, 290, 160, '#B4B4B4', { seed: 5, count: 70, thick: 2.6 }),
  halftoneRows([0, 320, 1140, 430], 15, v => v, INK, { opacity: 0.6 }),
]);

/** The sign of people without a faction. */
const gang = (icon, { main, dark, light }) => cut(-160, -160, 320, 320, [
  shape(spiky(0, 0, 12, 150, 126), INK, { line: 10, transform: 'translate(5 7)' }),
  shape(spiky(0, 0, 12, 150, 126), PAPER, { line: 10 }),
  shape(spiky(0, 0, 12, 132, 110), main, { line: 7 }),
  clip(spiky(0, 0, 12, 132, 110), [halftoneRows([-140, 10, 280, 130], 12, v => v * 0.8, dark), halftone([-140, -140, 280, 130], 12, (u, v) => 0.8 - v, light, { opacity: 0.6 })]),
  inkedSign(icon, -78, -80, 156, PAPER, { line: 7 }),
]);

// ---- turns and waves: bands that repeat to both sides

function band([main, beam, dots], high = 190) {
  const x = [10, 330];
  return picture(320, high, [
    rect(0, 0, 320, high, INK),
    rect(0, 12, 320, high - 24, main),
    clip(d`M0 12H320V${high - 12}H0Z`, [
      x.map(left => shape(d`M${left + 60} 0h70l-60 ${high}h-70Z`, beam, { opacity: 0.7 })),
      x.map(left => shape(d`M${left + 150} 0h24l-60 ${high}h-24Z`, beam, { opacity: 0.7 })),
      halftoneRows([0, high * 0.5, 330, high * 0.5], 16, v => v * 0.8, dots),
    ]),
    rect(0, 8, 320, 6, YELLOW),
    rect(0, high - 14, 320, 6, YELLOW),
  ], { tile: 'x' });
}
const BANDS = {
  band_ours: ['#0FA7D6', '#3FD6F5', '#0A5F8C'],
  band_rivals: ['#FF7A14', '#FFA544', '#B5420A'],
  band_foes: ['#E7183C', '#FF4A4A', '#8C0E3A'],
  band_wave: ['#6A35D6', '#8F5CF5', '#34177E'],
};
/** Sweeps over the screen while the board behind it changes. */
const wipe = () => {
  const slash = 'M180 0H520L340 852H0Z';
  return picture(520, 852, [shape(slash, INK), shape('M150 0H176L-4 852H-30Z', YELLOW), shape('M344 852H370L550 0H524Z', YELLOW), shape('M116 0H134L-46 852H-64Z', RED)], { borders: [240, 0, 240, 0] });
};
const gauge = (fill, line) => cut(-6, -6, 512, 42, [line && shape('M8 0H500L492 26H0Z', INK, { line: 12, transform: 'translate(2 3)' }), shape('M8 0H500L492 26H0Z', fill, line ? { line: 8 } : {})]);
const mark = (icon, colour) => cut(-44, -44, 92, 92, [shape(spiky(0, 0, 11, 40, 30), INK, { line: 6, transform: 'translate(3 4)' }), shape(spiky(0, 0, 11, 40, 30), colour, { line: 6 }), inkedSign(icon, -22, -23, 44, PAPER, { line: 3 })]);

// ---- cut-ins

const lean = (left, right, up, down) =>
  polygon([
    [left + (640 - up) / 4, up],
    [right + (640 - up) / 4, up],
    [right + (640 - down) / 4, down],
    [left + (640 - down) / 4, down],
  ]);
// Panel, its place on the screen, its colours, where its lines run to
const PANELS = {
  red: [lean(-40, 286, 36, 604), [-50, 16, 510, 610], { main: '#FF4A78', dark: '#B3103F', light: '#FFC0CE' }, [250, 260], { seed: 4 }],
  blue: [lean(638, 976, 36, 604), [628, 16, 520, 610], { main: '#2E9BFF', dark: '#0E4FA8', light: '#C4ECFF' }, [880, 260], { seed: 8 }],
  yellow: [lean(272, 652, -14, 654), [250, -36, 590, 712], { main: YELLOW, dark: '#F08A00', light: '#FFF9D0' }, [562, 280], { seed: 6, line: 10 }],
};
const ribbon = (path, ground, art, edges) => [shape(path, INK, { line: 26 }), clip(path, [rect(-400, -20, 2000, 700, ground), art]), stroke(edges, 7, YELLOW)];

const burstBand = () => cut(-182, 380, 1500, 250, ribbon('M-240 494L1376 408V534L-240 620Z', '#5A22C8', [
  halftoneRows([-240, 410, 1620, 200], 13, v => 0.2 + v * 0.7, '#2A0F70'),
  streaks(9, 36, { x: -240, y: 470, width: 1600, height: 150, slope: 0.0527, colours: ['#D58BFF', '#8A4FF0'], thick: 6 }),
], 'M-240 494L1376 408M-240 620L1376 534'));

const SLASH = 'M-240 263L1376 35V455L-240 615Z';
const rageBand = () => cut(-182, 20, 1500, 600, [
  shape(SLASH, INK, { line: 26 }),
  shape(SLASH, WHITE, { line: 9, ink: WHITE }),
  clip(SLASH, [
    rect(-240, 0, 1640, 640, '#E2E2E2'),
    focusLines(400, 300, 190, '#7A7A7A', { seed: 9, count: 64, thick: 2.6 }),
    halftoneRows([-240, 320, 1620, 300], 15, v => v, INK, { opacity: 0.55 }),
    halftone([500, 60, 820, 240], 15, (u, v) => u * 0.9 - v * 0.7, WHITE, { opacity: 0.7 }),
    streaks(3, 46, { x: -240, width: 1600, slope: 0.13, y: 120, height: 620, colours: [WHITE, '#C8C8C8'], thick: 7, long: 560 }),
  ]),
]);
const VEIN = 'M-8-44Q-4-16-40-12M8-44Q4-16 40-12M-8 44Q-4 16-40 12M8 44Q4 16 40 12';
/** What flies over the band, in its own colours. */
const rageStreaks = () => half(cut(-182, 20, 1500, 600, clip(SLASH, [
  halftone([500, 60, 820, 240], 15, (u, v) => u * 0.9 - v * 0.7, '#D58BFF', { opacity: 0.6 }),
  streaks(3, 40, { x: -240, width: 1600, slope: 0.13, y: 120, height: 620, colours: [PAPER, '#D58BFF', YELLOW], thick: 7, long: 560 }),
])));
/** Half as large as it is shown. */
const rageFire = seed => half(cut(-720, -880, 1440, 1040, fire(0, 0, 760, ['#E71858', '#FF8A1F', '#FFE06A'], { seed, wide: 1.3, line: 10, count: 7, sparks: false })));
const focus = () => half(cut(0, TOP, 1136, TALL, focusLines(568, 320, 300, WHITE, { seed: 5, count: 80, thick: 1.3 })));

// ---- ends

const CLEAR = 'M-240 162L1376 74V344L-240 432Z';
const clearBand = () => cut(-182, 50, 1500, 410, ribbon(CLEAR, RED, [
  shape(rays(568, 250, 1200, 26, { start: 3, share: 0.45 }), '#FF5A1F'),
  halftoneRows([-240, 250, 1620, 180], 14, v => v, '#8E0F45', { opacity: 0.8 }),
], 'M-240 162L1376 74M-240 432L1376 344'));
const OVER = 'M-240 199L1376 133V283L-240 349Z';
const overBand = () => cut(-182, 110, 1500, 260, [shape(OVER, INK), stroke('M-240 199L1376 133M-240 349L1376 283', 8, '#B80F2E')]);
const glint = colour => cut(-38, -38, 76, 76, shape(spiky(0, 0, 4, 30, 8), colour, { line: 4 }));

// ---- signs

/** A panel at the right edge. */
function sidePanel(width, height, { main, dark }, head) {
  const body = d`M${height * 0.25} 0H${width + 40}V${height}H0Z`;
  return cut(-10, -10, width + 30, height + 30, [
    shadow(body, 8, 7),
    shape(body, main),
    clip(body, [
      focusLines(width / 2, height * 0.6, 60, dark, { seed: 5, count: 40, thick: 2.6, more: { opacity: 0.6 } }),
      halftoneRows([0, height * 0.5, width + 40, height * 0.5], 13, v => v * 0.8, mix(dark, INK, 0.4), { opacity: 0.6 }),
      head && [rect(0, 0, width + 40, head, YELLOW), rect(0, head, width + 40, 6, INK)],
    ]),
    stroke(body, 7),
  ]);
}
const value = () => cut(-4, -4, 232, 56, [plate(0, 0, 216, 42, TONES.paper, { drop: 4, line: 5, dots: false })]);

export const folder = 'Battle/Moments';

export function* moments() {
  // two teams meet
  yield ['side_left', side(true)];
  yield ['side_right', side(false)];
  yield ['seam', seam()];
  for (const [name, art] of Object.entries(versusCard)) yield [name, art()];
  for (const [i, seed] of [8, 3, 17].entries()) yield [`fire_${i + 1}`, emblemFire(seed)];
  yield ['fire_heat', fireHeat()];
  yield ['vs_burst', cut(-250, -190, 510, 390, burstOf(YELLOW, PAPER))];
  yield ['vs', headline('VS', 168, FIRE)];
  yield ['name', cut(-8, -6, 372, 64, plate(0, 0, 352, 44, DARK, { drop: 5, line: 5 }))];
  yield ['first', order('先攻', TONES.yellow)];
  yield ['second', order('後攻', DARK)];
  yield ['condition', condition()];
  yield ['condition_text', cut(-286, -34, 572, 68, [text('先に３人ノックアウトで勝ち！', 0, 3, 28, INK), text('全ターン終了なら、倒した数、同じならスコアで決着', 0, 28, 18, RED)])];
  yield ['challenge', cut(-110, -90, 224, 184, [place([shape(spiky(0, 0, 15, 96, 72), INK, { line: 8, transform: 'translate(4 6)' }), shape(spiky(0, 0, 15, 96, 72), RED, { line: 8 })], 0, 0, { scale: 0.9 }), text('挑戦', 0, 18, 52, PAPER, { line: 13 })])];

  // a quest
  yield ['quest_ground', questGround()];
  yield ['quest_page', page()];
  yield ['quest_header', header()];
  yield ['quest_foe', cut(630, 534, 560, 100, plate(640, 544, 580, 72, DARK, { drop: 7, line: 6 }))];
  yield ['quest_go', cut(60, 510, 450, 104, plate(70, 520, 420, 74, TONES.yellow, { drop: 7, line: 6 }))];
  yield ['ink', half(cut(-220, -210, 440, 420, splat(0, 0, 170, WHITE, 5)))];

  yield ['gang', gang('crowned-skull', TONES.violet)];
  yield ['gang_neutral', gang('fist', TONES.orange)];

  // turns and waves
  for (const [name, tones] of Object.entries(BANDS)) yield [name, band(tones)];
  yield ['turn_team', headline('味方のターン', 86, ICE)];
  yield ['turn_enemy', headline('敵のターン', 86, GOLD)];
  for (const [name, word] of Object.entries({ first: '先攻のターン', second: '後攻のターン' })) {
    yield [`turn_${name}_ours`, headline(word, 86, ICE)];
    yield [`turn_${name}_rivals`, headline(word, 86, GOLD)];
  }
  yield ['turn_last', headline('ラストターン！', 46, FIRE)];
  yield ['wave', headline('WAVE', 92, GOLD)];
  yield ['wipe', wipe()];
  yield ['gauge_ground', gauge('#2B1A52', true)];
  yield ['gauge', gauge(YELLOW)];
  yield ['mark_boss', mark('crowned-skull', RED)];
  yield ['mark_goal', mark('finish-line', '#0FA7D6')];

  // bursts
  for (const [name, [path, box, tones, point, more]] of Object.entries(PANELS)) {
    yield [`panel_${name}`, cut(...box, panel(path, tones, point, '', more))];
    yield [`panel_${name}_mask`, half(cut(...box, shape(path, WHITE)))];
    yield [`panel_${name}_edge`, cut(...box, [stroke(path, (more.line ?? 7) + 5), stroke(path, more.line ?? 7, PAPER)])];
  }
  yield ['burst_band', burstBand()];
  yield ['burst_text', headline('チェインバースト!!', 116, GOLD, { spacing: -2 })];

  // a boss loses his temper
  yield ['rage_band', rageBand()];
  yield ['rage_streaks', rageStreaks()];
  for (const [i, seed] of [8, 13, 21].entries()) yield [`rage_fire_${i + 1}`, rageFire(seed)];
  yield ['rage_vein', cut(-66, -66, 132, 132, [stroke(VEIN, 30), stroke(VEIN, 15, '#FF2A3C')])];
  yield ['rage_text', headline('ブチギレ', 136, RAGE, { line: 17, rim: 10 })];
  yield ['focus', focus()];

  // ends
  yield ['clear_band', clearBand()];
  yield ['clear', headline('クリア!', 246, GOLD, { line: 26, rim: 15 })];
  yield ['over_band', overBand()];
  yield ['over', headline('ゲームオーバー', 146, { 0: '#FFFFFF', 0.48: '#BFD2F0', 0.52: '#7C98CC', 1: '#34509A' })];
  yield ['over_light', half(cut(230, -20, 676, 700, shape('M380-20H756L900 680H236Z', '#8FB7E8', { opacity: 0.24 })))];
  yield ['glint_yellow', glint(YELLOW)];
  yield ['glint_paper', glint(PAPER)];

  // the last seconds
  for (let i = 1; i <= 5; i++) yield [`count_${i}`, headline(String(i), 130, WHITE, { rim: 0 })];
  yield ['ten', headline('あと10秒！', 66, WHITE, { rim: 0 })];
  yield ['ten_ground', cut(0, 0, 760, 112, [shape('M40 0H760L720 112H0Z', INK, { opacity: 0.82 }), stroke('M44 8H740M20 104H716', 5, CYAN)])];

  yield ['go_flash', cut(-4, -3, 184, 60, shape('M11.5 0H170L158.5 46H0Z', WHITE, { line: 5, ink: WHITE }))];

  // panels of battles between players
  yield ['place', sidePanel(520, 168, { main: '#0FA7D6', dark: '#0A5F8C' }, 58)];
  yield ['handicap', sidePanel(470, 330, { main: '#7A45E0', dark: '#3C1F86' }, 58)];
  yield ['handicap_value', value()];
  yield ['warning', cut(-10, -10, 700, 96, [plate(0, 0, 670, 66, TONES.red, { drop: 7, line: 6 })])];
}
