// The first evening: the alley with its five lanterns, the sign that counts down, the three steps of the lesson, and Ren as a visitor.
import { INK, PAPER, RED, TONES, YELLOW, clip, halftone, halftoneRows, layers, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { crash, soundWord, speedLines } from '../tools/comic.mjs';
import { FIRE, GOLD } from '../tools/headlines.mjs';
import { circle, polygon, rays, slanted, spiky } from '../tools/shapes.mjs';
import { plate, right, shout, starAt, text } from '../tools/show.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { handCard } from '../battle/controls.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { NPCS, faceOf } from '../people/cast.mjs';
import { headAt } from '../people/heads.mjs';
import { nightStreet } from '../places/streets.mjs';
import { bustArt } from './busts.mjs';
import { figureArt } from './figures.mjs';
import { LANTERN, lantern } from './guide.mjs';
import { THINGS } from './items.mjs';

const around = (width, height, ...art) => picture(width, height, place(art, width / 2, height / 2));
const figure = (name, x, y, scale, pose, style) => place(figureArt(AVATARS[name], pose, { halo: true }), x, y, { scale, ...style });
const thing = (kind, size) => {
  const { svg, width } = THINGS[kind]();
  const [, startX, startY] = svg.match(/viewBox="(\S+) (\S+) /).map(Number);
  return place(place(svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), -startX, -startY), -size / 2, -size / 2, { scale: size / width });
};

function* sheet(name, pictures) {
  for (const [i, pic] of pictures.entries()) yield [`${name}/${i}`, { ...pic, sheet: true }];
}

// ---- the alley: larger than the screen, so that a popup that springs never shows its edge

const alley = () =>
  picture(1400, 900, [
    place(layers(nightStreet()), -10, -60, { scale: 1.25 }),
    rect(0, 0, 1400, 900, '#140C2C', { opacity: 0.62 }),
    halftoneRows([0, 510, 1410, 400], 14, v => v * 1.2, '#0C0718', { opacity: 0.9 }),
    stroke('M-20 154Q700 382 1420 154', 12),
    stroke('M-20 154Q700 382 1420 154', 5, '#C98A5A'),
  ]);
const burst = () => around(340, 280, shape(spiky(0, 0, 20, 156, 122), INK, { line: 8 }), shape(spiky(0, 0, 20, 156, 122), YELLOW), shape(spiky(0, 0, 20, 130, 104), PAPER));
const fresh = () => picture(200, 260, lantern('', true, { tone: { ...LANTERN.on, main: '#FF5A3C', dark: '#C01048', light: '#FFD21F', rib: '#8E0F45' } }), {}, [-96, -138]);

const face = (name, x, width) => headAt({ ...AVATARS[name].head, eyes: 23, mouth: 1 }, x, 44, width, { halo: 4, outline: 5 });
const REWARDS = [
  () => thing('stone', 112),
  () => [face('gou', -24, 62), face('momo', 26, 56)],
  () => thing('gacha_ticket', 112),
  () => inkedSign('boxing-glove', -48, -48, 96, PAPER, { line: 6, drop: 4 }),
  () => inkedSign('present', -46, -46, 92, PAPER, { line: 6, drop: 4 }),
];
const friends = () => picture(420, 220, [figure('gou', 80, 206, 0.5, 'victory'), figure('ren', 192, 214, 0.5, 'victory'), figure('momo', 300, 206, 0.48, 'jump')]);
const alone = () => picture(420, 220, figure('ren', 192, 214, 0.5, 'victory'));

// ---- the sign

const number = word =>
  around(190, 210, [[9, 11, 46, INK], [0, 0, 52, INK], [0, 0, 42, PAPER], [0, 0, 22, INK]].map(([dx, dy, line, ink]) => text(word, dx, 58 + dy, 150, ink, { line, ink })), text(word, 0, 58, 150, RED));
const until = () => picture(460, 140, [plate(8, 8, 436, 118, TONES.yellow, { drop: 9, line: 7, lean: 30 }), text('アリーナ開放まで', 170, 56, 28, INK), right('あと', 292, 110, 44, INK)]);
const sign = (words, tone, fill, size) => picture(560, 140, [plate(12, 12, 520, 106, tone, { drop: 9, line: 7, lean: 26, low: true }), shout(words, 270, 66, size, fill)]);
const allLit = () => around(210, 170, place([shape(spiky(0, 0, 16, 92, 72), INK, { line: 9, transform: 'translate(5 7)' }), shape(spiky(0, 0, 16, 92, 72), YELLOW, { line: 7 }), text('五つ', 0, -8, 30, INK), text('灯った！', 0, 26, 30, RED)], 0, 0, { turn: 8 }));

// ---- Ren at the right edge of a window; his hair leaves the frame. The frame ends at 360, 480.

const visitor = (mood, open) => {
  const [left, top, end, foot, lean] = [50, 80, 360, 480, 74];
  const frame = polygon([[left + lean, top], [end, top], [end, foot], [left, foot]]);
  return picture(420, 490, [
    clip(frame, [
      rect(left - 10, top, 340, 400, TONES.red.main),
      shape(rays(220, 256, 460, 18, { share: 0.5 }), TONES.red.dark, { opacity: 0.6 }),
      halftone([190, top, 170, 150], 12, (u, v) => u - v * 0.7, TONES.red.light),
    ]),
    stroke(frame, 6),
    clip(polygon([[0, 0], [420, 0], [420, 360], [end, 360], [end, foot - 3], [left + 4, foot - 3], [left + 26, 360], [0, 360]]), place(bustArt(NPCS.ren, faceOf(NPCS.ren, mood, false, open), { halo: 5 }), 226, 404, { scale: 0.98 })),
  ]);
};

// ---- the lesson before the first fight

const WIDE = 300, HIGH = 372;
function step({ main, dark, light }, art, word, size, count) {
  const path = slanted(0, 0, WIDE, HIGH, 70);
  return picture(350, 440, place([
    shape(path, INK, { line: 10, transform: 'translate(8 9)' }), shape(path, PAPER, { line: 20, ink: PAPER }), shape(path, main, { line: 9 }),
    clip(path, [speedLines([-40, -20, WIDE + 80, HIGH + 40], dark, { turn: -76, count: 26, thick: 22, long: 0.9, seed: count + 3 }), halftone([60, 0, WIDE - 50, 170], 13, (u, v) => u - v * 0.8, light), art]),
    stroke(path, 9),
    place([shape(circle(0, 0, 27), INK, { line: 6 }), shape(circle(0, 0, 27), PAPER, { line: 5 }), text(String(count), 0, 13, 36, RED)], 76, 14),
    soundWord(word, WIDE / 2 - 26, HIGH - 34, size, FIRE, { turn: -6, grow: 1.15, rim: 0.08, wild: 5, tight: 0.92 }),
  ], 24, 32));
}
const BLUE = { main: '#14A9D6', dark: '#0B6F94', light: '#8BE9FF' };
const CARD = { kind: 'attack', stars: 5, icon: 'mailed-fist', name: '夕焼け正拳', cost: 4, label: '威力', value: 252, own: true, ready: true };
const steps = () => [
  step(BLUE, figure('ren', 146, 324, 0.86, 'run_a'), '動く！', 62, 1),
  step(TONES.yellow, place(handCard(CARD, 0, 0, 1.5), 66, 46, { turn: 7 }), '選ぶ！', 62, 2),
  step(TONES.red, [
    shape(crash(146, 154, [150, 140], 15, { seed: 9 }), YELLOW, { line: 9 }), shape(crash(146, 154, [96, 88], 13, { seed: 6 }), PAPER),
    figure('yuta', 110, 294, 0.8, 'hit', { flip: true, turn: 24 }), [[60, 112, 20], [230, 72, 16], [210, 252, 14]].map(([x, y, r]) => starAt(x, y, r)),
  ], '飛ばす！', 58, 3),
];
const tap = () => around(150, 130, place([shape(spiky(0, 0, 14, 62, 50), INK, { line: 8, transform: 'translate(4 5)' }), shape(spiky(0, 0, 14, 62, 50), YELLOW, { line: 6 }), text('タップ', 0, 9, 27, INK)], 0, 0, { turn: -6 }));
const spoken = words => picture(540, 60, text(words, 4, 44, 36, INK, { align: 'left' }));

// ---- the friend who explains in a battle: a frame at the left edge, and words as dark as its marked ones are light

const FRAME = [[-14, 14], [252, 14], [182, 310], [-14, 310]];
const speaker = () => picture(290, 324, [
  shape(polygon(FRAME), INK, { line: 8, transform: 'translate(7 8)' }), shape(polygon(FRAME), PAPER, { line: 16, ink: PAPER }), shape(polygon(FRAME), TONES.red.main, { line: 8 }),
  clip(polygon(FRAME), [shape(rays(110, 130, 400, 16, { share: 0.45 }), TONES.red.dark, { opacity: 0.7 }), halftone([-14, 10, 150, 160], 12, (u, v) => 0.8 - u - v * 0.6, TONES.red.light)]),
  stroke(polygon(FRAME), 8),
]);
/** His head may leave the frame: it ends where the cheek comes back into it. */
const speakerMask = () => picture(330, 420, shape(polygon([[0, 0], [330, 0], [330, 341], [203, 341], [186, 402], [0, 402]]), '#FFFFFF'));
const words = () => {
  const body = slanted(12, 12, 616, 88, 22) + 'M74 96L6 136L34 74Z';
  return picture(640, 140, [shape(body, PAPER, { line: 17, ink: PAPER }), shape(body, INK, { line: 8 }), shape(body, '#241D30'), shape('M34 12H626l-1.8 7H32.2Z', YELLOW)]);
};

export const folder = 'Tutorial/Evening';

export function* evening() {
  yield ['alley', alley()];
  yield ['burst', burst()];
  yield ['lantern_fresh', fresh()];
  yield* sheet('rewards', REWARDS.map(art => around(130, 130, art())));
  yield ['friends', friends()];
  yield ['alone', alone()];
  yield* sheet('numbers', ['4', '3', '2', '1'].map(number));
  yield ['until', until()];
  yield ['arena', sign('アリーナ開放！', TONES.violet, GOLD, 56)];
  yield ['complete', sign('コンプリート！', TONES.red, GOLD, 62)];
  yield ['all_lit', allLit()];
  yield ['visitor_sad', visitor('sad', false)];
  yield ['visitor_happy', visitor('happy', true)];
  yield ['speaker', speaker()];
  yield ['speaker_mask', speakerMask()];
  yield ['words', words()];
  yield* sheet('steps', steps());
  yield ['tap', tap()];
  yield* sheet('lines_before', ['ケンカは、この三つだけ！'].map(spoken));
  yield* sheet('lines_after', ['わかった？ 本番、いってみよー！'].map(spoken));
}
