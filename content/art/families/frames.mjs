// Frames and grounds of square thumbnails, by rarity. The thing itself is drawn between ground and frame.
import {
  HOLES,
  INK,
  PAPER,
  TONES,
  YELLOW,
  clip,
  halftoneRows,
  layers,
  picture,
  rect,
  shadow,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { BEST, metal } from '../tools/rarity.mjs';
import { box, rays, roundBox, slanted, star } from '../tools/shapes.mjs';
import { lettering } from '../tools/lettering.mjs';

const SIZE = 180;
const LINE = 8;
const BAND = 12;
const RADIUS = 18;
const DROP = 7;
const EDGE = LINE / 2;
// The frame itself, without its shadow
const SIDE = SIZE - LINE - DROP;
const INSET = EDGE + BAND + 3;
const WINDOW = SIDE - 2 * (BAND + 3);
const BORDER = 40;
const CREST_HEIGHT = 42;

const outer = roundBox(EDGE, EDGE, SIDE, SIDE, RADIUS);
const inner = roundBox(INSET, INSET, WINDOW, WINDOW, 8);
const window = [INSET, INSET, WINDOW, WINDOW];

// ---- frames

const CORNERS = [EDGE + BAND / 2 + 3, EDGE + SIDE - BAND / 2 - 3];
const stud = (x, y, colour) =>
  shape(`M${x} ${y - 10}L${x + 10} ${y}L${x} ${y + 10}L${x - 10} ${y}Z`, colour, { line: 5 });
const studs = colour => CORNERS.flatMap(x => CORNERS.map(y => stud(x, y, colour)));
const crest = shape('M46 12q8-16-4-28q22 2 28 16q9-20 4-36q30 16 30 36q12-6 13-18q20 14 6 30Z', YELLOW, {
  line: 7,
});

export function thumbnailFrame(rarity) {
  const band = metal(rarity);
  const best = rarity === BEST;
  const top = best ? CREST_HEIGHT : 0;
  const shadowOutside = clip(box(-50, -50, 300, 300) + outer, shadow(outer, DROP, LINE), 'evenodd');
  return picture(
    SIZE,
    SIZE + top,
    [
      band.svg,
      shadowOutside,
      best && crest,
      shape(outer + inner, band.fill, HOLES),
      stroke(inner, 5),
      stroke(outer, LINE),
      rarity >= 4 && studs(best ? YELLOW : PAPER),
    ],
    { offset: [0, -top], window, borders: [BORDER, BORDER + top, BORDER + DROP, BORDER + DROP] },
    [0, -top],
  );
}

// ---- grounds and states

const GROUNDS = [{ main: '#6E6788', dark: '#4A4363' }, TONES.green, TONES.blue, TONES.violet, TONES.red];

function thumbnailGround(rarity) {
  const { main, dark } = GROUNDS[rarity - 1];
  return picture(
    SIZE,
    SIZE,
    clip(outer, [
      rect(0, 0, SIZE, SIZE, main),
      shape(rays(86, 96, 160, 11, { start: 12 }), dark),
      halftoneRows([0, 90, SIZE, 90], 15, v => v * 0.95, INK, { opacity: 0.35 }),
    ]),
    { window },
  );
}

const empty = () =>
  picture(SIZE, SIZE, [
    shape(outer, '#C4B594'),
    stroke(outer, 7, '#8F8164', { 'stroke-dasharray': '17 15' }),
    stroke('M86 58V114M58 86H114', 14, '#8F8164'),
  ]);
function selected() {
  const edge = roundBox(9, 9, SIZE - 18, SIZE - 18, RADIUS);
  return picture(SIZE, SIZE, [stroke(edge, LINE + 9), stroke(edge, LINE, YELLOW)], {
    borders: [BORDER, BORDER, BORDER, BORDER],
  });
}

const starPicture = (size, fill) =>
  picture(size, size, shape(star(size / 2, size / 2 + 1, size * 0.42), fill, { line: size * 0.14 }));

// ---- thumbnails of the program: one ground, a frame by metal, and a tag for the body that a gear fits

const THUMBNAIL_METALS = { '': 1, _silver: 3, _gold: 4 };
const BODY_TAGS = { '': '', _s: ['S', TONES.violet], _m: ['M', TONES.blue], _l: ['L', TONES.green] };
const SLOT_TONES = { 0: null, 1: TONES.orange, 2: TONES.green, 3: TONES.blue };

function taggedFrame(rarity, tag) {
  const frame = thumbnailFrame(rarity);
  if (!tag) return frame;
  const [letter, tones] = tag;
  const plate = slanted(6, 124, 50, 40);
  const art = [shape(plate, tones.main, { line: 6 }), lettering(letter, 31, 156, 32, PAPER, { line: 8 })];
  return { ...frame, svg: frame.svg.replace('</svg>', layers(art) + '</svg>') };
}

/** A place for a passive effect: open and empty, or with the colour of what is in it. */
const passiveSlot = tones =>
  picture(34, 34, [
    shape('M17 2L32 17L17 32L2 17Z', tones ? tones.main : '#3A3352', { line: 4 }),
    tones && shape('M17 8L26 17L17 17Z', tones.light),
  ]);

function* thumbnails() {
  for (const [metalName, rarity] of Object.entries(THUMBNAIL_METALS)) {
    for (const [body, tag] of Object.entries(BODY_TAGS)) {
      yield [`Thumbnails/frame${body}${metalName}`, taggedFrame(rarity, tag)];
    }
  }
  for (const [colour, tones] of Object.entries(SLOT_TONES)) {
    yield [`Thumbnails/slot_${colour}`, passiveSlot(tones)];
  }
}

export const folder = 'Widgets/Frames';

export function* frames() {
  for (let rarity = 1; rarity <= BEST; rarity++) {
    yield [`ground_${rarity}`, thumbnailGround(rarity)];
    yield [`frame_${rarity}`, thumbnailFrame(rarity)];
  }
  yield ['empty', empty()];
  yield ['selected', selected()];
  for (const size of [24, 48]) yield [`star_${size}`, starPicture(size, YELLOW)];
  yield ['star_48_off', starPicture(48, '#7E768C')];
  yield* thumbnails();
}
