// Meeting places of the gangs: the arena, a warehouse, a shrine, and the house of the collectors.
import {
  CYAN,
  INK,
  PAPER,
  RED,
  YELLOW,
  clip,
  d,
  dice,
  dot,
  glow,
  halftoneRows,
  lighten,
  place,
  rect,
  shade,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { box, polygon, rays, roundBox, star } from '../tools/shapes.mjs';
import { sign } from '../tools/signs.mjs';
import { FACTIONS, emblemArt } from '../people/emblems.mjs';
import { crowd } from './crowd.mjs';
import { awning, lantern, window } from './furniture.mjs';
import { burningDrum, crate, drum, piece, plant, streetLamp, tyres } from './props.mjs';
import { HEIGHT, WIDTH, haze, sky, skyline, sun } from './sky.mjs';

const CENTRE = WIDTH / 2;
const at = (x, y, art, scale = 1, flip = false) => place(art, x, y, { scale, flip });
const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i));

/** A long flag that hangs from its upper edge. */
export function hangingFlag(x, y, width, height, faction) {
  const { main, dark, light } = FACTIONS[faction].tones;
  const cloth = d`M${x} ${y}h${width}v${height}l${-width / 2} ${-width * 0.3}l${-width / 2} ${width * 0.3}Z`;
  return [
    piece(cloth, main, 5),
    clip(cloth, [
      shape(d`M${x + width * 0.68} ${y}h${width}v${height}h${-width}Z`, dark, { opacity: 0.5 }),
      halftoneRows([x, y, width, height * 0.3], 8, v => 0.7 - v, light, { opacity: 0.6 }),
    ]),
    stroke(cloth, 5),
    place(emblemArt(faction, width * 0.74, { plain: true }), x + width / 2, y + height * 0.42),
    rect(x - 6, y - 5, width + 12, 8, INK),
  ];
}

// ---- arena

const RING = { back: 500, front: 640, skirt: 716, wide: 300, near: 424 };
function ring() {
  const { back, front, skirt, wide, near } = RING;
  const floor = polygon([
    [CENTRE - wide, back],
    [CENTRE + wide, back],
    [CENTRE + near, front],
    [CENTRE - near, front],
  ]);
  const post = (x, y, colour) => [
    piece(box(x - 7, y - 132, 14, 132), colour),
    piece(box(x - 10, y - 140, 20, 14), YELLOW, 3),
  ];
  const rope = (up, colour) =>
    [
      [CENTRE - wide, back, CENTRE + wide, back],
      [CENTRE - near, front, CENTRE - wide, back],
      [CENTRE + near, front, CENTRE + wide, back],
    ].map(([x1, y1, x2, y2]) => [
      stroke(d`M${x1} ${y1 - up}L${x2} ${y2 - up}`, 9),
      stroke(d`M${x1} ${y1 - up}L${x2} ${y2 - up}`, 4, colour),
    ]);
  const panel = box(CENTRE - near, front, 2 * near, skirt - front);
  return [
    piece(floor, '#D8CBB0', 5),
    clip(floor, [
      shape(star(CENTRE, (back + front) / 2 + 4, 62), RED, {
        opacity: 0.8,
        transform: `translate(0 342) scale(1 0.4)`,
      }),
      halftoneRows([0, back, WIDTH, front - back], 12, v => v * 0.6, '#8A6A7A', { opacity: 0.5 }),
    ]),
    post(CENTRE - wide, back, '#1E7BE0'),
    post(CENTRE + wide, back, RED),
    [40, 78, 116].map((up, i) => rope(up, [PAPER, YELLOW, PAPER][i])),
    piece(panel, '#2B2060', 6),
    clip(
      panel,
      times(18, i => shape(d`M${i * 64 - 20} ${front}h28l-18 ${skirt - front}h-28Z`, '#4A2F86')),
    ),
    lettering('横丁アリーナ', CENTRE, front + 52, 40, YELLOW, { line: 8, spacing: 16 }),
    stroke(panel, 6),
    post(CENTRE - near, front, '#1E7BE0'),
    post(CENTRE + near, front, RED),
  ];
}

