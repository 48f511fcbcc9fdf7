// Windows for those who go out to fight: three leaning ones for the party, cards and small windows for the helpers whom one can
// borrow. What is white gets its colour from the program.
import { INK, PAPER, YELLOW, clip, halftoneRows, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { polygon, rays, roundBox, slanted } from '../tools/shapes.mjs';

const [WIDE, HIGH, LEAN] = [246, 408, 102];
const area = polygon([[LEAN, 0], [LEAN + WIDE, 0], [WIDE, HIGH], [0, HIGH]]);

const ground = () => picture(WIDE + LEAN + 24, HIGH + 24, place([
  shape(area, INK, { line: 8, transform: 'translate(9 9)' }), shape(area, '#FFFFFF'),
  clip(area, shape(rays(174, 208, 460, 14, { start: 4 }), '#B9B2C4', { opacity: 0.6 })),
], 6, 6));
const front = () => picture(WIDE + LEAN + 24, HIGH + 24, place([
  clip(area, halftoneRows([0, 268, 420, 140], 12, v => v, INK, { opacity: 0.6 })), stroke(area, 7),
], 6, 6));

// ---- the card of a helper: a window, and paper below it for what he says

const [CARD_WIDE, CARD_HIGH, WINDOW] = [262, 452, 290];
const card = roundBox(0, 0, CARD_WIDE, CARD_HIGH, 14);
const onCard = art => picture(CARD_WIDE + 32, CARD_HIGH + 32, place(art, 12, 12));

const helperGround = () => onCard([
  shape(card, INK, { line: 6, transform: 'translate(7 7)' }), shape(card, '#FFFFFF'),
  clip(card, shape(rays(130, 190, 460, 14), '#B9B2C4', { opacity: 0.6 })),
]);
const helperFront = () => onCard([
  clip(card, [halftoneRows([0, 196, CARD_WIDE + 12, 94], 12, v => v * 0.9, INK, { opacity: 0.5 }), rect(0, WINDOW, CARD_WIDE, 200, PAPER), rect(0, WINDOW - 2, CARD_WIDE, 5, INK)]),
  stroke(card, 6),
]);

// ---- a small window for a face

const small = slanted(4, 4, 108, 84, 16);
const onSmall = art => picture(116, 92, art);

export const folder = 'Rooms/Party';

export function* parties() {
  yield ['ground', ground()];
  yield ['front', front()];
  yield ['mask', picture(WIDE + LEAN + 24, HIGH + 24, place(shape(area, PAPER), 6, 6))];
  yield ['helper', helperGround()];
  yield ['helper_front', helperFront()];
  yield ['helper_mask', onCard(clip(card, rect(0, 0, CARD_WIDE, WINDOW, PAPER)))];
  yield ['helper_wished', onCard(stroke(card, 22, YELLOW))];
  yield ['face', onSmall([shape(small, '#FFFFFF'), clip(small, shape(rays(58, 46, 120, 12), '#B9B2C4', { opacity: 0.6 }))])];
  yield ['face_mask', onSmall(shape(small, PAPER))];
  yield ['face_edge', onSmall(stroke(small, 5))];
}
