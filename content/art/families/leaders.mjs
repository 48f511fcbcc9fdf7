// The five leaders of the title, each before a leaning panel in the colour of the faction. Panel and person are pictures of their
// own, so that they can come and move one by one. All are cut from one drawing of the full stage.
import { INK, YELLOW, clip, dice, element, halftoneRows, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { polygon, slanted } from '../tools/shapes.mjs';
import { NPCS } from '../people/cast.mjs';
import { FACTIONS } from '../people/emblems.mjs';
import { HEIGHT, WIDTH, skyline } from '../places/sky.mjs';
import { bustArt } from './busts.mjs';

const NECK_Y = 372;
const LEAN = HEIGHT / 4;
// What wide screens show beyond the stage, on either side
const SIDE = 220;
const ACROSS = [-SIDE, WIDTH + 2 * SIDE];
// `edge`: lower left corner of the panel
const PANELS = [
  { leader: 'sayo', edge: -220, x: 112, scale: 0.72 },
  { leader: 'mio', edge: 107, x: 326, scale: 0.72 },
  { leader: 'retsu', edge: 317, x: 562, scale: 0.84, inFront: true },
  { leader: 'jin', edge: 577, x: 800, scale: 0.72, flip: true },
  { leader: 'gaku', edge: 787, x: 1012, scale: 0.68, flip: true },
];

const leftOf = i => (i ? PANELS[i].edge : -SIDE - LEAN);
const rightOf = i => PANELS[i + 1]?.edge ?? WIDTH + SIDE;
const areaOf = (i, inset = 0) => {
  const [left, right] = [leftOf(i) + inset, rightOf(i) - inset];
  return polygon([[left + LEAN, 0], [right + LEAN, 0], [right, HEIGHT], [left, HEIGHT]]);
};

/** A part of the stage. */
const cut = ([left, top, right, bottom], drawing) =>
  picture(right - left, bottom - top, drawing, {}, [left, top]);

function panel(i) {
  const { main, dark, light } = FACTIONS[NPCS[PANELS[i].leader].faction].tones;
  const town = skyline(626, dark, light, 31 + i * 7, [150, 330], { widths: [40, 84], width: ACROSS[1], depth: 230 });
  const ground = [
    halftoneRows([ACROSS[0], 0, ACROSS[1], 560], 14, v => 0.95 - v * 1.05, dark),
    halftoneRows([ACROSS[0], 380, ACROSS[1], 472], 14, v => v * 0.7, light, { opacity: 0.5 }),
    place(element('g', { opacity: 0.42 }, town), ACROSS[0], 0),
  ];
  const area = areaOf(i);
  const box = [Math.max(leftOf(i) - 5, -SIDE), 0, Math.min(rightOf(i) + LEAN + 5, WIDTH + SIDE), HEIGHT];
  return cut(box, [shape(area, main), clip(area, ground), stroke(area, 9)]);
}

/** The person in front may cover the edges of the panel. */
function person(i) {
  const { leader, x, scale, flip, inFront } = PANELS[i];
  const art = place(bustArt(NPCS[leader], undefined, { halo: 4.5 / scale }), x, NECK_Y, { scale, flip });
  return cut([x - 190, 90, x + 190, 640], inFront ? art : clip(areaOf(i, 4), art));
}

function confetti() {
  const roll = dice(77);
  const flakes = Array.from({ length: 46 }, (_, i) => {
    const size = 4 + roll() * 9;
    const [x, y] = [roll() * WIDTH, 24 + roll() * 420];
    return shape(slanted(x, y, size * 1.3, size, size / 2), i % 3 ? YELLOW : '#FFB873', { opacity: 0.35 + roll() * 0.6 });
  });
  return picture(WIDTH, 460, flakes);
}

/** Dots that grow together to solid ink, where flames and skyline stand. */
const darkness = () =>
  picture(WIDTH, 332, [halftoneRows([0, 0, WIDTH + 14, 110], 14, v => v * 1.45, INK), rect(0, 110, WIDTH, 222, INK)]);

export const folder = 'App/Title';

export function* leaders() {
  for (let i = 0; i < PANELS.length; i++) {
    yield [`panel_${i + 1}`, panel(i)];
    yield [`leader_${i + 1}`, person(i)];
  }
  yield ['confetti', confetti()];
  yield ['darkness', darkness()];
}
