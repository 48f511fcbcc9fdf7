// Pictures of news pages. They lie on the server as files, not in bundles.
import { RED, YELLOW, picture } from '../tools/ink.mjs';
import { edge, floorShade, night, person, titlePlate, view, whole } from '../places/posters.mjs';
import { homeStreet, marketFront, nightStreet, riverBank } from '../places/streets.mjs';

const WIDTH = 560;
const HEIGHT = 190;

// Room between the picture and the first line below it
const MARGIN = 8;

const poster = (scene, options, ...art) =>
  picture(WIDTH, HEIGHT + MARGIN, [view(scene, WIDTH, HEIGHT, options), ...art, edge(WIDTH, HEIGHT)]);

const ground = floorShade(WIDTH, HEIGHT, 0.55);

const festival = (street, dark, [left, right], name, size) =>
  poster(
    street,
    { at: [0.5, 0.5], zoom: 1.2 },
    night(WIDTH, HEIGHT, dark),
    ground,
    whole(left, 80, 182, 0.52, { pose: 'victory' }),
    whole(right, 478, 182, 0.52, { pose: 'fist', flip: true }),
    titlePlate(name, 146, 62, size, { main: YELLOW, text: '#16121C' }),
  );

export const folder = 'news';

export function* news() {
  yield [
    'radio',
    poster(
      homeStreet,
      { at: [0.45, 0.45] },
      ground,
      person('nagi', 96, 128, 0.62, { mood: 'happy', open: true, flip: true }),
      titlePlate('横丁ラジオ', 214, 76, 40, { main: RED }),
    ),
  ];
  yield ['festival_1', festival(nightStreet, 0, ['momo', 'ren'], '横丁大祭り', 42)];
  yield ['festival_2', festival(nightStreet, 0.5, ['sayo', 'renji'], '真夜中の怪談会', 30)];
  yield ['festival_3', festival(riverBank, 0, ['mio', 'gou'], '亀の湯百年祭', 34)];
  yield ['festival_4', festival(marketFront, 0.2, ['rin', 'torao'], '八百辰大安売り', 30)];
  yield [
    'cards',
    poster(
      marketFront,
      { at: [0.6, 0.5], zoom: 1.3 },
      night(WIDTH, HEIGHT, 0.25),
      person('rena', 470, 128, 0.62, { mood: 'smug' }),
      titlePlate('新カード入荷', 30, 70, 38, { main: RED }),
    ),
  ];
}
