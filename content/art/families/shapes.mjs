// Plain pictures that the program colours and stretches.
import { d, dot, element, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { circle, rays, roundBox, slanted, spiky } from '../tools/shapes.mjs';

const WHITE = '#FFFFFF';

const plate = () =>
  picture(72, 48, shape(slanted(0, 0, 72, 48), WHITE), { borders: [14, 0, 14, 0], stretch: 'x' });
const rounded = (size, radius) =>
  picture(size, size, shape(roundBox(0, 0, size, size, radius), WHITE), { borders: Array(4).fill(radius + 2) });
const frame = () => picture(48, 48, stroke(roundBox(3, 3, 42, 42, 10), 6, WHITE), { borders: [16, 16, 16, 16] });

const fade = (x2, y2) => {
  const stop = (offset, opacity) => element('stop', { offset, 'stop-color': WHITE, 'stop-opacity': opacity });
  const id = `fade${x2}${y2}`;
  return picture(64, 64, [
    element('defs', {}, element('linearGradient', { id, x1: 0, y1: 0, x2, y2 }, [stop(0, 1), stop(1, 0)])),
    rect(0, 0, 64, 64, `url(#${id})`),
  ]);
};

/** Twelve strokes that get thinner; the program turns it in steps. */
const spinner = () =>
  picture(
    96,
    96,
    Array.from({ length: 12 }, (_, i) =>
      place(stroke('M0-26V-40', 3 + i * 0.62, WHITE, { opacity: 0.15 + i * 0.077 }), 48, 48, { turn: i * 30 }),
    ),
  );

/** Speed lines from the edges towards the middle. */
function speedLines() {
  const lines = Array.from({ length: 70 }, (_, i) => {
    const angle = (i * 360) / 70 + ((i * 37) % 11) / 4;
    const inner = 250 + ((i * 53) % 17) * 14;
    return place(
      shape(d`M${inner} 0L760 ${-3 - ((i * 29) % 7) * 1.6}V${3 + ((i * 31) % 5) * 1.6}Z`, WHITE),
      568,
      426,
      { turn: angle },
    );
  });
  return picture(1136, 852, lines);
}

export const folder = 'Widgets/Shapes';

export function* shapes() {
  yield ['white', picture(8, 8, rect(0, 0, 8, 8, WHITE))];
  yield ['plate', plate()];
  yield ['rounded_8', rounded(24, 8)];
  yield ['rounded_16', rounded(40, 16)];
  yield ['frame', frame()];
  yield ['circle', picture(128, 128, dot(64, 64, 64, WHITE))];
  yield ['ring', picture(128, 128, stroke(circle(64, 64, 56), 14, WHITE))];
  yield ['triangle', picture(32, 28, shape('M0 0H32L16 28Z', WHITE))];
  yield ['burst', picture(200, 200, shape(spiky(100, 100, 16, 98, 66), WHITE))];
  yield ['rays', picture(512, 512, shape(rays(256, 256, 256, 14), WHITE))];
  // For all that fills the screen: the small ones would be blurred there
  yield ['rays_large', picture(1400, 1400, shape(rays(700, 700, 700, 14), WHITE))];
  yield ['speed_lines', speedLines()];
  yield ['fade_down', fade(0, 1)];
  yield ['spinner', spinner()];
}
