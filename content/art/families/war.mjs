// The faction war's own pictures: the map, the marks of its spots, fire, the button to hold, stamps.
import { INK, PAPER, RED, TONES, YELLOW, clip, halftone, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { GOLD, ICE, headline } from '../tools/headlines.mjs';
import { lettering } from '../tools/lettering.mjs';
import { circle, rays, roundBox, slanted, spiky } from '../tools/shapes.mjs';
import { FACTIONS } from '../people/emblems.mjs';
import { HOMES, MAP, SMOULDER, flag, flame, spotMark, town } from '../tools/war.mjs';
import { THINGS } from './items.mjs';

const centred = (size, art, details) => picture(size, size, art, details, [-size / 2, -size / 2]);
const sample = { 1: 1, 2: 7, 3: 13 };
const homeOf = faction => Number(Object.keys(HOMES).find(id => HOMES[id] === faction));

/** In how many full territories a spot lies; it follows the flags on their plate. A small territory, for a × would seem to multiply them. */
function bonus(faction, number) {
  const { main, text } = FACTIONS[faction].tones;
  return picture(84, 56, [
    shape(slanted(6, 5, 70, 44, 11), INK, { line: 8 }), shape(slanted(6, 5, 70, 44, 11), main),
    shape('M17 38L29 16L41 38Z', text, { line: text === PAPER ? 4 : 0 }),
    lettering(`${number}`, 55, 39, 34, text, { font: 'small', line: text === PAPER ? 7 : 0 }),
  ]);
}
const flagPlate = colour => picture(96, 56, [shape(slanted(6, 5, 82, 44, 11), INK, { line: 8 }), flag(24, 28, 34, colour, 0)], { borders: [46, 0, 24, 0] });

const selection = () => centred(340, [
  stroke(circle(0, 0, 104), 26), stroke(circle(0, 0, 104), 13, YELLOW),
  [45, 135, 225, 315].map(turn => place(shape('M0-122L-24-160H24Z', YELLOW, { line: 8 }), 0, 0, { turn })),
]);
const balloon = () => {
  const paths = [roundBox(10, 46, 160, 82, 14), 'M110 52L182 8L156 76Z'];
  return picture(190, 140, [paths.map(path => shape(path, INK, { line: 12 })), paths.map(path => shape(path, PAPER))], { pivot: [182, 8] });
};

// ---- the button that takes rubies

const ruby = () => place(THINGS.ruby().svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), -72, -96, { scale: 0.8 });
const face = pressed => centred(300, [
  !pressed && shape(circle(0, 12, 128), TONES.red.dark, { line: 9 }),
  shape(circle(0, 0, 128), pressed ? '#C2104A' : RED, { line: 9 }),
  clip(circle(0, 0, 124), halftone([-128, -128, 256, 170], 18, (u, v) => 0.8 - v, TONES.red.light, { opacity: 0.8 })),
  ruby(), lettering('長押し', 0, 84, 44, PAPER, { line: 12 }),
]);
const ring = () => centred(360, [stroke(circle(0, 0, 164), 22), stroke(circle(0, 0, 164), 14, YELLOW)]);

// ---- results

const RANKS = [YELLOW, '#E8EDF4', '#E7A06A', '#A9A2B3', '#A9A2B3'];
const rank = number => centred(128, [shape(spiky(0, 0, 10, 56, 45), INK, { line: 13 }), shape(spiky(0, 0, 10, 56, 45), RANKS[number - 1]), lettering(String(number), 0, 22, 60, INK)]);
const stamp = letter => centred(272, [
  shape(roundBox(-118, -118, 236, 236, 30), INK, { line: 18, transform: 'translate(8 8)' }), shape(roundBox(-118, -118, 236, 236, 30), INK, { line: 18 }), shape(roundBox(-118, -118, 236, 236, 30), RED),
  clip(roundBox(-118, -118, 236, 236, 30), halftone([-118, -118, 236, 150], 16, (u, v) => 0.8 - v, TONES.red.light, { opacity: 0.7 })),
  stroke(roundBox(-102, -102, 204, 204, 20), 8, PAPER), lettering(letter, 0, 64, 178, PAPER, { line: 18 }),
]);

const TYPES = { attack: ['攻撃', TONES.orange], defend: ['防衛', { main: '#00A9A6', light: '#8CF5EE' }] };
const type = ([words, { main, light }]) => picture(112, 56, [
  shape(slanted(10, 10, 94, 42), INK, { line: 6 }), shape(slanted(6, 5, 94, 42), main, { line: 5 }),
  clip(slanted(6, 5, 94, 42), halftone([50, 0, 60, 44], 9, (u, v) => u * 1.1 - v * 0.9, light)), lettering(words, 53, 36, 26, PAPER, { line: 7 }),
]);

export const folder = '.';

export function* war() {
  yield ['Faction/war_map', picture(MAP.width, MAP.height, [town(), rect(0, 0, MAP.width, MAP.height, '#1B1230', { opacity: 0.64 })])];
  for (const [faction, { id, tones }] of Object.entries(FACTIONS)) {
    const bundle = `bundles/faction_${id}`;
    yield [`${bundle}/spot_icon_home`, centred(232, spotMark(homeOf(faction), faction))];
    for (const rarity of [1, 2, 3]) yield [`${bundle}/spot_icon_rarity_${rarity}`, centred(rarity === 3 ? 232 : 148, spotMark(sample[rarity], faction))];
    for (const side of ['left', 'right']) for (let n = 1; n <= 6; n++) yield [`${bundle}/spot_icon_bonus_balloon_${side}_${n}`, bonus(faction, n)];
    yield [`${bundle}/spot_flags`, flagPlate({ main: tones.light, dark: tones.main })];
  }
  for (const rarity of [1, 2, 3]) yield [`Faction/spot_icon_rarity_${rarity}`, centred(rarity === 3 ? 232 : 148, spotMark(sample[rarity]))];
  for (const step of [0, 1, 2]) {
    yield [`Faction/fire_hot_${step + 1}`, picture(252, 232, flame(126, 226, 240, step), { pivot: [126, 226] })];
    yield [`Faction/fire_far_${step + 1}`, picture(252, 232, flame(126, 226, 240, step, SMOULDER), { pivot: [126, 226] })];
  }
  yield ['Faction/spot_selected', selection()];
  yield ['Faction/war_balloon', balloon()];
  yield ['Faction/give_ready', face(false)];
  yield ['Faction/give_press', face(true)];
  yield ['Faction/give_ring', ring()];
  for (const number of [1, 2, 3, 4, 5]) yield [`Faction/rank_${number}`, rank(number)];
  yield ['Faction/stamp_sei', stamp('制')];
  yield ['Faction/stamp_ha', stamp('覇')];
  yield ['Faction/win', headline('勝利！', 158, GOLD)];
  yield ['Faction/lose', headline('敗北…', 150, ICE)];
  for (const [name, look] of Object.entries(TYPES)) yield [`Faction/type_${name}`, type(look)];
  yield ['Faction/burst', centred(540, [shape(spiky(0, 0, 20, 262, 178), RED, { line: 8 }), clip(spiky(0, 0, 20, 258, 176), halftone([-268, -256, 540, 260], 16, (u, v) => 0.9 - v, TONES.red.light, { opacity: 0.8 }))])];
  yield ['Faction/rays', centred(1400, shape(rays(0, 0, 698, 28, { share: 0.46 }), YELLOW))];
}