const spotlight = (x, target, colour) =>
  shape(
    polygon([
      [x - 10, 110],
      [x + 10, 110],
      [target + 120, 640],
      [target - 120, 640],
    ]),
    colour,
    { opacity: 0.14 },
  );

export const arenaHall = () => [
  rect(0, 0, WIDTH, HEIGHT, '#1D1440'),
  shape(rays(CENTRE, 360, 800, 22), '#2E1F5C'),
  halftoneRows([0, 0, WIDTH, 260], 13, v => 0.8 - v * 0.9, '#0B0720', { opacity: 0.7 }),
  times(9, i => [rect(40 + i * 126, 92, 60, 16, INK), dot(70 + i * 126, 112, 11, '#FFF6C8', { line: 4 })]),
  rect(0, 300, WIDTH, 190, '#120C2C'),
  place(crowd(dice(7), '#1B1140'), 0, 226),
  Object.keys(FACTIONS).map((faction, i) => hangingFlag(84 + i * 212, 138, 104, 176, faction)),
  piece(box(-9, 452, WIDTH + 18, 38), '#3A2468', 5),
  times(15, i => shape(d`M${i * 80} 456h30l-14 30h-30Z`, YELLOW, { opacity: 0.85 })),
  rect(0, 490, WIDTH, HEIGHT - 490, '#2A1B52'),
  halftoneRows([0, 500, WIDTH, 352], 13, v => v * 0.9, '#0B0720', { opacity: 0.6 }),
  ring(),
  spotlight(200, 430, '#FFF6C8'),
  spotlight(940, 700, '#FFF6C8'),
  spotlight(60, 300, CYAN),
  spotlight(1076, 830, '#FF3D7F'),
];

// ---- warehouse

export const warehouseInside = () => [
  rect(0, 0, WIDTH, 600, '#3E4A5E'),
  times(30, i => rect(i * 40, 0, 5, 600, '#33404F')),
  halftoneRows([0, 0, WIDTH, 320], 14, v => 0.85 - v * 0.9, '#12202C', { opacity: 0.5 }),
  [130, 700].map(x => window(x, 170, 300, 110, '#FFB46A', 5)),
  times(5, i => stroke(`M${i * 284} 140L${i * 284 + 142} 60L${i * 284 + 284} 140`, 12, '#232E3C')),
  rect(0, 134, WIDTH, 18, '#232E3C'),
  piece(box(430, 300, 276, 300), '#C9781A', 6),
  times(9, i => stroke(`M430 ${330 + i * 30}h276`, 4, '#8A4E14')),
  lettering('第七倉庫', CENTRE, 420, 54, PAPER, { line: 10 }),
  piece(box(-9, 596, WIDTH + 18, 270), '#59616E', 5),
  times(24, i => shape(d`M${i * 48 - 10} 600h24l-14 22h-24Z`, YELLOW)),
  stroke('M0 624H1136', 4),
  halftoneRows([0, 630, WIDTH, 222], 13, v => 0.15 + v * 0.7, '#1E2733', { opacity: 0.5 }),
  glow(568, 690, 760, 130, '#FFD98A', 0.4),
  [
    [70, 0],
    [150, 0],
    [110, 1],
    [230, 0],
  ].map(([x, up]) => at(x, 640 - up * 62, crate(up ? '#5A7BD0' : '#C98A3D'), 1.4)),
  at(870, 646, tyres(), 1.5),
  at(970, 650, drum('#1E7BE0'), 1.5),
  at(1060, 660, burningDrum(), 1.6),
];

// ---- shrine

const RED_WOOD = '#D8392B';
const gate = (x, y, scale) =>
  place(
    [
      piece('M-150-10H-122L-130-330H-146ZM150-10H122L130-330H146Z', RED_WOOD, 5),
      piece('M-170-290H170V-262H-170Z', RED_WOOD, 5),
      piece('M-206-372Q0-330 206-372L198-326Q0-300-198-326Z', '#2B2435', 5),
      piece('M-190-336Q0-306 190-336L186-312Q0-286-186-312Z', RED_WOOD, 5),
      piece('M-24-300H24V-244H-24Z', YELLOW, 5),
      sign('shinto-shrine', -18, -292, 36, INK),
      piece('M-160-14H-112V4H-160ZM112-14H160V4H112Z', '#3A3352', 5),
    ],
    x,
    y,
    { scale },
  );

