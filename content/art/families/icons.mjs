// Pictures that the program needs before anything is downloaded.
import { INK, halftoneRows, picture, place, rect, shape } from '../tools/ink.mjs';
import { rays } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { THINGS } from './items.mjs';

const SIZE = 128;

/** Stands in for a picture that is still on its way. */
const waiting = (name, size) =>
  picture(SIZE, SIZE, [
    rect(0, 0, SIZE, SIZE, '#5A5168'),
    shape(rays(SIZE / 2, SIZE / 2, SIZE, 12, { share: 0.4 }), '#6A6078'),
    halftoneRows([0, SIZE * 0.58, SIZE + 10, SIZE * 0.46], 10, v => v * 0.95, '#3B3348', { opacity: 0.75 }),
    inkedSign(name, (SIZE - size) / 2, (SIZE - size) / 2, size, '#A9A2B3', { line: 4.5, drop: 4 }),
  ]);

/** Nobody: the outline of a head and shoulders. */
const nobody = () =>
  picture(SIZE, SIZE, [
    rect(0, 0, SIZE, SIZE, '#5A5168'),
    halftoneRows([0, SIZE / 2, SIZE + 8, SIZE / 2], 11, v => v * 0.95, INK, { opacity: 0.3 }),
    place(
      shape('M0-34A30 30 0 1 1-1-34ZM-52 70Q-52 30-22 28Q0 40 22 28Q52 30 52 70Z', '#8D869C', { line: 8 }),
      64,
      62,
    ),
  ]);

export const folder = '.';

export function* icons() {
  for (const name of ['coin', 'stone', 'ruby', 'skill_single', 'skill_multi']) {
    yield [`ItemDataIcons/icon_${name}`, THINGS[name]()];
  }
  yield ['SkillImage/skill_icon_loading', waiting('card-random', 76)];
  yield ['CharacterFaceIcons/DefaultEmpty/Normal', nobody()];
}
