// Backgrounds for stories and menus. The middle 640 rows are always seen, the rest only on narrow screens.
import { picture } from '../tools/ink.mjs';
import { arcadeInside, cafeInside, galleryInside, shopInside } from '../places/rooms.mjs';
import { HEIGHT, WIDTH } from '../places/sky.mjs';
import { cafeFront, homeStreet, marketFront, nightStreet, riverBank, rooftop } from '../places/streets.mjs';

const SCENES = {
  home_street: homeStreet,
  night_street: nightStreet,
  market_front: marketFront,
  market_inside: shopInside,
  cafe_front: cafeFront,
  cafe_inside: cafeInside,
  arcade_inside: arcadeInside,
  gallery_inside: galleryInside,
  rooftop,
  river_bank: riverBank,
};

export const scene = name => picture(WIDTH, HEIGHT, SCENES[name]());

export const folder = 'Backgrounds';

export function* scenery() {
  for (const name of Object.keys(SCENES)) yield [name, scene(name)];
}
