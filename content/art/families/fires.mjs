// White fires that take any colour: three drawings that take turns.
import { d, dice, picture, shape } from '../tools/ink.mjs';

const WIDTH = 240;
const HEIGHT = 230;
const FOOT = 222;

const tongue = (x, wide, tall, lean) =>
  d`M${x - wide} ${FOOT}C${x - wide * 1.3} ${FOOT - tall * 0.4} ${x - wide * 0.3} ${FOOT - tall * 0.5} ${x + lean} ${FOOT - tall}`
  + d`C${x + lean + wide * 0.2} ${FOOT - tall * 0.62} ${x + wide * 1.4} ${FOOT - tall * 0.42} ${x + wide} ${FOOT}Z`;

const spark = (x, y, size) => d`M${x} ${y}q${size * 0.3} ${size} ${size} ${size * 1.2}q${-size * 0.9} ${size * 0.2} ${-size} ${-size * 1.2}Z`;

function fire(step) {
  const roll = dice(31 + step * 17);
  const tongues = [
    [50, 34, 96], [92, 40, 150], [128, 44, 204], [168, 38, 146], [200, 30, 88],
  ].map(([x, wide, tall]) => tongue(x, wide, tall * (0.88 + roll() * 0.2), 6 + roll() * 22 - 4));
  const sparks = Array.from({ length: 4 }, (_, i) => spark(34 + i * 50 + roll() * 26, 14 + roll() * 70, 7 + roll() * 7));
  return picture(WIDTH, HEIGHT, shape(tongues.join('') + sparks.join(''), '#FFFFFF'), { pivot: [WIDTH / 2, FOOT] });
}

export const folder = 'Widgets/Fire';

export function* fires() {
  for (const step of [0, 1, 2]) yield [`white_${step + 1}`, fire(step)];
}
