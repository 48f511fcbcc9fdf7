// Talking people: one base picture each, and eyes and mouths of every expression to lay over it.
import { PAPER, clip, define, layers, mask, picture, place, rect, round, use } from '../tools/ink.mjs';
import { box } from '../tools/shapes.mjs';
import { armOver } from '../people/gestures.mjs';
import { EXPRESSIONS, NPCS, faceOf } from '../people/cast.mjs';
import { COSTUMES, neck } from '../people/costumes.mjs';
import { STREET_COSTUMES } from '../people/street-costumes.mjs';
import { headArt } from '../people/heads.mjs';

const WIDTH = 560;
const HEIGHT = 720;
// Where the neck joint lies in the picture, and the same point in the head's own coordinates
const NECK = [272, 412];
const SCALE = 1.3;
const HEAD_JOINT = [362, 604];
const HEAD_SCALE = 0.47;

// What changes with the eyes and with the mouth, in the head's own coordinates; they must not overlap.
const EYES_BOX = [132, 252, 524, 471];
const MOUTH_BOX = [222, 471, 432, 604];

function headOf(face, style) {
  const art = headArt(face, { outline: 6 / HEAD_SCALE, line: 5, ...style });
  return place(place(art, -HEAD_JOINT[0], -HEAD_JOINT[1]), 0, 0, { scale: HEAD_SCALE });
}

/** A bust with the neck joint at 0,0; `halo` puts a paper line around the head. */
export function bustArt(npc, face = faceOf(npc), { halo = 0 } = {}) {
  const { costume, colours, head, build } = npc;
  const [shoulders, halfNeck] = build;
  const { behind, front } = { ...COSTUMES, ...STREET_COSTUMES }[costume](shoulders, { skin: head.skin, ...colours });
  const paper = halo && headOf(face, { halo: halo / HEAD_SCALE, only: 'halo' });
  return layers(paper, behind, neck(head.skin, halfNeck), front, headOf(face));
}

const PAPER_LINE = 6;
const DIRECTIONS = Array.from({ length: 16 }, (_, i) => (i * Math.PI) / 8);

/** Paper all around a drawing, for people who stand on busy streets. */
function paperAround(art) {
  const { id, svg } = define(art.replace(/(?<!url\()#[0-9a-f]{6}\b/gi, PAPER));
  const copies = DIRECTIONS.map(angle =>
    use(id, { transform: `translate(${round(PAPER_LINE * Math.cos(angle))} ${round(PAPER_LINE * Math.sin(angle))})` }),
  );
  return [svg, copies];
}

export const bust = (npc, ...mood) => {
  const art = place(bustArt(npc, faceOf(npc, ...mood)), ...NECK, { scale: SCALE });
  return picture(WIDTH, HEIGHT, [paperAround(art), art]);
};

// ---- parts to lay over the base

const toPicture = point =>
  point.map((value, axis) => Math.round(NECK[axis] + (value - HEAD_JOINT[axis]) * SCALE * HEAD_SCALE));

/** The same head, cut at whole pixels, so that it covers the base without a seam. */
function facePart(face, [left, top, right, bottom]) {
  const start = toPicture([left, top]);
  const end = toPicture([right, bottom]);
  const head = place(headOf(face), ...NECK, { scale: SCALE });
  return picture(end[0] - start[0], end[1] - start[1], head, { offset: start }, start);
}

// People with hands: the mouth pictures of their strong expressions carry a lifted arm as well, so it comes and goes with
// the face. All mouths of such a person start at this corner of the portrait.
export const HANDS_BOX = [-124, 290, 314, 720];
const HANDS = {
  angry: { arm: [40, 124] },
  mad: { arm: [40, 124] },
  verymad: { arm: [46, 116] },
  happy: { arm: [44, 122], palm: 'open' },
  pleasure: { arm: [40, 124] },
  amazed: { arm: [48, 118], palm: 'open' },
  smug: { arm: [42, 124], palm: 'victory' },
};

function mouthAndHands(npc, face, hands) {
  const [left, top, right, bottom] = HANDS_BOX;
  const [x, y] = toPicture(MOUTH_BOX.slice(0, 2));
  const [x2, y2] = toPicture(MOUTH_BOX.slice(2));
  const onPortrait = art => place(art, ...NECK, { scale: SCALE });
  const arm = hands && onPortrait(armOver(npc, hands));
  // The paper line lies around the arm, but never on the body
  const body = onPortrait(bustArt(npc)).replace(/(?<!url\()#[0-9a-f]{6}\b/gi, '#000000');
  return picture(right - left, bottom - top, [
    clip(box(x, y, x2 - x, y2 - y), onPortrait(headOf(face))),
    arm && [mask(layers(rect(-100, -100, 900, 1000, '#FFFFFF'), body), paperAround(arm)), arm],
  ], { offset: [left, top] }, [left, top]);
}

export const eyesPart = (npc, expression, shut) => facePart(faceOf(npc, expression, shut), EYES_BOX);
export function mouthPart(npc, expression, open) {
  const face = faceOf(npc, expression, false, open);
  return npc.hands ? mouthAndHands(npc, face, HANDS[expression]) : facePart(face, MOUTH_BOX);
}

/** Bundles of people who appear together. */
const bundleOf = ({ id, faction }) => (faction ? 'factions' : id >= 9000 && id < 10000 ? 'guides' : 'heroes');

export const folder = 'bundles';

export function* busts() {
  for (const npc of Object.values(NPCS)) {
    const place = `npc__${bundleOf(npc)}/npc_${npc.id}_talk`;
    yield [`${place}/base`, bust(npc)];
    for (const expression of Object.keys(EXPRESSIONS)) {
      const usual = expression === 'normal';
      if (!usual) yield [`${place}/${expression}_eye_open`, eyesPart(npc, expression, false)];
      yield [`${place}/${expression}_eye_close`, eyesPart(npc, expression, true)];
      yield [`${place}/${expression}_mouth_open`, mouthPart(npc, expression, true)];
      if (!usual) yield [`${place}/${expression}_mouth_close`, mouthPart(npc, expression, false)];
    }
  }
}
