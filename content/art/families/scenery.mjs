// Backgrounds for stories and menus. The middle 640 rows are always seen, the rest only on narrow screens.
import { picture } from '../tools/ink.mjs';
import { arenaHall, galleryFront, shrineSteps, warehouseInside } from '../places/halls.mjs';
import { arcadeInside, cafeInside, galleryInside, shopInside } from '../places/rooms.mjs';
import { HEIGHT, WIDTH } from '../places/sky.mjs';
import { cafeFront, homeStreet, marketFront, nightStreet, riverBank, rooftop } from '../places/streets.mjs';

const SCENES = {
  mypage: homeStreet,
  eldorado: arcadeInside,
  shop: marketFront,
  shop_indoor: shopInside,
  rodiduderiz: arenaHall,
  kissaten: cafeFront,
  kissaten_indoor: cafeInside,
  collection: galleryFront,
  collection_indoor: galleryInside,
  night_street: nightStreet,
  rooftop,
  river_bank: riverBank,
  warehouse: warehouseInside,
  shrine: shrineSteps,
};

export const scene = name => picture(WIDTH, HEIGHT, SCENES[name]());

export const folder = 'bundles/adventure_background__town';

export function* scenery() {
  for (const name of Object.keys(SCENES)) yield [`adventure_background_${name}`, scene(name)];
}
