// Small marks of what works on a fighter, 48 pixels high, and a broken ring when it has been lifted.
import { PAPER, TONES, clip, halftone, picture, shape, stroke } from '../tools/ink.mjs';
import { roundBox } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';

const SIZE = 48;
const PLATE = roundBox(3, 3, 42, 42, 9);
const GOOD = TONES.orange;
const BAD = TONES.violet;
const CALM = TONES.blue;
const HEAL = TONES.green;
const OFF = { main: '#7E768C', dark: '#5A5168', light: '#A9A2B3' };

const UP = 'M36 15L45 27H39V36H33V27H27Z';
const DOWN = 'M36 39L45 27H39V18H33V27H27Z';
// A ring that has come open in two places
const RING = 'M13 9A18 18 0 0 1 41 18M42 27A18 18 0 0 1 16 41M10 36A18 18 0 0 1 8 17';

/** `arrow` tells whether a value rises or falls. */
const mark = (name, { main, dark, light }, { arrow, broken } = {}) =>
  picture(SIZE, SIZE, [
    shape(PLATE, main, { line: 5 }),
    clip(PLATE, [
      shape('M50 4V50H8Z', dark, { opacity: 0.6 }),
      halftone([2, 2, 44, 26], 8, (u, v) => 0.7 - v, light),
    ]),
    broken && stroke(RING, 4, PAPER),
    broken && inkedSign(name, 12, 12, 24, PAPER, { line: 3 }),
    !broken && inkedSign(name, arrow ? 4 : 9, arrow ? 5 : 8, arrow ? 28 : 31, PAPER, { line: 3 }),
    arrow && shape(arrow, arrow === UP ? '#FFF08A' : '#5CD0FF', { line: 4 }),
  ]);

const VALUES = {
  defense: 'shield',
  power: 'fist',
  technique: 'sprint',
  heal: 'health-normal',
  criticalRate: 'bullseye',
};
const PLAIN = {
  otherBuff: ['upgrade', GOOD],
  otherDebuff: ['team-downgrade', BAD],
  counter: ['crossed-swords', TONES.red],
  cover: ['shield-bash', CALM],
  healFromOtherBuff: ['heart-plus', HEAL],
  damageReduction: ['checked-shield', CALM],
  patience: ['heart-shield', CALM],
  knockback: ['boot-kick', TONES.red],
  swapPosition: ['cycle', TONES.gold],
  poison: ['poison-bottle', BAD],
  drain: ['heart-drop', TONES.red],
  robAttackPoint: ['robber-hand', TONES.gold],
  additionalAttack: ['punch-blast', TONES.red],
  regeneration: ['heart-wings', HEAL],
  sealedSkill: ['card-pickup', BAD],
  sealedMoveStopped: ['crossed-chains', BAD],
  selfDamage: ['broken-bone', TONES.red],
  move: ['running-shoe', TONES.gold],
  burn: ['flame', TONES.orange],
};
const LIFTED = [
  'counter',
  'cover',
  'damageReduction',
  'poison',
  'regeneration',
  'sealedSkill',
  'sealedMoveStopped',
  'burn',
];
const capital = text => text[0].toUpperCase() + text.slice(1);

export const folder = 'Battle/Status';

export function* status() {
  for (const [value, name] of Object.entries(VALUES)) {
    yield [`${value}Buff`, mark(name, GOOD, { arrow: UP })];
    yield [`${value}Debuff`, mark(name, BAD, { arrow: DOWN })];
    yield [`release${capital(value)}Buff`, mark(name, OFF, { arrow: UP, broken: true })];
    yield [`release${capital(value)}Debuff`, mark(name, OFF, { arrow: DOWN, broken: true })];
  }
  for (const [kind, look] of Object.entries(PLAIN)) yield [kind, mark(...look)];
  for (const kind of LIFTED) yield [`release${capital(kind)}`, mark(PLAIN[kind][0], OFF, { broken: true })];
  yield ['releaseBuff', mark('upgrade', OFF, { arrow: UP, broken: true })];
  yield ['releaseDebuff', mark('team-downgrade', OFF, { arrow: DOWN, broken: true })];
}
