// node skeleton.mjs BODY   the skeleton of a body type with all motions, in the form in which authors write skeletons.
// Every part has a bone of its own under the root, so a motion may turn, stretch and mirror it freely.
import { boxOfPart, HEAD_BOX } from '../people/part-boxes.mjs';
import { LAYERS } from '../people/figure-parts.mjs';
import { FACES } from '../people/poses.mjs';
import { ORDER } from '../people/skeleton.mjs';
import { faultsOf } from './check.mjs';
import { MOTION_NAMES, motion } from './motion.mjs';
import { figureAt } from './rig.mjs';

const FRAMES_PER_SECOND = 30;
// A medium figure is 330 high in the drawings and 162 in the game
const SCALE = 162 / 330;

// Effects of battles hang on these.
const BONE_NAMES = { hand_near: '10_hand_r' };
const boneOf = slot => BONE_NAMES[slot] ?? slot;

const number = (value, digits = 2) => String(Number(value.toFixed(digits)) || 0);
const length = value => number(value * SCALE);

// ---- parts

function picture(slot, layer, [left, top, width, height]) {
  const middle = [left + width / 2, -(top + height / 2)].map(length);
  return `picture ${slot}_${layer} ${slot}_${layer} x=${middle[0]} y=${middle[1]} size=${length(width)},${length(height)}`;
}

/** Paper behind the whole figure, then group by group all ink and all paint: so the joints do not show. */
function slotsOf(order) {
  const group = slots =>
    slots[0] === 'head' ? ['head'] : ['ink', 'paint'].flatMap(layer => slots.map(slot => `${slot}_${layer}`));
  return { halos: order.flat().map(slot => `${slot}_halo`), groups: order.map(group) };
}

function* partsOf(bodyName) {
  const { places } = figureAt(motion('idle_breathe', bodyName), 0);
  for (const slot of ORDER.flat()) {
    const { x, y, turn, width, height } = places[slot];
    const scale = [width, height].map(value => number(value, 3));
    yield `bone ${boneOf(slot)} root x=${length(x)} y=${length(-y)} rot=${number(-turn)} scale=${scale}`;
  }
  const { halos, groups } = slotsOf(ORDER);
  for (const name of [...halos, ...groups.flat()]) {
    const slot = name.replace(/_(halo|ink|paint)$/, '');
    yield `slot ${name} ${boneOf(slot)} ${name === 'head' ? 'head_calm' : name}`;
  }
  for (const slot of ORDER.flat()) {
    if (slot === 'head') continue;
    for (const layer of Object.keys(LAYERS)) yield picture(slot, layer, boxOfPart(bodyName, slot, layer));
  }
  yield picture('head', 'halo', HEAD_BOX);
  for (const mood of Object.keys(FACES)) yield picture('head', mood, HEAD_BOX).replace('picture head_' + mood, 'picture head');
}

// ---- motions

/** The turn that is nearest to the one before, so that nothing spins between two frames. */
const follow = (turn, before) => turn + 360 * Math.round((before - turn) / 360);

/** Place, turn and scale of one part in every frame. */
function trackOf(figures, slot) {
  let before = 0;
  return figures.map(({ places: { [slot]: place } }) => {
    before = follow(-place.turn, before);
    return {
      move: [place.x * SCALE, -place.y * SCALE],
      turn: [before],
      stretch: [place.width, place.height],
      mirrored: place.width < 0,
    };
  });
}

const TOLERANCE = { move: 0.06, turn: 0.15, stretch: 0.002 };
const DIGITS = { move: 2, turn: 1, stretch: 3 };

/** Leaves out the frames that lie on the way between others. */
function keysOf(track, kind) {
  const value = i => track[i][kind];
  const jumps = i => i + 1 < track.length && track[i].mirrored !== track[i + 1].mirrored;
  const onTheWay = (from, to) => {
    for (let i = from + 1; i < to; i++) {
      if (jumps(i) || jumps(i - 1)) return false;
      const share = (i - from) / (to - from);
      const off = (part, k) => Math.abs(value(from)[k] + (value(to)[k] - value(from)[k]) * share - part);
      if (value(i).some((part, k) => off(part, k) > TOLERANCE[kind])) return false;
    }
    return true;
  };
  const keys = [0];
  for (let i = 1; i < track.length; i++) {
    if (i + 1 < track.length && onTheWay(keys.at(-1), i + 1)) continue;
    keys.push(i);
  }
  const written = keys.map(i => {
    const time = number(i / FRAMES_PER_SECOND, 4);
    return `${time}:${value(i).map(part => number(part, DIGITS[kind])).join(',')}${jumps(i) ? '^' : ''}`;
  });
  return new Set(written.map(key => key.split(':')[1])).size > 1 ? written : written.slice(0, 1);
}

/** The frames at which something changes that does not glide. */
function changes(figures, valueOf) {
  const found = [];
  figures.forEach((figure, i) => {
    const value = valueOf(figure);
    if (found.at(-1)?.value !== value) found.push({ value, time: number(i / FRAMES_PER_SECOND, 4) });
  });
  return found.map(({ value, time }) => `${time}:${value}`);
}

const USUAL = slotsOf(ORDER).groups.map(group => group.join());

/** One group may lie elsewhere than usual: each of its slots right above the group below. */
function orderOf({ order }) {
  const { halos, groups } = slotsOf(order);
  const wanted = groups.map(group => group.join());
  if (wanted.join() === USUAL.join()) return '-';
  const without = (list, name) => list.filter(other => other !== name).join();
  const moved = USUAL.find(name => without(wanted, name) === without(USUAL, name));
  const below = [halos, ...groups][wanted.indexOf(moved)].at(-1);
  return moved
    .split(',')
    .reverse()
    .map(slot => `${slot}>${below}`)
    .join();
}

function* motionOf(name, bodyName) {
  const item = motion(name, bodyName);
  const count = Math.round(item.length);
  const figures = Array.from({ length: count + 1 }, (_, frame) => figureAt(item, frame));
  yield `motion ${name} ${number(count / FRAMES_PER_SECOND, 4)}`;
  for (const slot of ORDER.flat()) {
    const track = trackOf(figures, slot);
    for (const kind of ['turn', 'move', 'stretch']) yield `${kind} ${boneOf(slot)} ${keysOf(track, kind).join(' ')}`;
  }
  yield `show head ${changes(figures, ({ mood }) => `head_${mood}`).join(' ')}`;
  const order = changes(figures, orderOf);
  if (order.length > 1 || !order[0].endsWith(':-')) yield `order ${order.join(' ')}`;
  for (const { name: event, frame } of item.events) yield `event ${number(frame / FRAMES_PER_SECOND, 4)} ${event}`;
}

const [bodyName] = process.argv.slice(2);
const faults = MOTION_NAMES.flatMap(name => faultsOf(name, [bodyName]));
if (faults.length) {
  console.error(faults.join('\n'));
  process.exit(1);
}
for (const line of ['bone root', ...partsOf(bodyName)]) console.log(line);
for (const name of MOTION_NAMES) for (const line of motionOf(name, bodyName)) console.log(line);
