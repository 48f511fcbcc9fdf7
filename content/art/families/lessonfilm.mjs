// The fight behind the first lesson: a round of blows that begins anew, drawn in pictures that follow one another.
import { PAPER, YELLOW, layers, picture, place, rect, shape } from '../tools/ink.mjs';
import { crash, focusLines } from '../tools/comic.mjs';
import { AVATARS } from '../people/avatars.mjs';
import { nightStreet } from '../places/streets.mjs';
import { figureArt } from './figures.mjs';

const street = place(layers(nightStreet()), -142, -190, { scale: 1.25 });
const figure = (name, x, y, scale, pose, style) => place(figureArt(AVATARS[name], pose, { halo: true }), x, y, { scale, ...style });
const blow = (x, y, size, seed) => [shape(crash(x, y, [size, size * 0.93], 13, { seed }), YELLOW, { line: 9 }), shape(crash(x, y, [size * 0.6, size * 0.55], 11, { seed: seed + 2 }), PAPER)];
const foe = { flip: true };

/** Who stands how, from the back to the front. */
const BEATS = [
  [['gou', 290, 560, 0.98, 'ready'], ['yuta', 500, 540, 0.86, 'ready', foe], ['ren', 640, 596, 1.2, 'run_a'], ['kai', 980, 560, 1.12, 'ready', foe]],
  [['gou', 300, 560, 0.98, 'ready'], ['yuta', 492, 540, 0.86, 'punch', foe], ['ren', 700, 596, 1.2, 'run_b'], ['kai', 974, 560, 1.12, 'ready', foe]],
  [['gou', 306, 560, 0.98, 'ready'], ['yuta', 480, 540, 0.86, 'punch', foe], ['ren', 740, 596, 1.2, 'punch'], [838, 330, 120], ['kai', 962, 560, 1.12, 'hit', { flip: true, turn: 14 }]],
  [['gou', 330, 560, 0.98, 'punch'], [412, 330, 90], ['yuta', 500, 540, 0.86, 'hit', foe], ['ren', 744, 596, 1.2, 'punch'], ['kai', 1020, 540, 1.12, 'hit', { flip: true, turn: 24 }]],
  [['gou', 330, 560, 0.98, 'punch'], ['yuta', 540, 520, 0.86, 'hit', { flip: true, turn: 18 }], ['ren', 720, 596, 1.2, 'ready'], ['kai', 1010, 560, 1.12, 'run_a', foe]],
  [['gou', 310, 560, 0.98, 'ready'], ['yuta', 530, 540, 0.86, 'run_a', foe], ['ren', 700, 596, 1.2, 'ready'], ['kai', 930, 560, 1.12, 'run_b', foe]],
  [['gou', 300, 560, 0.98, 'ready'], ['yuta', 510, 540, 0.86, 'run_b', foe], ['ren', 668, 596, 1.2, 'hit', { turn: -10 }], [770, 340, 100], ['kai', 880, 560, 1.12, 'punch', foe]],
  [['gou', 292, 560, 0.98, 'ready'], ['yuta', 500, 540, 0.86, 'ready', foe], ['ren', 636, 596, 1.2, 'ready'], ['kai', 930, 560, 1.12, 'ready', foe]],
];

const beat = (people, seed) => picture(1136, 640, [
  street, rect(0, 0, 1136, 640, '#3A0A4E', { opacity: 0.35 }), focusLines([0, 0, 1136, 640], [640, 330], '#12081F', { calm: [360, 230], count: 130, thick: 1.5, seed }),
  people.map(one => (typeof one[0] === 'string' ? figure(...one) : blow(...one, seed + 3))),
  rect(0, 0, 1136, 640, '#12081F', { opacity: 0.5 }),
]);

export const folder = 'films/lesson';

export function* lessonfilm() {
  for (const [i, people] of BEATS.entries()) yield [`${i}`, beat(people, i)];
}
