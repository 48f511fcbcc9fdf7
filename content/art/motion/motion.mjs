// Reads motions and tells where every control of a figure is at any frame. docs/avatars.md explains the tables.
import fs from 'node:fs';

const here = new URL('../../motions/', import.meta.url);

export const BODY_NAMES = ['medium', 'girl', 'large'];
export const MOTION_NAMES = fs
  .readdirSync(here)
  .filter(file => file !== 'poses.txt')
  .sort()
  .map(file => file.replace('.txt', ''));

// These change at their key. All other controls are numbers and glide.
const WORDS = ['mood', 'order', 'facing'];
const NO_KEY = '.';

/** Looks a name up and reports typing errors. */
function known(kind, name, all) {
  if (!(name in all)) throw new Error(`There is no ${kind} ${name}.`);
  return all[name];
}

// ---- reading

/** A word, or four numbers; those that a cell leaves out are 0. */
function valueOf(control, cell) {
  if (WORDS.includes(control)) return cell;
  const numbers = [...cell.split('/').map(Number), 0, 0, 0].slice(0, 4);
  if (numbers.some(Number.isNaN)) throw new Error(`${cell} is no value for ${control}.`);
  return numbers;
}

const sum = (one, other) => one.map((number, i) => number + other[i]);

/** A row as { at, ease, pose, values }; `at` is its frame or, in poses.txt, its name. */
function rowOf([at, ...cells], columns) {
  const filled = columns.map((column, i) => [column, cells[i] ?? NO_KEY]).filter(([, cell]) => cell !== NO_KEY);
  const { ease = 'smooth', pose, ...own } = Object.fromEntries(filled);
  const values = Object.fromEntries(Object.entries(own).map(([control, cell]) => [control, valueOf(control, cell)]));
  return { at, ease, pose, values };
}

const eventsOf = ([name, ...frames]) => frames.map(frame => ({ name, frame: Number(frame) }));

