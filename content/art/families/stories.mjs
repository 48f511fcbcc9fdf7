// Pictures of the things that happen: episodes, events, banners, login gifts, hints and old tales.
import { PAPER, TONES, YELLOW, clip, halftone, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { FIRE, GOLD, ICE, RAGE, headline } from '../tools/headlines.mjs';
import { box, rays, slanted, spiky } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { FACTIONS } from '../people/emblems.mjs';
import { arenaHall, galleryFront, shrineSteps, warehouseInside } from '../places/halls.mjs';
import { edge, floorShade, night, person, shout, titlePlate, view, whole } from '../places/posters.mjs';
import { arcadeInside, cafeInside, galleryInside } from '../places/rooms.mjs';
import { HEIGHT, WIDTH } from '../places/sky.mjs';
import { cafeFront, homeStreet, marketFront, nightStreet, riverBank, rooftop } from '../places/streets.mjs';
import { piecePicture } from './curios.mjs';
import { THINGS } from './items.mjs';
import { woodenTag } from './treasures.mjs';

const bare = ({ svg }) => svg.replace(/^<svg[^>]*>|<\/svg>$/g, '');
const GOODS = { ...THINGS, gear_ticket: woodenTag };
const thing = (name, x, y, scale, turn) => place(place(bare(GOODS[name]()), -90, -90), x, y, { scale, turn });

// ---- episodes: the same people and place in every size

const EPISODES = {
  episode_image_1: {
    scene: homeStreet,
    people: [
      ['gou', 300, { mood: 'mad' }],
      ['momo', 836, { mood: 'happy', flip: true }],
      ['ren', 568, { mood: 'verymad', open: true }],
    ],
  },
  episode_image_2: {
    scene: warehouseInside,
    people: [
      ['kai', 300, { mood: 'smug' }],
      ['shizuku', 836, { flip: true }],
      ['oni', 568, { mood: 'mad' }],
    ],
  },
  episode_image_3: {
    scene: nightStreet,
    people: [
      ['retsu', 250, { mood: 'mad' }],
      ['mio', 470, {}],
      ['jin', 690, { flip: true }],
      ['sayo', 900, { flip: true }],
    ],
  },
  event_episode_image_1: {
    scene: shrineSteps,
    people: [
      ['momo', 320, { mood: 'happy', open: true }],
      ['rin', 820, { mood: 'happy', flip: true }],
      ['ren', 568, { mood: 'happy' }],
    ],
  },
  event_episode_image_2: {
    scene: riverBank,
    people: [
      ['torao', 330, { mood: 'happy' }],
      ['tsubaki', 810, { mood: 'mad', flip: true }],
      ['gou', 568, { mood: 'verymad', open: true }],
    ],
  },
  event_episode_image_3: {
    scene: galleryInside,
    people: [
      ['renji', 320, {}],
      ['sayo', 820, { mood: 'sad', flip: true }],
      ['kohaku', 568, { mood: 'happy' }],
    ],
  },
  event_episode_image_4: {
    scene: galleryFront,
    people: [
      ['shizuku', 320, {}],
      ['kohaku', 820, { mood: 'happy', flip: true }],
      ['oni', 568, { mood: 'mad' }],
    ],
  },
  event_episode_image_5: {
    scene: homeStreet,
    people: [
      ['wataru', 320, {}],
      ['gou', 820, { mood: 'happy', flip: true }],
      ['mio', 568, { mood: 'mad', open: true }],
    ],
  },
  event_episode_image_6: {
    scene: homeStreet,
    people: [
      ['torao', 320, {}],
      ['gou', 820, { flip: true }],
      ['jin', 568, { mood: 'happy', open: true }],
    ],
  },
  event_episode_image_7: {
    scene: () => marketFront(),
    people: [
      ['tsubaki', 320, {}],
      ['torao', 820, { mood: 'happy', flip: true }],
      ['tatsu', 568, { mood: 'happy', open: true }],
    ],
  },
  event_episode_image_8: {
    scene: arcadeInside,
    people: [
      ['tatsu', 320, { mood: 'happy' }],
      ['rena', 820, { mood: 'happy', flip: true }],
      ['retsu', 568, { mood: 'verymad', open: true }],
    ],
  },
};

/** `close` is how near the people stand, `aside` how far to the right of the middle: there they stand closer together. */
function episode({ scene, people }, width, height, close, aside = 0) {
  const middle = width / 2 + aside;
  const spread = (width / WIDTH) * (aside ? 0.72 : width / height > 3 ? 0.62 : 1);
  return picture(width, height, [
    view(scene, width, height, { at: [0.5, 0.5] }),
    floorShade(width, height),
    clip(
      box(0, 0, width, height),
      people.map(([name, x, look]) =>
        person(name, middle + (x - 568) * spread, height * (height < 200 ? 0.78 : 0.66), close, look),
      ),
    ),
  ]);
}

function* episodes() {
  for (const [name, content] of Object.entries(EPISODES)) {
    const place = `${name}/${name}`;
    yield [`${place}_full_size`, episode(content, WIDTH, HEIGHT, 1.12)];
    yield [`${place}_list_item_size`, episode(content, 754, 136, 0.33)];
    if (name.startsWith('event')) yield [`${place}_story_top_size`, episode(content, 560, 315, 0.48, 76)];
  }
}

// ---- banners

const slab = (width, height, { main, dark, light }) => [
  rect(0, 0, width, height, main),
  shape(rays(width * 0.7, height * 0.6, width, 18), dark, { opacity: 0.6 }),
  halftone([0, 0, width, height], 13, (u, v) => 0.8 - u * 0.6 - v * 0.8, light, { opacity: 0.7 }),
];
const framed = (width, height, ...art) =>
  picture(width, height, [clip(box(0, 0, width, height), art), edge(width, height)]);

const HOME_BANNERS = [
  [
    slab(487, 147, TONES.gold),
    thing('skill_multi', 404, 74, 0.76, 8),
    person('rena', 296, 106, 0.42, { mood: 'happy' }),
    shout('ガチャ', 132, 58, 62, FIRE),
    titlePlate('初回半額', 40, 100, 20, TONES.violet),
  ],
  [
    view(arenaHall, 487, 147, { at: [0.5, 0.62] }),
    night(487, 147, 0.25),
    whole('ren', 320, 142, 0.36, { pose: 'punch' }),
    whole('kai', 418, 142, 0.36, { pose: 'hit', flip: true }),
    shout('アリーナ', 142, 58, 54, FIRE),
    titlePlate('今すぐ挑戦', 40, 100, 20, TONES.blue),
  ],
  [
    slab(487, 147, TONES.green),
    person('kohaku', 286, 106, 0.42, { mood: 'happy' }),
    place(place(piecePicture('carp', 180), -90, -90), 408, 78, { scale: 0.74, turn: -6 }),
    shout('宝物', 120, 58, 62, GOLD),
    titlePlate('パーツを組み立てる', 24, 100, 20, TONES.violet),
  ],
];

const tall = (tones, name, word, sub, ...art) =>
  framed(
    240,
    360,
    slab(240, 360, tones),
    art,
    person(name, 118, 208, 0.62, { mood: 'happy', open: true }),
    shout(word, 120, 282, 44, GOLD),
    titlePlate(sub, 22, 314, 19, TONES.red),
  );
const GACHA_BANNERS = [
  tall(TONES.red, 'rena', 'カード', 'スキルガチャ', thing('skill_multi', 190, 50, 0.52, 10)),
  tall(
    TONES.blue,
    'kohaku',
    '矢場',
    'ギアガチャ',
    inkedSign('bullseye', 160, 14, 66, YELLOW, { line: 5, drop: 4 }),
  ),
  tall(TONES.violet, 'momo', 'お祭り', '期間限定', thing('gacha_ticket', 184, 50, 0.5, 8)),
  tall(TONES.green, 'nagi', 'くじ券', 'チケットガチャ', thing('gacha_ticket', 184, 50, 0.5, 8)),
];

// ---- login gifts

const LOGINS = {
  1: [cafeInside, 'まいにち横丁', GOLD],
  2: [() => marketFront(''), 'おかえりキャンペーン', FIRE],
  3: [shrineSteps, 'お祭りログイン', GOLD],
};
const gift = (name, mood) =>
  picture(300, 330, [
    shape(spiky(150, 150, 16, 142, 104), YELLOW, { line: 6 }),
    clip(box(0, 0, 300, 322), person(name, 146, 214, 0.74, { mood, open: true })),
    stroke(slanted(20, 316, 260, 8), 6),
  ]);

// ---- hints and tales

const HINTS = {
  tip_1: [TONES.red, ['punch-blast', 'crossed-chains']],
  tip_2: [TONES.violet, ['hazard-sign', 'sprint']],
  tip_3: [TONES.gold, ['card-pickup', 'three-friends']],
};
const hint = ([tones, [left, right]]) =>
  framed(
    560,
    315,
    slab(560, 315, tones),
    inkedSign(left, 60, 62, 190, PAPER, { line: 8, drop: 7 }),
    inkedSign(right, 320, 72, 170, YELLOW, { line: 8, drop: 7 }),
    inkedSign('plain-arrow', 248, 122, 70, PAPER, { line: 6, turn: -90 }),
  );

const banners = Object.keys(FACTIONS);
const tower = (x, y, size, tones) => [
  [0, 1, 2, 3].map(i =>
    shape(
      `M${x - size * (0.5 - i * 0.08)} ${y - i * size * 0.5}h${size * (1 - i * 0.16)}v${-size * 0.42}h${-size * (1 - i * 0.16)}Z`,
      '#3A2A52',
      { line: 4 },
    ),
  ),
  shape(
    `M${x - size * 0.2} ${y - size * 2}h${size * 0.4}l${size * 0.12} ${-size * 0.34}h${-size * 0.64}Z`,
    tones.main,
    { line: 5 },
  ),
];
const TALES = {
  tips_1: [
    view(nightStreet, 560, 315, { at: [0.5, 0.4] }),
    banners.map((name, i) => tower(70 + i * 106, 300, 62, FACTIONS[name].tones)),
  ],
  tips_2: [
    view(shrineSteps, 560, 315),
    whole('ren', 180, 300, 0.62, { pose: 'punch' }),
    whole('gou', 312, 300, 0.6, { pose: 'hit', flip: true }),
    whole('momo', 450, 300, 0.6, { pose: 'ready', flip: true }),
  ],
  tips_3: [
    view(cafeFront, 560, 315),
    person('tatsu', 170, 214, 0.62, { mood: 'happy' }),
    person('kohaku', 400, 220, 0.6, { mood: 'happy', flip: true }),
    inkedSign('shaking-hands', 226, 196, 110, PAPER, { line: 6, drop: 5 }),
  ],
  tips_4: [
    view(riverBank, 560, 315, { at: [0.5, 0.45] }),
    night(560, 315, 0.28),
    inkedSign('steam-locomotive', 196, 10, 116, PAPER, { line: 6 }),
  ],
  tips_5: [
    view(rooftop, 560, 315),
    person('nagi', 300, 210, 0.74, { mood: 'happy', open: true }),
    inkedSign('radio-tower', 420, 60, 110, PAPER, { line: 6, drop: 5 }),
    inkedSign('microphone', 130, 168, 100, YELLOW, { line: 6, drop: 5, turn: 20 }),
  ],
  tips_6: [
    view(warehouseInside, 560, 315),
    night(560, 315, 0.35),
    person('oni', 290, 216, 0.74, { mood: 'mad' }),
    person('kai', 120, 240, 0.52, { mood: 'smug' }),
  ],
};

// ---- stamps: what one sends to others

const STAMPS = {
  1: ['ren', { mood: 'happy', open: true }, 'よろしく！', GOLD],
  2: ['momo', { mood: 'happy', open: true }, 'ナイス！', GOLD],
  3: ['gou', { mood: 'sad' }, 'ごめん…', ICE],
  4: ['shizuku', { mood: 'mad' }, 'まかせて', FIRE],
};
const stamp = ([name, look, word, fill]) =>
  picture(240, 240, [
    clip(box(0, 0, 240, 214), person(name, 116, 158, 0.5, look)),
    shout(word, 120, 204, 40, fill),
  ]);

export const folder = 'bundles';

export function* stories() {
  yield* episodes();
  for (const [i, art] of HOME_BANNERS.entries())
    yield [`banner_home_${i + 2}/banner_home_${i + 2}`, framed(487, 147, art)];
  for (const [i, art] of GACHA_BANNERS.entries()) yield [`banner_gacha_${i + 1}/banner_gacha_${i + 1}`, art];
  for (const [id, [scene, word, fill]] of Object.entries(LOGINS)) {
    const place = `login_bonus_${id}/login_bonus_${id}`;
    const ground = picture(WIDTH, HEIGHT, [
      view(scene, WIDTH, HEIGHT),
      night(WIDTH, HEIGHT, 0.3),
      floorShade(WIDTH, HEIGHT, 0.6),
    ]);
    yield [place, ground];
    yield [`${place}_bg`, ground];
    yield [`${place}_title`, headline(word, 56, fill)];
    for (const [hero, number] of Object.entries({ ren: 11001, gou: 23001, momo: 32001, shizuku: 42001 })) {
      yield [`${place}_popup_${number}`, gift(hero, 'happy')];
    }
  }
  for (const [name, look] of Object.entries(HINTS)) yield [`tips__hints/${name}`, hint(look)];
  for (const [id, look] of Object.entries(STAMPS)) yield [`stamp/stamp_${id}`, stamp(look)];
  yield ['battle_buchikire_text_8001/battle_buchikire_text_8001', headline('ブチギレ', 136, RAGE, { line: 17, rim: 10 })];
  yield ['battle_buchikire_text_8002/battle_buchikire_text_8002', headline('マジギレ', 136, RAGE, { line: 17, rim: 10 })];
  // The tales are told while everything else is still on its way
  for (const [name, art] of Object.entries(TALES)) yield [`../App/History/${name}`, framed(560, 315, art)];
}
