// The town seen from above: five districts around the old centre, with a river and hundreds of small houses.
import {
  INK,
  NIGHT,
  PAPER,
  d,
  dice,
  halftoneRows,
  layers,
  lighten,
  mix,
  oval,
  place,
  rect,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { FACTIONS, emblemArt } from '../people/emblems.mjs';

export const CITY = { width: 2048, height: 1536 };
const STEP = { x: 64, y: 48 };
// A street after this many houses
const BLOCK = { x: 4, y: 3 };

/** Middle of each district, by faction; the centre belongs to nobody. */
export const DISTRICTS = {
  suifu: [430, 360],
  guren: [1610, 380],
  soha: [1690, 1130],
  kinrai: [1000, 1260],
  shigetsu: [340, 1090],
  centre: [1030, 700],
};

const RIVER = 'M-60 820C240 740 420 860 640 780S960 480 1180 520S1560 800 1760 700S2000 560 2120 600';
const BRIDGES = [
  [330, 806],
  [820, 640],
  [1340, 590],
  [1800, 682],
];

// Streets lean like everything in this game.
const lean = y => (CITY.height / 2 - y) / 4;

const distance = ([x1, y1], [x2, y2]) => Math.hypot(x1 - x2, (y1 - y2) * 1.25);
const districtAt = point =>
  Object.entries(DISTRICTS).reduce(
    (best, [name, centre]) => {
      const far = distance(point, centre) * (name === 'centre' ? 1.35 : 1);
      return far < best.far ? { name, far } : best;
    },
    { far: Infinity },
  );

/** Roughly where the river runs, to keep the houses dry. */
function riverPoints() {
  const numbers = RIVER.match(/-?\d+/g).map(Number);
  const points = [];
  let from = numbers.slice(0, 2);
  let control = numbers.slice(2, 4);
  const curves = [numbers.slice(2, 8)];
  for (let i = 8; i < numbers.length; i += 4) curves.push(numbers.slice(i, i + 4));
  for (const curve of curves) {
    const [x1, y1, x2, y2, x3, y3] =
      curve.length === 6 ? curve : [2 * from[0] - control[0], 2 * from[1] - control[1], ...curve];
    for (let t = 0; t <= 1; t += 0.05) {
      const u = 1 - t;
      points.push(
        [0, 1].map(
          axis =>
            u ** 3 * from[axis]
            + 3 * u * u * t * [x1, y1][axis]
            + 3 * u * t * t * [x2, y2][axis]
            + t ** 3 * [x3, y3][axis],
        ),
      );
    }
    control = [x2, y2];
    from = [x3, y3];
  }
  return points;
}
const WATER = riverPoints();
const isWet = ([x, y]) => WATER.some(([a, b]) => Math.abs(x - a) < 70 && Math.abs(y - b) < 62);

/** A box seen from the front and above; the foot is at y. */
function house(x, y, wide, high, wall, roof, lit) {
  const deep = 16;
  const top = y - high;
  const windows = [];
  for (let row = 0; row < Math.floor((high - 8) / 13); row++) {
    for (let i = 0; i < Math.floor((wide - 8) / 12); i++) {
      if (lit() < 0.4) windows.push(d`M${x + 6 + i * 12} ${top + 7 + row * 13}h6v6h-6Z`);
    }
  }
  return [
    shape(d`M${x} ${top}h${wide}V${y}H${x}Z`, wall, { line: 3 }),
    shape(d`M${x} ${top}l7 ${-deep}h${wide - 14}l7 ${deep}Z`, roof, { line: 3 }),
    windows.length > 0 && shape(windows.join(''), '#FFE08A'),
  ];
}
const tree = (x, y, size, colour) => [
  shape(d`M${x - 2} ${y}v-8h4v8Z`, INK),
  shape(d`M${x} ${y - 8 - size * 1.6}L${x + size} ${y - 6}H${x - size}Z`, colour, { line: 3 }),
];

function groundOf(name) {
  const base = '#4A3A66';
  return name === 'centre' ? '#5E5078' : mix(base, FACTIONS[name].tones.dark, 0.6);
}

/** The house of a faction, high above its neighbours. */
function landmark(faction, [x, y]) {
  const { main, dark, light } = FACTIONS[faction].tones;
  const floors = [
    [150, 70],
    [116, 62],
    [80, 56],
  ];
  let top = y;
  const storeys = floors.map(([wide, high]) => {
    top -= high;
    return [
      shape(d`M${x - wide / 2 + 10} ${top}h${wide - 20}v${high}h${20 - wide}Z`, mix(dark, PAPER, 0.24), {
        line: 5,
      }),
      shape(d`M${x - wide / 2 + 22} ${top + 28}h${wide - 44}v16h${44 - wide}Z`, '#FFE08A', { line: 4 }),
      shape(
        d`M${x - wide / 2 - 16} ${top + 16}L${x - wide / 2 + 14} ${top - 10}H${x + wide / 2 - 14}L${x + wide / 2 + 16} ${top + 16}Z`,
        main,
        { line: 5 },
      ),
      shape(
        d`M${x + wide / 6} ${top - 8}H${x + wide / 2 - 14}L${x + wide / 2 + 14} ${top + 14}H${x + wide / 5}Z`,
        dark,
      ),
    ];
  });
  return [
    oval(x, y + 2, 250, 62, light, { opacity: 0.35 }),
    storeys,
    stroke(d`M${x} ${top - 8}v-64`, 7),
    place(emblemArt(faction, 96, { plain: true }), x, top - 74),
  ];
}

/** `quiet` pushes everything towards night, so that what lies on the map stands out. */
export function cityMap({ quiet = 0, plain = false } = {}) {
  const roll = dice(23);
  const blocks = [];
  const things = [];
  const size = { x: STEP.x * (BLOCK.x + 1), y: STEP.y * (BLOCK.y + 1) };
  const isTaken = ([x, y]) => !plain &&
    Object.values(DISTRICTS).some(([a, b]) => Math.abs(x - a) < 110 && y > b - 130 && y < b + 40);

  function fill(left, top) {
    const { name, far } = districtAt([left + size.x / 2 + lean(top), top + size.y / 2]);
    const [right, low] = [left + size.x - 38, top + size.y - 38];
    blocks.push(
      shape(
        d`M${left + lean(top)} ${top}H${right + lean(top)}L${right + lean(low)} ${low}H${left + lean(low)}Z`,
        plain ? '#4E4270' : groundOf(name),
        { line: 4 },
      ),
    );
    const tones = plain || name === 'centre' ? { main: '#C9A8BE', dark: '#7A5E8C', light: PAPER } : FACTIONS[name].tones;
    for (let row = 0; row < BLOCK.y; row++) {
      for (let column = 0; column < BLOCK.x; column++) {
        const y = top + (row + 1) * STEP.y + 6;
        const x = left + column * STEP.x + 16 + lean(y) + roll() * 8;
        if (isWet([x + 20, y - 16]) || isTaken([x + 20, y])) continue;
        if (roll() < 0.18) {
          things.push([y, [tree(x + 10, y, 11, '#2F8A5B'), tree(x + 32, y - 5, 13, '#3FA06B')]]);
          continue;
        }
        const tall = 16 + roll() * 22 + Math.max(0, 1 - far / 330) * 66 * roll();
        const wall = mix(mix('#7A6A94', tones.dark, 0.55), PAPER, roll() * 0.16);
        const roof = mix(tones.main, roll() < 0.3 ? tones.light : tones.dark, roll() * 0.35);
        things.push([y, house(x, y, 38 + roll() * 14, tall, wall, roof, roll)]);
      }
    }
  }
  for (let top = -size.y + 20; top < CITY.height; top += size.y) {
    for (let left = -size.x; left < CITY.width + size.x; left += size.x) fill(left, top);
  }
  for (const [name, spot] of Object.entries(DISTRICTS))
    if (!plain && name !== 'centre') things.push([spot[1], landmark(name, spot)]);
  things.sort(([one], [other]) => one - other);

  const bridge = ([x, y]) => [
    shape(d`M${x - 4} ${y - 80}h48l-40 160h-48Z`, '#8A7A94', { line: 5 }),
    stroke(d`M${x + 18} ${y - 70}L${x - 16} ${y + 70}`, 4, PAPER, { 'stroke-dasharray': '12 14' }),
  ];
  return layers(
    rect(0, 0, CITY.width, CITY.height, '#33284C'),
    halftoneRows([0, 0, CITY.width, CITY.height], 19, () => 0.16, '#8A7A94', { opacity: 0.6 }),
    blocks,
    stroke(RIVER, 118),
    stroke(RIVER, 106, '#2F6FC0'),
    stroke(RIVER, 60, '#3F8FE0', { 'stroke-dasharray': '90 60' }),
    stroke(RIVER, 5, lighten('#3F8FE0', 0.6), { 'stroke-dasharray': '40 120' }),
    BRIDGES.map(bridge),
    things.map(([, art]) => art),
    quiet && rect(0, 0, CITY.width, CITY.height, NIGHT, { opacity: quiet }),
  );
}
