// What lies flat under fighters, seen from above, and the fires that stand behind them.
import { INK, PAPER, RED, YELLOW, clip, d, dice, dot, layers, mix, picture, place, shape, stroke } from '../tools/ink.mjs';
import { FLAMES, fire } from '../battle/drama.mjs';
import { circle, onCircle, rays, spiky } from '../tools/shapes.mjs';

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

/** Stands behind somebody and is shown 1.3 times as large: higher than he is, open in the middle. */
const blaze = (frame, tones) => picture(170, 190, fire(85, 176, 158, tones, { seed: frame * 7 + 3, wide: 0.74, line: 5, count: 7 }), { sheet: true, pivot: [85, 166] });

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
    yield [`Rage/${frame}`, blaze(frame, FLAMES.rage)];
    yield [`Burst/${frame}`, blaze(frame, ['#FF7A14', '#FFB21F', '#FFE06A'])];
  }
}
