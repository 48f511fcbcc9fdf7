// Every garment's picture of a part has the same size and the joint at the same place, so a figure can wear any of them.
import { SKIN } from './cast.mjs';
import { BODIES } from './bodies.mjs';
import { EDGE, garmentParts, neckPart } from './figure-parts.mjs';
import { RECOLOURS, WARDROBE } from './wardrobe.mjs';

const MARGIN = 2;

// Garments show skin, so everybody of one body type has the same
export const SKIN_OF_BODY = { medium: SKIN.light, girl: SKIN.light, large: SKIN.tan };

/** The box around an outline with absolute commands; control points count, so it is never too small. */
function boxOf({ outline, scale }) {
  const xs = [];
  const ys = [];
  for (const [, command, list] of outline.matchAll(/([MLHVCQA])([^MLHVCQAZ]*)/g)) {
    const numbers = list.match(/-?[\d.]+/g).map(Number);
    if (command === 'H') xs.push(...numbers);
    else if (command === 'V') ys.push(...numbers);
    else if (command === 'A') ys.push(numbers[6] - numbers[0], numbers[6] + numbers[0]);
    else numbers.forEach((number, i) => (i % 2 ? ys : xs).push(number));
  }
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)].map(value => value * scale);
}

const around = ([left, top, right, bottom], [left2, top2, right2, bottom2]) => [
  Math.min(left, left2),
  Math.min(top, top2),
  Math.max(right, right2),
  Math.max(bottom, bottom2),
];

/** All garments of a body: [kind, name, { slot: part }]. */
export function* garmentsOf(bodyName) {
  for (const kind of Object.keys(WARDROBE)) {
    for (const [name, design] of Object.entries({ ...WARDROBE[kind], ...RECOLOURS[kind] })) {
      yield [kind, name, garmentParts(kind, design, BODIES[bodyName], SKIN_OF_BODY[bodyName])];
    }
  }
}

function measured(bodyName) {
  const boxes = { neck: boxOf(neckPart(BODIES[bodyName], SKIN_OF_BODY[bodyName])) };
  for (const [, , parts] of garmentsOf(bodyName)) {
    for (const [slot, part] of Object.entries(parts)) boxes[slot] = around(boxes[slot] ?? boxOf(part), boxOf(part));
  }
  return boxes;
}

const BOXES = Object.fromEntries(Object.keys(BODIES).map(name => [name, measured(name)]));

/** Left, top, width and height of a part's pictures, seen from its joint. `paint` needs no room for the outline. */
export function boxOfPart(bodyName, slot, layer) {
  const edge = (layer === 'paint' ? 0 : EDGE) + MARGIN;
  const [left, top, right, bottom] = BOXES[bodyName][slot];
  const start = [left, top].map(value => Math.floor(value - edge));
  const end = [right, bottom].map(value => Math.ceil(value + edge));
  return [...start, end[0] - start[0], end[1] - start[1]];
}

/** The same for heads: as tight as the largest hair allows, since empty edges cost time in every frame. */
export const HEAD_BOX = [-101, -165, 184, 189];
