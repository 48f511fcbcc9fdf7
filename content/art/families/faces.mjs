// Face icons: a plain head for lists, a portrait for talks, and the heads on the growth tree.
import { INK, PAPER, TONES, clip, halftoneRows, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { circle, rays } from '../tools/shapes.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { NPCS } from '../people/cast.mjs';
import { FACTIONS } from '../people/emblems.mjs';
import { headAt } from '../people/heads.mjs';
import { bustArt } from './busts.mjs';

const SIZE = 128;
const TONE_OF_BODY = { medium: TONES.red, girl: TONES.violet, large: TONES.green };

const ground = ({ main, dark }) => [
  rect(0, 0, SIZE, SIZE, main),
  shape(rays(SIZE / 2, SIZE * 0.55, SIZE, 11, { start: 12 }), dark),
  halftoneRows([0, SIZE / 2, SIZE + 8, SIZE / 2], 11, v => v * 0.95, INK, { opacity: 0.35 }),
];

export const faceIcon = (head, tones) =>
  picture(SIZE, SIZE, [
    ground(tones),
    headAt(head, SIZE * 0.47, SIZE * 0.9, SIZE * 0.6, { halo: 3.5, outline: 4.5 }),
  ]);

/** Head and shoulders, closer than in a talk. */
const portraitIcon = (npc, tones) =>
  picture(SIZE, SIZE, [
    ground(tones),
    place(bustArt(npc, undefined, { halo: 8 }), SIZE * 0.47, SIZE * 0.83, { scale: 0.38 }),
  ]);

const nodeIcon = (head, { main }) =>
  picture(SIZE, SIZE, [
    shape(circle(67, 69, 56), INK),
    shape(circle(63, 63, 56), PAPER, { line: 6 }),
    shape(circle(63, 63, 47), main),
    clip(circle(63, 63, 47), headAt(head, 60, 108, 66, { outline: 4.5 })),
    stroke(circle(63, 63, 47), 4),
  ]);

const toneOf = ({ faction }) => FACTIONS[faction]?.tones ?? TONES.orange;

/** Those whose heads stand for people without a portrait. */
const LENT = ['yuta', 'sora'];

export const folder = 'bundles';

export function* faces() {
  for (const [name, { head, body }] of Object.entries(AVATARS)) {
    const icon = faceIcon(head, TONE_OF_BODY[body]);
    yield [`chara_face_normal/${name}`, icon];
    if (LENT.includes(name)) yield [`chara_face_real/${name}`, icon];
  }
  for (const [name, npc] of Object.entries(NPCS)) {
    const avatar = AVATARS[name];
    const tones = avatar && !npc.faction ? TONE_OF_BODY[avatar.body] : toneOf(npc);
    yield [`chara_face_real/${name}`, portraitIcon(npc, tones)];
    if (npc.id > 9999)
      yield [`chara_growth_tree_node__heroes/growthtree_chara_icon_${npc.id}`, nodeIcon(avatar.head, tones)];
  }
}
