// What every faction has of its own: emblems in all sizes, backgrounds and gauges.
import {
  INK,
  NIGHT,
  PAPER,
  YELLOW,
  clip,
  d,
  halftone,
  halftoneRows,
  lighten,
  mix,
  picture,
  place,
  rect,
  shadow,
  shape,
  stroke,
} from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { roundBox, slanted } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';
import { NPCS, faceOf } from '../people/cast.mjs';
import { factionStreet, headquarters } from '../places/headquarters.mjs';
import { HEIGHT, WIDTH } from '../places/sky.mjs';
import { gaugeFill } from './controls.mjs';
import { FACTIONS, emblem, emblemArt, lineArt } from '../people/emblems.mjs';
import { faceIcon } from './faces.mjs';

// ---- grounds with the faction's pattern

/** Slanted stripes with a large emblem in lines; `x` is where it stands. */
function pattern(faction, width, height, x, size, { quiet = 0 } = {}) {
  const { main, dark, light } = FACTIONS[faction].tones;
  const ground = mix(main, NIGHT, quiet);
  const stripe = at => slanted(at, -9, 210, height + 18);
  return [
    rect(0, 0, width, height, ground),
    Array.from({ length: Math.ceil(width / 420) + 1 }, (_, i) =>
      shape(stripe(i * 420 - 240), mix(dark, NIGHT, quiet), { opacity: 0.5 }),
    ),
    halftoneRows([0, height * 0.5, width, height / 2], 14, v => v * 0.95, mix(dark, NIGHT, 0.4), { opacity: 0.6 }),
    halftone([0, 0, width, height * 0.4], 14, (u, v) => u * 0.8 - v * 0.8, light, { opacity: 0.35 }),
    place(lineArt(faction, size, lighten(main, 0.3)), x, height / 2),
  ];
}
const ground = (faction, x, size, style) =>
  picture(WIDTH, HEIGHT, pattern(faction, WIDTH, HEIGHT, x, size, style));

// ---- plates for rankings and notices

/** A slanted plate in the faction's colour with the emblem at its left end. */
function plate(faction, width, height, { badge = height * 0.86 } = {}) {
  const tones = FACTIONS[faction].tones;
  const path = slanted(4, 4, width - 12, height - 12);
  const lean = height / 4;
  return picture(
    width,
    height,
    [
      shadow(path, 4, 5),
      shape(path, tones.main),
      clip(path, [
        shape(d`M${width * 0.62} 0H${width}V${height}H${width * 0.62 - lean}Z`, tones.dark, { opacity: 0.55 }),
        halftone([width * 0.5, 0, width / 2, height], 9, (u, v) => u * 0.9 - v * 0.7, tones.light, {
          opacity: 0.6,
        }),
      ]),
      stroke(path, 5),
      badge && place(emblemArt(faction, badge), lean + badge / 2 + 6, height / 2 - 2),
    ],
    { borders: [Math.ceil(lean + badge + 12), 0, Math.ceil(width * 0.4), 0] },
  );
}

/** The order of a gang: one leads, a few command, many fight. */
function hierarchy(faction) {
  const { main, dark, light } = FACTIONS[faction].tones;
  const rows = [
    { width: 200, y: 104, name: '総長', tones: YELLOW, ink: INK, signs: ['crown'] },
    { width: 330, y: 204, name: '幹部', tones: main, ink: PAPER, signs: ['medal', 'medal'] },
    { width: 470, y: 304, name: 'メンバー', tones: dark, ink: PAPER, signs: ['fist', 'fist', 'fist'] },
  ];
  return picture(520, 400, [
    place(lineArt(faction, 380, light), 260, 200),
    stroke('M260 60V330', 10),
    rows.map(({ width, y, name, tones, ink, signs }) => {
      const path = slanted(260 - width / 2, y - 36, width, 72);
      return [
        shadow(path, 6),
        shape(path, tones, { line: 5 }),
        lettering(name, 260 + 18, y + 14, 34, ink, ink === PAPER ? { line: 8 } : {}),
        signs.slice(0, 1).map(sign => inkedSign(sign, 260 - width / 2 + 18, y - 22, 44, PAPER, { line: 4 })),
      ];
    }),
  ]);
}

function storyPicture(faction) {
  const frame = roundBox(4, 4, 296, 194, 14);
  return picture(310, 208, [
    shadow(frame, 5, 6),
    shape(frame, INK),
    clip(frame, place(headquarters(faction), -64, -50, { scale: 0.385 })),
    stroke(frame, 6),
  ]);
}

// ---- the family

const EMBLEMS = {
  '110x110': [110],
  '110x110_gray': [110, '-grey'],
  '200x200': [200],
  '500x500': [500],
  '650x650_line': [650, '-line'],
  '515x515_line_gray': [515, '-line-grey'],
};
const leaderOf = faction => Object.values(NPCS).find(npc => npc.faction === faction);

function* ofFaction(faction) {
  const { tones } = FACTIONS[faction];
  for (const [name, look] of Object.entries(EMBLEMS))
    yield [`faction_emblem_size_${name}`, emblem(faction, ...look)];
  yield ['faction_chat_background', ground(faction, WIDTH / 2, 620, { quiet: 0.6 })];
  yield ['faction_leader_face_icon', faceIcon(faceOf(leaderOf(faction)), tones)];
  yield ['faction_map_ranking_bg', plate(faction, 340, 60)];
  yield ['faction_score_gauge', gaugeFill(tones, 28)];
  yield ['faction_score_gauge_s', gaugeFill(tones, 18)];
  yield ['faction_score_gauge_l', gaugeFill(tones, 40)];
  yield ['faction_mypage_bg', picture(WIDTH, HEIGHT, factionStreet(faction))];
  yield ['faction_executive_vote_bg', plate(faction, 480, 110)];
  yield ['faction_notify_ranking_bg_480x110', plate(faction, 480, 110, { badge: 0 })];
  yield ['ranking_union_score_bg', plate(faction, 520, 84)];
  yield ['ranking_hierarchy_diagram', hierarchy(faction)];
  yield ['bg_home', picture(WIDTH, HEIGHT, headquarters(faction))];
  yield ['union_story_bg_310x208', storyPicture(faction)];
}

// Backgrounds of team and friend screens: x of the emblem, its size, and how quiet the colours are
const BUILT_IN = {
  'FactionBackgrounds/FriendFactionBackground': [900, 560, { quiet: 0.35 }],
  'FactionBackgrounds/MyTeamTopFactionBackground': [300, 640, { quiet: 0.1 }],
  'FactionBackgrounds/MyTeamMemberFactionBackground': [568, 700, { quiet: 0.5 }],
};

export const folder = '.';

export function* factions() {
  for (const [faction, { id }] of Object.entries(FACTIONS)) {
    for (const [name, picture] of ofFaction(faction)) yield [`bundles/faction_${id}/${name}`, picture];
    for (const [name, look] of Object.entries(BUILT_IN))
      yield [`${name}/faction_bg_${id}`, ground(faction, ...look)];
    yield [
      `GeneralTeamProfileFactionHeader/faction_bg_${id}`,
      picture(760, 180, pattern(faction, 760, 180, 620, 230)),
    ];
    yield [`Widgets/Emblems/faction_${id}_110`, emblem(faction, 110)];
    yield [`Widgets/Emblems/faction_${id}_48`, emblem(faction, 48)];
  }
}
