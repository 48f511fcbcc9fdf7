// Goods on the shelves of the shop: the more one buys, the higher the heap.
import { INK, PAPER, TONES, YELLOW, clip, layers, picture, place, shape, stroke } from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { roundBox, spiky } from '../tools/shapes.mjs';
import { THINGS } from './items.mjs';

const SIZE = 180;

/** A thing from the player's bag, without its own picture around it. */
const bare = name => THINGS[name]().svg.replace(/^<svg[^>]*>|<\/svg>$/g, '');
const heap = (name, spots) =>
  spots.map(([x, y, scale, turn = 0]) => place(place(bare(name), -90, -90), x, y, { scale, turn }));

const HEAPS = [
  [[90, 90, 0.9]],
  [
    [58, 104, 0.62, -12],
    [124, 104, 0.62, 12],
    [90, 66, 0.66],
  ],
  [
    [42, 112, 0.52, -16],
    [138, 112, 0.52, 16],
    [66, 70, 0.54, -8],
    [116, 70, 0.54, 8],
    [90, 118, 0.62],
  ],
];

const bag = (name, tones) => [
  heap(name, [
    [60, 48, 0.42, -14],
    [118, 46, 0.42, 12],
    [90, 36, 0.5],
  ]),
  shape('M44 74Q90 56 136 74L128 88Q164 120 150 158Q90 176 30 158Q16 120 52 88Z', INK, {
    line: 12,
    transform: 'translate(5 5)',
  }),
  shape('M44 74Q90 56 136 74L128 88Q164 120 150 158Q90 176 30 158Q16 120 52 88Z', tones.main, { line: 7 }),
  clip(
    'M44 74Q90 56 136 74L128 88Q164 120 150 158Q90 176 30 158Q16 120 52 88Z',
    shape('M110 60H180V180H96Z', tones.dark, { opacity: 0.5 }),
  ),
  stroke('M52 88Q90 102 128 88', 10),
  stroke('M52 88Q90 102 128 88', 4, YELLOW),
  heap(name, [[88, 130, 0.36]]),
];

const chest = (name, tones) => {
  const box = roundBox(22, 92, 134, 70, 8);
  return [
    shape(spiky(90, 78, 14, 88, 60), tones.light, { opacity: 0.7 }),
    heap(name, [
      [52, 78, 0.5, -14],
      [126, 78, 0.5, 12],
      [90, 60, 0.6],
    ]),
    shape(box, INK, { line: 12, transform: 'translate(5 5)' }),
    shape(box, '#A8583A', { line: 7 }),
    shape('M110 96H152V158H100Z', '#7A3A2A'),
    stroke('M22 112H156M48 92V162M130 92V162', 7),
    stroke('M48 96V158M130 96V158', 3, YELLOW),
    shape('M74 100H104V132Q89 142 74 132Z', YELLOW, { line: 6 }),
  ];
};

const plusBadge = text => [
  shape(spiky(140, 40, 12, 38, 29), TONES.red.main, { line: 6 }),
  lettering(text, 140, 50, 27, PAPER, { line: 6 }),
];

const bundleOf = (...things) =>
  layers(things.map(([name, x, y, scale, turn]) => heap(name, [[x, y, scale, turn]])));

export const folder = 'bundles/shop_icon__all';

export function* shop() {
  for (const [kind, tones] of Object.entries({ stone: TONES.violet, coin: TONES.red })) {
    const pictures = [...HEAPS.map(spots => heap(kind, spots)), bag(kind, tones), chest(kind, tones)];
    for (const [i, art] of pictures.entries()) yield [`${kind}_icon_${i + 1}`, picture(SIZE, SIZE, art)];
  }
  yield [
    'shop_icon_1',
    picture(
      SIZE,
      SIZE,
      bundleOf(['skill_multi', 92, 70, 0.74, 4], ['stone', 52, 130, 0.5, -10], ['coin', 124, 132, 0.5, 8]),
    ),
  ];
  yield [
    'shop_icon_2',
    picture(SIZE, SIZE, [
      bundleOf(['gacha_ticket', 80, 74, 0.8, 6], ['gacha_ticket', 92, 112, 0.8, -4]),
      plusBadge('10'),
    ]),
  ];
}
