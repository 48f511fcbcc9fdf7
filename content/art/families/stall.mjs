// Rena's stall and her shows: doors and counter, the prize shelf, lights, bursts, words, the yard with the board.
import { INK, PAPER, RED, TONES, YELLOW, blend, clip, d, dice, halftone, halftoneRows, picture, place, rect, shadow, shape, stroke } from '../tools/ink.mjs';
import { FIRE, GOLD, ICE, headline } from '../tools/headlines.mjs';
import { metal } from '../tools/rarity.mjs';
import { circle, onCircle, polygon, rays, roundBox, slanted, spiky } from '../tools/shapes.mjs';
import { glint, lamps, left, plate, starAt, text } from '../tools/show.mjs';
import { MAGENTA, RAINBOW, RINGS, boardArt, cardBackArt, dartArt, outline, packArt, ringPiece } from './gacha.mjs';

const centred = (width, height, art, details) => picture(width, height, art, details, [-width / 2, -height / 2]);
const cardAt = (x, y, scale, turn) => place([shape(outline(), INK, { transform: 'translate(5 6)' }), shape(outline(), INK, { line: 4 }), cardBackArt()].map(part => place(part, -64, -81)), x, y, { scale, turn });

// ---- the stall

/** A way in: a leaning window with its game, the name below. */
function door(tones, art, name) {
  const path = slanted(8, 30, 372, 196, 40);
  return picture(430, 250, [
    shadow(path, 9, 7), shape(path, tones.main),
    clip(path, [shape(rays(258, 120, 420, 18, { share: 0.5 }), tones.dark), halftoneRows([8, 120, 390, 110], 13, v => v, INK, { opacity: 0.45 })]),
    stroke(path, 7), art, left(name, 44, 198, 46, PAPER, { line: 12 }),
  ]);
}
const counter = () => [
  shape('M-10 6H1166V32H-10Z', '#F5A81C', { line: 6 }), rect(-10, 9, 1176, 6, '#FFE58A'),
  rect(0, 35, 1156, 60, MAGENTA.dark), Array.from({ length: 19 }, (_, i) => rect(i * 62 - 4, 35, 31, 60, MAGENTA.main)),
  Array.from({ length: 24 }, (_, i) => shape(`M${i * 50 - 10} 32h50q-4 24 -25 24t-25 -24Z`, YELLOW, { line: 4.5 })),
  halftoneRows([0, 56, 1160, 40], 12, v => v * 0.9, INK, { opacity: 0.4 }),
];
const awning = () => Array.from({ length: 17 }, (_, i) => shape(d`M${i * 68} 0h68v22q0 16 -34 16t-34 -16Z`, i % 2 ? PAPER : RED, { line: 5 }));
const priceField = () => {
  const path = slanted(5, 5, 110, 54, 13);
  return picture(124, 68, [shape(path, INK, { transform: 'translate(3 4)' }), shape(path, PAPER, { line: 5 })], { borders: [24, 0, 24, 0] });
};
const note = tones => { const path = slanted(5, 5, 90, 36, 9); return picture(104, 50, [shadow(path, 4, 5), shape(path, tones.main, { line: 5 })], { borders: [22, 0, 26, 0] }); };

// ---- the prize shelf

function shelf(height, boards) {
  const inner = roundBox(20, 20, 992, height - 28, 8);
  return picture(1050, height + 24, [
    shadow(roundBox(6, 6, 1020, height, 16), 8, 8), shape(roundBox(6, 6, 1020, height, 16), '#F5A81C', { line: 8 }), shape(inner, '#43203C', { line: 6 }),
    clip(inner, [
      Array.from({ length: 17 }, (_, i) => rect(20 + i * 62, 20, 31, height, '#512848')),
      shape(rays(188, 116, 1000, 24, { share: 0.5 }), '#FFD21F', { opacity: 0.1 }),
      halftoneRows([20, height - 90, 1000, 90], 12, v => v, INK, { opacity: 0.5 }),
      boards.map(y => [rect(20, y, 992, 20, '#F5A81C'), rect(20, y, 992, 5, '#FFE58A'), rect(20, y + 16, 992, 8, INK, { opacity: 0.7 })]),
    ]),
    stroke(inner, 6), lamps(40, 13, 25, 39.7, { r: 5 }), lamps(40, height - 1, 25, 39.7, { r: 5, step: 1 }),
  ]);
}
const RIM = { 0: '#FF5A9E', 0.28: '#FFD84A', 0.52: '#6CF0B0', 0.76: '#4CC3FF', 1: '#B86BFF' };
function glow(kind) {
  const rim = blend(RIM, 'across');
  const fill = { normal: '#FFFBEF', gold: YELLOW, rainbow: rim.fill }[kind];
  const tips = { normal: 16, gold: 16, rainbow: 20 }[kind];
  return centred(400, 400, [rim.svg, shape(spiky(7, 9, tips, 186, 132), INK, { line: 8 }), shape(spiky(0, 0, tips, 186, 132), fill, { line: 8 }), shape(spiky(0, 0, tips, 156, 118, -84), '#FFFFFF', { opacity: kind === 'normal' ? 0.5 : 0.75 })]);
}
const fresh = () => picture(108, 62, place([plate(-46, -19, 92, 38, TONES.red, { drop: 5, line: 5 }), text('NEW', 0, 10, 28, PAPER, { line: 6 })], 52, 30, { turn: -8 }));
const toBox = () => picture(136, 46, [plate(6, 6, 118, 30, TONES.violet, { drop: 3, line: 4 }), text('BOXへ', 66, 28, 18, PAPER, { font: 'small', line: 4 })]);

