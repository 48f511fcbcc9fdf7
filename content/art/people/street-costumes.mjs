// What the heroes and their enemies wear on the street. See costumes.mjs for how a costume is made.
import { PAPER, YELLOW, clip, d, layers, lighten, oval, shade, shape, stroke } from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { BELOW, BODY_LINE, body, piece, ribbon } from './costumes.mjs';

function bomber(w, { main, dark, trim, sleeve = main, shirt = PAPER }) {
  const shoulder = side => d`M${side * w * 0.5} 20L${side * w * 0.62} ${BELOW}H${side * w * 1.3}V20Z`;
  return {
    behind: piece('M-54 34Q-62-18 0-32Q66-20 58 34Z', shade(dark, 0.3), BODY_LINE),
    front: layers(
      body(
        w,
        main,
        shape(shoulder(-1) + shoulder(1), sleeve),
        shape(d`M${w * 0.72} 30L${w * 0.6} ${BELOW}H${w * 1.3}V30Z`, shade(sleeve, 0.3)),
        stroke(d`M${-w * 0.5} 20L${-w * 0.62} ${BELOW}M${w * 0.5} 20L${w * 0.62} ${BELOW}`, 5),
        shape(d`M${-w * 1.1} 118L${-w * 0.58} 104V126L${-w * 1.1} 142Z`, trim),
        piece('M-46 0L-12 104L38 0Z', shirt),
        stroke(`M-12 102L-8 ${BELOW}`, 7),
        stroke(`M-12 102L-8 ${BELOW}`, 3, trim, { 'stroke-dasharray': '1 8' }),
        piece(d`M${-w - 9} 232Q0 246 ${w + 20} 230V270H${-w - 9}Z`, dark),
        stroke('M-66 168L-40 200M56 166L34 198', 5),
      ),
      piece('M-46 2L-72 20Q-66 74-12 112L-22 74Q-46 44-46 2Z', dark, 5),
      piece('M40 0L68 18Q58 74-12 112L2 72Q34 42 40 0Z', lighten(dark, 0.12), 5),
    ),
  };
}

function hoodie(w, { main, trim, shirt = PAPER }) {
  return {
    behind: piece('M-88 50C-104-20-56-44 4-44C66-44 106-16 92 48Z', shade(main, 0.34), BODY_LINE),
    front: layers(
      body(
        w,
        main,
        piece('M-40 0L-10 54L30 0Z', shirt),
        piece('M-70 176Q-8 188 62 174L78 250H-88Z', lighten(main, 0.14)),
        shape('M-30 120L-10 92L14 118L6 122L-10 104L-22 124Z', trim),
        shape('M-36 146L-10 110L20 144L10 148L-10 124L-26 150Z', trim),
      ),
      piece('M-90 44C-70 18-50 6-32 6Q-28 40-10 58L-18 84C-52 84-82 68-90 44Z', lighten(main, 0.2), 5),
      piece('M94 42C76 14 50 2 28 4Q16 38-10 58L-2 84C42 82 84 68 94 42Z', main, 5),
      stroke('M-30 78L-34 132M6 80L12 128', 6, trim),
    ),
  };
}

/** A heavy coat worn over the shoulders, with a collar of fur and a golden chain. */
function fur(w, { main, dark, trim, skin }) {
  const tufts = side =>
    [
      [0.26, -8],
      [0.5, 4],
      [0.72, 24],
      [0.88, 50],
      [0.84, 84],
      [0.66, 108],
      [0.5, 136],
    ].map(([x, y]) => oval(side * w * x, y, 66, 58, side < 0 ? lighten(trim, 0.3) : trim, { line: 5 }));
  const cover = side =>
    [
      [0.3, -2],
      [0.52, 10],
      [0.7, 30],
      [0.8, 54],
      [0.76, 80],
      [0.62, 100],
    ].map(([x, y]) => oval(side * w * x, y, 50, 44, side < 0 ? lighten(trim, 0.3) : trim));
  return {
    behind: piece('M-70 40Q-80-26 0-42Q84-28 74 40Z', shade(trim, 0.3), BODY_LINE),
    front: layers(
      body(
        w,
        main,
        piece(`M-60 0L-46 ${BELOW}H36L50 0Z`, skin),
        stroke('M-40 84Q-22 98-6 86Q12 98 34 82M-6 88V180', 4),
        stroke(d`M${-w * 0.8} 150V${BELOW}M${w * 0.8} 150V${BELOW}`, 5, dark),
        piece(`M-52 206Q-6 216 44 204V${BELOW}H-52Z`, PAPER),
      ),
      [-1, 1].map(side => [tufts(side), cover(side)]),
      ribbon('M-44 24Q-30 92-6 100Q20 92 42 24', 8, YELLOW),
      piece('M-24 96H12V122Q-6 140-24 122Z', YELLOW),
    ),
  };
}

function jersey(w, { main, trim, skin, number = '8' }) {
  return {
    behind: '',
    front: layers(
      body(
        w,
        main,
        piece('M-50-4Q-10 74 44-4Z', skin, 5),
        stroke('M-56-2Q-10 86 50-2', 8, trim),
        lettering(number, -8, 196, 104, trim, { line: 14 }),
        shape(d`M${-w * 0.98} 100L${-w * 0.62} 84V102L${-w * 1.02} 122Z`, trim),
        shape(d`M${w * 0.66} 82L${w * 1.02} 98L${w * 1.06} 118L${w * 0.66} 100Z`, trim),
      ),
    ),
  };
}

/** Sleeveless, with bandaged ribs and a towel around the neck. */
function towel(w, { main, trim, skin }) {
  const left = 'M-46-6L-78 18Q-88 100-78 182L-42 176Q-54 90-24 30Z';
  const right = 'M42-6L76 16Q88 100 80 190L44 184Q52 92 18 30Z';
  return {
    behind: piece('M-52 34Q-60-14 0-28Q64-16 56 34Z', shade(PAPER, 0.2), BODY_LINE),
    front: layers(
      body(
        w,
        skin,
        piece(d`M${-w * 0.66} 24Q-10 120 ${w * 0.66} 20L${w * 0.7} ${BELOW}H${-w * 0.7}Z`, main, 5),
        clip(
          d`M${w * 0.2} 0H${w * 0.8}V${BELOW}H${w * 0.34}Z`,
          shape(d`M${-w * 0.66} 24Q-10 120 ${w * 0.66} 20L${w * 0.7} ${BELOW}H${-w * 0.7}Z`, shade(main)),
        ),
        stroke(d`M${-w * 0.66} 24Q-10 120 ${w * 0.66} 20`, 6, trim),
      ),
      piece(left, PAPER, 5),
      piece(right, shade(PAPER, 0.14), 5),
      stroke('M-80 150L-46 146M46 152L80 156M-80 164L-45 160M46 166L80 170', 4, trim),
    ),
  };
}

export const STREET_COSTUMES = { bomber, hoodie, fur, jersey, towel };
