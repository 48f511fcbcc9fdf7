// The way into the arena and what closes it, the reward of the day.
import { INK, PAPER, TONES, YELLOW, picture, place, shape } from '../tools/ink.mjs';
import { spiky } from '../tools/shapes.mjs';
import { glint, plate, text } from '../tools/show.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';

const DARK = { main: '#2B2435', light: '#4A3565', dark: INK };
const door = (tones, ...art) => picture(368, 208, place([plate(0, 0, 346, 186, tones, { drop: 9, line: 6, lean: 44, low: true }), art], 6, 6));

export const folder = 'Arena/Top';

export function* arenatop() {
  yield ['entry', door(TONES.red, inkedSign('crossed-swords', 28, 44, 100, PAPER, { line: 5, drop: 5 }), text('参戦！', 232, 118, 62, PAPER, { line: 15 }))];
  yield ['closed', door(DARK)];
  yield ['night', door({ main: '#24345E', light: '#5A74B8', dark: '#141C38' }, place(shape('M26-34A40 40 0 1 0 38 22A34 34 0 0 1 26-34Z', YELLOW, { line: 5 }), 66, 62, { scale: 0.8 }), glint(290, 34, 14), glint(40, 150, 12), glint(312, 128, 10))];
  yield ['reward', picture(364, 122, place(plate(0, 0, 344, 104, TONES.yellow, { drop: 6 }), 4, 4))];
  yield ['cup', picture(140, 140, [shape(spiky(72, 74, 14, 62, 50), INK), sign('trophy-cup', 20, 20, 100, YELLOW)])];
}
