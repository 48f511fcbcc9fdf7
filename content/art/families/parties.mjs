// Three leaning windows for the party that goes out to fight: white, the program colours them.
import { INK, PAPER, clip, halftoneRows, picture, place, shape, stroke } from '../tools/ink.mjs';
import { polygon, rays } from '../tools/shapes.mjs';

const [WIDE, HIGH, LEAN] = [246, 408, 102];
const area = polygon([[LEAN, 0], [LEAN + WIDE, 0], [WIDE, HIGH], [0, HIGH]]);

const ground = () => picture(WIDE + LEAN + 24, HIGH + 24, place([
  shape(area, INK, { line: 8, transform: 'translate(9 9)' }), shape(area, '#FFFFFF'),
  clip(area, shape(rays(174, 208, 460, 14, { start: 4 }), '#B9B2C4', { opacity: 0.6 })),
], 6, 6));
const front = () => picture(WIDE + LEAN + 24, HIGH + 24, place([
  clip(area, halftoneRows([0, 268, 420, 140], 12, v => v, INK, { opacity: 0.6 })), stroke(area, 7),
], 6, 6));

export const folder = 'Rooms/Party';

export function* parties() {
  yield ['ground', ground()];
  yield ['front', front()];
  yield ['mask', picture(WIDE + LEAN + 24, HIGH + 24, place(shape(area, PAPER), 6, 6))];
}