// ---- odds and contents

function metalPlate(rarity) {
  const band = metal(rarity);
  const path = slanted(5, 5, 150, 42);
  return picture(164, 56, [band.svg, shape(path, band.fill, { line: 5 }), starAt(60, 26, 14), text(String(rarity), 104, 39, 33, INK)]);
}
function share(rarity) {
  const band = metal(rarity);
  const frame = roundBox(4, 4, 126, 172, 12);
  return picture(136, 182, [
    band.svg, shape(frame, '#FFFFFF', { line: 5 }),
    clip(roundBox(6, 6, 122, 168, 10), [rect(4, 4, 130, 92, band.fill), rect(4, 94, 130, 5, INK)]),
    starAt(44, 52, 25), text(String(rarity), 88, 72, 56, INK),
  ]);
}

// ---- light

const full = (art, colour) => picture(1300, 900, [colour && rect(0, 0, 1300, 900, colour), art]);
const lines = (x, y, free, count, seed, colour, wide) => {
  const roll = dice(seed);
  return shape(Array.from({ length: count }, (_, i) => {
    const a = ((i + roll() * 0.8) * 2 * Math.PI) / count;
    const near = free * (0.85 + roll() * 0.5);
    const w = (wide * (0.4 + roll())) / 900;
    return polygon([[x + Math.cos(a) * near * 1.35, y + Math.sin(a) * near], [x + Math.cos(a - w) * 1200, y + Math.sin(a - w) * 1200], [x + Math.cos(a + w) * 1200, y + Math.sin(a + w) * 1200]]);
  }).join(''), colour);
};
const rainbowRays = () => [
  rect(0, 0, 1300, 900, '#0D0718'),
  RAINBOW.map((colour, i) => shape(rays(650, 450, 1100, 4, { start: -90 + i * 18, share: 0.13 }), colour)),
  halftone([0, 0, 1300, 900], 20, (u, v) => Math.max(0, Math.hypot((u - 0.5) * 1.5, v - 0.5) - 0.4) * 1.6, '#0D0718'),
];
const violet = () => [
  rect(0, 0, 1300, 900, '#3C1F86'), shape(rays(838, 392, 1300, 24, { share: 0.5 }), '#4E2AA8'),
  halftone([0, 0, 1300, 900], 20, (u, v) => Math.max(0, Math.hypot((u - 0.62) * 1.5, v - 0.45) - 0.36) * 1.3, '#140A2E'),
];
const throwing = () => [
  rect(0, 0, 1300, 900, '#F57A18'), shape(rays(960, 412, 1500, 30, { share: 0.5 }), '#FFB11F'),
  halftone([0, 0, 1300, 900], 20, (u, v) => Math.max(0, 0.95 - u * 1.5), '#C2245E'), lines(960, 412, 400, 60, 5, INK, 26),
];
const burst = (outer, inner, tips, fill) => centred(2 * outer + 40, 2 * outer + 40, [shape(spiky(8, 10, tips, outer, inner), INK, { line: 8 }), shape(spiky(0, 0, tips, outer, inner), fill, { line: 8 }), shape(spiky(0, 0, tips, outer * 0.86, inner * 0.9, -82), '#FFFFFF')]);
function openBackground(kind) {
  const rim = blend(RIM, 'across');
  return centred(600, 600, [
    rim.svg, shape(spiky(8, 10, 22, 272, 204), INK, { line: 8 }),
    shape(spiky(0, 0, 22, 272, 204), { white: '#DDE8F6', gold: YELLOW, rainbow: rim.fill }[kind], { line: 8 }),
    shape(spiky(0, 0, 22, 236, 184, -82), kind === 'white' ? '#FFFFFF' : '#FFF6C8'),
  ]);
}
const ray = () => picture(140, 900, shape('M70 900L0 0H140Z', '#FFFFFF'));
const cone = () => picture(760, 620, [shape('M312 0H448L704 610H56Z', '#FFF1C0', { opacity: 0.3 }), shape('M340 0H420L584 610H176Z', '#FFF6D8', { opacity: 0.4 })]);
const table = () => picture(960, 230, [
  shape('M10 122a470 104 0 1 0 940 0a470 104 0 1 0-940 0', INK), shape('M18 110a462 100 0 1 0 924 0a462 100 0 1 0-924 0', '#F5A81C', { line: 6 }),
  shape('M40 106a440 90 0 1 0 880 0a440 90 0 1 0-880 0', '#3C1F86', { line: 6 }), shape('M180 100a300 58 0 1 0 600 0a300 58 0 1 0-600 0', '#7A45E0'), shape('M270 98a210 38 0 1 0 420 0a210 38 0 1 0-420 0', '#B88BFF'),
]);
const shineBand = () => picture(90, 420, shape('M50 0H90L40 420H0Z', '#FFFFFF', { opacity: 0.85 }));
const splash = seed => { const roll = dice(seed); return centred(420, 420, Array.from({ length: 18 }, (_, i) => { const a = i * 20 + roll() * 12; const r = 90 + roll() * 100; const [c, s] = [Math.cos((a * Math.PI) / 180), Math.sin((a * Math.PI) / 180)]; const path = d`M${c * r} ${s * r}L${c * (r + 20 + roll() * 50)} ${s * (r + 20 + roll() * 50)}`; return [stroke(path, 13), stroke(path, 6, i % 3 ? PAPER : YELLOW)]; })); };

