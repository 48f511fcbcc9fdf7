// What can be drawn: each gacha as a stage of its own, in a frame of lamps. Hair may stand over the edge.
import { INK, PAPER, RED, TONES, YELLOW, clip, d, halftoneRows, picture, place, rect, shadow, shape, stroke } from '../tools/ink.mjs';
import { FIRE, GOLD } from '../tools/headlines.mjs';
import { rays, roundBox } from '../tools/shapes.mjs';
import { lamps, shout, tag, widthOf } from '../tools/show.mjs';
import { person } from '../places/posters.mjs';
import { boardArt, dartArt } from './gacha.mjs';
import { THINGS } from './items.mjs';
import { woodenTag } from './treasures.mjs';

const [WIDTH, HEIGHT] = [600, 340];
const FRAME = roundBox(6, 22, 582, 308, 16);
const ROOM = 300;

const thing = (art, x, y, scale, turn) => place(place(art().svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), -90, -90), x, y, { scale, turn });
const darts = () => clip(FRAME, place(boardArt(), 440, 186, { scale: 0.4 }));
const dart = () => place(dartArt(), 322, 84, { turn: 152, scale: 0.52, flip: true });
const cards = () => thing(THINGS.skill_multi, 330, 100, 0.84, -10);

/** Grounds go from the main colour to its light one; both lines of a name are as wide as there is room. */
const LOOKS = {
  1: [TONES.red, ['はじめて', 'くじ'], 'スキルカード5枚', 'rena', cards],
  2: [TONES.green, ['横丁', 'カードくじ'], 'スキルカード5枚', 'rin', cards],
  3: [TONES.red, ['矢場の', 'ギアくじ'], 'ギアをねらえ！', 'tatsu', () => [darts(), dart()]],
  4: [TONES.violet, ['大祭り', '夜店くじ'], 'スキルカード5枚', 'momo', cards],
  5: [TONES.blue, ['カード', 'くじ券'], '1枚でスキルカード5枚', 'nagi', () => thing(THINGS.gacha_ticket, 330, 104, 0.84, -10)],
  6: [TONES.orange, ['矢場の', '木札'], '1枚でギア1つ', 'kohaku', () => [darts(), thing(woodenTag, 322, 100, 0.8, -10)]],
  7: [TONES.gold, ['一回かぎりの', 'くじ'], 'スキルカード5枚', 'tsubaki', cards],
  8: [TONES.gold, ['お試し', '矢場'], 'ギア1つ・一回かぎり', 'torao', () => [darts(), dart()]],
  9: [TONES.blue, ['百物語', 'くじ'], 'スキルカード5枚', 'sayo', cards],
  11: [TONES.blue, ['湯けむり', 'くじ'], 'スキルカード5枚', 'mio', cards],
  12: [TONES.orange, ['福引き', '一番くじ'], 'スキルカード5枚', 'rin', cards],
};

const sizeOf = words => Math.min(78, (76 * ROOM) / widthOf(words, 76, 'display'));

const draw = ([{ main, dark, light }, [first, second], label, name, near]) =>
  picture(WIDTH, HEIGHT, [
    shadow(FRAME, 6, 8),
    shape(FRAME, main, { line: 8 }),
    clip(FRAME, [
      rect(0, 0, WIDTH, HEIGHT, main),
      shape(rays(440, 200, 640, 20, { share: 0.5 }), dark, { opacity: 0.5 }),
      halftoneRows([0, 160, 620, 180], 15, v => v * 1.05, light, { opacity: 0.8 }),
      shape(d`M0 340V302Q60 282 120 300T260 294T420 302T600 290V340Z`, INK),
    ]),
    near(),
    stroke(FRAME, 8),
    stroke(roundBox(12, 28, 570, 296, 11), 5, YELLOW),
    lamps(26, 24, 15, 38.7, { r: 5.5 }),
    lamps(26, 328, 15, 38.7, { r: 5.5, step: 1 }),
    clip(d`M0 0H580V320H0Z`, person(name, 466, 200, 0.75, { mood: 'happy', open: true, flip: true })),
    shout(first, 174, 158, sizeOf(first), GOLD, { turn: -4, line: 10, rim: 7, rimColour: PAPER }),
    shout(second, 184, 236, sizeOf(second), main === TONES.gold.main ? FIRE : PAPER, { turn: -4, line: 9, rim: 6, rimColour: main === TONES.gold.main ? PAPER : RED }),
    place(tag(-widthOf(label, 18, 'small') / 2 - 17, -17, label, 'yellow', { size: 18, height: 34, drop: 3 }), 160, 288, { turn: -4 }),
  ]);

export const folder = 'bundles';
export function* draws() {
  for (const [id, look] of Object.entries(LOOKS)) yield [`gacha_image_${id}/gacha_image_${id}`, draw(look)];
}
