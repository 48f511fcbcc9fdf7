// The shots of the films, in the order in which they are seen.
import { INK, PAPER, RED, YELLOW, blend, clip, d, dot, halftoneRows, layers, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { crash, focusLines, soundWord } from '../tools/comic.mjs';
import { FIRE } from '../tools/headlines.mjs';
import { slanted } from '../tools/shapes.mjs';
import { text } from '../tools/show.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { flyingFist } from '../people/gestures.mjs';
import { headAt } from '../people/heads.mjs';
import { ROARS, actor } from '../places/actors.mjs';
import { nightStreet } from '../places/streets.mjs';
import { figureArt } from './figures.mjs';
import { LANTERN, lantern } from './guide.mjs';

const film = (...art) => picture(1136, 640, layers(art));
const air = (colours, way) => { const { svg, fill } = blend(colours, way); return [svg, rect(-20, -20, 1176, 680, fill)]; };
const street = place(layers(nightStreet()), 0, -106);
/** Stands still at the lower edge while the camera moves. */
const caption = words => picture(1136, 100, layers([shape(slanted(148, 16, 840, 68, 18), INK, { line: 6 }), text(words, 568, 64, 37, PAPER, { room: 770 })]));
const black = art => layers(art).replace(/(?<!url\()#[0-9a-f]{6}\b/gi, '#16121C');

// ---- lanterns go on, somebody in the light of each

const TONES = [['#35C46A', '#0E7A3A'], ['#F0341E', '#8E0F2A'], ['#FFD21F', '#E07A10'], ['#3D7BFF', '#173A9C'], ['#A24BE0', '#521A86']];
const PEOPLE = ['gou', 'ren', 'momo', 'yuta', 'kai'];
const lanterns = lit => film(street, rect(0, 0, 1136, 640, '#0C0718', { opacity: 0.7 }), stroke('M-20 62Q568 214 1156 62', 12), stroke('M-20 62Q568 214 1156 62', 5, '#C98A5A'),
  [[150, 246], [352, 292], [568, 308], [784, 292], [986, 246]].map(([x, y], i) => place(
    lantern(i < lit ? headAt(AVATARS[PEOPLE[i]].head, 0, 48, 92, { halo: 4, outline: 5 }) : '', i < lit, i < lit ? { tone: { ...LANTERN.on, main: TONES[i][0], dark: TONES[i][1] } } : undefined), x, y, { scale: 1.1, turn: [3, -2, 2, -3, 2][i] })));

// ---- a bowl is set down

const BOWL = 'M-96-40H96Q92 40 36 62H-36Q-92 40-96-40Z';
const bowl = () => [
  shape(BOWL, INK, { line: 20 }), shape(BOWL, RED), shape('M20-40H96Q92 40 36 62H0Q40 20 20-40Z', '#8E0F45', { opacity: 0.6 }), stroke('M-86-10H86', 12, PAPER), stroke('M-96-40H96', 9),
  shape('M-84-42Q0-78 84-42Z', '#FFE06A', { line: 7 }), place([dot(0, 0, 20, PAPER, { line: 6 }), stroke('M0 3a5 5 0 1 1 6-7a10 10 0 1 1-15 6', 5, '#FF7AA8')], 24, -56),
];
const steam = ['M-40-90Q-80-140-40-186T-40-280', 'M10-96Q-30-150 10-200T10-310', 'M58-90Q18-140 58-186T58-270'];
const counter = () => film(
  air({ 0: '#3A1A2E', 1: '#8E3A2A' }), halftoneRows([0, 260, 1150, 200], 14, v => v, '#5A2026'),
  rect(-10, 430, 1156, 220, '#8A5A3A'), rect(-10, 430, 1156, 22, '#C98A5A'), stroke('M-10 430H1146M-10 452H1146', 7),
  place([steam.map(path => stroke(path, 16, PAPER, { opacity: 0.75 })), bowl()], 568, 392, { scale: 1.7 }));

// ---- shadows on the shop's curtain

const CLOTHS = [[-30, 250], [262, 556], [580, 874], [886, 1170]];
const MARKS = ['ひ', 'の', 'ま', 'る'];
const curtain = () => film(
  air({ 0: '#FFD98A', 1: '#F08A1D' }), CLOTHS.map(([from, to], i) => [
    shape(d`M${from} 56H${to}V470Q${(from + to) / 2} 492 ${from} 470Z`, '#C01048', { line: 10 }),
    place([dot(0, 0, 54, PAPER, { line: 8 }), text(MARKS[i], 0, 25, 66, RED)], Math.min(1040, Math.max(96, (from + to) / 2)), 150),
  ]),
  ['kai', 'yuta', 'kai'].map((name, i) => place(black(figureArt(AVATARS[name], 'idle', { halo: false })), 300 + i * 260, 640, { scale: 1.25, flip: i === 2 })),
  rect(-10, 34, 1156, 26, '#C98A5A'), stroke('M-10 34H1146M-10 60H1146', 7));

// ---- he comes through it

const REN = { skin: '#F7D3AE', sleeve: RED, rib: '#2A2440', trim: PAPER };
const RAGS = ['M-30 56H250L226 300Q180 330 120 262Q60 214-30 330Z', 'M262 56H470L392 226Q340 268 300 214Q268 176 238 246Z', 'M664 56H876L904 250Q856 182 824 220Q780 262 736 222Z', 'M888 56H1170V330Q1080 214 1014 268Q956 322 912 300Z'];
const burst = () => film(
  air({ 0: '#FFF6C0', 0.45: YELLOW, 1: '#F57A18' }, 'round'),
  focusLines([0, 0, 1136, 640], [568, 320], RED, { calm: [330, 230], count: 64, thick: 3, seed: 12 }), focusLines([0, 0, 1136, 640], [568, 320], INK, { calm: [390, 270], count: 150, thick: 1.5, seed: 4 }),
  RAGS.map(path => [shape(path, INK, { line: 12, transform: 'translate(8 10)' }), shape(path, '#C01048', { line: 10 }), clip(path, halftoneRows([-40, 190, 1220, 150], 12, v => v, '#6E0A38'))]),
  rect(-10, 34, 1156, 26, '#C98A5A'), stroke('M-10 34H1146M-10 60H1146', 7),
  actor('ren', 640, 446, 1.56, { face: ROARS, turn: -5 }), place(flyingFist(REN, [330, 220], { scale: 1.5, turn: -14, shoulder: 88 }), 276, 404), place(bowl(), 950, 500, { turn: 24, scale: 0.94 }),
  soundWord('バサァッ', 926, 318, 60, FIRE, { turn: -9, grow: 1.3, rise: 6 }));

// ---- and spills nothing

const caught = () => film(
  street, rect(0, 0, 1136, 640, '#3A0A4E', { opacity: 0.4 }), focusLines([0, 0, 1136, 640], [568, 340], '#12081F', { calm: [380, 250], count: 120, thick: 1.5 }),
  shape(crash(568, 330, [300, 260], 17, { seed: 6 }), YELLOW, { line: 9 }), shape(crash(568, 330, [220, 190], 13, { seed: 3 }), PAPER),
  place(figureArt(AVATARS.ren, 'victory', { halo: true }), 568, 560, { scale: 1.5 }), place(bowl(), 760, 160, { scale: 0.7, turn: -6 }));

export const folder = 'films/introduction';

export function* films() {
  yield ['0', lanterns(0)];
  yield ['1', lanterns(2)];
  yield ['2', lanterns(5)];
  yield ['2-words', caption('五つの灯り、五つの連合。')];
  yield ['3', counter()];
  yield ['3-words', caption('今夜も、いつもの一杯。')];
  yield ['4', curtain()];
  yield ['4-words', caption('「こんばんはー、立ちのきッス」')];
  yield ['5', burst()];
  yield ['5-words', caption('この町では、注文より先に拳が出る。')];
  yield ['6', caught()];
  yield ['6-words', caption('……ごちゅうもんは？')];
}
