// The arena's seasons end and begin: the glove in its sign, the words, and the band they stand on.
import { INK, PAPER, RED, YELLOW, clip, picture, place, rect, shape } from '../tools/ink.mjs';
import { FIRE, ICE, headline } from '../tools/headlines.mjs';
import { rays, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';

const emblem = (tone, light) => picture(380, 380, place([
  shape(spiky(7, 8, 18, 176, 142), INK, { line: 9 }), shape(spiky(0, 0, 18, 176, 142), tone, { line: 9 }),
  clip(spiky(0, 0, 18, 176, 142), shape(rays(0, 0, 190, 18), light, { opacity: 0.5 })),
  inkedSign('boxing-glove', -86, -92, 176, PAPER, { line: 7, drop: 6 }),
], 190, 190));

/** It runs over both edges of the screen. */
const band = tone => picture(240, 240, [
  rect(0, 0, 240, 240, INK), rect(0, 12, 240, 216, YELLOW), rect(0, 20, 240, 200, INK), rect(0, 26, 240, 188, tone),
], { borders: [0, 30, 0, 30], stretch: 'x' });

export const folder = 'Arena/Season';

export function* seasons() {
  yield ['emblem_end', emblem('#3A5C9C', '#8FB7E8')];
  yield ['emblem_start', emblem(YELLOW, '#FFF6C0')];
  yield ['band_end', band('#24345E')];
  yield ['band_start', band(RED)];
  yield ['over', headline('シーズン終了！', 112, ICE)];
  yield ['open', headline('シーズン開催中！', 112, FIRE)];
}
