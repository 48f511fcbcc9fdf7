// Talking people: one base picture each, and eyes and mouths of every expression to lay over it.
import { PAPER, define, layers, picture, place, round, use } from '../tools/ink.mjs';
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

export const eyesPart = (npc, expression, shut) => facePart(faceOf(npc, expression, shut), EYES_BOX);
export const mouthPart = (npc, expression, open) => facePart(faceOf(npc, expression, false, open), MOUTH_BOX);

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
