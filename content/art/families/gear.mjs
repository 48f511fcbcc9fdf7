// Gear icons: the garments of the battle figures laid flat, and accessories.
import { INK, PAPER, TONES, clip, picture, place, shape } from '../tools/ink.mjs';
import { box, circle } from '../tools/shapes.mjs';
import { paintedSign } from '../tools/signs.mjs';
import { BODIES } from '../people/bodies.mjs';
import { garmentParts } from '../people/figure-parts.mjs';
import { RECOLOURS, WARDROBE } from '../people/wardrobe.mjs';

const SIZE = 180;
const OUTLINE = 3.6;
const DROP = 5;
// Shows where a wearer's skin would be
const LINING = '#57496E';
// The hand that fills an open glove
const DUMMY = '#E2D8E8';

const body = BODIES.medium;

// ---- laying parts out

/** A part with its place; `cut` takes away what lies below that height, such as the arm in a short sleeve. */
const piece = (part, x, y, { turn = 0, flip = false, cut } = {}) => ({ part, x, y, turn, flip, cut });

function put({ part, x, y, turn, flip, cut }, art, more = 0) {
  const kept = cut === undefined ? art : clip(box(-90, -90, 180, 90 + cut + more), art);
  return place(kept, x, y, { turn, flip, scale: part.scale });
}
const inkOf = pieces =>
  pieces.map(item => put(item, shape(item.part.outline, INK, { line: (2 * OUTLINE) / item.part.scale }), OUTLINE));
const paintOf = pieces => pieces.map(item => put(item, item.part.paint));

/** Groups lie on top of each other; within a group the joints do not show. */
function laidFlat(groups, scale, [x, y]) {
  const drop = place(inkOf(groups.flat()), DROP / scale, DROP / scale);
  return picture(SIZE, SIZE, place([drop, groups.map(group => [inkOf(group), paintOf(group)])], x, y, { scale }));
}

/** The lower part of a limb hangs at the end of the upper one. */
function hanging([upper, lower], length, [x, y], turn, { flip, cuts }) {
  const angle = (turn * Math.PI) / 180;
  const end = [x - Math.sin(angle) * length, y + Math.cos(angle) * length];
  const below = lower ? [piece(lower, ...end, { turn: turn * 0.6, flip, cut: cuts[1] })] : [];
  return [...below, piece(upper, x, y, { turn, flip, cut: cuts[0] })];
}

// ---- garments

// Share of the upper arm that is covered
const SHORT_SLEEVES = { vest: 0.2, jersey: 0.58 };

function top(design) {
  const parts = garmentParts('tops', design, body, LINING);
  const shoulder = body.armY - body.chest;
  const short = SHORT_SLEEVES[design.cut];
  const arm = [parts.upper_arm_near, !short && parts.lower_arm_near];
  const cuts = short ? [short * body.upperArm] : [undefined, body.lowerArm];
  const left = hanging(arm, body.upperArm, [body.armX[0] + 4, shoulder], 30, { cuts });
  const right = hanging(arm, body.upperArm, [body.armX[1] - 2, shoulder], -30, { cuts, flip: true });
  return laidFlat([left, right, [piece(parts.chest, 0, 0)]], short ? 1.5 : 1.17, [88, short ? 140 : 124]);
}

function bottom(design) {
  const parts = garmentParts('bottoms', design, body, LINING);
  const short = design.cut === 'shorts';
  if (design.cut === 'skirt') return laidFlat([[piece(parts.hip, 0, 0)]], 1.8, [88, 72]);
  const leg = [parts.thigh_near, !short && parts.shin_near];
  const cuts = short ? [body.thigh + 4] : [undefined, body.shin];
  const [left, right] = body.legX.map((x, i) =>
    hanging(leg, body.thigh, [x, 6], i ? -7 : 7, { cuts, flip: i === 1 }),
  );
  return laidFlat([right, [...left, piece(parts.hip, 0, 0)]], short ? 1.75 : 1.34, [88, short ? 54 : 38]);
}

function gloves(design) {
  const { hand_near: hand } = garmentParts('glove', design, body, DUMMY);
  const pair = [[piece(hand, 17, -14, { turn: 14, flip: true })], [piece(hand, -17, -6, { turn: -14 })]];
  return laidFlat(pair, design.cut === 'boxing' ? 2.05 : 2.5, [88, 70]);
}

function shoes(design) {
  const { foot_near: near, foot_far: far } = garmentParts('shoes', design, body, DUMMY);
  return laidFlat([[piece(far, 2, -15, { turn: -6 })], [piece(near, -14, 12)]], 2.2, [82, 98]);
}

const DRAW = { tops: top, bottoms: bottom, glove: gloves, shoes };
export const garmentIcon = (kind, design) => DRAW[kind](design);

// ---- accessories

/** Fills what one can see through a sign, in its own box. */
const hole = (x, y, radius, fill) => shape(circle(x, y, radius), fill);

const ACCESSORIES = {
  headphones: ['headphones', TONES.red],
  cap: ['billed-cap', TONES.blue],
  sunglasses: ['sunglasses', TONES.gold, [hole(150, 250, 62, INK), hole(356, 250, 62, INK)]],
  necklace: ['pearl-necklace', TONES.violet],
  ring: ['diamond-ring', TONES.green],
  collar: ['spiked-collar', TONES.orange, hole(252, 256, 84, INK)],
  belt: ['belt-buckles', TONES.red],
  watch: ['watch', TONES.blue, hole(256, 256, 128, PAPER)],
  backpack: ['school-bag', TONES.violet],
  earrings: ['heart-earrings', TONES.orange],
  mask: ['carnival-mask', TONES.red],
  whistle: ['whistle', TONES.gold, hole(220, 150, 30, INK)],

  // The best of their kind
  belt_paper: ['belt-buckles', TONES.paper],
  headphones_violet: ['headphones', TONES.violet],
  watch_gold: ['watch', TONES.gold, hole(256, 256, 128, PAPER)],
  whistle_red: ['whistle', TONES.red, hole(220, 150, 30, INK)],
};

const accessory = ([name, tones, behind]) =>
  picture(SIZE, SIZE, paintedSign(name, 17, 15, 142, tones, { line: 5.5, drop: DROP, behind }));

export const folder = 'drawn';

export function* gear() {
  for (const kind of Object.keys(DRAW)) {
    const designs = { ...WARDROBE[kind], ...RECOLOURS[kind] };
    for (const [name, design] of Object.entries(designs)) yield [`${kind}_${name}`, garmentIcon(kind, design)];
  }
  for (const [name, look] of Object.entries(ACCESSORIES)) yield [`accessory_${name}`, accessory(look)];
}
