// The pages of the story menus: frames of the story top with their labels, panels beside lists, the board at the end of a story,
// and the cards that introduce somebody.
import {
  INK, PAPER, PAPER_SHADE, RED, TONES, YELLOW, clip, d, dot, halftone, halftoneRows, picture, place, rect, shadow, shape, stroke,
} from '../tools/ink.mjs';
import { crash, focusLines, frameCorners } from '../tools/comic.mjs';
import { FIRE, headlineArt } from '../tools/headlines.mjs';
import { letters, lettering } from '../tools/lettering.mjs';
import { box, polygon, rays, slanted } from '../tools/shapes.mjs';
import { actor } from '../places/actors.mjs';
import { view } from '../places/posters.mjs';
import { homeStreet } from '../places/streets.mjs';

const [W, H] = [1136, 640];

// ---- story top: the menu is a page of a comic

const MENU = { centre: [568, 352], left: 16, top: 84, right: 1120, bottom: 626, floor: 0, lean: 1 / 5, tilt: 1 / 18 };
/** Each frame with the corner and the size of its pictures. */
const FRAMES = {
  main: [{ x: 16, y: 84, width: 640, height: 346 }, [4, 72, 730, 408]],
  event: [{ x: 16, y: 446, width: 640, height: 180 }, [4, 430, 650, 216]],
  citadel: [{ x: 672, y: 84, width: 448, height: 262 }, [662, 72, 476, 288]],
  character: [{ x: 672, y: 362, width: 448, height: 264 }, [605, 319, 533, 327]],
};
const LABELS = {
  main: ['メインストーリー', 'red', 42],
  event: ['イベントストーリー', 'orange', 28],
  citadel: ['連合ストーリー', 'violet', 34],
  character: ['キャラストーリー', 'blue', 30],
};
function label([text, tone, size]) {
  const { main, light, text: colour } = TONES[tone];
  const [w, h] = [letters(text, size).width + size * 1.7, size * 1.6];
  const path = slanted(0, 0, w, h);
  return picture(Math.ceil(w) + 16, Math.ceil(h) + 16, [
    shadow(path, 6, 5),
    shape(path, main),
    clip(path, halftone([w - h * 1.5, -4, h * 1.5, h * 0.9], 11, (u, v) => Math.min(0.92, u * 1.1 - v * 0.9), light, { opacity: 0.75 })),
    stroke(path, 5),
    lettering(text, w / 2, h * 0.5 + size * 0.36, size, colour, colour === PAPER ? { line: size * 0.22 } : {}),
  ], {}, [-4, -4]);
}

// ---- beside lists

const PANEL = 'M-10 176L424 150L318 650H-10Z';
const panelFront = () => [
  clip(PANEL, halftoneRows([-10, 470, 460, 190], 12, v => v * 1.1, INK)),
  stroke(PANEL, 9),
  shape('M-10 544H346L322 650H-10Z', INK),
  shape('M-10 538H348L346 546H-10Z', YELLOW),
];

const BANNER = 'M-10 60H330L172 650H-10Z';
const banner = (text, tone, dark, hero) => [
  shape(BANNER, INK, { line: 10, transform: 'translate(9 0)' }),
  shape(BANNER, tone),
  clip(BANNER, [shape(rays(120, 380, 620, 16), dark, { opacity: 0.8 }), halftoneRows([-10, 380, 360, 280], 14, v => v * 0.9, dark), hero]),
  stroke(BANNER, 9),
  place(headlineArt(text, 43, YELLOW, { line: 9, rim: 0, drop: 5 }).svg, 150, 122),
];

const cellFront = (w = 346, h = 211, lean = h / 4) => stroke(d`M${lean} 0L0 ${h}H${w - lean}L${w} 0`, 6);

// ---- the end of a story