export const shrineSteps = () => [
  sky('dusk', sun(568, 380, 170)),
  skyline(560, '#7A2A68', '#FFC2A0', 83, [60, 150], { opacity: 0.5 }),
  haze('#3A1E4E', 280, 560),
  times(9, i => [
    shape(d`M${i * 150 - 60} 580l70-${230 + ((i * 37) % 90)}l70 ${230 + ((i * 37) % 90)}Z`, '#24304A'),
    shape(d`M${i * 150 - 40} 520l50-${200 + ((i * 37) % 90)}l50 ${200 + ((i * 37) % 90)}Z`, '#2E3F58'),
  ]),
  piece(box(-9, 568, WIDTH + 18, 300), '#6E6484', 5),
  times(6, i => [
    piece(
      polygon([
        [330 - i * 26, 560 + i * 26],
        [806 + i * 26, 560 + i * 26],
        [820 + i * 26, 586 + i * 26],
        [316 - i * 26, 586 + i * 26],
      ]),
      i % 2 ? '#A89CB8' : '#968AA8',
      4,
    ),
  ]),
  halftoneRows([0, 600, WIDTH, 252], 13, v => 0.1 + v * 0.7, '#2A1F42', { opacity: 0.45 }),
  gate(568, 566, 1),
  [150, 264, 872, 986].map((x, i) => [
    stroke(`M${x} 640V430`, 9, '#3A3352'),
    lantern(x, 470, i % 2 ? '#F57A18' : RED, '祭', 1.5),
  ]),
  [60, 1076].map(x => at(x, 668, plant('#3F7A4B', '#5A5068'), 1.6)),
];

// ---- the collectors' house

export function galleryFront() {
  const wall = '#D9CBB4';
  return [
    sky('dawn', sun(220, 250, 84, ['#FFFBE0', '#FFD98A'], '#FFB08A')),
    skyline(480, '#A878B8', '#FFF0C0', 91, [110, 240], { opacity: 0.6 }),
    piece(box(90, 196, 956, 420), wall, 6),
    piece('M60 200L568 96L1076 200V226H60Z', '#8A2F4A', 6),
    piece(box(330, 138, 476, 66), '#3A1F34', 5),
    lettering('万物到来堂', CENTRE, 189, 50, YELLOW, { spacing: 14 }),
    [140, 260, 830, 950].map(x => [
      piece(box(x - 6, 236, 58, 16), lighten(wall, 0.4)),
      piece(box(x, 250, 46, 344), lighten(wall, 0.25)),
      stroke(`M${x + 15} 256v330M${x + 31} 256v330`, 3, shade(wall, 0.3)),
      piece(box(x - 8, 590, 62, 20), lighten(wall, 0.4)),
    ]),
    [344, 660].map((x, i) => [
      window(x, 300, 130, 200, '#FFD98A', 2),
      sign(i ? 'trophy-cup' : 'diamond-ring', x + 25, 360, 80, '#7A3A44'),
      awning(x - 8, 276, 146, '#8A2F4A', 22),
    ]),
    piece(roundBox(500, 330, 136, 290, 60), '#4A2A20', 6),
    piece(roundBox(514, 346, 108, 274, 48), '#7A3A2A', 4),
    stroke('M568 350V612', 5),
    [556, 580].map(x => dot(x, 490, 6, YELLOW, { line: 3 })),
    piece(
      polygon([
        [440, 612],
        [696, 612],
        [720, 652],
        [416, 652],
      ]),
      '#C2345E',
      5,
    ),
    rect(0, 650, WIDTH, 210, '#B8A0A8'),
    stroke('M0 650H1136', 6),
    halftoneRows([0, 656, WIDTH, 196], 13, v => 0.1 + v * 0.6, '#5A3A5C', { opacity: 0.5 }),
    [80, 1056].map(x => at(x, 676, plant(), 1.5)),
    at(230, 690, streetLamp(), 1.5),
    at(906, 690, streetLamp(), 1.5, true),
  ];
}
