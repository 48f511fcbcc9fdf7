// Small controls: gauges, scroll bars, sliders, switches, boxes to tick and count badges.
import { INK, PAPER, RED, TONES, YELLOW, clip, dot, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { circle, roundBox, slanted } from '../tools/shapes.mjs';
import { strip } from './plates.mjs';

const NIGHT = '#0C0910';
const OFF = '#7E768C';
const FINE = 4.5;

// ---- gauges and bars

const GAUGES = { '': [28, 'red', 'blue', 'yellow'], thin_: [18, 'green', 'yellow'] };

/** The bright part of a gauge; it lies on a track of the same height and is cut or stretched to the value. */
export function gaugeFill({ main, dark }, height) {
  const side = Math.ceil(height / 4) + 1;
  return picture(
    100,
    height,
    clip(slanted(0, 0, 100, height), [
      rect(0, 0, 100, height, main),
      rect(0, height * 0.62, 100, height, dark),
      rect(0, height * 0.16, 100, height * 0.14, '#FFFFFF', { opacity: 0.45 }),
    ]),
    { borders: [side, 0, side, 0], stretch: 'x' },
  );
}

const bar = (width, fill) =>
  picture(width, 48, shape(roundBox(0, 0, width, 48, width / 2), fill), {
    borders: [0, width / 2, 0, width / 2],
    stretch: 'y',
  });

// ---- switches and marks

const check = (fill, marked, ink = INK) =>
  picture(36, 36, [
    shape(roundBox(3, 3, 30, 30, 6), fill, { line: FINE, ink }),
    marked && stroke('M8 19L15 27L28 10', 5.5, ink),
  ]);
const radio = marked => picture(34, 34, [dot(17, 17, 14, PAPER, { line: FINE }), marked && dot(17, 17, 7, RED)]);
const toggle = on =>
  picture(90, 40, [
    shape(slanted(3, 3, 84, 34), on ? TONES.green.main : OFF, { line: FINE }),
    shape(slanted(on ? 45 : 6, 6, 39, 28), PAPER, { line: 3.5 }),
  ]);

const countBadge = () =>
  picture(34, 34, [dot(17, 17, 16.5, INK), dot(17, 17, 14, RED), stroke(circle(17, 17, 13), 2.5, PAPER)]);
const doneBadge = () =>
  picture(40, 40, [dot(20, 20, 17, RED, { line: FINE }), place(stroke('M-8 0l6 7l11-13', 5, PAPER), 20, 20)]);

export const folder = 'Widgets/Controls';

export function* controls() {
  for (const [kind, [height, ...colours]] of Object.entries(GAUGES)) {
    yield [`gauge_${kind}track`, strip(height, NIGHT)];
    for (const colour of colours) yield [`gauge_${kind}${colour}`, gaugeFill(TONES[colour], height)];
  }
  yield ['scroll_track', bar(14, INK)];
  yield ['scroll_thumb', bar(8, YELLOW)];
  yield ['check_off', check(PAPER)];
  yield ['check_on', check(YELLOW, true)];
  yield ['radio_off', radio(false)];
  yield ['radio_on', radio(true)];
  yield ['switch_off', toggle(false)];
  yield ['switch_on', toggle(true)];
  yield ['badge_count', countBadge()];
  yield ['badge_done', doneBadge()];
}
