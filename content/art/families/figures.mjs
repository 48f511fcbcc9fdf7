// Battle figures: parts by body type and garment, and whole figures in a pose.
import { picture, place } from '../tools/ink.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { BODIES } from '../people/bodies.mjs';
import { SKIN } from '../people/cast.mjs';
import { EDGE, LAYERS, figureHead, garmentParts, neckPart } from '../people/figure-parts.mjs';
import { FACES, POSES } from '../people/poses.mjs';
import { ORDER, hipHeight, posed } from '../people/skeleton.mjs';
import { RECOLOURS, WARDROBE } from '../people/wardrobe.mjs';

// ---- whole figures

function dressed({ outfit, head: { skin } }, body) {
  const garments = Object.entries(outfit).map(([kind, name]) => garmentParts(kind, WARDROBE[kind][name], body, skin));
  return Object.assign({ neck: neckPart(body, skin) }, ...garments);
}

/** A figure with the ground between its feet at 0,0, looking right. */
export function figureArt(avatar, poseName = 'idle', { halo = true } = {}) {
  const body = BODIES[avatar.body];
  const pose = POSES[poseName];
  const places = posed(body, pose.turns);
  const parts = dressed(avatar, body);
  const put = (name, art, scale = 1) =>
    place(art, places[name].x, places[name].y, { turn: places[name].turn, scale });
  const head = only => put('head', figureHead({ ...avatar.head, ...FACES[pose.face] }, body, only));
  const layer = (names, kind) => names.map(name => put(name, LAYERS[kind](parts[name]), parts[name].scale));
  const withoutHead = ORDER.flat().filter(name => name !== 'head');
  const behind = [layer(withoutHead, 'halo'), head('halo')];
  const front = ORDER.map(group => (group[0] === 'head' ? head() : [layer(group, 'ink'), layer(group, 'paint')]));
  return place([halo && behind, front], 0, -hipHeight(avatar.body, pose));
}

export function figure(avatar, pose, [width, height] = [330, 430]) {
  const pivot = [width / 2, height - 24];
  return picture(width, height, place(figureArt(avatar, pose), ...pivot), { pivot });
}

// ---- parts

/** The box around an outline with absolute commands; control points count, so it is never too small. */
function boxOf(outline) {
  const xs = [];
  const ys = [];
  for (const [, command, list] of outline.matchAll(/([MLHVCQA])([^MLHVCQAZ]*)/g)) {
    const numbers = list.match(/-?[\d.]+/g).map(Number);
    if (command === 'H') xs.push(...numbers);
    else if (command === 'V') ys.push(...numbers);
    else if (command === 'A') ys.push(numbers[6] - numbers[0], numbers[6] + numbers[0]);
    else numbers.forEach((number, i) => (i % 2 ? ys : xs).push(number));
  }
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
}

function partPicture(part, layer) {
  const [left, top, right, bottom] = boxOf(part.outline).map(value => value * part.scale);
  const edge = layer === 'paint' ? 1 : EDGE + 1;
  const start = [left, top].map(value => Math.floor(value - edge));
  const end = [right, bottom].map(value => Math.ceil(value + edge));
  const art = place(LAYERS[layer](part), 0, 0, { scale: part.scale });
  return picture(end[0] - start[0], end[1] - start[1], art, { pivot: start.map(value => -value) }, start);
}

const HEAD_SIZE = [228, 236];
const HEAD_PIVOT = [114, 170];
const HEAD_START = HEAD_PIVOT.map(value => -value);
const headPicture = (head, body, only) =>
  picture(...HEAD_SIZE, figureHead(head, body, only), { pivot: HEAD_PIVOT }, HEAD_START);

// ---- the family

// The characters that have a body to dress
const DRESSED = ['ren', 'gou', 'momo', 'shizuku', 'kai', 'oni', 'tetsu', 'yuta', 'maki', 'ryo'];
// Garments show skin, so everybody of one body type has the same
const SKIN_OF_BODY = { medium: SKIN.light, girl: SKIN.light, large: SKIN.tan };

/** Three layers of a part: paper behind the whole figure, ink, and the paint over it. */
function* layersOf(name, part) {
  for (const layer of Object.keys(LAYERS)) yield [`${name}_${layer}`, partPicture(part, layer)];
}

function* garmentPictures(bodyName) {
  for (const kind of Object.keys(WARDROBE)) {
    for (const [name, design] of Object.entries({ ...WARDROBE[kind], ...RECOLOURS[kind] })) {
      const parts = garmentParts(kind, design, BODIES[bodyName], SKIN_OF_BODY[bodyName]);
      for (const [slot, part] of Object.entries(parts)) {
        yield* layersOf(`drawn/figures/${bodyName}/${kind}_${name}/${slot}`, part);
      }
    }
  }
}

function* bodyPictures(name, { head, body: bodyName }) {
  const body = BODIES[bodyName];
  const place = `bundles/avatar_prime_${name}`;
  yield* layersOf(`${place}/neck`, neckPart(body, SKIN_OF_BODY[bodyName]));
  yield [`${place}/head_halo`, headPicture(head, body, 'halo')];
  for (const [face, look] of Object.entries(FACES)) {
    yield [`${place}/head_${face}`, headPicture({ ...head, ...look }, body)];
  }
}

export const folder = '.';

export function* figures() {
  for (const bodyName of Object.keys(BODIES)) yield* garmentPictures(bodyName);
  for (const name of DRESSED) yield* bodyPictures(name, AVATARS[name]);
}
