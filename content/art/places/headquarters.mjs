// Where the factions live: their street, and the front of their house.
import {
  INK,
  NIGHT,
  PAPER,
  blend,
  clip,
  d,
  halftoneRows,
  layers,
  lighten,
  mix,
  place,
  rect,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { column } from '../tools/lettering.mjs';
import { box, polygon } from '../tools/shapes.mjs';
import { FACTIONS, emblemArt } from '../people/emblems.mjs';
import { lantern, noren, window } from './furniture.mjs';
import { hangingFlag } from './halls.mjs';
import { piece } from './props.mjs';
import { HEIGHT, WIDTH, haze, skyline, sun } from './sky.mjs';
import { PAVEMENT, road, shopRow } from './streets.mjs';

const CENTRE = WIDTH / 2;

/** An evening sky in the colours of a faction. */
function air({ main, dark, light }) {
  const colours = blend({ 0: mix(dark, NIGHT, 0.55), 0.3: dark, 0.5: main, 0.68: light });
  return layers(
    colours.svg,
    rect(0, 0, WIDTH, HEIGHT, colours.fill),
    halftoneRows([0, 0, WIDTH, HEIGHT * 0.44], 13, v => 0.82 - v * 0.95, mix(dark, NIGHT, 0.7), { opacity: 0.5 }),
  );
}

const glowOf = ({ light, main }) => [lighten(light, 0.75), lighten(light, 0.2), main];

export function factionStreet(faction) {
  const { tones } = FACTIONS[faction];
  const [top, low, dots] = glowOf(tones);
  const far = mix(tones.dark, tones.main, 0.35);
  const flags = [190, 300, 410, 700, 810, 920];
  return [
    air(tones),
    sun(470, 368, 196, [top, low], dots),
    skyline(PAVEMENT, far, lighten(tones.light, 0.4), 11, [150, 250], { opacity: 0.5 }),
    haze(mix(tones.dark, NIGHT, 0.3), 300, PAVEMENT),
    skyline(PAVEMENT, mix(tones.dark, NIGHT, 0.45), '#FFD27A', 29, [110, 216]),
    shopRow,
    stroke('M-10 392Q260 430 560 396T1150 400', 3),
    flags.map((x, i) => hangingFlag(x, 408 + (i % 2) * 6, 40, 62, faction)),
    road(PAVEMENT),
  ];
}

const HOUSE = { left: 232, right: 904, top: 214, ground: 610 };

/** A house with a sweeping roof, banners with the faction's name, and a curtain at the door. */
export function headquarters(faction) {
  const { name, tones } = FACTIONS[faction];
  const { main, dark } = tones;
  const { left, right, top, ground } = HOUSE;
  const [high, low, dots] = glowOf(tones);
  const wall = mix(dark, NIGHT, 0.35);
  const wood = mix('#5A3A34', dark, 0.25);
  const roof = mix(NIGHT, dark, 0.3);
  const area = box(left, top + 60, right - left, ground - top - 60);
  const banner = x => [
    rect(x + 30, 250, 8, ground - 240, INK),
    piece(box(x, 264, 68, 286), main, 5),
    shape(box(x + 46, 266, 20, 282), dark, { opacity: 0.5 }),
    column(name, x + 34, name.length > 3 ? 318 : 334, name.length > 3 ? 46 : 54, PAPER, { line: 9 }),
    stroke(box(x, 264, 68, 286), 5),
  ];
  return [
    air(tones),
    sun(CENTRE, 300, 230, [high, low], dots),
    skyline(560, mix(dark, main, 0.3), lighten(tones.light, 0.4), 47, [120, 260], { opacity: 0.5 }),
    haze(mix(dark, NIGHT, 0.4), 260, 560),
    piece(area, wall, 6),
    clip(area, [
      Array.from({ length: 17 }, (_, i) => stroke(d`M${left + i * 42} ${top}V${ground}`, 6, wood)),
      halftoneRows([left, top + 60, right - left, 170], 12, v => 0.9 - v, NIGHT, { opacity: 0.6 }),
    ]),
    [272, 734].map(x => window(x, 326, 130, 112, '#FFD98A', 3)),
    piece(box(448, 396, 240, ground - 396), '#FFC861', 5),
    shape(box(448, 396, 240, ground - 396), main, { opacity: 0.2 }),
    noren(452, 400, 232, 92, main, name.slice(0, 4)),
    piece(
      d`M${left - 92} ${top + 96}Q${left + 40} ${top + 70} ${left + 78} ${top - 10}H${right - 78}Q${right - 40} ${top + 70} ${right + 92} ${top + 96}L${right + 70} ${top + 118}H${left - 70}Z`,
      roof,
      6,
    ),
    Array.from({ length: 13 }, (_, i) => {
      const x = (i - 6) / 6;
      return stroke(d`M${CENTRE + x * 240} ${top + 2}L${CENTRE + x * 330} ${top + 112}`, 4, lighten(roof, 0.16));
    }),
    piece(box(left + 60, top - 24, right - left - 120, 20), lighten(roof, 0.14), 5),
    place(emblemArt(faction, 190), CENTRE, top + 44),
    banner(118),
    banner(950),
    [232, 904].map(x => lantern(x, 396, main, name[0], 1.2)),
    piece(
      polygon([
        [400, ground],
        [736, ground],
        [790, ground + 36],
        [346, ground + 36],
      ]),
      mix('#8A7A94', main, 0.2),
      5,
    ),
    road(ground + 34, {
      pavement: mix('#8A6A94', main, 0.25),
      kerb: mix('#C9A8BE', main, 0.2),
      tar: mix(NIGHT, dark, 0.4),
    }),
  ];
}
