// Signs for buttons, tabs and labels. Plain ones are white, so that the program can give them any colour;
// those that end in _ink stand on colour by themselves.
import { PAPER, picture } from '../tools/ink.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';

const SIGNS = {
  // places of the home screen
  war: 'crossed-swords',
  arena: 'boxing-glove',
  story: 'open-book',
  gacha: 'card-pickup',
  characters: 'three-friends',
  deck: 'card-random',
  gear: 'mailed-fist',
  present: 'present',
  mission: 'target-poster',
  mail: 'envelope',
  shop: 'shop',
  menu: 'hamburger-menu',
  map: 'modern-city',
  place: 'position-marker',
  cafe: 'coffee-cup',
  collection: 'puzzle',
  friends: 'shaking-hands',
  team: 'team-idea',
  faction: 'flying-flag',
  event: 'party-popper',
  ordeal: 'fire-ring',
  ranking: 'podium',
  schedule: 'calendar',
  news: 'newspaper',
  help: 'help',
  home: 'house',
  // kinds of skills, gear and growth
  attack: 'punch',
  guard: 'shield',
  trick: 'sprint',
  heal: 'health-normal',
  range: 'convergence-target',
  hp: 'hearts',
  power: 'fist',
  technique: 'sprint',
  defence: 'checked-shield',
  tops: 't-shirt',
  bottoms: 'trousers',
  glove: 'winter-gloves',
  shoes: 'running-shoe',
  accessory: 'diamond-ring',
  soul: 'flame',
  all: 'card-draw',
  // what one can do
  search: 'magnifying-glass',
  filter: 'funnel',
  sort: 'scales',
  edit: 'pencil',
  trash: 'trash-can',
  lock: 'padlock',
  unlock: 'padlock-open',
  settings: 'cog',
  copy: 'stack',
  refresh: 'clockwise-rotation',
  swap: 'cycle',
  upgrade: 'upgrade',
  play: 'play-button',
  pause: 'pause-button',
  skip: 'next-button',
  exit: 'exit-door',
  speak: 'talk',
  chat: 'chat-bubble',
  emote: 'duality-mask',
  thread: 'sewing-string',
  needle: 'sewing-needle',
  clothes: 'clothes',
  effects: 'sparkles',
  call: 'megaphone',
  reward: 'open-treasure-chest',
  coins: 'two-coins',
  odds: 'histogram',
  bag: 'knapsack',
  forge: 'flat-hammer',
  trade: 'trade',
  // states
  sound: 'speaker',
  mute: 'speaker-off',
  music: 'musical-notes',
  bell: 'ringing-bell',
  time: 'stopwatch',
  hourglass: 'hourglass',
  check: 'check-mark',
  cross: 'cross-mark',
  info: 'info',
  warning: 'hazard-sign',
  star: 'round-star',
  crown: 'crown',
  medal: 'medal',
  trophy: 'trophy-cup',
  network: 'wifi-router',
  download: 'cloud-download',
  battery: 'battery-100',
  document: 'scroll-unfurled',
  mask: 'carnival-mask',
};

const PLAIN = 64;
const INKED = 96;

export const folder = 'Widgets/Signs';

export function* signs() {
  for (const [meaning, name] of Object.entries(SIGNS)) {
    yield [meaning, picture(PLAIN, PLAIN, sign(name, 2, 2, PLAIN - 4, '#FFFFFF'))];
    yield [
      `${meaning}_ink`,
      picture(INKED, INKED, inkedSign(name, 8, 6, INKED - 20, PAPER, { line: 5, drop: 4 })),
    ];
  }
}
