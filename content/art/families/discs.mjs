// What lies flat under fighters, seen from above, and the fires that stand behind them.
import { INK, PAPER, RED, YELLOW, clip, d, dice, dot, layers, mix, picture, place, shape, stroke } from '../tools/ink.mjs';
import { circle, onCircle, polygon, rays, spiky } from '../tools/shapes.mjs';

const SIZE = 160;
const flat = (...art) => picture(SIZE, SIZE, place(layers(art), SIZE / 2, SIZE / 2));

const disc = colour =>
  flat(
    dot(0, 0, 60, colour),
    clip(circle(0, 0, 60), shape('M-70 70L70-8V70Z', mix(colour, INK, 0.16))),
    dot(0, 0, 53, 'none', { line: 3, ink: PAPER }),
  );

/** Pieces of a ring with gaps between them. */
const arcs = (radius, count, share) =>
  Array.from({ length: count }, (_, i) => {
    const [a, b] = [onCircle(0, 0, radius, (i * 360) / count), onCircle(0, 0, radius, ((i + share) * 360) / count)];
    return d`M${a[0]} ${a[1]}A${radius} ${radius} 0 0 1 ${b[0]} ${b[1]}`;
  }).join('');

/** Sparks that jump around the ring, others in every drawing. */
function spark(frame) {
  const roll = dice(frame * 17 + 3);
  const path = [0, 72, 144, 216, 288]
    .map(start => {
      const points = Array.from({ length: 5 }, (_, i) => onCircle(0, 0, 56 + roll() * 20, start + roll() * 12 + i * 11));
      return 'M' + points.map(([x, y]) => d`${x} ${y}`).join('L');
    })
    .join('');
  return flat(stroke(path, 10), stroke(path, 5, YELLOW), stroke(path, 2, PAPER));
}

const tongue = (x, wide, tall, lean) =>
  d`M${x - wide} 0C${x - wide * 1.5} ${-tall * 0.34} ${x - wide * 0.1 + lean * 0.4} ${-tall * 0.46} ${x + lean} ${-tall}` +
  d`C${x + lean + wide * 0.1} ${-tall * 0.7} ${x + wide * 1.5 - lean * 0.2} ${-tall * 0.4} ${x + wide} 0Q${x} ${wide * 0.9} ${x - wide} 0Z`;

/** A blaze as wide as somebody's stance and higher than his head; the middle stays free for him. */
function blaze(frame, [outer, middle, core]) {
  const roll = dice(frame * 7 + 11);
  const tongues = [-62, -40, -16, 12, 38, 60].map((at, i) => ({
    at,
    tall: [118, 168, 128, 150, 178, 112][i] * (0.84 + roll() * 0.2),
    lean: (roll() - 0.5) * 34,
  }));
  const body = (share, wide) => tongues.map(({ at, tall, lean }) => tongue(at * (0.7 + share * 0.3), wide, tall * share, lean * share)).join('');
  const embers = Array.from({ length: 5 }, () => {
    const [x, y, r] = [(roll() - 0.5) * 150, -110 - roll() * 76, 3 + roll() * 3];
    return polygon([
      [x, y - r * 1.7],
      [x + r, y],
      [x, y + r * 1.7],
      [x - r, y],
    ]);
  }).join('');
  return picture(
    200,
    216,
    place(
      [
        shape(body(1, 21), INK, { line: 11 }),
        shape(embers, outer, { line: 4 }),
        shape(body(1, 21), outer),
        shape(body(0.74, 17), middle),
        shape(body(0.44, 12), core),
      ],
      100,
      198,
    ),
    { sheet: true, pivot: [100, 198] },
  );
}

export const folder = 'Battle/Discs';

export function* discs() {
  yield ['yellow', disc(YELLOW)];
  yield ['blue', disc('#37B6FF')];
  yield ['red', disc('#FF4A78')];
  yield ['ground', flat(dot(0, 0, 62, '#2E2748', { line: 7 }))];
  yield ['own', flat(stroke(arcs(66, 4, 0.5), 9), stroke(arcs(66, 4, 0.5), 4, PAPER))];
  yield ['shade', flat(dot(0, 0, 62, INK, {}))];
  // White, for the colour of whoever stands on it
  yield ['ring', flat(stroke(arcs(72, 9, 0.62), 6, '#FFFFFF'))];
  yield ['ring_attack', flat(stroke(arcs(71, 6, 0.7), 13), stroke(arcs(71, 6, 0.7), 7, RED))];
  yield ['attack', flat(shape(spiky(0, 0, 16, 66, 52), RED, { line: 6 }), shape(spiky(0, 0, 16, 48, 38), YELLOW), dot(0, 0, 30, PAPER))];
  yield ['boss', flat(shape(rays(0, 0, 78, 14, { share: 0.5 }), '#B03CFF'), dot(0, 0, 46, '#7A1FD0'), dot(0, 0, 40, 'none', { line: 4, ink: '#FF6A9A' }))];
  for (const frame of [0, 1, 2]) yield [`spark_${frame + 1}`, spark(frame)];
  for (let frame = 0; frame < 8; frame++) {
    yield [`Rage/${frame}`, blaze(frame, ['#7A1FD0', '#E71858', '#FFB36A'])];
    yield [`Burst/${frame}`, blaze(frame, ['#FF7A14', '#FFD21F', '#FFFBEF'])];
  }
}
