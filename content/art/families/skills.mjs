// Skill pictures: one sign on the burst of its class. They fill the window of a card and stand alone as icons.
import { createRequire } from 'node:module';
import { PAPER, TONES, blend, clip, halftoneRows, layers, mix, picture, rect, shape } from '../tools/ink.mjs';
import { box, rays } from '../tools/shapes.mjs';
import { inkedSign } from '../tools/signs.mjs';

const { icons } = createRequire(import.meta.url)('@iconify-json/game-icons/icons.json');

export const CLASSES = {
  attack: { letter: '攻', tones: { ...TONES.red, light: '#FF8A4C' } },
  guard: { letter: '守', tones: { ...TONES.blue, main: '#1C86E0', light: '#66DCF5' } },
  trick: { letter: '技', tones: { ...TONES.gold, main: '#FFB300', dark: '#B4560C' } },
};

const SIZE = 128;
const SIGN = 86;

function burst(size, { main, dark, light }) {
  const air = blend({ 0: light, 0.55: main, 1: mix(main, dark, 0.55) }, 'round');
  return layers(
    air.svg,
    rect(0, 0, size, size, air.fill),
    clip(box(0, 0, size, size), [
      shape(rays(size / 2, size / 2, size, 12, { share: 0.4 }), light, { opacity: 0.42 }),
      halftoneRows([0, size * 0.58, size + 10, size * 0.46], 10, v => v * 0.95, dark, { opacity: 0.75 }),
    ]),
  );
}

export function skillIcon(name, { tones }) {
  const start = (SIZE - SIGN) / 2;
  return picture(SIZE, SIZE, [
    burst(SIZE, tones),
    inkedSign(name, start, start - 2, SIGN, PAPER, { line: 4.5, drop: 4 }),
  ]);
}

// The content build hands over what the master data asks for: "attack/punch guard/shield ..."
const wanted = (process.env.SKILL_PICTURES || 'attack/punch guard/shield trick/sprint').split(' ');

export const folder = 'drawn';

export function* skills() {
  for (const name of wanted) {
    const [kind, signName] = name.split('/');
    // What is misspelt is left out here: the master data says in which line it stands.
    if (CLASSES[kind] && icons[signName]) yield [name, skillIcon(signName, CLASSES[kind])];
  }
}