// ---- the cut-in and its words

const BAND = 'M-20 128L1196 30V466L-20 596Z';
const band = () => picture(1176, 640, [
  shape('M-20 96L1196 -4V22L-20 122ZM-20 612L1196 482V512L-20 634Z', YELLOW, { line: 5 }), shape(BAND, INK, { line: 14 }), shape(BAND, MAGENTA.main),
  clip(BAND, [
    shape(rays(400, 300, 1100, 24, { share: 0.5 }), MAGENTA.dark), halftoneRows([0, 330, 1190, 280], 16, v => v * 1.1, '#3C1F86', { opacity: 0.9 }),
    halftone([800, 30, 376, 260], 16, (u, v) => Math.max(0, Math.min(0.9, u * 1.1 - v * 0.8)), MAGENTA.light, { opacity: 0.8 }), lines(400, 300, 330, 34, 6, PAPER, 12),
  ]),
  stroke('M-20 128L1196 30M-20 596L1196 466', 9, PAPER),
]);
const WORDS = { nice: ['ナイス！', PAPER], good: ['グッド！', ICE], great: ['グレート！', FIRE], marvellous: ['マーベラス！', GOLD] };
const SHOUTS = { pull: ['引っぱれ！', GOLD], release: ['はなせ！', FIRE], land: ['ドン！', PAPER], tear: ['ビリッ！', FIRE], fly: ['ビュン！', PAPER], title: ['夜の矢場', GOLD], play: ['PLAY', PAPER] };

// ---- the yard

const cloth = () => picture(530, 430, [shape('M8 8H508V412H8Z', '#2A1248', { line: 6 }), Array.from({ length: 9 }, (_, i) => rect(20 + i * 56, 12, 26, 392, '#34185A'))]);
const floor = () => picture(1300, 236, [
  shape('M0 230L474 10H826L1300 230Z', '#5A2A4A', { line: 6 }), [0.12, 0.24, 0.36, 0.5, 0.64, 0.76, 0.88].map(t => stroke(d`M${474 + t * 352} 10L${t * 1300} 230`, 4, '#3A1430')),
  shape('M0 230L474 10H522L200 230ZM1300 230L826 10H778L1100 230Z', INK, { opacity: 0.35 }),
]);
const curtain = () => picture(170, 460, place([
  shape('M-330-10H-210Q-222 240-262 300Q-238 340-244 424H-330Z', '#7C1140', { line: 6 }), shape('M-330-10H-300V424H-330ZM-274-10H-250Q-258 230-286 296L-292 300Q-270 200-274-10Z', '#C2245E'),
  shape('M-336 288L-250 306L-254 326L-336 310Z', YELLOW, { line: 5 }),
], 344, 20));
const arrow = () => picture(144, 168, place([shadow('M-30-70H30V6H62L0 78L-62 6H-30Z', 7), shape('M-30-70H30V6H62L0 78L-62 6H-30Z', YELLOW, { line: 7 }), shape('M-14-54H2V14H-14Z', PAPER)], 68, 78));
/** The lit piece of the sector that points to the upper right; the program turns it. */
const lit = ring => centred(850, 850, ring < 5
  ? [shape(ringPiece(-54, ring), INK, { line: 18 }), shape(ringPiece(-54, ring), '#FFF6C8', { line: 10, ink: YELLOW })]
  : [shape(circle(0, 0, RINGS[4]), INK, { line: 22 }), shape(circle(0, 0, RINGS[4]), '#FFF6C8', { line: 12, ink: YELLOW })]);
