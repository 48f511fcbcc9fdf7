// What a battle stands on, as parts of one picture: the floor from above with all that stands on it, and the people and houses behind
// the board. PlateMesh puts the parts into the world; content/layouts/Battle/Stage/Block.xml knows their places in here.
// Nothing in it is transparent, so it is quickly drawn.
import { CYAN, INK, NIGHT, PAPER, RED, YELLOW, clip, d, define, dice, element, glow, halftoneRows, layers, lighten, mix, place, rect, shade, shape, stroke, use } from '../tools/ink.mjs';
import { box, regular } from '../tools/shapes.mjs';
import { FANS, fanArt } from './crowd.mjs';
import { FLOORS, floorArt } from './floors.mjs';
import { lantern, stool } from './furniture.mjs';
import { bench, bin, burningDrum, cone, crate, drum, plant, tyres, vendingMachine } from './props.mjs';

// Pixels of a unit of the world. The floor is 12 cells wide; its depth has more pixels, because it is seen at an angle.
const UNIT = 79;
const FLOOR = { width: 1536, height: 768, unit: 768 / 7.56 };
const BEHIND = 384;
export const SHEET = { width: FLOOR.width, height: FLOOR.height + BEHIND };

export const lanternPole = () => layers(stroke('M0 0V-96', 9, '#8E1F2E'), lantern(0, -98, '#E8322E', '祭', 1.3));
export const stack = colour => layers(crate(colour), place(crate(shade(colour, 0.12)), 4, -46, { scale: 0.9 }));
export const speaker = light =>
  layers(
    shape('M-40-150H40V0H-40Z', NIGHT, { line: 5 }),
    [-112, -44].map(y =>
      place([shape(regular(20, 28), '#3A2E58', { line: 5 }), shape(regular(20, 11), light, { line: 4 })], 0, y),
    ),
  );

/** Things: far left and right, middle left and right, near left and right. */
export const PLACES = {
  street: {
    houses: ['#C2345E', '#2C6FB8', '#F08A1D', '#6B3FD4', '#0E9F7A', '#2C6FB8', '#C2345E', '#6B3FD4'],
    tint: '#2A1748',
    barrier: [PAPER, YELLOW],
    lights: ['#FF3D7F', CYAN],
    things: () => [vendingMachine(RED), vendingMachine('#1E7BE0', 'つめた〜い'), crate(), burningDrum(), cone(), cone()],
  },
  shrine: {
    houses: ['#8E2F3C', '#6B3F30', '#A4483C', '#8E2F3C', '#A4483C', '#6B3F30', '#8E2F3C', '#A4483C'],
    tint: '#2E0F24',
    barrier: [RED, PAPER],
    lights: ['#FF9A3D', '#FF9A3D'],
    things: () => Array.from({ length: 6 }, lanternPole),
  },
  rooftop: {
    houses: ['#3F7FB0', '#5C9CC8', '#7FC2E0', '#5C9CC8', '#3F7FB0', '#7FC2E0', '#3F7FB0', '#5C9CC8'],
    tint: '#1E4A78',
    barrier: ['#DDEBF2', '#4A5E78'],
    lights: ['#FFF0B0', '#FFF0B0'],
    things: () => [bin(), bench('#5A7BD0'), plant(), crate('#5A7BD0'), bench(), plant()],
  },
  warehouse: {
    houses: ['#4A5666', '#5E4A3A', '#3E5A5C', '#4A5666', '#3E5A5C', '#5E4A3A', '#4A5666', '#3E5A5C'],
    tint: '#12181F',
    barrier: [YELLOW, '#4A5666'],
    lights: ['#FFC21A', '#FF7A1A'],
    things: () => [stack('#C98A3D'), stack('#5A7BD0'), stack('#5A7BD0'), stack('#C98A3D'), drum(), tyres()],
  },
  disco: {
    houses: ['#3A2468', '#25164A', '#3A2468', '#25164A', '#3A2468', '#25164A', '#3A2468', '#25164A'],
    tint: '#0B0720',
    barrier: ['#FF3D7F', CYAN],
    lights: ['#FF3D7F', CYAN],
    things: () => [speaker(CYAN), speaker('#FF3D7F'), stool('#FF3D7F'), stool(CYAN), speaker('#FF3D7F'), speaker(CYAN)],
  },
};

