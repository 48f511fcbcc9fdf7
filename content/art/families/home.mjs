// The home screen: the town from above, the marks of its places, and what stands on the hub.
import {
  CYAN, INK, PAPER, RED, TONES, YELLOW, clip, d, dot, halftone, layers, picture, place, shape, stroke,
} from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { circle, slanted, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { FACTIONS, emblemArt } from '../people/emblems.mjs';
import { CITY, cityMap } from '../places/city.mjs';

const SKY = { main: CYAN, dark: '#0B7FA6', light: '#A6F3FF' };

/** A place on the map: a disc on a pointed foot. */
function mark(art, { main, dark, light }, radius = 44) {
  const size = 2 * radius + 18;
  const centre = radius + 7;
  const body = d`M${centre - 15} ${centre + radius - 8}L${centre} ${centre + radius + 20}L${centre + 15} ${centre + radius - 8}Z`;
  return picture(
    size,
    size + 22,
    [
      [5, 0].map(move => [
        shape(body, INK, { line: 8, transform: `translate(${move} ${move})` }),
        shape(circle(centre + move, centre + move, radius), INK, { line: 6 }),
      ]),
      shape(body, PAPER),
      dot(centre, centre, radius, PAPER),
      dot(centre, centre, radius - 7, main, { line: 4 }),
      clip(circle(centre, centre, radius - 9), [
        shape(d`M${size} ${centre - 14}V${size}H${centre - 26}Z`, dark, { opacity: 0.55 }),
        halftone([0, 0, size, size / 2], 8, (u, v) => 0.8 - v, light),
      ]),
      place(art(radius), centre, centre),
    ],
    { pivot: [centre, centre + radius + 20] },
  );
}
const signMark = name => radius =>
  inkedSign(name, -radius * 0.56, -radius * 0.58, radius * 1.12, PAPER, { line: 4 });

// In the order of the areas: none, the districts of factions 1 to 5, facilities, and shops inside them
const AREAS = [
  [signMark('position-marker'), TONES.paper, 30],
  ...Object.keys(FACTIONS).map(faction => [
    radius => emblemArt(faction, radius * 1.36, { plain: true }),
    FACTIONS[faction].tones,
    52,
  ]),
  [signMark('card-pickup'), TONES.gold],
  [signMark('shop'), TONES.green],
  [signMark('boxing-glove'), TONES.red],
  [signMark('info'), SKY],
  [signMark('shopping-bag'), TONES.orange],
  [signMark('coffee-cup'), TONES.violet],
  [signMark('diamond-trophy'), TONES.gold],
  [signMark('help'), SKY],
  [signMark('talk'), TONES.green],
  [signMark('cog'), TONES.violet],
];

const speechMark = () =>
  picture(
    62,
    66,
    place(
      layers(
        shape(spiky(0, 0, 10, 27, 20), INK, { line: 6, transform: 'translate(3 4)' }),
        shape(spiky(0, 0, 10, 27, 20), YELLOW, { line: 6 }),
        lettering('!', 0, 13, 34, RED, { line: 6, ink: INK }),
      ),
      30,
      31,
    ),
  );

/** What comes down on a present that the player has received. */
const stamp = () =>
  picture(
    104,
    104,
    place(
      layers(
        stroke(circle(0, 0, 42), 12, INK),
        stroke(circle(0, 0, 42), 6, RED),
        shape(slanted(-50, -17, 100, 34), RED, { line: 4 }),
        lettering('GET!', 0, 9, 25, PAPER, { line: 4, ink: INK }),
      ),
      52,
      52,
      { turn: -14 },
    ),
  );

export const folder = 'Home';

export function* home() {
  yield ['city', picture(CITY.width, CITY.height, cityMap())];
  for (const [i, [art, tones, radius]] of AREAS.entries())
    yield [`Areas/${i}`, { ...mark(art, tones, radius), sheet: true }];
  yield ['notice', speechMark()];
  yield ['stamp', stamp()];
  yield ['next', picture(104, 38, [shape(slanted(4, 4, 96, 30), RED, { line: 4 }), lettering('NEXT', 51, 28, 22, PAPER, { line: 4, ink: INK })])];
  yield ['dot_on', picture(22, 22, dot(11, 11, 7, YELLOW, { line: 4 }))];
  yield ['dot_off', picture(22, 22, dot(11, 11, 6, PAPER, { line: 4 }))];
}
