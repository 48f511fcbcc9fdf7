// Nodes of the growth tree: what they raise, and whether they are open, within reach or still locked.
import { INK, PAPER, TONES, clip, halftone, mix, picture, place, shape } from '../tools/ink.mjs';
import { regular } from '../tools/shapes.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';

const SIZE = 96;
const KINDS = {
  hp: ['hearts', TONES.red],
  power: ['fist', TONES.orange],
  technique: ['sprint', TONES.gold],
  defence: ['shield', TONES.blue],
  equip: ['t-shirt', TONES.green],
  skill: ['card-play', TONES.violet],
};
const LOCKED = { main: '#4B4458', dark: '#342E42', light: '#6A6278' };

const ground = ({ main, dark, light }) => [
  shape(regular(6, 43, 0), INK, { transform: 'translate(3 4)' }),
  shape(regular(6, 43, 0), INK),
  shape(regular(6, 39, 0), PAPER),
  shape(regular(6, 33, 0), main, { line: 4 }),
  clip(regular(6, 31, 0), [
    shape('M40-24V40H-30Z', dark, { opacity: 0.7 }),
    halftone([-34, -32, 68, 36], 8, (u, v) => 0.8 - v * 1.2, light),
  ]),
];

const STATES = {
  '': ([name, tones]) => [ground(tones), inkedSign(name, -23, -23, 46, PAPER, { line: 4 })],
  _locked: ([name, tones]) => [
    ground({ ...LOCKED, main: mix(LOCKED.main, tones.main, 0.18) }),
    sign(name, -21, -21, 42, '#8C849C'),
    inkedSign('padlock', 8, 6, 32, PAPER, { line: 4 }),
  ],
  _blank: ([name, tones]) => [
    shape(regular(6, 41, 0), mix(tones.main, PAPER, 0.72), { line: 5, 'stroke-dasharray': '9 8' }),
    sign(name, -21, -21, 42, mix(tones.main, PAPER, 0.25)),
  ],
};

export const folder = 'CharaGrowthTree/NodeIcon';

export function* nodes() {
  for (const [kind, look] of Object.entries(KINDS)) {
    for (const [state, draw] of Object.entries(STATES)) {
      yield [`node_icn_${kind}${state}`, picture(SIZE, SIZE, place(draw(look), SIZE / 2 - 1, SIZE / 2 - 2))];
    }
  }
}
