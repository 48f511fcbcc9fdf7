// What is seen while the game's data are fetched: somebody runs through the town.
import { CYAN, INK, NIGHT, RED, PAPER, YELLOW, dot, layers, picture, place, rect, stroke } from '../tools/ink.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { STRIDE } from '../people/poses.mjs';
import { signBoard } from '../places/furniture.mjs';
import { HEIGHT, WIDTH, haze, sky, skyline, sun } from '../places/sky.mjs';
import { PAVEMENT, SHOP_ROW, shopRow } from '../places/streets.mjs';
import { figureArt } from './figures.mjs';

function runner(step) {
  const pivot = [150, 300];
  const figure = place(figureArt(AVATARS.ren, `stride_${step}`), ...pivot, { scale: 0.82 });
  return picture(300, 316, figure, { pivot, sheet: true });
}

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

// Seen past by somebody who hurries: evening lies over the shops.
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
      rect(0, ground - 160, SHOP_ROW.width, 160, NIGHT, { opacity: 0.22 }),
      pavement,
    ),
  );
}

// ---- the years of the town's history: dots on a line, to be tinted

const year = () => picture(26, 26, dot(13, 13, 10, PAPER, { line: 4 }));
const ring = () => picture(46, 46, [dot(23, 23, 20, INK), dot(23, 23, 17, YELLOW), dot(23, 23, 12, INK)]);

export const folder = 'App/Download';

export function* download() {
  for (let step = 0; step < STRIDE; step++) yield [`runner/${step}`, runner(step)];
  yield ['dot', year()];
  yield ['ring', ring()];
  yield ['dusk', dusk()];
  yield ['houses', houses()];
  yield ['street', street()];
}
