// What comes before the title: the maker's sign, and the way from the whole country down to the five streets.
import { INK, PAPER, RED, YELLOW, clip, d, halftone, halftoneRows, picture, place, rect, shadow, shape, stroke } from '../tools/ink.mjs';
import { letters, lettering } from '../tools/lettering.mjs';
import { polygon, slanted, spiky } from '../tools/shapes.mjs';

// ---- the maker's sign: five letters, a plate and a flame

const MAKER = 'ARDUN';
const LETTER = 150;

const sign = character => {
  const { path, width } = letters(character, LETTER);
  const art = [
    shape(path, INK, { line: 34, transform: 'translate(7 7)' }),
    shape(path, INK, { line: 34 }),
    shape(path, PAPER, { line: 14, ink: PAPER }),
    shape(path, INK),
  ];
  return picture(Math.ceil(width) + 48, 176, place(art, 22, 140));
};

const plate = () => {
  const area = slanted(8, 8, 860, 190);
  return picture(890, 222, [
    shadow(area, 10, 8),
    shape(area, RED),
    clip(area, halftone([420, 0, 460, 210], 13, (u, v) => u * 1.1 - v * 0.6, '#FF7A5C')),
    shape(area, 'none', { line: 8 }),
  ]);
};

const TONGUES = [
  { scale: 1, colour: RED },
  { scale: 0.72, colour: '#F57A18' },
  { scale: 0.44, colour: YELLOW },
];
const flame = lean => {
  const path = d`M0 0C-74-6-92-78-56-126C-50-96-36-92-30-104C-44-166 ${-8 + lean}-208 ${24 + lean}-236C${16 + lean}-196 40-178 52-150C66-162 66-176 62-190C104-136 96-10 0 0Z`;
  return picture(240, 270, [
    TONGUES.map(({ scale, colour }, i) => place(shape(path, colour, { line: i ? 0 : 12 }), 116, 252 - i * 3, { scale })),
  ]);
};

// ---- the country

const ISLANDS = {
  north: [
    [140.0, 41.5], [140.1, 42.2], [139.8, 42.6], [140.4, 43.3], [141.2, 43.2], [141.4, 43.4], [141.7, 44.3], [141.65, 45.4],
    [142.1, 45.45], [143, 44.5], [144.3, 44], [145.3, 44.3], [145.1, 43.7], [145.6, 43.3], [144.3, 42.95], [143.6, 42.4],
    [143.25, 41.95], [142, 42.5], [141, 42.35], [140.6, 42.55], [140.3, 42.3], [140.9, 42], [141.1, 41.8], [140.5, 41.45],
  ],
  main: [
    [140.3, 41.2], [140.75, 40.9], [140.9, 41.5], [141.45, 41.4], [141.4, 40.6], [141.9, 39.9], [142, 39.4], [141.5, 38.3],
    [141, 38.2], [141, 37.2], [140.6, 36.3], [140.85, 35.7], [140.35, 35.2], [139.85, 34.95], [139.8, 35.6], [139.65, 35.3],
    [139.15, 35.25], [139.1, 34.75], [138.8, 34.65], [138.75, 35.05], [138.2, 34.6], [137, 34.6], [136.85, 35.05],
    [136.55, 34.6], [136.9, 34.3], [136.3, 34.15], [135.8, 33.45], [135.1, 33.85], [135.1, 34.3], [135.4, 34.65],
    [134.9, 34.7], [134, 34.55], [133.2, 34.3], [132.4, 34.3], [132.1, 33.9], [131, 33.95], [130.9, 34.35], [131.4, 34.45],
    [132.6, 35.4], [133.3, 35.55], [134.3, 35.55], [135.2, 35.75], [135.9, 35.65], [136.05, 36.1], [136.7, 36.8],
    [136.7, 37.3], [137.3, 37.5], [137.05, 37.1], [137.3, 36.75], [138.2, 37.15], [138.85, 37.85], [139.5, 38.4],
    [139.9, 39.2], [139.75, 39.9], [140, 40.2], [139.95, 40.6],
  ],
  small: [
    [132.1, 33.35], [132.6, 33.7], [133, 34.05], [133.6, 34.2], [134.3, 34.3], [134.7, 34.2], [134.75, 33.85], [134.2, 33.25],
    [133.6, 33.5], [133, 32.75], [132.65, 32.8], [132.4, 33.1],
  ],
  south: [
    [130.95, 33.9], [130.3, 33.6], [129.75, 33.35], [129.8, 32.75], [130.2, 32.6], [130.2, 32], [130.2, 31.3], [130.65, 31.1],
    [130.7, 31.55], [130.8, 31], [131.1, 31.35], [131.45, 31.5], [131.6, 32.3], [132, 32.8], [131.7, 33.3], [131.6, 33.6],
    [131.1, 33.6],
  ],
};
const COUNTRY = { width: 1136, height: 852, scale: 50, x: 129, y: 46.3 };
const onMap = ([east, north]) => [
  (east - COUNTRY.x) * COUNTRY.scale * 0.82 + 210,
  (COUNTRY.y - north) * COUNTRY.scale + 30,
];

function country() {
  const land = Object.values(ISLANDS).map(points => polygon(points.map(onMap))).join('');
  const lines = Array.from({ length: 13 }, (_, i) => d`M${i * 142 - 240} 0L${i * 142 - 453} 852`).join('');
  return picture(COUNTRY.width, COUNTRY.height, [
    rect(0, 0, COUNTRY.width, COUNTRY.height, '#241C4A'),
    halftoneRows([0, 340, COUNTRY.width, 520], 15, v => v * 0.9, INK, { opacity: 0.8 }),
    stroke(lines, 2, '#4A3F86', { opacity: 0.6 }),
    shape(land, INK, { line: 16, transform: 'translate(9 9)' }),
    shape(land, INK, { line: 16 }),
    shape(land, PAPER, { line: 4, ink: PAPER }),
    clip(land, halftoneRows([0, 0, COUNTRY.width, COUNTRY.height], 11, v => 0.9 - v * 0.8, '#CFC4A8')),
  ]);
}

const marker = () => {
  const pin = 'M0 0C-10-26-38-42-38-72A38 38 0 1 1 38-72C38-42 10-26 0 0Z';
  return picture(110, 136, [
    place([shadow(pin, 6, 7), shape(pin, RED, { line: 7 }), shape(spiky(0, -72, 5, 22, 10), YELLOW, { line: 4 })], 50, 124),
  ], { pivot: [50, 124] });
};

const caption = (text, size) => {
  const width = Math.ceil(letters(text, size).width) + 96;
  const area = slanted(4, 4, width, size * 1.6);
  const art = [shadow(area, 7), shape(area, YELLOW, { line: 6 }), lettering(text, width / 2 + 4, size * 1.2, size, INK)];
  return picture(width + 18, Math.ceil(size * 1.6) + 18, art);
};

export const folder = 'App/Opening';

export function* opening() {
  for (const character of new Set(MAKER)) yield [`maker_${character}`, sign(character)];
  yield ['maker_plate', plate()];
  for (const [i, lean] of [0, 14, -10].entries()) yield [`maker_flame_${i + 1}`, flame(lean)];
  yield ['country', country()];
  yield ['marker', marker()];
  yield ['caption_town', caption('とある港町', 34)];
  yield ['caption_alley', caption('五つの色が、ケンカする。', 40)];
}
