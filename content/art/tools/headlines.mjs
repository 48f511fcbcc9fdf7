// Words that shout: leaning letters in two outlines, for results, cut-ins and calls.
import { INK, PAPER, blend, element, layers, picture, place, shape } from './ink.mjs';
import { letters } from './lettering.mjs';

const LEAN = 10;
const SLOPE = Math.tan((LEAN * Math.PI) / 180);

/** Art around 0,0 with its size; `fill` is a colour or colours by position. */
export function headlineArt(
  text,
  size,
  fill,
  {
    line = size * 0.11,
    rim = size * 0.07,
    rimColour = PAPER,
    spacing = size * 0.02,
    drop = size * 0.06,
    font,
  } = {},
) {
  const { path, width } = letters(text, size, { spacing, font });
  const edge = line + rim;
  const paint = typeof fill === 'string' ? { svg: '', fill } : blend(fill);
  const outline = (more, colour) => shape(path, colour, { line: 2 * more, ink: colour });
  const art = [
    drop && place(outline(edge, INK), drop, drop),
    rim && outline(edge + size * 0.025, INK),
    rim && outline(edge, rimColour),
    outline(line, INK),
    shape(path, paint.fill),
  ];
  const high = size * 0.86;
  return {
    svg: layers(paint.svg, place(element('g', { transform: `skewX(${-LEAN})` }, art), -width / 2, size * 0.36)),
    width: Math.ceil(width + high * SLOPE + 2 * (edge + drop) + 8),
    height: Math.ceil(high + 2 * (edge + drop) + 8),
  };
}

export function headline(text, size, fill, style) {
  const { svg, width, height } = headlineArt(text, size, fill, style);
  return picture(width, height, place(svg, width / 2, height / 2));
}

export const GOLD = { 0: '#FFF6C0', 0.46: '#FFD21F', 0.54: '#FFA51F', 1: '#F57A18' };
export const FIRE = { 0: '#FFE06A', 0.5: '#FF8A2A', 1: '#E71858' };
export const ICE = { 0: '#FFFFFF', 0.5: '#BDF3FF', 1: '#16C2E0' };
export const RAGE = { 0: '#FFF08A', 0.4: '#FFB21A', 0.62: '#F0341E', 1: '#B00E3A' };
