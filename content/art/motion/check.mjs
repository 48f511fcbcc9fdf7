// Tells what is wrong with motions: joints that bend the wrong way, feet that slide, loops that jump.
import { BODIES } from '../people/bodies.mjs';
import { BODY_NAMES, motion } from './motion.mjs';
import { figureAt } from './rig.mjs';

// How far a joint bends, in degrees from the part it hangs on
const BENDS = {
  shin: { on: 'thigh', from: -1, to: 156 },
  foot: { on: 'shin', from: -100, to: 75 },
  lower_arm: { on: 'upper_arm', from: -165, to: 8 },
  hand: { on: 'lower_arm', from: -60, to: 60 },
};
// An arm that is raised to the side shows its elbow from the other side.
const RAISED = { upper_arm: 60, lower_arm: 110 };
const HEAD_TURN = 50;
const SLIP = 1;
const FIST = 18;
const DEEPEST_HAND = 10;

const near = (one, other, most) => Math.abs(one - other) <= most;
const degrees = value => ((((value + 180) % 360) + 360) % 360) - 180;

function* bends({ places }) {
  const side = Math.sign(places.chest.width);
  const turn = (part, on) => degrees(side * (places[part].turn - places[on].turn));
  for (const [part, { on, from, to }] of Object.entries(BENDS)) {
    for (const half of ['near', 'far']) {
      const angle = turn(`${part}_${half}`, `${on}_${half}`);
      const raised = part === 'lower_arm' && turn(`upper_arm_${half}`, 'chest') > RAISED.upper_arm;
      const most = raised ? RAISED.lower_arm : to;
      if (angle < from || angle > most) yield `${part}_${half} turned ${Math.round(angle)}`;
    }
  }
  if (!near(turn('head', 'chest'), 0, HEAD_TURN)) yield `head turned ${Math.round(turn('head', 'chest'))}`;
}

/** Where a foot stands, if it stands. */
function footprint(item, side, frame) {
  const { all, [`${side}_foot`]: foot } = item.at(frame);
  const [x, y] = foot;
  return y > -0.5 && all.every(value => near(value % 360, 0, 0.5)) ? x : undefined;
}

function* feet(item, frame) {
  for (const side of ['near', 'far']) {
    const [before, now] = [Math.max(0, frame - 1), frame].map(time => footprint(item, side, time));
    if (now === undefined) continue;
    if (before !== undefined && !near(before, now, SLIP)) yield `${side} foot slides ${Math.round(now - before)}`;
    const { missing } = figureAt(item, frame).places[`foot_${side}`];
    if (missing > SLIP) yield `${side} leg is ${Math.round(missing)} too short`;
  }
}

function* seam(item) {
  const [end, start] = [item.length - 0.01, 0].map(frame => figureAt(item, frame).places);
  for (const part of Object.keys(start)) {
    const gap = Math.hypot(end[part].x - start[part].x, end[part].y - start[part].y);
    if (gap > SLIP) yield `${part} jumps where the loop closes`;
  }
}

function* hands({ places }, bodyName) {
  for (const side of ['near', 'far']) {
    const depth = places[`hand_${side}`].y + FIST * BODIES[bodyName].hand;
    if (depth > DEEPEST_HAND) yield `${side} hand is ${Math.round(depth)} under the ground`;
  }
}

function* faults(item) {
  for (const { name, frame } of item.events) {
    if (!(frame >= 0 && frame <= item.length)) yield `event ${name} lies outside`;
  }
  if (item.loop) yield* seam(item);
  for (let frame = 0; frame <= item.length; frame++) {
    const figure = figureAt(item, frame);
    const found = [...bends(figure), ...hands(figure, item.bodyName), ...(item.skids ? [] : feet(item, frame))];
    for (const fault of found) yield `frame ${frame}: ${fault}`;
  }
}

/** What is wrong with a motion, for one body type or all. */
export function faultsOf(name, bodyNames = BODY_NAMES) {
  return bodyNames.flatMap(bodyName =>
    [...faults(motion(name, bodyName))].map(fault => `${name} (${bodyName}) ${fault}`),
  );
}
