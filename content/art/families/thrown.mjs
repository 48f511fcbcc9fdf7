// What is thrown in skills from afar: the sign of the card, as a thing. Whatever does not tumble flies to the right.
import { TONES, layers, picture, place } from '../tools/ink.mjs';
import { paintedSign } from '../tools/signs.mjs';

const { red, blue, green, gold, violet, orange, yellow, paper } = TONES;
const STEEL = { main: '#8E8AA8', dark: '#4A4668', light: '#D8D6EA' };
const COAL = { main: '#4A4058', dark: '#241C30', light: '#F57A18' };
const PEACH = { main: '#FF8FB4', dark: '#E2437F', light: '#FFE3C2' };
const SNOW = { main: '#DDF3FF', dark: '#5CB7E8', light: '#FFFFFF' };

// Sign, tones, size, and a turn that makes it look to the right.
const THINGS = {
  anvil: ['anvil', STEEL, 150],
  barrel: ['barrel', orange, 128],
  big_ball: ['beach-ball', red, 156],
  boomerang: ['boomerang', gold, 104],
  can: ['soda-can', red, 80],
  chili: ['chili-pepper', red, 88],
  coal: ['stone-block', COAL, 76],
  comet: ['evil-comet', violet, 136, -45],
  feather: ['feather', green, 96],
  hail: ['ice-cube', SNOW, 92],
  heart: ['heart-wings', red, 104],
  ink: ['octopus', violet, 120],
  marble: ['glass-ball', blue, 60],
  meteor: ['fireball', orange, 150, -45],
  net: ['fishing-net', paper, 156],
  peach: ['peach', PEACH, 104],
  plane: ['paper-plane', paper, 112, 45],
  rocket: ['firework-rocket', red, 116, 45],
  shock: ['thunderball', yellow, 100, -40],
  smoke: ['unlit-bomb', violet, 92],
  snow: ['snowflake-1', SNOW, 96],
  star: ['falling-star', yellow, 136, -45],
  stone: ['rock', STEEL, 60],
  water: ['drop', blue, 96],
};

const EDGE = 8;

function thing([sign, tones, size, turn]) {
  const whole = size + 2 * EDGE;
  return picture(whole, whole, place(layers(paintedSign(sign, -size / 2, -size / 2, size, tones, { line: 5, turn })), whole / 2, whole / 2));
}

export const folder = 'Battle/Thrown';

export function* thrown() {
  for (const [name, look] of Object.entries(THINGS)) yield [name, thing(look)];
}
