// The five factions and their emblems: every faction has its own outline and sign.
import {
  INK, PAPER, TONES, YELLOW, clip, d, dot, greyed, halftone, layers, mask, picture, place, rect, shape, stroke,
} from '../tools/ink.mjs';
import { circle, polygon, regular } from '../tools/shapes.mjs';

export const FACTIONS = {
  suifu: { id: 1, name: '翠風隊', tones: TONES.green },
  guren: { id: 2, name: '紅蓮連合', tones: TONES.red },
  soha: { id: 3, name: '蒼波団', tones: TONES.blue },
  kinrai: { id: 4, name: '金雷同盟', tones: TONES.gold },
  shigetsu: { id: 5, name: '紫月衆', tones: TONES.violet },
};

// Emblems are drawn around 0,0 in a box of this size.
const ART_SIZE = 200;
const LINE = 7;
const piece = (path, fill) => shape(path, fill, { line: LINE });

// ---- outlines by radius

const BADGES = {
  guren: r => circle(0, 0, r * 0.98),
  soha: r =>
    d`M${-r * 0.86} ${-r * 0.86}H${r * 0.86}V${r * 0.2}Q${r * 0.8} ${r * 0.78} 0 ${r}`
    + d`Q${-r * 0.8} ${r * 0.78} ${-r * 0.86} ${r * 0.2}Z`,
  suifu: r => regular(6, r * 1.04),
  kinrai: r => regular(4, r * 1.05),
  shigetsu: r => regular(8, r * 1.02, 22.5),
};

// ---- signs

function lotus({ main, light }) {
  const petal = fill => place(piece('M0 40C-32 16-30-22 0-62C30-22 32 16 0 40Z', fill), 0, -22);
  const side = (turn, scale, fill) => place(petal(fill), 0, 26, { turn, scale });
  return [
    side(-82, 0.92, light),
    side(82, 0.92, light),
    side(-42, 1.02, YELLOW),
    side(42, 1.02, YELLOW),
    place(petal(PAPER), 0, 24.64, { scale: 1.12 }),
    shape('M0 34C-15 16-13-6 0-28C13-6 15 16 0 34Z', main),
  ];
}

const wave = ({ light }) => [
  piece(
    'M-60 50C-66-10-34-56 16-54C46-52 62-30 56-6C52 10 30 14 22 0C16-10 24-20 34-18'
      + 'C22-34-4-22-4 4C-4 28 24 40 58 34C52 52 30 64 0 70C-28 66-50 60-60 50Z',
    PAPER,
  ),
  shape('M-44 42C-46 4-26-30 4-38C-18-20-26 12-6 36C6 50 22 52 34 50C20 58-30 62-44 42Z', light),
];

function leaves({ light }) {
  const leaf = 'M4-8C-30-22-30-58 2-76C34-62 36-30 4-8Z';
  const art = [
    shape(leaf, PAPER),
    shape('M4-8C36-30 34-62 2-76Q8-40 4-8Z', light),
    stroke(leaf, LINE),
    stroke('M2-14C-4-34-2-50 2-62', 5),
  ];
  return [[14, 134, 254].map(turn => place(art, 0, 0, { turn })), dot(0, 0, 11, PAPER, { line: LINE })];
}

const bolt = () => piece('M14-74L-44 12H-8L-20 74L44-16H8L26-74Z', PAPER);

const moon = ({ light }) => [
  piece('M10-66A64 64 0 1 0 62 26A50 50 0 1 1 10-66Z', PAPER),
  piece('M-22 50H58Q70 50 70 38Q70 27 57 27Q54 9 37 12Q27-2 12 9Q1 14 4 27Q-20 23-27 36Q-30 50-22 50Z', light),
  stroke('M10 38H48', 6),
];

const SIGNS = { guren: lotus, soha: wave, suifu: leaves, kinrai: bolt, shigetsu: moon };
const SIGN_SCALE = { guren: 0.9, soha: 0.9, suifu: 0.9, kinrai: 0.86, shigetsu: 0.9 };
const PLAIN_SIGN_SCALE = { guren: 1.06, soha: 1.06, suifu: 1.06, kinrai: 0.98, shigetsu: 1.06 };

const signArt = (faction, scale) => place(SIGNS[faction](FACTIONS[faction].tones), 0, 0, { scale });

// ---- emblems

/** Without ring and dots, for 48 pixels and below. */
const plainArt = (faction, badge) => [
  shape(badge(88), FACTIONS[faction].tones.main, { line: 2 * LINE }),
  shape(badge(88), FACTIONS[faction].tones.main),
  signArt(faction, PLAIN_SIGN_SCALE[faction]),
];

function fullArt(faction, badge) {
  const { main, dark, light } = FACTIONS[faction].tones;
  const ground = [
    rect(-100, -100, 200, 200, main),
    shape(
      polygon([[-110, 110], [110, -70], [110, 110]]),
      dark,
    ),
    halftone([-100, -92, 200, 62], 21, (u, v) => 0.52 - v * 0.5, light),
  ];
  return [
    shape(badge(88), INK, { line: 2 * LINE }),
    shape(badge(88), PAPER),
    shape(badge(79), INK),
    clip(badge(75), ground),
    signArt(faction, SIGN_SCALE[faction]),
  ];
}

/** An emblem around 0,0. */
export function emblemArt(faction, size, { plain = size <= 48 } = {}) {
  const art = (plain ? plainArt : fullArt)(faction, BADGES[faction]);
  return place(art, 0, 0, { scale: size / ART_SIZE });
}

/** Lines only, on a clear ground: ink becomes `colour`, every fill becomes a hole. */
export function lineArt(faction, size, colour) {
  const badge = BADGES[faction];
  const ring = (radius, line) => shape(badge(radius), PAPER, { line });
  const stencil = layers(ring(90, 6), ring(76, 4), signArt(faction, SIGN_SCALE[faction])).replace(
    /#[0-9a-f]{6}/gi,
    found => (found === INK ? '#FFFFFF' : '#000000'),
  );
  return place(mask(stencil, rect(-110, -110, 220, 220, colour)), 0, 0, { scale: size / ART_SIZE });
}

const LINE_GREY = '#8C8794';
const LOOKS = {
  '': emblemArt,
  '-grey': (faction, size) => greyed(emblemArt(faction, size)),
  '-line': (faction, size) => lineArt(faction, size, PAPER),
  '-line-grey': (faction, size) => lineArt(faction, size, LINE_GREY),
};

export const emblem = (faction, size, look = '') =>
  picture(size, size, place(LOOKS[look](faction, size * 0.98), size / 2, size / 2));
