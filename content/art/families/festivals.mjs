// Pictures of the event pages, which are delivered with them.
import { INK, PAPER, RED, TONES, YELLOW, d, dot, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { FIRE, ICE } from '../tools/headlines.mjs';
import { spiky } from '../tools/shapes.mjs';
import { plate } from '../tools/show.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { lantern } from '../places/furniture.mjs';
import { person, shout, view } from '../places/posters.mjs';
import { nightStreet } from '../places/streets.mjs';
import { THINGS } from './items.mjs';

const [WIDTH, HIGH] = [1136, 852];

const firework = (x, y, r, colour, light) => [
  Array.from({ length: 16 }, (_, i) => {
    const a = (i * Math.PI) / 8;
    const at = share => d`${x + Math.cos(a) * r * share} ${y + Math.sin(a) * r * share}`;
    return [stroke(`M${at(0.3)}L${at(i % 2 ? 0.72 : 0.9)}`, 7, colour), stroke(`M${at(0.45)}L${at(0.6)}`, 4, light), dot(x + Math.cos(a) * r, y + Math.sin(a) * r, i % 2 ? 4 : 7, light)];
  }),
  shape(spiky(x, y, 8, r * 0.26, r * 0.12), light),
];
const lanterns = (y, sag, count) => [
  stroke(d`M0 ${y}Q568 ${y + sag * 2} 1136 ${y}`, 6),
  Array.from({ length: count }, (_, i) => {
    const share = (i + 0.5) / count;
    return lantern(WIDTH * share, y + Math.sin(share * Math.PI) * sag + 2, [RED, '#F57A18', YELLOW][i % 3], '祭', 0.92);
  }),
];
const street = tint => [view(nightStreet, WIDTH, HIGH), rect(0, 0, WIDTH, HIGH, tint, { opacity: 0.45 })];

// The stage begins 106 below the upper edge
const festival = () => [
  street('#2A1064'),
  firework(170, 282, 110, RED, '#FFB0C8'), firework(620, 256, 96, '#16C2E0', '#D6FAFF'), firework(1010, 256, 120, '#F57A18', '#FFF1A6'),
  lanterns(182, 20, 12),
  person('gou', 118, 510, 0.86, { mood: 'happy', open: true }), person('momo', 548, 516, 0.84, { mood: 'happy', open: true, flip: true }),
  person('ren', 326, 498, 1.02, { mood: 'happy', open: true }),
  shout('横丁大祭り', 356, 592, 104, FIRE),
];
const thing = draw => { const { svg, width } = draw(); return place(svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), 26, 4, { scale: 92 / width }); };
const OFFERS = [[TONES.green, inkedSign('open-book', 34, 14, 74, PAPER, { line: 5, drop: 3 })], [TONES.violet, thing(THINGS.gacha_ticket)], [TONES.orange, thing(THINGS.stone)]];
const ghosts = () => [
  street('#0C2030'), firework(880, 250, 70, '#16C2E0', '#D6FAFF'),
  person('kohaku', 300, 500, 1.05, { mood: 'normal', open: true }), shout('怪談会', 760, 470, 120, ICE),
];

export const folder = 'bundles';

export function* festivals() {
  yield ['event_page_festival/poster', picture(WIDTH, HIGH, festival())];
  yield ['event_page_festival/ground', picture(WIDTH, HIGH, [street('#2A1064'), lanterns(182, 20, 12)])];
  for (const [i, [tones, sign]] of OFFERS.entries()) yield [`event_page_festival/offer_${i}`, picture(380, 120, place([plate(0, 0, 360, 100, tones, { drop: 6, low: true }), sign], 6, 6))];
  yield ['event_page_festival/button', picture(380, 120, place(plate(0, 0, 360, 100, TONES.violet, { drop: 6, low: true }), 6, 6))];
  yield ['event_page_festival/sheet', picture(700, 360, place(plate(0, 0, 676, 336, { main: PAPER, dark: PAPER, light: '#F2E3C6' }, { drop: 8, lean: 40 }), 8, 8))];
  yield ['event_page_gacha/ground', picture(WIDTH, HIGH, [street('#3A0C50'), lanterns(182, 20, 12)])];
  yield ['event_page_gacha/sheet', picture(900, 440, place(plate(0, 0, 876, 416, { main: PAPER, dark: PAPER, light: '#F2E3C6' }, { drop: 8, lean: 24 }), 8, 8))];
  yield ['event_page_teaser/poster', picture(WIDTH, HIGH, [ghosts(), stroke('M0 850H1136', 4, INK)])];
}
