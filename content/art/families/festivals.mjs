// Pictures of the event pages, which are delivered with them.
import { PAPER, RED, TONES, YELLOW, clip, d, dot, oval, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { FIRE, GOLD, ICE } from '../tools/headlines.mjs';
import { box, spiky } from '../tools/shapes.mjs';
import { plate } from '../tools/show.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { lantern } from '../places/furniture.mjs';
import { edge, person, shout, titlePlate, view } from '../places/posters.mjs';
import { marketFront, nightStreet, riverBank } from '../places/streets.mjs';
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
const lanterns = (y, sag, count, letter = '祭') => [
  stroke(d`M0 ${y}Q568 ${y + sag * 2} 1136 ${y}`, 6),
  Array.from({ length: count }, (_, i) => {
    const share = (i + 0.5) / count;
    return lantern(WIDTH * share, y + Math.sin(share * Math.PI) * sag + 2, [RED, '#F57A18', YELLOW][i % 3], letter, 0.92);
  }),
];
const flame = (x, y, r) => [
  shape(d`M${x} ${y - r * 1.9}C${x + r * 0.3} ${y - r} ${x + r} ${y - r * 0.6} ${x + r} ${y}A${r} ${r} 0 0 1 ${x - r} ${y}C${x - r} ${y - r * 0.8} ${x - r * 0.2} ${y - r * 0.9} ${x} ${y - r * 1.9}Z`, '#16C2E0', { line: 5 }),
  dot(x, y + r * 0.15, r * 0.52, '#D6FAFF'),
];
const steam = (x, y, r) => [[0, 0, 1], [r, r * 0.35, 0.7], [-r, r * 0.3, 0.74]].map(([dx, dy, s]) => oval(x + dx, y + dy, 2 * r * s, 2 * r * s, '#FFFFFF', { opacity: 0.72 }));

/** A festival: the street and its light, what hangs and flies there, three people (the first one stands in front), its name. */
const FESTIVALS = {
  1: {
    street: nightStreet, tint: '#2A1064', letter: '祭', cast: ['ren', 'gou', 'momo'], name: '横丁大祭り', size: 104, fill: FIRE,
    decor: () => [firework(170, 282, 110, RED, '#FFB0C8'), firework(620, 256, 96, '#16C2E0', '#D6FAFF'), firework(1010, 256, 120, '#F57A18', '#FFF1A6')],
  },
  2: {
    street: nightStreet, tint: '#04222E', opacity: 0.72, letter: '怪', cast: ['kohaku', 'sayo', 'renji'], mood: 'normal', name: '真夜中の怪談会', size: 80, fill: ICE,
    decor: () => [flame(92, 300, 26), flame(598, 322, 30), flame(660, 250, 18), flame(1060, 268, 24), flame(214, 244, 16)],
  },
  3: {
    street: riverBank, tint: '#0A5F8C', letter: 'ゆ', cast: ['gou', 'mio', 'wataru'], name: '亀の湯百年祭', size: 90, fill: ICE,
    decor: () => [steam(110, 300, 62), steam(610, 290, 70), steam(900, 250, 54), steam(1080, 320, 60), steam(350, 262, 48)],
  },
  4: {
    street: () => marketFront(''), tint: '#7A2600', opacity: 0.4, letter: '安', cast: ['tatsu', 'torao', 'rin'], name: '八百辰大安売り', size: 80, fill: GOLD,
    decor: () => [firework(150, 276, 84, YELLOW, '#FFF1A6'), firework(1040, 262, 100, '#8BE36B', '#F0FFD8')],
  },
};
const ground = ({ street, tint, opacity = 0.45, letter }) => [view(street, WIDTH, HIGH), rect(0, 0, WIDTH, HIGH, tint, { opacity }), lanterns(182, 20, 12, letter)];

// The stage begins 106 below the upper edge
const festival = ({ cast: [first, left, right], mood = 'happy', name, size, fill, decor, ...place }) => [
  ground(place), decor(),
  person(left, 118, 510, 0.86, { mood, open: true }), person(right, 548, 516, 0.84, { mood, open: true, flip: true }),
  person(first, 326, 498, 1.02, { mood, open: true }),
  shout(name, 356, 592, size, fill),
];
const thing = draw => { const { svg, width } = draw(); return place(svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), 26, 4, { scale: 92 / width }); };
const OFFERS = [[TONES.green, inkedSign('open-book', 34, 14, 74, PAPER, { line: 5, drop: 3 })], [TONES.violet, thing(THINGS.gacha_ticket)], [TONES.orange, thing(THINGS.stone)]];
/** What hangs over a poster and tells how long it takes. */
const paperTag = (width, tones) => picture(width + 20, 86, place(plate(0, 0, width, 66, tones, { drop: 5, low: true }), 6, 6));

/** For the home. */
const banner = ({ street, tint, opacity = 0.45, cast, mood = 'happy', name, fill }) => picture(487, 147, [
  clip(box(0, 0, 487, 147), [
    view(street, 487, 147, { at: [0.5, 0.5] }), rect(0, 0, 487, 147, tint, { opacity }),
    person(cast[0], 398, 100, 0.44, { mood, open: true, flip: true }),
    shout(name, 178, 58, Math.min(50, 300 / name.length), fill), titlePlate('お祭り', 46, 98, 20, TONES.red),
  ]),
  edge(487, 147),
]);

export const folder = 'bundles';

export function* festivals() {
  for (const [turn, look] of Object.entries(FESTIVALS)) {
    yield [`event_page_festival/poster_${turn}`, picture(WIDTH, HIGH, festival(look))];
    yield [`event_page_festival/ground_${turn}`, picture(WIDTH, HIGH, ground(look))];
    yield [`banner_festival_${turn}/banner_festival_${turn}`, banner(look)];
  }
  yield ['event_page_festival/days', paperTag(250, TONES.red)];
  yield ['event_page_festival/news', paperTag(200, TONES.gold)];
  for (const [i, [tones, sign]] of OFFERS.entries()) yield [`event_page_festival/offer_${i}`, picture(380, 120, place([plate(0, 0, 360, 100, tones, { drop: 6, low: true }), sign], 6, 6))];
  yield ['event_page_festival/button', picture(380, 120, place(plate(0, 0, 360, 100, TONES.violet, { drop: 6, low: true }), 6, 6))];
  yield ['event_page_festival/sheet', picture(700, 360, place(plate(0, 0, 676, 336, { main: PAPER, dark: PAPER, light: '#F2E3C6' }, { drop: 8, lean: 40 }), 8, 8))];
  yield ['event_page_gacha/ground', picture(WIDTH, HIGH, ground({ ...FESTIVALS[1], tint: '#3A0C50' }))];
  yield ['event_page_gacha/sheet', picture(900, 440, place(plate(0, 0, 876, 416, { main: PAPER, dark: PAPER, light: '#F2E3C6' }, { drop: 8, lean: 24 }), 8, 8))];
}
