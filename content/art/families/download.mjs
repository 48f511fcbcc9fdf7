// What is seen while the game's data are fetched: somebody runs through the town.
import {
  CYAN,
  INK,
  NIGHT,
  PAPER,
  RED,
  YELLOW,
  clip,
  d,
  dot,
  halftone,
  layers,
  oval,
  picture,
  place,
  rect,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { roundBox, slanted } from '../tools/shapes.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { STRIDE } from '../people/poses.mjs';
import { signBoard } from '../places/furniture.mjs';
import { HEIGHT, WIDTH, haze, sky, skyline, sun } from '../places/sky.mjs';
import { PAVEMENT, SHOP_ROW, shopRow } from '../places/streets.mjs';
import { figureArt } from './figures.mjs';

function runner(step) {
  const pivot = [150, 300];
  const figure = place(figureArt(AVATARS.ren, `stride_${step}`), ...pivot, { scale: 0.78 });
  return picture(300, 316, figure, { pivot, sheet: true });
}

/** A cloud of dust behind a foot: it thins out to the left. */
function dust(step) {
  const puffs = [
    [-56, 14, 8],
    [-32, 8, 14],
    [-4, -2, 22],
    [28, 8, 15],
  ].map(([x, y, radius]) => [x - step * 5, y - step * 3, radius * (1 - step * 0.22)]);
  const cloud = [4, 0].map(line => puffs.map(([x, y, radius]) => dot(x, y, radius + line, line ? INK : PAPER)));
  return picture(170, 70, place(layers(cloud), 92, 40), { sheet: true });
}

const shadow = () => picture(180, 24, oval(90, 12, 176, 22, INK, { opacity: 0.45 }));

/** Joins its own other end: everything is drawn once more on both sides. */
const endless = (width, height, art) =>
  picture(width, height, [-width, width, 0].map(x => place(art, x, 0)), { tile: 'x' });

const dusk = () =>
  picture(WIDTH, HEIGHT, [
    sky('dusk', sun(430, 390, 120)),
    skyline(PAVEMENT, '#9C2F74', '#FFC2A0', 11, [170, 330], { opacity: 0.5 }),
    haze('#5B2466', 230, HEIGHT),
  ]);

const houses = () =>
  endless(WIDTH, 240, skyline(230, '#4E2263', '#FFD27A', 29, [70, 190], { width: WIDTH - 70, depth: 20 }));

function street() {
  const [height, ground] = [250, 206];
  const pavement = [
    rect(0, ground, SHOP_ROW.width, 34, '#6A4C86'),
    rect(0, ground + 32, SHOP_ROW.width, 12, '#8E6A9C'),
    stroke(`M0 ${ground}H${SHOP_ROW.width}M0 ${ground + 32}H${SHOP_ROW.width}`, 4),
    stroke(Array.from({ length: 16 }, (_, i) => `M${i * 74 + 40} ${ground}l-26 32`).join(''), 2.5, '#4B3268'),
  ];
  const signs = [
    signBoard(128, PAVEMENT - 196, '麺処', RED, PAPER),
    signBoard(702, PAVEMENT - 196, '銭湯', CYAN, INK),
  ];
  return endless(
    SHOP_ROW.width,
    height,
    layers(
      place([shopRow, signs], -SHOP_ROW.left, ground - PAVEMENT),
      pavement,
    ),
  );
}

// ---- what is read meanwhile

const PANEL = { width: 1024, height: 184, corner: 14, shadow: 10 };

/** Paper with a window at its left, through which the picture behind is seen. */
function panel() {
  const { width, height, corner: r, shadow } = PANEL;
  const [x, y, right, low] = [4, 4, 4 + width, 4 + height];
  const [top, foot] = [x + 292, x + 246];
  const around = roundBox(x, y, width, height, r);
  const paper = d`M${top} ${y}H${right - r}a${r} ${r} 0 0 1 ${r} ${r}V${low - r}a${r} ${r} 0 0 1 ${-r} ${r}H${foot}Z`;
  const shade =
    d`M${right} ${y + shadow}q${shadow} 0 ${shadow} ${shadow}V${low + shadow - r}a${r} ${r} 0 0 1 ${-r} ${r}`
    + d`H${x + shadow + r}q${-r} 0 ${-r} ${-shadow}H${right - r}a${r} ${r} 0 0 0 ${r} ${-r}Z`;
  return picture(width + 8 + shadow, height + 8 + shadow, [
    shape(shade, INK),
    shape(paper, PAPER),
    clip(paper, halftone([right - 330, y, 330, height], 11, (u, v) => (u + v - 1.15) * 0.9, '#E9DFC4')),
    stroke(d`M${top} ${y}L${foot} ${low}`, 7),
    stroke(around, 7),
  ]);
}

/** A year on the line: to be tinted. */
const year = () => picture(30, 20, shape(slanted(3, 3, 24, 14), PAPER, { line: 4 }));
const ring = () => picture(44, 30, [shape(slanted(2, 2, 40, 26), INK), shape(slanted(5, 5, 34, 20), YELLOW)]);

// ---- how far it is

const gauge = () =>
  picture(130, 40, shape(slanted(4, 4, 122, 32, 9), NIGHT, { line: 5, ink: PAPER }), { borders: [20, 0, 20, 0], stretch: 'x' });
const ticks = () => picture(52, 24, stroke('M29 -2L22 26', 4), { tile: 'x' });
const wind = () => picture(420, 8, shape('M0 4L420 0V8Z', PAPER, { opacity: 0.8 }));

export const folder = 'App/Download';

export function* download() {
  for (let step = 0; step < STRIDE; step++) yield [`runner/${step}`, runner(step)];
  for (let step = 0; step < 4; step++) yield [`dust/${step}`, dust(step)];
  for (const [name, draw] of Object.entries({ shadow, panel, year, ring, gauge, ticks, wind })) yield [name, draw()];
  yield ['dusk', dusk()];
  yield ['houses', houses()];
  yield ['street', street()];
}
