// What a skill is performed on and with, outside a battle and in it.
import { INK, PAPER, clip, d, halftone, oval, picture, place, shape } from '../tools/ink.mjs';
import { spiky } from '../tools/shapes.mjs';

const around = (width, height, drawing) => picture(width, height, place(drawing, width / 2, height / 2));

/** The round stage of a trial; its middle is where the feet stand. */
const podium = () => [
  oval(0, 16, 556, 156, INK),
  oval(0, 4, 544, 148, '#F5A81C', { line: 6 }),
  oval(0, 0, 512, 132, '#7C1140', { line: 6 }),
  clip(d`M-190 0A190 46 0 0 1 190 0A190 46 0 0 1-190 0Z`, [
    oval(0, 0, 380, 92, '#C2245E'),
    halftone([-190, -46, 380, 92], 13, (u, v) => Math.max(0, v - 0.35) * 0.9, '#7C1140', { opacity: 0.7 }),
  ]),
];

const spotlight = () => shape('M-140-228H130L270 200A270 74 0 0 1-270 200Z', '#FFF1C0', { opacity: 0.16 });

/** Lies behind a burst; rough, like the edge of torn paper. */
const shadowOfBurst = () => shape(spiky(0, 0, 15, 150, 92) + spiky(0, 0, 11, 136, 60, -72), INK);

/** A blow on a page without colours. */
const inkStar = () => [shape(spiky(0, 0, 17, 108, 66), INK), shape(spiky(0, 0, 17, 72, 46), PAPER)];

export const folder = 'Battle/Blows';

export function* blows() {
  yield ['ink_star', around(220, 220, inkStar())];
  yield ['shadow', around(304, 304, shadowOfBurst())];
  yield ['podium', around(570, 190, podium())];
  yield ['spotlight', around(560, 560, spotlight())];
}
