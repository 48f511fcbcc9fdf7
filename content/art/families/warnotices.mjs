// What the war announces: titles of its terms, pillars that count flags, the gauge of a place, the disc behind a winner.
import { INK, PAPER, TONES, YELLOW, clip, halftone, halftoneRows, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { FIRE, GOLD, ICE, headline } from '../tools/headlines.mjs';
import { circle, polygon, slanted } from '../tools/shapes.mjs';
import { plate, text } from '../tools/show.mjs';
import { FACTIONS } from '../people/emblems.mjs';

const DARK = { main: '#2B2435', light: '#4A3565', dark: INK, text: PAPER };
const ORANGE = TONES.orange;
const TEAL = { main: '#00A9A6', light: '#8CF5EE', dark: '#00615F', text: PAPER };

const framed = (width, height, ...art) => picture(width + 20, height + 20, place(art, 6, 6));
const around = (size, art) => picture(size, size, art, {}, [-size / 2, -size / 2]);

/** Leaning edges above and below; the middle stretches. */
const band = () => picture(600, 190, [rect(0, 8, 600, 174, INK, { opacity: 0.94 }), rect(0, 18, 600, 6, YELLOW), rect(0, 166, 600, 6, YELLOW), halftone([0, 24, 600, 142], 15, (u, v) => 0.55 - v * 0.9, '#4A3565', { opacity: 0.7 })], { borders: [20, 0, 20, 0] });

/** Open below: it grows out of the floor. */
function pillar({ main, dark, light }) {
  const sides = polygon([[10, 8], [194, 8], [194, 420], [10, 420]]);
  return picture(214, 400, [
    shape(polygon([[18, 14], [204, 14], [204, 420], [18, 420]]), INK), shape(sides, main),
    clip(sides, [shape(polygon([[142, 8], [200, 8], [200, 420], [62, 420]]), dark, { opacity: 0.5 }), halftone([10, 8, 184, 130], 13, (u, v) => 0.8 - v, light, { opacity: 0.7 })]), stroke(sides, 7),
  ]);
}

const GAUGE = slanted(14, 10, 1004, 64);
const gaugeFrame = () => picture(1046, 98, [shape(GAUGE, INK, { line: 14, transform: 'translate(7 8)' }), shape(GAUGE, '#463A58', { line: 9 })]);
const gaugeFill = () => picture(1046, 98, clip(GAUGE, [rect(0, 0, 1046, 98, '#FFFFFF'), rect(0, 54, 1046, 30, '#A9A5B4')]));
const gaugeEdge = () => picture(1046, 98, [clip(GAUGE, rect(0, 20, 1046, 9, '#FFFFFF', { opacity: 0.45 })), stroke(GAUGE, 8)]);
const divider = () => picture(60, 130, place([stroke('M8-50L-8 50', 22), stroke('M8-50L-8 50', 10, PAPER)], 30, 65));

const side = (words, tones) => framed(132, 50, plate(0, 0, 132, 50, tones, { drop: 5 }), text(words, 66, 37, 32, PAPER, { line: 8 }));
const crack = () => around(190, [stroke('M-16-86L8-40L-14-8L16 34L-4 84', 13), stroke('M-16-86L8-40L-14-8L16 34L-4 84', 5, PAPER)]);
const disc = () => around(560, [shape(circle(0, 0, 262), '#FFF6C8', { line: 9 }), shape(circle(0, 0, 238), YELLOW), clip(circle(0, 0, 238), halftoneRows([-248, 0, 500, 250], 15, v => v, '#F57A18'))]);

export const folder = 'Faction/Notices';

export function* warnotices() {
  yield ['start_suppression', headline('制圧フェーズ開始！', 92, FIRE)];
  yield ['start_recapture', headline('奪還フェーズ開始！', 92, ICE)];
  yield ['end_suppression', headline('制圧フェーズ終了', 84, GOLD)];
  yield ['end_recapture', headline('奪還フェーズ終了', 84, GOLD)];
  yield ['results', headline('抗争結果', 120, GOLD)];
  yield ['weekly', headline('週間ランキング', 84, GOLD)];
  yield ['band', band()];
  for (const { id, tones } of Object.values(FACTIONS)) yield [`pillar_${id}`, pillar(tones)];
  yield ['gauge_frame', gaugeFrame()];
  yield ['gauge_fill', gaugeFill()];
  yield ['gauge_edge', gaugeEdge()];
  yield ['divider', divider()];
  yield ['side_recapture', side('奪還', ORANGE)];
  yield ['side_defence', side('防衛', TEAL)];
  yield ['crack', crack()];
  yield ['disc', disc()];
  yield ['name', framed(620, 84, plate(0, 0, 620, 84, DARK, { drop: 8, line: 6 }), stroke(slanted(12, 9, 596, 66), 3, YELLOW))];
  yield ['winner', framed(596, 84, plate(0, 0, 596, 84, TONES.yellow, { drop: 9, line: 6 }))];
  yield ['season', framed(260, 46, plate(0, 0, 260, 46, DARK, { drop: 5, dots: false }))];
  yield ['place', framed(470, 100, plate(0, 0, 470, 100, DARK, { drop: 7, line: 5, low: true }))];
}