/** Everything but that sector. */
const dim = () => centred(850, 850, shape([18, 90, 162, -126].flatMap(angle => [1, 2, 3, 4].map(ring => ringPiece(angle, ring))).join(''), '#140A24', { opacity: 0.66, line: 4, ink: '#140A24' }));
const sectorLight = () => centred(850, 850, shape(d`M0 0L${onCircle(0, 0, RINGS[0], -78)}A${RINGS[0]} ${RINGS[0]} 0 0 1 ${onCircle(0, 0, RINGS[0], -38)}Z`, '#FFF6C8', { opacity: 0.45 }));
const streak = seed => { const roll = dice(seed); let [x, y] = [20, 20]; const points = [[x, y]]; for (let i = 0; i < 6; i++) points.push([x += 44 + roll() * 30, y += 8 + roll() * 44]); const path = 'M' + points.map(p => p.map(v => v.toFixed(1)).join(' ')).join('L'); return picture(480, 340, [stroke(path, 34), stroke(path, 20, YELLOW), stroke(path, 8, '#FFFFFF')]); };

export const folder = 'Gacha';
export function* stall() {
  yield ['door_card', door(MAGENTA, [cardAt(196, 116, 0.84, -16), cardAt(336, 108, 0.84, 14), place(packArt(), 266, 126, { scale: 0.5, turn: 2 })], 'カード')];
  yield ['door_gear', door(TONES.blue, [place(boardArt(), 252, 116, { scale: 0.3 }), place(dartArt(), 270, 108, { scale: 0.56, turn: 152 })], 'ギア')];
  yield ['counter', picture(1156, 96, counter())];
  yield ['awning', picture(1156, 44, awning())];
  yield ['price', priceField()];
  yield ['note', note(TONES.red)];
  yield ['shelf', shelf(366, [192, 338])];
  yield ['shelf_cards', shelf(278, [250])];
  for (const kind of ['normal', 'gold', 'rainbow']) yield [`glow_${kind}`, glow(kind)];
  yield ['new', fresh()];
  yield ['to_box', toBox()];
  for (const rarity of [1, 2, 3, 4, 5]) yield [`Rarity/${rarity}`, { ...metalPlate(rarity), sheet: true }];
  for (const rarity of [1, 2, 3, 4, 5]) yield [`Share/${rarity}`, { ...share(rarity), sheet: true }];
  yield ['rays_rainbow', full(rainbowRays())];
  yield ['rays_violet', full(violet())];
  yield ['rays_throw', full(throwing())];
  for (const kind of ['white', 'gold', 'rainbow']) yield [`open_${kind}`, openBackground(kind)];
  yield ['burst', burst(260, 190, 20, YELLOW)];
  yield ['ray', ray()];
  yield ['cone', cone()];
  yield ['table', table()];
  yield ['shine', shineBand()];
  for (const seed of [1, 2, 3]) yield [`splash_${seed}`, splash(seed)];
  yield ['glint', centred(100, 100, glint(0, 0, 44))];
  yield ['cutin', band()];
  for (const [name, [words, fill]] of Object.entries(WORDS)) yield [`Words/${name}`, headline(words, 112, fill, { line: 16, rim: 10, drop: 10 })];
  for (const [name, [words, fill]] of Object.entries(SHOUTS)) yield [`Words/${name}`, headline(words, 86, fill, { line: 12, rim: 7, drop: 8 })];
  yield ['cloth', cloth()];
  yield ['floor', floor()];
  yield ['curtain', curtain()];
  yield ['arrow', arrow()];
  for (const ring of [1, 2, 3, 4, 5]) yield [`ring_${ring}`, lit(ring)];
  yield ['dim', dim()];
  yield ['sector', sectorLight()];
  for (const seed of [1, 2, 3]) yield [`streak_${seed}`, streak(seed)];
}
