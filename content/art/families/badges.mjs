// Badges of standing: arena ranks and the battle class.
import { INK, PAPER, RED, TONES, YELLOW, clip, halftone, picture, place, shadow, shape, stroke } from '../tools/ink.mjs';
import { lettering } from '../tools/lettering.mjs';
import { regular, slanted, spiky, star } from '../tools/shapes.mjs';

// ---- arena

// Drawn twice as large as they are measured: after a fight they fill a seal
const SIZE = 96;
const WINGS = 'M-28-26L-43-34L-40-17L-45-11L-37-3L-40 7L-28 12ZM28-26L43-34L40-17L45-11L37-3L40 7L28 12Z';
const wings = shape(WINGS, PAPER, { line: 4 });
const burst = colour => shape(spiky(0, 0, 16, 45, 34), colour, { line: 4 });

/** The higher the rank, the more breaks out of the badge. */
const RANKS = {
  E: { tones: { main: '#8D869C', dark: '#5F5872', light: '#C9C4D4' } },
  D: { tones: { main: '#C06A34', dark: '#7C3A18', light: '#F0B080' } },
  C: { tones: TONES.green },
  B: { tones: TONES.blue, behind: wings },
  A: { tones: TONES.red, behind: burst(YELLOW) },
  S: { tones: TONES.gold, behind: [burst(RED), wings] },
};

export function rankBadge(rank) {
  const { tones, behind } = RANKS[rank];
  const { main, dark, light } = tones;
  const badge = regular(6, 36, 0);
  const inside = regular(6, 29.5, 0);
  const gloss = halftone([-32, -32, 64, 40], 8, (u, v) => 0.8 - v * 1.1, light);
  const art = [
    behind,
    shape(badge, PAPER, { line: 10 }),
    shape(badge, PAPER),
    shape(regular(6, 31, 0), main, { line: 3 }),
    clip(inside, [shape('M40-20V40H-30Z', dark), gloss]),
    lettering(rank, 0, 15, 42, PAPER, { line: 9 }),
  ];
  return picture(2 * SIZE, 2 * SIZE, place(art, SIZE, SIZE, { scale: 2 }));
}

/** Hangs at the lower right corner of the badge and carries the number. */
const rankTag = () => picture(96, 100, place([shape('M5 2H43L37 40H0Z', INK, { line: 4, transform: 'translate(1.5 3)' }), shape('M5 2H43L37 40H0Z', YELLOW, { line: 4 })], 4, 4, { scale: 2 }));

// ---- class

function classPlate() {
  const plate = slanted(28, 8, 160, 40);
  return picture(
    196,
    58,
    [
      shadow(plate, 4, 6),
      shape(plate, '#2B2435', { line: 6 }),
      stroke(plate, 3, YELLOW),
      shape(spiky(30, 29, 10, 25, 18), RED, { line: 5 }),
      shape(star(30, 30, 13), PAPER),
    ],
    { borders: [66, 0, 24, 0], stretch: 'x' },
  );
}

export const folder = 'Widgets/Badges';

export function* badges() {
  for (const rank of Object.keys(RANKS)) yield [`rank_${rank}`, rankBadge(rank)];
  yield ['rank_tag', rankTag()];
  yield ['class_plate', classPlate()];
}