/** The settings of a file, its table for everybody, and tables of corrections by body type. */
function read(name) {
  const sheet = { loop: false, skids: false, events: [], everybody: [], medium: [], girl: [], large: [] };
  let rows = sheet.everybody;
  let columns;
  for (const line of fs.readFileSync(new URL(name, here), 'utf8').split('\n')) {
    const cells = line.replace(/#.*/, '').trim().split(/\s+/);
    const [first, ...rest] = cells;
    if (!first) continue;
    if (first === 'length') sheet.length = Number(rest[0]);
    else if (first === 'loop' || first === 'skids') sheet[first] = true;
    else if (first === 'event') sheet.events.push(...eventsOf(rest));
    else if (first === 'frame' || first === 'pose') columns = rest;
    else if (BODY_NAMES.includes(first)) rows = sheet[first];
    else rows.push(rowOf(cells, columns));
  }
  return sheet;
}

/** The poses that motions share, as a body type takes them. */
function posesOf(bodyName) {
  const { everybody, [bodyName]: corrections } = read('poses.txt');
  const poses = Object.fromEntries(everybody.map(({ at, values }) => [at, values]));
  for (const { at, values } of corrections) {
    for (const [control, value] of Object.entries(values)) poses[at][control] = sum(poses[at][control], value);
  }
  return poses;
}

/** What a row keys: a pose with own values in it, or (`+pose`) own values on top of those of the pose. */
function keyed({ pose = '', values }, poses) {
  const base = pose && known('pose', pose.replace('+', ''), poses);
  if (!pose.startsWith('+')) return { ...base, ...values };
  return Object.fromEntries(
    Object.entries(values).map(([control, value]) => [
      control,
      WORDS.includes(control) ? value : sum(base[control], value),
    ]),
  );
}

/** The keys of every control, in order of time. */
function tracksOf(rows, poses) {
  const tracks = {};
  for (const row of rows) {
    known('easing', row.ease, EASINGS);
    for (const [control, value] of Object.entries(keyed(row, poses))) {
      known('control', control, poses.stand);
      (tracks[control] ??= []).push({ frame: Number(row.at), ease: row.ease, value });
    }
  }
  return tracks;
}

// ---- between two keys

// Share of the way by share of the time. `smooth` also depends on the keys around.
const EASINGS = {
  smooth: undefined,
  even: time => time,
  soft: time => 1 - (1 - time) ** 3,
  hard: time => time ** 3,
  rise: time => 1 - (1 - time) ** 2,
  fall: time => time ** 2,
};

const change = (from, to, i) => to.value[i] - from.value[i];

/** The speed of a smooth movement at a key: it runs through, or rests where it turns back. */
function speedAt(before, key, after, i) {
  if (!before || !after || key.ease !== 'smooth' || after.ease !== 'smooth') return 0;
  const came = change(before, key, i) / (key.frame - before.frame);
  const goes = change(key, after, i) / (after.frame - key.frame);
  return came * goes > 0 ? (2 * came * goes) / (came + goes) : 0;
}

/** A curve from 0 to `way` that starts and ends at given speeds. */
const glide = (time, way, start, end) =>
  way * time * time * (3 - 2 * time) + start * time * (1 - time) ** 2 - end * time * time * (1 - time);

/** A key by its number; in a loop the first one follows the last. */
function keyAt(keys, index, loopLength) {
  const round = loopLength ? Math.floor(index / keys.length) : 0;
  const key = keys[index - round * keys.length];
  return key && { ...key, frame: key.frame + round * loopLength };
}

/** The keys before and after a frame, and one more on either side. */
function keysAround(keys, frame, loopLength) {
  const later = keys.findIndex(key => key.frame > frame);
  const next = later < 0 ? keys.length : later;
  return [-2, -1, 0, 1].map(step => keyAt(keys, next + step, loopLength));
}

function valueAt(keys, frame, loopLength) {
  const [before, from, to, after] = keysAround(keys, frame, loopLength);
  if (!from || !to) return (from ?? to).value;
  if (typeof from.value === 'string') return from.value;
  const span = to.frame - from.frame;
  const time = (frame - from.frame) / span;
  return from.value.map((start, i) => {
    const way = change(from, to, i);
    if (to.ease !== 'smooth') return start + way * EASINGS[to.ease](time);
    return start + glide(time, way, speedAt(before, from, to, i) * span, speedAt(from, to, after, i) * span);
  });
}

const HIGHEST_STEP = 14;

/** A foot that stands on the ground at two keys, but not at the same place, steps there. */
function stepAt(keys, frame, loopLength) {
  const value = valueAt(keys, frame, loopLength);
  const [, from, to] = keysAround(keys, frame, loopLength);
  const way = from && to ? Math.abs(change(from, to, 0)) : 0;
  if (!way || from.value[1] || to.value[1]) return value;
  const share = Math.min(1, Math.abs(value[0] - from.value[0]) / way);
  const height = Math.min(HIGHEST_STEP, 3 + 0.4 * way) * Math.sin(Math.PI * share);
  return sum(value, [0, -height, 0, 0]);
}

// ---- a motion

/** A motion as one body type does it. `at(frame)` gives the value of every control. */
export function motion(name, bodyName) {
  const { length, loop, skids, events, everybody, [bodyName]: own } = read(`${name}.txt`);
  const poses = posesOf(bodyName);
  const tracks = tracksOf(everybody, poses);
  const corrections = tracksOf(own, poses);
  const at = frame => {
    const time = loop ? ((frame % length) + length) % length : Math.min(Math.max(frame, 0), length);
    const controls = {};
    for (const [control, keys] of Object.entries(tracks)) {
      const find = control.endsWith('_foot') && !skids ? stepAt : valueAt;
      const value = find(keys, time, loop && length);
      const correction = corrections[control] && valueAt(corrections[control], time, loop && length);
      controls[control] = correction ? sum(value, correction) : value;
    }
    return controls;
  };
  return { name, bodyName, length, loop, skids, events, at };
}
