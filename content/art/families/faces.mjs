// Face icons: the head of a character or a talking person on a burst, in colour and in grey.
import { INK, TONES, greyed, halftoneRows, picture, rect, shape } from '../tools/ink.mjs';
import { rays } from '../tools/shapes.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { NPCS, faceOf } from '../people/cast.mjs';
import { headAt } from '../people/heads.mjs';
import { FACTIONS } from './emblems.mjs';

const SIZE = 128;
const TONE_OF_BODY = { medium: TONES.red, girl: TONES.violet, large: TONES.green };

export const faceIcon = (head, { main, dark }) =>
  picture(SIZE, SIZE, [
    rect(0, 0, SIZE, SIZE, main),
    shape(rays(SIZE / 2, SIZE * 0.55, SIZE, 11, { start: 12 }), dark),
    halftoneRows([0, SIZE / 2, SIZE + 8, SIZE / 2], 11, v => v * 0.95, INK, { opacity: 0.35 }),
    headAt(head, SIZE * 0.47, SIZE * 0.9, SIZE * 0.6, { halo: 3.5, outline: 4.5 }),
  ]);

const toneOf = ({ faction }) => FACTIONS[faction]?.tones ?? TONES.orange;

export const folder = 'Faces';

export function* faces() {
  const people = [
    ...Object.entries(AVATARS).map(([name, { head, body }]) => [name, head, TONE_OF_BODY[body]]),
    ...Object.entries(NPCS).map(([name, npc]) => [`npc_${name}`, faceOf(npc), toneOf(npc)]),
  ];
  for (const [name, head, tones] of people) {
    const icon = faceIcon(head, tones);
    yield [name, icon];
    yield [`${name}_grey`, { ...icon, svg: greyed(icon.svg) }];
  }
}
