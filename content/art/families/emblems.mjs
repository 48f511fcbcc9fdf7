// Emblems that belong to nobody.
import { HAIRLINE, INK, PAPER_SHADE, picture, shape, stroke } from '../tools/ink.mjs';
import { sign } from '../tools/signs.mjs';

const FLAG = 'M20 8H250V30L262 172H8L20 30Z';

export const folder = 'Widgets/Emblems';

export function* emblems() {
  const dashes = { 'stroke-dasharray': '14 12' };
  yield ['team_none', picture(270, 180, [shape(FLAG, PAPER_SHADE, { line: 6, ink: HAIRLINE }), stroke(FLAG, 6, INK, dashes), sign('team-idea', 85, 44, 100, HAIRLINE)])];
}