const house = (colour, i, count) => {
  const width = SHEET.width / count;
  const light = j => rect(i * width + 26 + j * 62, 40 + ((i + j) % 2) * 6, 40, 52, (i * 3 + j) % 4 ? '#FFD677' : '#27183D');
  return [
    shape(box(i * width, -8, width, BEHIND), mix(colour, '#2A1748', 0.45), { line: 5 }),
    shape(box(i * width + 12, 116, width - 24, 16), lighten(colour, 0.5), { line: 4 }),
    [0, 1, 2].filter(j => 26 + j * 62 + 40 < width).map(light),
  ];
};

/** One row of people whose ends fit together; whoever sits on the seam is there twice. */
function row(people, roll, y, scale, seats, shift) {
  const step = SHEET.width / seats;
  return Array.from({ length: seats }, (_, i) => {
    const [who, x] = [people[Math.floor(roll() * people.length)].id, (i + shift) * step + roll() * 8];
    const up = y + roll() * 8;
    return [x, x - SHEET.width, x + SHEET.width].map(at => at < SHEET.width + 60 && at > -60 && place(use(who), at, up, { scale }));
  });
}

function behindTheBoard({ houses, tint }, roll) {
  const people = FANS.slice(0, 12).flatMap(person => [false, true].map(cheers => define(fanArt(person, cheers))));
  const dim = opacity => rect(0, 0, SHEET.width, BEHIND, tint, { opacity });
  return [
    people.map(({ svg }) => svg),
    houses.map((colour, i) => house(colour, i, houses.length)),
    dim(0.35),
    row(people, roll, BEHIND - 152, 0.5, 28, 0.2),
    dim(0.4),
    row(people, roll, BEHIND - 100, 0.57, 27, 0.6),
    dim(0.32),
    row(people, roll, BEHIND - 46, 0.64, 25, 0),
    dim(0.06),
  ];
}

const barrier = colours =>
  Array.from({ length: 24 }, (_, i) => i * 64).map((x, i) => [
    stroke(d`M${x + 10} 30v18M${x + 54} 30v18`, 6),
    shape(box(x, 6, 64, 24), colours[i % 2], { line: 5 }),
    i % 2 === 1 && shape(d`M${x + 16} 8h13l-9 20h-13ZM${x + 44} 8h13l-9 20h-13Z`, INK),
  ]);

/** Painted on the ground as the battle's camera sees it standing there. Places in units from the middle of the board. */
const STANDING = { high: 1.16, places: [[-7.6, 0.8], [7.6, 0.8], [-7.6, -1.2], [7.6, -1.2], [-7.5, -3.1], [7.5, -3.1]] };
const standing = (thing, i) => {
  const [x, z] = STANDING.places[i];
  const at = `translate(${FLOOR.width / 2 + x * UNIT} ${FLOOR.height / 2 - z * FLOOR.unit})`;
  return element('g', { transform: `${at} scale(1.25 ${(1.25 * STANDING.high * FLOOR.unit) / UNIT})` }, thing);
};

const part = (y, height, art) => place(clip(box(0, 0, SHEET.width, height), art), 0, y);

/** Without things at its sides there is room for an audience. */
export function stageSheet(name, { things = true } = {}) {
  const look = PLACES[name];
  const { width, height } = FLOOR;
  return layers(
    part(0, height, [
      floorArt(FLOORS[name], 96),
      glow(90, 400, 800, 640, look.lights[0], 0.6),
      glow(width - 90, 400, 800, 640, look.lights[1], 0.55),
      halftoneRows([0, 0, width, height], 14, v => 0.1 + v * 0.4, INK, { opacity: 0.18 }),
      things && look.things().map(standing),
    ]),
    part(height, BEHIND, [behindTheBoard(look, dice(Object.keys(PLACES).indexOf(name) + 9)), place(barrier(look.barrier), 0, BEHIND - 48)]),
  );
}
