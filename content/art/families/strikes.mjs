// What skills throw, drop and call up, 100 pixels to a unit of the board; fighters are 162 high.
// White ones take any colour in the program.
import {
  CYAN,
  INK,
  PAPER,
  YELLOW,
  clip,
  d,
  dice,
  dot,
  layers,
  oval,
  picture,
  place,
  rect,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { FIRE, GOLD, ICE, headline, headlineArt } from '../tools/headlines.mjs';
import { onCircle, polygon, regular, roundBox, spiky } from '../tools/shapes.mjs';

const WHITE = '#FFFFFF';
const around = (width, height, art, details) =>
  picture(width, height, place(layers(art), width / 2, height / 2), details);

/** A bolt from the sky to the ground, another one in every drawing. */
function bolt(frame) {
  const roll = dice(frame * 31 + 7);
  const joints = Array.from({ length: 7 }, (_, i) => [i === 6 ? 0 : (roll() - 0.5) * 92, -210 + i * 70]);
  const thick = i => 6 + Math.sin((i / 6) * Math.PI) * 17;
  const left = joints.map(([x, y], i) => [x - thick(i), y + (i % 2) * 16]);
  const right = joints.map(([x, y], i) => [x + thick(i), y - (i % 2) * 16]);
  const body = polygon([...left, ...right.reverse()]);
  const branch = (i, side) => {
    const [x, y] = joints[i];
    return d`M${x} ${y}l${side * 44} 26l${-side * 8} 20l${side * 30} 34`;
  };
  const side = frame % 2 ? 1 : -1;
  const branches = branch(2, side) + branch(4, -side);
  return around(
    240,
    460,
    [
      oval(0, 212, 190, 30, YELLOW, { opacity: 0.55 }),
      stroke(branches, 15),
      shape(body, YELLOW, { line: 13 }),
      stroke(branches, 6, YELLOW),
      shape(body, YELLOW),
      shape(body, PAPER, { transform: 'scale(0.42 1)' }),
      place(shape(spiky(0, 0, 9, 46, 18), PAPER, { line: 6 }), 0, 204),
    ],

  );
}

/** A gust that flies to the right: three blades behind each other. */
function wave(frame) {
  const blade = (x, size, fill, more) =>
    shape(d`M${x - 30 * size} ${-78 * size}Q${x + 62 * size} 0 ${x - 30 * size} ${78 * size}Q${x + 14 * size} 0 ${x - 30 * size} ${-78 * size}Z`, fill, more);
  const shift = frame * 7;
  return around(210, 190, [
    blade(-46 - shift, 0.56, '#0E86B4', { line: 10 }),
    blade(-4 - shift / 2, 0.8, '#14A9D6', { line: 10 }),
    blade(48, 1.06, CYAN, { line: 11 }),
    shape('M40-58Q92 0 40 58Q74 0 40-58Z', PAPER),
    [-46, 0, 46].map((y, i) => stroke(d`M${-96 + i * 5 + shift} ${y * 0.8}h${34 - shift}`, 6, PAPER)),
  ]);
}

const beamBody = () => {
  const inside = d`M-60-34H60V34H-60Z`;
  return around(120, 90, [
    rect(-60, -41, 120, 82, INK),
    rect(-60, -34, 120, 68, '#F57A18'),
    rect(-60, -23, 120, 46, YELLOW),
    rect(-60, -10, 120, 20, PAPER),
    clip(inside, [-46, -6, 34].map((x, i) => stroke(d`M${x} ${-28 + i * 26}h26`, 5, PAPER))),
  ]);
};
const beamHead = () =>
  around(170, 170, [
    shape(spiky(0, 0, 12, 80, 52), '#F57A18', { line: 8 }),
    shape(spiky(0, 0, 12, 60, 38, -76), YELLOW),
    dot(0, 0, 27, PAPER),
  ]);

/** A piece of a brick wall, with the poster still on it. */
function boulder() {
  const outline = 'M-74-34L-44-40L-38-62L4-58L16-66L60-56L56-30L74-22L66 16L76 40L34 46L26 64L-20 56L-34 66L-62 50L-58 22L-78 8Z';
  const rows = [-66, -34, -2, 30];
  const bricks = rows.flatMap((y, row) =>
    [-108, -60, -12, 36].map((x, i) =>
      shape(roundBox(x + (row % 2) * 24, y, 44, 28, 3), ['#C8553D', '#D96B45', '#B4472F'][(row + i) % 3], { line: 3.5 }),
    ),
  );
  return around(176, 156, [
    place(shape(outline, INK, { line: 9 }), 6, 7),
    shape(outline, '#E8D9C8', { line: 10 }),
    clip(outline, [
      bricks,
      shape('M20-70L40 0L14 70H90V-70Z', INK, { opacity: 0.22 }),
      place([rect(-20, -25, 40, 50, PAPER, { stroke: INK, 'stroke-width': 5 }), dot(0, -4, 11, '#E71858'), rect(-12, 13, 24, 5, INK)], -16, 2, { turn: -12 }),
    ]),
  ]);
}

/** One link and a half, so that they run on when the picture repeats. */
const chain = () => {
  const link = (x, flat) =>
    flat
      ? [stroke(d`M${x - 9} 16h18`, 13), stroke(d`M${x - 9} 16h18`, 6, '#E8E2F2')]
      : [stroke(roundBox(x - 15, 6, 30, 20, 10), 11), stroke(roundBox(x - 15, 6, 30, 20, 10), 5, '#B9B0CC')];
  return picture(64, 32, layers([link(16), link(80), link(48, true), link(-16, true)]), { tile: 'x' });
};
const hook = frame =>
  around(
    96,
    96,
    place(
      [
        [17, 8].map(width => stroke('M-40 0H-4M-4 0C26-4 40 8 34 28C28 44 6 42 4 26', width, width > 10 ? INK : '#E8E2F2')),
        shape('M-6 30L4 12L16 28Z', '#E8E2F2', { line: 5 }),
        dot(-6, 0, 9, YELLOW, { line: 5 }),
      ],
      -4,
      -6,
      { turn: [-16, 8, 24][frame] },
    ),
  );

/** The claw of the arcade's prize machine. */
function claw(open) {
  const arm = side => {
    const path = open
      ? d`M${side * 16} 0L${side * 66} 30L${side * 58} 92L${side * 38} 104`
      : d`M${side * 16} 0L${side * 52} 34L${side * 36} 92L${side * 8} 104`;
    return [stroke(path, 24), stroke(path, 13, '#E8E2F2')];
  };
  const middle = 'M0 0V96';
  return around(
    190,
    230,
    place(
      [
        stroke(middle, 20),
        stroke(middle, 10, '#B9B0CC'),
        arm(-1),
        arm(1),
        shape('M-44-78H44L54-8Q0 22-54-8Z', '#E71858', { line: 9 }),
        shape('M10-74H40L49-10Q30 0 10 3Z', '#A80F45'),
        rect(-52, -24, 104, 15, YELLOW, { stroke: INK, 'stroke-width': 6 }),
        [-26, 0, 26].map(x => dot(x, -48, 8, PAPER, { line: 5 })),
        rect(-16, -100, 32, 24, '#7E768C', { stroke: INK, 'stroke-width': 7 }),
      ],
      0,
      0,
    ),
  );
}

/** What protects somebody: plates of light side by side on a dome. */
function shell() {
  const dome = 'M-92 84V-6A92 96 0 0 1 92-6V84Q0 112-92 84Z';
  const cells = [];
  for (let row = -4; row <= 4; row++)
    for (let column = -4; column <= 4; column++)
      cells.push([column * 45 + (row % 2 ? 22.5 : 0), row * 39]);
  return around(214, 230, [
    shape(dome, WHITE, { opacity: 0.24 }),
    clip(
      dome,
      cells.map(([x, y], i) =>
        place([i % 3 ? '' : shape(regular(6, 23), WHITE, { opacity: 0.34 }), stroke(regular(6, 24), 3.5, WHITE)], x, y),
      ),
    ),
    stroke(dome, 14),
    stroke(dome, 7, WHITE),
    stroke('M-70-30A72 76 0 0 1-20-84', 9, WHITE),
  ]);
}

const crack = () =>
  around(220, 90, [
    shape('M-104 4L-62-8L-40-30L-18-10L20-36L36-8L84-20L66 4L106 14L54 18L30 38L4 20L-38 36L-46 14Z', INK),
    shape('M-58 2L-36-8L-12 2L16-14L28 4L58 2L30 12L8 10L-30 20L-32 8Z', YELLOW),
  ]);

const pillar = () =>
  around(
    70,
    240,
    [
      shape('M-30 118L-17-60Q0-122 17-60L30 118Q0 128-30 118Z', WHITE, { opacity: 0.32 }),
      shape('M-15 118L-8-30Q0-90 8-30L15 118Z', WHITE, { opacity: 0.75 }),
    ],

  );

/** A circle that lies on the ground. */
const groundRing = () =>
  around(210, 84, [oval(0, 0, 194, 68, 'none', { line: 13 }), oval(0, 0, 194, 68, 'none', { line: 7, ink: WHITE })]);
const groundStar = () =>
  around(240, 110, place(shape(spiky(0, 0, 16, 116, 74), WHITE, { line: 6, transform: 'scale(1 0.42)' }), 0, 0));

/** The flash of a blow: points of all lengths, hottest inside. */
function blow(seed, size, [rim, body, core]) {
  const roll = dice(seed);
  const reach = Array.from({ length: 13 }, () => 0.72 + roll() * 0.28);
  const flash = share =>
    polygon(
      reach.flatMap((far, i) => [
        onCircle(0, 0, size * far * share, i * (360 / 13)),
        onCircle(0, 0, size * 0.6 * share, (i + 0.5) * (360 / 13)),
      ]),
    );
  return around(2 * size + 16, 2 * size + 16, [
    shape(flash(1), rim, { line: 6 + size * 0.03 }),
    shape(flash(0.84), body),
    shape(flash(0.6), core),
  ]);
}

/** A blot of ink, with what has flown off. */

const shout = (text, size, colours) => headline(text, size, colours, { drop: size * 0.04 });

/** Two chains that cross before somebody's legs, with a lock where they meet. */
function shackles() {
  const run = (x0, y0, x1, y1) => {
    const turn = (Math.atan2(y1 - y0, x1 - x0) * 180) / Math.PI;
    return Array.from({ length: 6 }, (_, i) => {
      const [x, y] = [x0 + ((x1 - x0) * i) / 5, y0 + ((y1 - y0) * i) / 5];
      const link = i % 2 ? 'M-9 0h18' : roundBox(-14, -9, 28, 18, 9);
      return place([stroke(link, 13), stroke(link, 6, i % 2 ? '#8D86A6' : '#C9C4D4')], x, y, { turn });
    });
  };
  return around(150, 92, [
    run(-58, -22, 58, 22),
    run(58, -22, -58, 22),
    shape('M-9-10V-17A9 9 0 0 1 9-17V-10', 'none', { line: 12 }),
    stroke('M-9-10V-17A9 9 0 0 1 9-17V-10', 5, '#E8E2F2'),
    shape(roundBox(-17, -11, 34, 27, 5), '#7A45E0', { line: 6 }),
    dot(0, 0, 4.5, INK),
    stroke('M0 2V9', 4),
  ]);
}

/** The badge beside the number of a critical hit; the white one flashes over it. */
const badge = (tone, word) =>
  around(124, 118, [
    shape(spiky(0, 0, 13, 56, 42), INK, { line: 9, transform: 'translate(3 4)' }),
    shape(spiky(0, 0, 13, 56, 42), tone, { line: 9 }),
    word && place(headlineArt('会心', 37, PAPER, { rim: 0, drop: 0, line: 4 }).svg, 0, 1, { turn: -8 }),
  ]);

export const folder = 'Battle/Strikes';

export function* strikes() {
  for (let i = 0; i < 4; i++) yield [`bolt_${i + 1}`, bolt(i)];
  for (let i = 0; i < 2; i++) yield [`wave_${i + 1}`, wave(i)];
  yield ['beam_body', beamBody()];
  yield ['beam_head', beamHead()];
  yield ['boulder', boulder()];
  yield ['chain', chain()];
  for (let i = 0; i < 3; i++) yield [`hook_${i + 1}`, hook(i)];
  yield ['claw_open', claw(true)];
  yield ['claw_closed', claw(false)];
  yield ['shell', shell()];
  yield ['crack', crack()];
  yield ['pillar', pillar()];
  yield ['ground_ring', groundRing()];
  yield ['ground_star', groundStar()];
  yield ['blow_light', blow(3, 70, [YELLOW, PAPER, PAPER])];
  yield ['blow_middle', blow(5, 100, ['#F57A18', YELLOW, PAPER])];
  yield ['blow_hard', blow(9, 140, ['#E71858', '#F57A18', '#FFE06A'])];
  yield ['shout_light', shout('ペシッ', 40, PAPER)];
  yield ['shout_middle', shout('バシッ', 54, GOLD)];
  yield ['shout_hard', shout('ドゴォッ', 88, FIRE)];
  yield ['shout_endure', shout('根性！', 46, FIRE)];
  yield ['shout_reduce', shout('ガード', 44, ICE)];
  yield ['shackles', shackles()];
  yield ['badge_critical', badge('#E71858', true)];
  yield ['badge_white', badge(WHITE)];
  yield ['shout_release', shout('バリア解除', 30, ICE)];
}
