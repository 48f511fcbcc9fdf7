// Battle figures: parts by body type and garment, and whole figures in a pose.
import { picture, place } from '../tools/ink.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { BODIES } from '../people/bodies.mjs';
import { LAYERS, figureHead, garmentParts, neckPart } from '../people/figure-parts.mjs';
import { HEAD_BOX, boxOfPart, garmentsOf } from '../people/part-boxes.mjs';
import { FACES, POSES } from '../people/poses.mjs';
import { ORDER, hipHeight, posed } from '../people/skeleton.mjs';
import { WARDROBE } from '../people/wardrobe.mjs';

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

// Figures are also shown large: their parts have twice as many pixels
const DENSITY = 2;

function dense([left, top, width, height], art) {
  const pivot = [-left, -top].map(value => value * DENSITY);
  return picture(width * DENSITY, height * DENSITY, place(art, ...pivot, { scale: DENSITY }), { pivot });
}

const headPicture = (head, body, only) => dense(HEAD_BOX, figureHead(head, body, only));

// ---- the family

// The characters that have a body to dress
const DRESSED = [
  'ren', 'gou', 'momo', 'shizuku', 'kai', 'oni', 'tetsu', 'yuta', 'maki', 'ryo',
  'gaku', 'rin', 'retsu', 'tsubaki', 'mio', 'wataru', 'jin', 'torao', 'sayo', 'renji',
  'shun', 'dan', 'nao', 'hina', 'bunta', 'ichika', 'sora', 'rui', 'koto', 'aoi',
];

/** Three layers of a part: paper behind the whole figure, ink, and the paint over it. */
function* layersOf(folder, bodyName, slot, part) {
  for (const [layer, draw] of Object.entries(LAYERS)) {
    const art = place(draw(part), 0, 0, { scale: part.scale });
    yield [`${folder}/${slot}_${layer}`, dense(boxOfPart(bodyName, slot, layer), art)];
  }
}

function* garmentPictures(bodyName) {
  for (const [kind, name, parts] of garmentsOf(bodyName)) {
    const folder = `drawn/figures/${bodyName}/${kind}_${name}`;
    for (const [slot, part] of Object.entries(parts)) yield* layersOf(folder, bodyName, slot, part);
  }
}

function* bodyPictures(name, { head, body: bodyName }) {
  const body = BODIES[bodyName];
  const folder = `bundles/avatar_prime_${name}`;
  yield* layersOf(folder, bodyName, 'neck', neckPart(body, head.skin));
  yield [`${folder}/head_halo`, headPicture(head, body, 'halo')];
  for (const [face, look] of Object.entries(FACES)) {
    yield [`${folder}/head_${face}`, headPicture({ ...head, ...look }, body)];
  }
}

export const folder = '.';

export function* figures() {
  for (const bodyName of Object.keys(BODIES)) yield* garmentPictures(bodyName);
  for (const name of DRESSED) yield* bodyPictures(name, AVATARS[name]);
}
