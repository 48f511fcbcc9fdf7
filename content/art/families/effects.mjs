// What flies, burns and bursts in a fight: single particles, and short runs of drawings (12 a second).
// Particles are white inside their ink, so that the program can give them any colour.
import {
  CYAN,
  INK,
  PAPER,
  RED,
  TONES,
  YELLOW,
  d,
  dice,
  dot,
  layers,
  oval,
  picture,
  place,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { circle, onCircle, polygon, spiky, star } from '../tools/shapes.mjs';

const WHITE = '#FFFFFF';
const around = (width, height, art, details) =>
  picture(width, height, place(layers(art), width / 2, height / 2), details);

// ---- particles

const inked = (path, line = 5) => shape(path, WHITE, { line });
const PARTICLES = {
  star: [48, inked(star(0, 1, 19))],
  spark: [48, inked(spiky(0, 0, 4, 22, 8), 3)],
  burst: [96, inked(spiky(0, 0, 9, 43, 24), 6)],
  hit: [128, [inked(spiky(0, 0, 11, 59, 37), 6), shape(spiky(0, 0, 11, 40, 25), '#FFE9A0')]],
  smoke: [
    80,
    [
      inked('M-30 14A16 16 0 0 1-26-14A20 20 0 0 1 10-22A18 18 0 0 1 30 4A15 15 0 0 1 16 24Q-6 32-30 14Z'),
      stroke('M-12 12q8 6 16 0M6-8q8-4 12 4', 3, '#C9C4D4'),
    ],
  ],
  ring: [96, [stroke(circle(0, 0, 38), 14), stroke(circle(0, 0, 38), 7, WHITE)]],
  bubble: [40, [dot(0, 0, 15, WHITE, { line: 4 }), dot(-5, -5, 4, '#E2DCF0')]],
  drop: [40, inked('M0-17C5-8 13-2 13 6A13 13 0 0 1-13 6C-13-2-5-8 0-17Z', 4)],
  plus: [48, inked('M-6-20H6V-6H20V6H6V20H-6V6H-20V-6H-6Z')],
  heart: [48, inked('M0 19C-24 4-22-16-9-17Q-2-17 0-9Q2-17 9-17C22-16 24 4 0 19Z')],
  arrow_up: [48, inked('M0-20L18 0H8V18H-8V0H-18Z')],
  arrow_down: [48, inked('M0 20L18 0H8V-18H-8V0H-18Z')],
  bolt: [64, inked('M6-28L-18 5H-4L-8 28L18-7H3L12-28Z')],
  shard: [40, inked('M-12 10L-4-16L14-8L8 14Z', 4)],
  flame: [
    64,
    [
      shape('M2-29C4-16 22-8 21 9A21 20 0 0 1-21 9C-22-1-17-7-15-17Q-9-13-8-6Q-1-14 2-29Z', '#D6D0DC', { line: 4 }),
      shape('M3-8C5 0 13 4 12 13A12 11 0 0 1-12 13Q-12 6-8 1Q-5 4-4 7Q1 1 3-8Z', WHITE),
    ],
  ],
  line: [96, shape('M-46 0Q0-5 46 0Q0 5-46 0Z', WHITE)],
  leaf: [40, inked('M-15 12Q-14-14 15-15Q14 12-15 12Z', 4)],
  note: [48, inked('M-6-18L16-22V8A8 7 0 1 1 8 2V-11L2-10V13A8 7 0 1 1-6 7Z', 4)],
};

// ---- runs of drawings

const TONGUE = (h, w, sway) =>
  d`M${-w} 0C${-w * 1.2} ${-h * 0.4} ${-w * 0.2 + sway} ${-h * 0.55} ${sway * 1.8} ${-h}`
  + d`C${w * 0.5 + sway} ${-h * 0.62} ${w * 1.2} ${-h * 0.4} ${w} 0Q0 ${w * 0.5} ${-w} 0Z`;

/** A fire of three tongues; the tones fit a faction or what burns. */
function flame(frame, frames, [outer, middle, inner]) {
  const turn = (frame / frames) * 2 * Math.PI;
  const tongue = (x, height, width, delay, colour, more) => {
    const sway = Math.sin(turn + delay) * 9;
    return place(shape(TONGUE(height + Math.cos(turn * 2 + delay) * 8, width, sway), colour, more), x, 0);
  };
  const body = more => [
    tongue(-30, 72, 21, 1, outer, more),
    tongue(30, 62, 20, 3, outer, more),
    tongue(0, 118, 36, 0, outer, more),
  ];
  return around(
    128,
    160,
    place(
      [
        body({ line: 13 }),
        body(),
        tongue(-20, 42, 14, 1, middle),
        tongue(21, 38, 14, 3, middle),
        tongue(0, 80, 25, 0, middle),
        tongue(0, 44, 15, 0, inner),
      ],
      0,
      56,
    ),
  );
}

/** A jagged line that jumps to another place in every drawing. */
function electric(frame, width, height, colour = YELLOW) {
  const roll = dice(frame * 13 + 5);
  const bolt = () => {
    const steps = 6;
    const points = Array.from({ length: steps + 1 }, (_, i) => [
      (i / steps - 0.5) * width * 0.86,
      (roll() - 0.5) * height * 0.7 * Math.sin(((i + 0.5) / (steps + 1)) * Math.PI),
    ]);
    const path = 'M' + points.map(([x, y]) => d`${x} ${y}`).join('L');
    return [stroke(path, 11), stroke(path, 6, colour), stroke(path, 2.5, PAPER)];
  };
  return around(width, height, [bolt(), frame % 2 ? bolt() : '']);
}

/** A blow from its first flash to the last splinters. */
function hit(step, tones) {
  const radius = [44, 78, 92, 96][step];
  const inner = [0.5, 0.52, 0.62, 0.8][step];
  const art =
    step < 2
      ? [
          shape(spiky(0, 0, 11, radius, radius * inner, step * 9), tones.main, { line: 7 }),
          shape(spiky(0, 0, 11, radius * 0.66, radius * 0.34, step * 9), PAPER),
        ]
      : Array.from({ length: 11 }, (_, i) => {
          const from = onCircle(0, 0, radius * (step === 2 ? 0.5 : 0.74), i * 32.7);
          const to = onCircle(0, 0, radius, i * 32.7);
          return [
            stroke(d`M${from[0]} ${from[1]}L${to[0]} ${to[1]}`, 13 - step * 2),
            stroke(d`M${from[0]} ${from[1]}L${to[0]} ${to[1]}`, 7 - step, tones.main),
          ];
        });
  return around(208, 208, art);
}

/** Bubbles that rise, grow and burst. */
function poison(frame) {
  const bubbles = [
    [-34, 0],
    [4, 2],
    [34, 4],
    [-14, 3],
    [20, 1],
  ];
  return around(
    128,
    128,
    bubbles.map(([x, delay]) => {
      const age = ((frame + delay) % 6) / 6;
      const radius = 7 + age * 11;
      const y = 44 - age * 96;
      return age > 0.8
        ? [0, 72, 144, 216, 288].map(turn => place(stroke('M0-12V-20', 5, '#D58BFF'), x, y, { turn }))
        : [
            dot(x, y, radius, TONES.violet.main, { line: 5 }),
            dot(x - radius * 0.3, y - radius * 0.35, radius * 0.26, PAPER),
          ];
    }),
  );
}

/** A blaze around a card or a fighter: the same flames, larger and smaller. */
function aura(frame, { main, dark, light }) {
  const roll = dice(frame + 3);
  const sizes = Array.from({ length: 18 }, () => 34 + roll() * 30);
  const tongues = (share, colour, more) =>
    sizes.map((size, i) => {
      const [x, y] = onCircle(0, 0, 1, i * 20 + frame * 7);
      return place(shape(TONGUE(size * share, 17 * share, 5), colour, more), x * 62, y * 78 + 20);
    });
  return around(190, 276, [tongues(1, dark, { line: 11 }), tongues(1, main), tongues(0.55, light)]);
}

/** A funnel of wind; its lines run up in every drawing. */
function tornado(frame) {
  const sway = y => Math.sin((frame / 7) * 2 * Math.PI + y / 46) * 9;
  const half = y => 9 + ((136 - y) / 272) ** 1.5 * 84;
  const levels = Array.from({ length: 13 }, (_, i) => 136 - i * 22);
  const edge = side => levels.map(y => [sway(y) + side * half(y), y]);
  const funnel = polygon([...edge(-1), ...edge(1).reverse()]);
  const line = y => d`M${sway(y) - half(y)} ${y}Q${sway(y)} ${y + 8 + half(y) * 0.34} ${sway(y) + half(y)} ${y}`;
  const lines = Array.from({ length: 10 }, (_, i) => line(142 - ((i * 28 + frame * 4) % 272))).join('');
  const top = -128;
  return around(220, 320, [
    shape(funnel, '#9DB8CC', { line: 7 }),
    shape(polygon([...levels.map(y => [sway(y) + half(y) * 0.3, y]), ...edge(1).reverse()]), '#7590A8'),
    stroke(lines, 5, PAPER),
    oval(sway(top), top, 2 * half(top), 44, '#5E7890', { line: 6 }),
    [-46, 0, 44].map((x, i) => oval(x, 142 - (i % 2) * 6, 52, 24, '#C9C4D4', { line: 5 })),
  ]);
}

const swirl = () =>
  around(
    180,
    180,
    [0, 120, 240].map(turn =>
      place(
        [
          stroke('M0-14C30-20 62 6 40 44C24 70-16 78-44 60', 17),
          stroke('M0-14C30-20 62 6 40 44C24 70-16 78-44 60', 9, '#B58BFF'),
        ],
        0,
        0,
        { turn },
      ),
    ),
  );


const FIRE = [RED, '#F57A18', YELLOW];
const BLUE_FIRE = ['#123F8F', '#1E7BE0', CYAN];
const PURPLE_FIRE = ['#3C1F86', '#7A45E0', '#D58BFF'];

function* run(name, count, draw, pad = 2) {
  for (let i = 0; i < count; i++) yield [`${name}${String(i + 1).padStart(pad, '0')}`, draw(i)];
}

export const folder = 'Battle';

export function* effects() {
  for (const [name, [size, art]] of Object.entries(PARTICLES))
    yield [`Particles/${name}`, around(size, size, art)];
  for (const [name, tones] of Object.entries({ red: FIRE, blue: BLUE_FIRE, purple: PURPLE_FIRE })) {
    for (let i = 0; i < 9; i++) yield [`Flames/${name}/${i}`, { ...flame(i, 9, tones), sheet: true }];
  }
  yield* run('ap_fire', 6, i => flame(i, 7, FIRE));
  yield* run('hit_poison_', 6, poison);
  yield* run('eff_electric_up', 6, i => electric(i, 160, 90));
  yield* run('eff_spark', 6, i => electric(i + 10, 120, 120, CYAN));
  yield* run('eff_spark_d', 6, i => electric(i + 20, 200, 110, '#D58BFF'));
  yield* run('eff_aura', 3, i => aura(i, TONES.violet));
  // White, for cards that colour it
  yield* run('eff_card_aura', 3, i => aura(i, { main: '#E8E8E8', dark: '#9C9C9C', light: '#FFFFFF' }));
  yield* run('eff_tornado', 7, tornado);
  yield* run('eff_hit_s', 4, i => hit(i, TONES.yellow));
  yield* run('eff_tuigeki_', 3, i => hit(i, TONES.red));
  yield ['eff_uzu', swirl()];
  yield ['eff_g_03', around(220, 60, oval(0, 0, 200, 40, 'none', { line: 6, ink: '#B58BFF' }))];
  yield ['g_grow', around(260, 90, oval(0, 0, 252, 80, '#7A45E0', { opacity: 0.5 }))];
  yield ['g_line', around(24, 160, shape('M0-78L7 78H-7Z', '#D58BFF', { line: 4 }))];
  yield ['g_base', around(240, 90, [oval(0, 0, 226, 72, '#2E1A66', { line: 6 }), oval(0, 0, 150, 44, '#7A45E0')])];
  yield [
    'eff_bar_machine_03',
    around(180, 40, [
      shape(
        polygon([
          [-86, -8],
          [86, -13],
          [86, 13],
          [-86, 8],
        ]),
        '#8D869C',
        { line: 5 },
      ),
      dot(0, 0, 14, YELLOW, { line: 5 }),
    ]),
  ];
  yield [
    'tuigeki_arrow_base',
    around(120, 60, shape('M-54-10H14V-26L54 0L14 26V10H-54L-40 0Z', RED, { line: 6 })),
  ];
  yield ['tuigeki_arrow_point', around(60, 60, shape('M-22-24L26 0L-22 24L-8 0Z', YELLOW, { line: 6 }))];
  yield ['15_shadow', around(160, 60, oval(0, 0, 152, 50, INK, { opacity: 0.55 }))];
}
