// Parts of the present box, the settings, the shop, the challenges and the help. Words and goods come from the program.
import {
  INK, PAPER, RED, TONES, YELLOW, brightness, clip, d, halftone, halftoneRows, layers, mix, picture, place, rect, shadow, shape, stroke,
} from '../tools/ink.mjs';
import { circle, rays, roundBox, slanted, spiky } from '../tools/shapes.mjs';
import { headline } from '../tools/headlines.mjs';
import { plate } from '../tools/show.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { emblemArt } from '../people/emblems.mjs';
import { WARDROBE } from '../people/wardrobe.mjs';
import { figureArt } from './figures.mjs';
import { garmentIcon } from './gear.mjs';
import { THINGS, soul } from './items.mjs';
import { shop } from './shop.mjs';

export const folder = 'Stalls';

/** Room for the outline and the shadow of art that starts at 0, 0. */
const framed = (width, height, art, details) => picture(width + 20, height + 20, place(art, 8, 8), details);
const around = (width, height, ...art) => picture(width, height, place(art, width / 2, height / 2));

// ---- presents

function presentBox() {
  const body = roundBox(0, 0, 1072, 560, 18);
  return [
    shadow(body, 8, 6), shape(body, '#8E1F3A'),
    clip(body, [Array.from({ length: 22 }, (_, i) => shape(d`M${i * 66 - 60} -10h26L${i * 66 - 174} 570h-26Z`, '#A32746')), rect(0, 470, 1072, 100, '#8E1F3A'), rect(0, 468, 1072, 6, INK)]),
    stroke(roundBox(10, 10, 1052, 540, 10), 2.5, '#C2506A'), stroke(body, 6),
  ];
}
function tile(on) {
  const path = roundBox(0, 0, 114, 114, 12);
  return [
    shadow(path, 4), shape(path, on ? RED : '#EFE6CF'), on && clip(path, shape(rays(57, 48, 120, 12), '#FF5A7E')),
    clip(path, shape('M0 84h114v34h-114Z', on ? RED : INK)), stroke(path, 5),
  ];
}
const fingers = () => [0, 1, 2, 3].map(i => shape(roundBox(i * 12, 0, 13, 30, 6), '#F7D3AE', { line: 4 }));

/** What the box can hold, by the number of its kind. */
const KINDS = {
  1: THINGS.coin, 2: THINGS.stone, 3: THINGS.gacha_ticket, 4: () => garmentIcon('tops', WARDROBE.tops.bomber), 5: THINGS.skill_single, 6: THINGS.ruby, 8: () => soul('common'),
  9: THINGS.fever, 10: THINGS.training_manual, 12: THINGS.recovery, 13: THINGS.star_piece,
};
const small = pic => picture(80, 80, place(pic.svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), 0, 0, { scale: 80 / pic.width }));

// ---- the radio

const tuner = () => [
  shape(roundBox(0, 0, 628, 58, 8), '#1B1230', { line: 5 }),
  Array.from({ length: 47 }, (_, i) => stroke(d`M${32 + i * 12} 46v${i % 5 ? -7 : -14}`, 2.5, i % 5 ? '#8C7DA8' : PAPER)),
];
const FADERS = [['musical-notes', TONES.orange], ['punch-blast', TONES.red], ['talk', TONES.blue]];
const fader = ([icon, tones]) => [
  shape(roundBox(0, 0, 680, 82, 12), PAPER, { line: 5 }),
  shape(roundBox(14, 14, 54, 54, 10), tones.main, { line: 4 }), sign(icon, 22, 22, 38, PAPER),
  stroke(Array.from({ length: 11 }, (_, n) => d`M${204 + 34.2 * n} 58v${n % 5 ? 6 : 11}`).join(''), 3, '#A08A5C'),
  shape(roundBox(196, 29, 358, 18, 9), INK),
];
const knob = () => [[4, 4, INK], [0, 0, YELLOW]].map(([x, y, fill]) => shape(slanted(x, y, 34, 48, 8), fill, { line: 5 })).concat(stroke('M19 14l-4 20', 4));
const soundSwitch = on => [shape(roundBox(0, 0, 200, 50, 25), INK), shape(roundBox(on ? 102 : 5, 5, 93, 40, 20), on ? YELLOW : '#C9C4DC', { line: 4 })];