const lamp = (x, y, lit) => [dot(x, y, 12, INK), dot(x, y, 8, lit ? YELLOW : '#8E6A2A'), lit && dot(x - 2, y - 3, 3, '#FFFBEF')];
const resultGround = () => [view(homeStreet, W, H, { at: [0.4, 0.5], zoom: 1.15 }), rect(0, 0, W, H, '#2A1850', { opacity: 0.62 }), focusLines([0, 0, W, H], [568, 320], INK, { calm: [470, 260], count: 110, thick: 1.4 })];
const resultBoard = () => {
  const board = slanted(96, 120, 944, 404, 60);
  return [
    shape(board, INK, { line: 26, transform: 'translate(10 11)' }), shape(board, RED, { line: 30 }), stroke(board, 30), stroke(board, 20, '#8E0F45'),
    shape(board, PAPER, { line: 6 }),
    clip(board, [
      halftone([760, 330, 300, 200], 13, (u, v) => Math.min(0.8, u * 0.8 + v * 0.7 - 0.5), PAPER_SHADE),
      shape('M96 120H520L420 524H40Z', YELLOW), shape(rays(280, 380, 460, 18), '#FFF1A6'), halftoneRows([40, 380, 480, 150], 13, v => v * 0.9, '#F57A18'), stroke('M520 110L416 534', 7),
    ]),
    stroke(board, 6),
    Array.from({ length: 20 }, (_, i) => [lamp(172 + i * 44, 120, i % 3 === 0), lamp(112 + i * 44, 524, i % 3 === 1)]),
    clip(box(-20, -20, 800, 538), actor('ren', 236, 402, 1.06, { face: { eyes: 19, brows: 10, mouth: 26 }, flip: true, arm: [66, 112] })),
    clip(slanted(440, 120, 590, 404, 101), shape(rays(742, 378, 250, 20), '#FFE9A0')),
    shadow(slanted(546, 178, 452, 82), 5, 5), shape(slanted(546, 178, 452, 82), INK, { line: 5 }),
    place(headlineArt('Result', 74, FIRE, { line: 10, rim: 7 }).svg, 780, 104, { turn: -3 }),
  ];
};
const resultBurst = () => [
  shape(crash(0, 0, [124, 96], 15, { seed: 5 }), INK, { line: 8, transform: 'translate(5 6)' }),
  shape(crash(0, 0, [124, 96], 15, { seed: 5 }), YELLOW, { line: 7 }),
];

// ---- who is who

const FIELD = 'M110 -10H640L470 650H-60Z';
const field = () => [
  shape(FIELD, YELLOW, { line: 8 }),
  clip(FIELD, [focusLines([-100, -20, 800, 700], [300, 260], '#F57A18', { calm: [190, 190], count: 60, thick: 3.4, seed: 5 }), halftoneRows([-60, 380, 800, 280], 14, v => v * 0.95, '#E39A00')]),
  stroke(FIELD, 8),
];

export const folder = '';

export function* storypages() {
  for (const [name, [row, [x, y, width, height]]] of Object.entries(FRAMES)) {
    const corners = frameCorners(row, MENU);
    const [p, q, r, t] = corners;
    const path = polygon(corners);
    yield [`Story/Top/${name}_back`, picture(width, height, [shape(path, INK, { line: 9, transform: 'translate(8 9)' }), shape(path, INK, { line: 8 })], {}, [x, y])];
    yield [`Story/Top/${name}_border`, picture(width, height, stroke(path, 8), {}, [x, y])];
    yield [`Story/Top/${name}_front`, picture(width, height, stroke(d`M${p[0]} ${p[1]}L${t[0]} ${t[1]}L${r[0]} ${r[1]}L${q[0]} ${q[1]}`, 8), {}, [x, y])];
  }
  for (const [name, art] of Object.entries(LABELS)) yield [`Story/Top/label_${name}`, label(art)];
  yield ['Story/panel_back', picture(452, 512, shape(PANEL, INK, { line: 12, transform: 'translate(9 6)' }), {}, [-12, 140])];
  yield ['Story/panel_front', picture(452, 512, panelFront(), {}, [-12, 140])];
  yield ['Story/banner_game', picture(360, 600, banner('エピソード', RED, '#8E0F45', actor('ren', 134, 470, 1, { mood: 'mad', flip: true, arm: [50, 122] })), {}, [-12, 52])];
  yield ['Story/banner_event', picture(360, 600, banner('イベント', '#F57A18', '#B5520E', actor('torao', 134, 470, 1, { mood: 'happy', open: true, flip: true })), {}, [-12, 52])];
  yield ['Story/cell_front', picture(360, 225, cellFront(), {}, [-3, -3])];
  yield ['Story/result_ground', picture(W, H, resultGround())];
  yield ['Story/result_board', picture(W, 600, resultBoard(), {}, [0, 20])];
  yield ['Story/result_burst', picture(290, 230, resultBurst(), {}, [-145, -115])];
  yield ['Adventure/intro_field', picture(720, 640, field(), {}, [-70, 0])];
}
