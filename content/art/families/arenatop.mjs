// The way into the arena and what closes it, the reward of the day.
import { INK, PAPER, TONES, YELLOW, picture, place, shape } from '../tools/ink.mjs';
import { slanted, spiky } from '../tools/shapes.mjs';
import { glint, plate, text } from '../tools/show.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';

const DARK = { main: '#2B2435', light: '#4A3565', dark: INK };
const door = (tones, ...art) => picture(368, 208, place([plate(0, 0, 346, 186, tones, { drop: 9, line: 6, lean: 44, low: true }), art], 6, 6));

/** A row of the ranking; the first 160 belong to the place. */
const row = (tones, edge) => picture(846, 106, place([
  edge && shape(slanted(-6, -6, 824, 94, 24), '#E71858', { line: 4 }), plate(0, 0, 812, 82, tones, { drop: 7, line: 5 }),
], 12, 12));
const medal = tones => picture(190, 94, place(plate(0, 0, 170, 82, tones, { drop: 0, line: 5 }), 6, 6));
const SILVER = { main: '#C8D4E4', light: '#FFFFFF', dark: '#8FA2BC' };
const BRONZE = { main: '#E0935A', light: '#FFC9A0', dark: '#9A5526' };

export const folder = 'Arena/Top';

export function* arenatop() {
  yield ['entry', door(TONES.red, inkedSign('crossed-swords', 28, 44, 100, PAPER, { line: 5, drop: 5 }), text('参戦！', 232, 118, 62, PAPER, { line: 15 }))];
  yield ['closed', door(DARK)];
  yield ['night', door({ main: '#24345E', light: '#5A74B8', dark: '#141C38' }, place(shape('M26-34A40 40 0 1 0 38 22A34 34 0 0 1 26-34Z', YELLOW, { line: 5 }), 66, 62, { scale: 0.8 }), glint(290, 34, 14), glint(40, 150, 12), glint(312, 128, 10))];
  yield ['reward', picture(364, 122, place(plate(0, 0, 344, 104, TONES.yellow, { drop: 6 }), 4, 4))];
  yield ['cup', picture(140, 140, [shape(spiky(72, 74, 14, 62, 50), INK), sign('trophy-cup', 20, 20, 100, YELLOW)])];
  yield ['row_other', row({ main: '#4A2F86', light: '#7A5ACB', dark: '#2E1B5C' })];
  yield ['row_own', row(TONES.yellow, true)];
  for (const [i, tones] of [TONES.gold, SILVER, BRONZE, DARK].entries()) yield [`Medal/${i}`, { ...medal(tones), sheet: true }];
  yield ['crown', picture(72, 60, inkedSign('crown', 8, 4, 54, YELLOW, { line: 4 }))];
}