function option(width, on) {
  const high = 128;
  const path = slanted(0, 0, width, high, 22);
  const wide = width < 300 ? 132 : 152;
  return [
    !on && shadow(path, 5), on && [shape(path, RED, { line: 15, ink: INK }), shape(path, RED, { line: 9, ink: YELLOW })],
    shape(path, on ? '#FFF1A6' : PAPER),
    clip(d`M22 0H${wide}l-22 ${high}H0Z`, [rect(0, 0, 160, high, on ? '#7A45E0' : '#4A3F6E'), halftone([0, 50, 170, 90], 10, (u, v) => v * 0.9, INK, { opacity: 0.4 })]),
    stroke(d`M${wide} 0l-22 ${high}`, 5), stroke(path, 5),
  ];
}

/** Another player in a battle, known or unknown. */
function player(isKnown) {
  const figure = place(figureArt(AVATARS.momo, 'ready', { halo: true }), 70, 122, { scale: 0.33 });
  return picture(140, 128, isKnown ? figure : layers(figure).replace(/(?<!url\()#[0-9a-f]{6}\b/gi, colour => mix('#4A3F6E', '#A99BC4', brightness(colour))));
}

// ---- the shop

const SKY = { main: '#16A9D0', dark: '#0B5F8C', light: '#A6F3FF' };
const SIDE = 'M150 0H1200V600H0Z';
/** The dark half of the stall on which the goods lie. */
const side = tint => picture(1200, 600, [
  shape(SIDE, tint, { opacity: 0.86 }), clip(SIDE, halftoneRows([0, 270, 1200, 330], 13, v => v * 0.8, INK, { opacity: 0.5 })), stroke('M150 0L0 600', 6),
]);
/** The same half while something is handed over. */
const show = (main, dark) => picture(1200, 600, [
  shape(SIDE, main), clip(SIDE, [shape(rays(490, 220, 1100, 20, { share: 0.5 }), dark), halftoneRows([0, 330, 1200, 270], 13, v => v * 0.8, INK, { opacity: 0.4 })]), stroke('M150 0L0 600', 6),
]);
const door = tones => picture(480, 240, place([
  plate(0, 0, 452, 168, tones, { drop: 8, line: 6, lean: 42, low: true }), shape(spiky(128, 76, 16, 108, 84), PAPER, { line: 5 }),
], 10, 40));
const counter = () => [
  rect(0, 0, 1600, 140, '#8A5234'), rect(0, 0, 1600, 20, '#C98A5A'), stroke('M0 3H1600M0 20H1600', 5),
  stroke(Array.from({ length: 18 }, (_, i) => d`M${i * 92 + 20} 22V140`).join(''), 4, '#5A3222'),
  halftoneRows([0, 20, 1600, 120], 12, v => v * 0.8, '#3A1A20', { opacity: 0.6 }),
];
const nameBoard = () => [shape(roundBox(0, 0, 224, 58, 6), '#F0C98A', { line: 5 }), stroke('M14 14H206M22 46H196', 3, '#C98A5A')];

// ---- challenges

const washingLine = () => [12, 6].map((width, i) => stroke('M0 20Q400 74 800 44T1600 20', width, i ? '#E8D2A0' : INK));
const double = () => [shape(spiky(3, 4, 16, 60, 46), INK, { line: 6 }), shape(spiky(0, 0, 16, 60, 46), RED, { line: 6 })];
const crane = () => [
  shape('M0 40L60 -46L92 40L60 60Z', PAPER, { line: 5 }), shape('M92 40L60 -46L140 -20Z', '#E4D9BC', { line: 5 }),
  shape('M0 40L-56 10L-40 40L-60 56Z', PAPER, { line: 5 }), shape('M60 60L92 40L150 66Z', '#CFC4A8', { line: 5 }),
];

// ---- help

const question = open => picture(72, 80, place([
  !open && shadow(roundBox(0, 0, 56, 62, 10), 5), shape(roundBox(0, 0, 56, 62, 10), open ? YELLOW : PAPER, { line: 5 }),
], 6, 6), { borders: [24, 24, 26, 26] });
const fold = open => [shape(circle(0, 0, 18), open ? INK : '#7A45E0'), stroke(open ? 'M-8 0h16' : 'M-8 0h16M0 -8v16', 5, PAPER)];

// ---- rankings

function rank(isOwn) {
  const path = slanted(0, 0, 818, 82);
  return [
    isOwn && shape(slanted(-10, -7, 838, 96, 24), RED, { line: 5 }), shadow(path, 5), shape(path, isOwn ? YELLOW : '#4A2F86'),
    clip(path, [shape('M156 0h6l-21 82h-6Z', INK), halftone([690, 0, 130, 80], 11, (u, v) => Math.min(0.9, u - v * 0.8), isOwn ? '#FFF1A6' : '#6B4BB8')]), stroke(path, 5),
  ];
}
const shelf = () => [shape(roundBox(0, 0, 776, 156, 10), '#3A0A22', { line: 5 }), clip(roundBox(0, 0, 776, 156, 10), [rect(0, 134, 776, 30, '#C98A3D'), rect(0, 132, 776, 5, INK)]), stroke(roundBox(0, 0, 776, 156, 10), 5)];

export function* stalls() {
  yield ['present_box', framed(1072, 560, presentBox())];
  for (const on of [false, true]) yield [`tile_${on ? 'on' : 'off'}`, framed(114, 114, tile(on))];
  for (const [number, draw] of Object.entries(KINDS)) yield [`kind_${number}`, small(draw())];
  yield ['kind_11', around(80, 80, emblemArt('suifu', 70))];
  yield ['fingers', picture(60, 40, place(fingers(), 5, 4))];
  yield ['burst', around(180, 180, shape(spiky(0, 0, 18, 76, 58), YELLOW, { line: 5 }))];

  yield ['tab', picture(140, 54, shape('M3 54L15.5 3H136L123.5 54', YELLOW, { line: 5 }), { borders: [20, 0, 20, 0], stretch: 'x' })];

  yield ['tuner', framed(628, 58, tuner())];
  yield ['needle', picture(12, 50, stroke('M6 4V46', 5, RED))];
  for (const [i, one] of FADERS.entries()) yield [`fader_${i}`, framed(680, 82, fader(one))];
  yield ['knob', picture(50, 62, place(knob(), 5, 5))];
  for (const on of [false, true]) yield [`sound_${on ? 'on' : 'off'}`, picture(206, 56, place(soundSwitch(on), 3, 3))];
  for (const [name, width] of [['third', 280], ['half', 427]]) for (const on of [false, true]) yield [`${name}_${on ? 'on' : 'off'}`, framed(width, 128, option(width, on))];

  for (const isKnown of [true, false]) yield [`player_${isKnown ? 'known' : 'unknown'}`, player(isKnown)];

  yield ['side_stone', side('#2A1850')];
  yield ['side_coin', side('#5A2A18')];
  yield ['show_stone', show('#1E7BE0', '#123F94')];
  yield ['show_coin', show('#F57A18', '#B8480A')];
  yield ['door_stone', door(SKY)];
  yield ['door_coin', door(TONES.orange)];
  for (const [name, goods] of shop()) if (/^(stone|coin)_icon_[45]$/.test(name)) yield [`goods_${name}`, goods];
  yield ['counter', picture(1600, 140, counter())];
  yield ['name_board', framed(224, 58, nameBoard())];
  yield ['price', picture(152, 54, place(shape(slanted(0, 0, 144, 46), PAPER, { line: 5 }), 4, 4))];
  yield ['sale', around(460, 360, shape(spiky(0, 0, 20, 170, 128), YELLOW, { line: 22 }), shape(spiky(0, 0, 20, 164, 122), '#FFF6C0', { line: 12, ink: YELLOW }))];

  yield ['washing_line', picture(1600, 90, washingLine())];
  yield ['double', around(140, 140, double())];
  yield ['challenges', headline('試練', 62, YELLOW)];
  yield ['crane', picture(240, 130, place(crane(), 74, 56))];

  for (const open of [false, true]) yield [`question_${open ? 'open' : 'closed'}`, question(open)];
  for (const open of [false, true]) yield [`fold_${open ? 'open' : 'closed'}`, around(44, 44, fold(open))];
  for (const isOwn of [false, true]) yield [`rank_${isOwn ? 'own' : 'other'}`, picture(850, 114, place(rank(isOwn), 16, 12))];
  yield ['rank_medal', picture(154, 78, shape('M18 0H154L134 78H0Z', '#FFFFFF'))];
  yield ['bill_rim', picture(852, 196, place([shape(slanted(0, 0, 836, 180, 24), '#FFFFFF', { line: 14 }), shape(slanted(0, 0, 836, 180, 24), '#FFFFFF', { line: 7, ink: '#FFFFFF' })], 8, 8))];
  yield ['shelf', picture(796, 176, place(shelf(), 10, 10), { borders: [30, 30, 30, 50] })];
  yield ['swap', picture(40, 40, inkedSign('cycle', 6, 6, 28, YELLOW, { line: 3, drop: 0 }))];
}
