// Layers of the emblems that players and teams put together: white ones take any colour.
import {
  INK,
  PAPER,
  TONES,
  YELLOW,
  clip,
  d,
  dot,
  halftoneRows,
  layers,
  picture,
  place,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { circle, spiky, star } from '../tools/shapes.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';

const SIZE = 180;
const FLAG = [270, 180];
const WHITE = '#FFFFFF';
const GREY = '#D9D6E0';

const front = name => picture(SIZE, SIZE, sign(name, 30, 30, 120, WHITE));
/** For flags, which are often seen very small. */
const mark = name => picture(SIZE, SIZE, inkedSign(name, 22, 22, 136, WHITE, { line: 7 }));
const back = (...art) => picture(SIZE, SIZE, place(layers(art), SIZE / 2, SIZE / 2));

const gate = () =>
  back(
    shape('M-84-70H84V-48H-84Z', WHITE),
    [-80, -38, 4, 46].map((x, i) =>
      shape(d`M${x} -42h${i % 2 ? 38 : 34}V${i % 2 ? 62 : 74}q-17 12-34 0Z`, i % 2 ? GREY : WHITE),
    ),
  );

const sunset = () =>
  back(
    shape(circle(0, 0, 84), '#74205F'),
    clip(circle(0, 0, 84), [
      [-62, -38, -14, 10].map((y, i) => shape(d`M-90 ${y}H90v${14 - i * 2}H-90Z`, i % 2 ? '#EC3E66' : '#C93A72')),
      dot(0, 10, 50, YELLOW, { line: 6 }),
      halftoneRows([-50, 10, 100, 60], 10, v => v, '#FF7A5C'),
      shape('M-90 34L-50 14L-30 30L0 18L34 34L60 20L90 40V90H-90Z', INK),
    ]),
    stroke(circle(0, 0, 82), 7),
  );

const steam = () =>
  back(
    shape(circle(0, 0, 84), TONES.green.dark),
    shape('M-58 14Q-58 66 0 66Q58 66 58 14Q58 34 0 34Q-58 34-58 14Z', PAPER, { line: 6 }),
    ['-30', '0', '30'].map(x => stroke(`M${x} 20q-14-20 0-38t0-36`, 18)),
    ['-30', '0', '30'].map(x => stroke(`M${x} 20q-14-20 0-38t0-36`, 9, PAPER)),
    stroke(circle(0, 0, 82), 7),
  );

const peach = () =>
  back(
    shape(circle(0, 0, 84), '#FF9AD1'),
    shape('M0-44C40-72 74-30 60 10C50 44 20 60 0 66C-20 60-50 44-60 10C-74-30-40-72 0-44Z', '#FF6FA3', {
      line: 7,
    }),
    shape('M0-44C40-72 74-30 60 10C50 44 20 60 0 66C22 20 20-16 0-44Z', '#E8447E'),
    stroke('M0-44C20-14 20 26 0 66', 6),
    shape('M0-48Q10-78 48-70Q36-42 0-48Z', TONES.green.main, { line: 6 }),
    stroke(circle(0, 0, 82), 7),
  );

const drop = () =>
  back(
    shape(circle(0, 0, 84), '#2F57B8'),
    clip(
      circle(0, 0, 84),
      halftoneRows([-84, 0, 168, 84], 11, v => v * 0.8, '#123F8F'),
    ),
    shape('M0-66C14-34 46-8 46 22A46 46 0 0 1-46 22C-46-8-14-34 0-66Z', '#5CD0FF', { line: 7 }),
    stroke('M-24 18Q-22 38-4 44', 9, PAPER),
    stroke(circle(0, 0, 82), 7),
  );

const flag = (...art) => picture(...FLAG, art);
const BANNER = 'M20 8H250V30L262 172H8L20 30Z';
const banner = () =>
  flag(shape(BANNER, WHITE), clip(BANNER, shape('M0 56H270V80H0ZM0 126H270V138H0Z', GREY)), stroke(BANNER, 8));

/** Waves, as on the flags of fishing boats that come home full. */
const CATCH = 'M6 14Q70-4 135 14T264 14V166Q200 184 135 166T6 166Z';
const wave = i =>
  [36, 24, 12].map(radius =>
    stroke(circle((i % 8) * 40 - 10 + (i > 7 ? 20 : 0), i > 7 ? 178 : 158, radius), 5, GREY),
  );
const catchFlag = () =>
  flag(
    shape(CATCH, WHITE),
    clip(
      CATCH,
      Array.from({ length: 16 }, (_, i) => wave(i)),
    ),
    stroke(CATCH, 8),
  );

const SYMBOLS = {
  1: front('fist'),
  2: front('lightning-frequency'),
  3: front('flower-emblem'),
  4: picture(SIZE, SIZE, shape(star(90, 94, 66), WHITE)),
  5: back(dot(0, 0, 84, WHITE)),
  6: back(shape(spiky(0, 0, 16, 88, 62), WHITE)),
  7: gate(),
  8: sunset(),
  9: steam(),
  10: peach(),
  11: drop(),
  12: front('noodles'),
  13: front('lantern'),
  14: front('cat'),
  15: front('umbrella'),
  16: front('teapot'),
  17: front('frog'),
  18: front('octopus'),
  19: front('owl'),
  20: front('sunflower'),
  21: mark('celebration-fire'),
  22: mark('linked-rings'),
  23: banner(),
  24: catchFlag(),
  31: front('snail'),
  32: front('kite'),
  33: front('temple-gate'),
  34: front('moon'),
  35: front('bowl-of-rice'),
  36: front('drum'),
  37: front('mushroom'),
  38: front('bonsai-tree'),
  39: front('turtle'),
  40: front('crown'),
  41: front('raccoon-head'),
  42: front('cherry'),
  43: front('fire'),
};

export const folder = 'bundles/symbol__all';

export function* symbols() {
  for (const [id, art] of Object.entries(SYMBOLS)) yield [`symbol_${id}`, art];
}
