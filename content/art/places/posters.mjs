// Pictures that tell a story: a place, people in front of it, and a title on a plate.
import { INK, PAPER, clip, d, halftoneRows, layers, place, rect, shadow, shape, stroke } from '../tools/ink.mjs';
import { headlineArt } from '../tools/headlines.mjs';
import { letters, lettering } from '../tools/lettering.mjs';
import { box, slanted } from '../tools/shapes.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { NPCS, faceOf } from '../people/cast.mjs';
import { bustArt } from '../families/busts.mjs';
import { figureArt } from '../families/figures.mjs';
import { HEIGHT, WIDTH } from './sky.mjs';

/** A background cut to a size; `at` is the part that stays in the middle, `zoom` enlarges it. */
export function view(scene, width, height, { at = [0.5, 0.55], zoom = 1 } = {}) {
  const scale = Math.max(width / WIDTH, height / HEIGHT) * zoom;
  const shift = (size, room, share) => Math.min(0, Math.max(room - size * scale, room / 2 - size * scale * share));
  return clip(
    box(0, 0, width, height),
    place(layers(scene()), shift(WIDTH, width, at[0]), shift(HEIGHT, height, at[1]), { scale }),
  );
}

/** Somebody who talks, from the belly up; y is the neck. */
export const person = (name, x, y, scale, { mood = 'normal', open = false, flip = false } = {}) =>
  place(bustArt(NPCS[name], faceOf(NPCS[name], mood, false, open), { halo: 5 / scale }), x, y, { scale, flip });

/** Somebody from head to foot; y is the ground. */
export const whole = (name, x, y, scale, { pose = 'idle', flip = false } = {}) =>
  place(figureArt(AVATARS[name], pose), x, y, { scale, flip });

/** Darker towards the floor, so that titles stand out. */
export const floorShade = (width, height, from = 0.5) =>
  halftoneRows([0, height * from, width + 14, height * (1 - from)], 13, v => 0.2 + v, INK, { opacity: 0.6 });

/** A leaning plate with words, its left end at x. */
export function titlePlate(text, x, y, size, { main, text: ink = PAPER }) {
  const width = letters(text, size).width + size * 1.9;
  const height = size * 1.7;
  const path = slanted(x, y, width, height);
  return [
    shadow(path, size * 0.14, 5),
    shape(path, main, { line: 5 }),
    lettering(text, x + width / 2, y + height * 0.71, size, ink, ink === PAPER ? { line: size * 0.24 } : {}),
  ];
}

export const shout = (text, x, y, size, fill, style) => place(headlineArt(text, size, fill, style).svg, x, y);

/** The ink line around a picture that stands by itself. */
export const edge = (width, height, line = 6) =>
  stroke(d`M${line / 2} ${line / 2}H${width - line / 2}V${height - line / 2}H${line / 2}Z`, line);

export const night = (width, height, opacity) => rect(0, 0, width, height, INK, { opacity });
