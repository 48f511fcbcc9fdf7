// Battle grounds: the parts of which each stage is built, and the street as one picture seen by the battle camera.
import {
  INK, RED, YELLOW, d, dice, glow, halftoneRows, lighten, mix, picture, place, shape, stroke,
} from '../tools/ink.mjs';
import { box } from '../tools/shapes.mjs';
import { crowd } from '../places/crowd.mjs';
import { FLOORS, HORIZON, floorView, project, sizeAt } from '../places/floors.mjs';
import { burningDrum, cone, crate, vendingMachine } from '../places/props.mjs';
import { HEIGHT, WIDTH } from '../places/sky.mjs';
import { PLACES, SHEET, stageSheet } from '../places/stages.mjs';

/** Something that stands on the board plane, in cells from its middle. */
const standing = (x, z, art, scale = 1) => place(art, ...project([x, z]), { scale: scale * sizeAt(z) });
const bothSides = (x, z, art, scale) => [standing(-x, z, art, scale), standing(x, z, art, scale)];

// ---- behind the crowd, and the barrier in front of it

const house = (x, colour) => [
  shape(box(x, 0, 130, HORIZON), mix(colour, '#2A1748', 0.5), { line: 4 }),
  shape(box(x + 14, 84, 102, 12), lighten(colour, 0.5)),
  shape(box(x + 24, 22, 34, 40), '#FFD677', { line: 3 }),
  shape(box(x + 72, 22, 34, 40), '#27183D', { line: 3 }),
];
const houses = colours => Array.from({ length: 9 }, (_, i) => house(i * 130 - 10, colours[i % colours.length]));

function barrier(colours) {
  const y = HORIZON - 22;
  const stripes = x => d`M${x + 14} ${y + 2}h12l-8 11h-12ZM${x + 42} ${y + 2}h12l-8 11h-12Z`;
  return Array.from({ length: 18 }, (_, i) => i * 66 - 20).map((x, i) => [
    stroke(d`M${x + 8} ${y + 14}v18M${x + 58} ${y + 14}v18`, 6),
    shape(box(x, y, 66, 15), colours[i % 2], { line: 4 }),
    i % 2 === 1 && shape(stripes(x), INK),
  ]);
}

// ---- places

const things = () => [
  standing(-6.5, 1.7, vendingMachine(RED), 1.1),
  standing(6.5, 1.7, vendingMachine('#1E7BE0', 'つめた〜い'), 1.1),
  standing(-6.5, -0.6, crate(), 1.3),
  standing(6.4, -0.6, burningDrum(), 1.2),
  bothSides(5.5, -2.6, cone(), 1.3),
];

/** The street as the battle camera sees it, without board and fighters. */
export function streetView() {
  const { houses: walls, tint, barrier: stripes, lights } = PLACES.street;
  return picture(WIDTH, HEIGHT, [
    houses(walls),
    crowd(dice(9), tint),
    floorView(FLOORS.street),
    glow(150, 440, 640, 360, lights[0]),
    glow(986, 440, 640, 360, lights[1]),
    glow(WIDTH / 2, 410, 660, 300, YELLOW, 0.22),
    halftoneRows([0, HORIZON, WIDTH, HEIGHT - HORIZON], 12, v => 0.15 + v * 0.55, INK, { opacity: 0.25 }),
    barrier(stripes),
    things(),
  ]);
}

export const folder = 'Battle/Grounds';

export function* grounds() {
  for (const name of Object.keys(PLACES)) {
    yield [`stage_${name}`, picture(SHEET.width, SHEET.height, stageSheet(name))];
  }
  yield ['view_street', streetView()];
  yield ['stage_arena', picture(SHEET.width, SHEET.height, stageSheet('disco', { things: false }))];
}
