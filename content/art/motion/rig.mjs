// From the controls of a motion to the place of every part of a figure.
// x is forward, y is down, the ground between the feet is 0,0; degrees run clockwise.
import { BODIES, jointsOf } from '../people/bodies.mjs';
import { ORDER } from '../people/skeleton.mjs';

/** What makes the body types move differently, whatever the motion. */
const MANNERS = {
  medium: { jump: 1, drag: 1 },
  girl: { jump: 1.15, drag: 1.3 },
  large: { jump: 0.75, drag: 0.7 },
};

const SIDES = ['near', 'far'];
const SOLE = { heel: -14, toe: 26, height: 17 };
const NECK_SHARE = 0.4;
const DEGREE = Math.PI / 180;

// ---- points and places

const turned = ([x, y], degrees) => {
  const [cos, sin] = [Math.cos(degrees * DEGREE), Math.sin(degrees * DEGREE)];
  return [x * cos - y * sin, x * sin + y * cos];
};
const distance = ([x1, y1], [x2, y2]) => Math.hypot(x2 - x1, y2 - y1);
const percent = more => 1 + more / 100;

/** Where a part stands: its joint, its turn, and its scale along and across. */
const part = ([x, y], turn, width = 1, height = 1) => ({ x, y, turn, width, height });

/** A point given in the coordinates of a part. */
const pointOn = ({ x, y, turn, width, height }, [right, down]) => {
  const [dx, dy] = turned([right * width, down * height], turn);
  return [x + dx, y + dy];
};
const endOf = (limb, length) => pointOn(limb, [0, length]);

const standingHeight = (body, joints) => joints.thigh_near.at[1] + body.thigh + body.shin + SOLE.height * body.foot;

// ---- arms and legs

function arm(side, shoulderPoint, trunkTurn, [shoulder, elbow, wrist, more], body) {
  const long = percent(more);
  const upper = part(shoulderPoint, trunkTurn + shoulder, 1, long);
  const lower = part(endOf(upper, body.upperArm), upper.turn + elbow, 1, long);
  const hand = part(endOf(lower, body.lowerArm), lower.turn + wrist, long, long);
  return { [`upper_arm_${side}`]: upper, [`lower_arm_${side}`]: lower, [`hand_${side}`]: hand };
}

/** The ankle of a foot at x, y. A turned foot stands on its toe or on its heel. */
function ankleOf([x, y, turn], { foot }) {
  const contact = [(turn > 0 ? SOLE.toe : SOLE.heel) * foot, SOLE.height * foot];
  const [dx, dy] = turned(contact, turn);
  return [x + contact[0] - dx, y - dy];
}

// A standing leg never quite straightens: its knee would snap.
const LONGEST = 0.99;
const HIGHEST_HEEL = 70;
const HEEL_STEP = 0.5;

/** A foot on the ground lifts its heel as far as the leg needs. */
function withHeel([x, y, turn], hipPoint, body) {
  if (y < 0 || turn < 0) return [x, y, turn];
  const reach = LONGEST * (body.thigh + body.shin);
  let heel = turn;
  while (heel < HIGHEST_HEEL && distance(ankleOf([x, y, heel], body), hipPoint) > reach) heel += HEEL_STEP;
  return [x, y, heel];
}

/** Thigh and shin between the hip and the ankle, the knee in front. `missing` is what they are too short. */
function leg(side, hipPoint, target, more, body) {
  const long = percent(more);
  const [thigh, shin] = [body.thigh * long, body.shin * long];
  const foot = withHeel(target, hipPoint, body);
  const ankle = ankleOf(foot, body);
  const wanted = distance(hipPoint, ankle);
  const span = Math.min(Math.max(wanted, Math.abs(thigh - shin) + 1), thigh + shin);
  const corner = (one, other) =>
    Math.acos(Math.min(1, (one ** 2 + span ** 2 - other ** 2) / (2 * one * span))) / DEGREE;
  const direction = Math.atan2(hipPoint[0] - ankle[0], ankle[1] - hipPoint[1]) / DEGREE;
  const upper = part(hipPoint, direction - corner(thigh, shin), 1, long);
  const lower = part(endOf(upper, body.thigh), direction + corner(shin, thigh), 1, long);
  const sole = { ...part(endOf(lower, body.shin), foot[2], long, long), missing: wanted - span };
  return { [`thigh_${side}`]: upper, [`shin_${side}`]: lower, [`foot_${side}`]: sole };
}

// ---- the whole figure

/** Every part of a figure that stands on its ground. */
function standing(controls, body, joints) {
  const [stretch] = controls.stretch;
  const [tall, wide] = [percent(stretch), percent(-0.7 * stretch)];
  const [x, y, hipTurn] = controls.hip;
  const hip = part([x, y - standingHeight(body, joints)], hipTurn, wide);
  const chest = part(pointOn(hip, joints.chest.at), hipTurn + controls.chest[0], wide, tall);
  const [headTurn] = controls.head;
  const places = {
    hip,
    chest,
    neck: part(pointOn(chest, joints.neck.at), chest.turn + NECK_SHARE * headTurn),
    head: part(
      pointOn(chest, joints.head.at),
      chest.turn + headTurn,
      percent(-0.4 * stretch),
      percent(0.5 * stretch),
    ),
  };
  SIDES.forEach((side, i) => {
    const [own, other] = [body.armX[i], body.armX[1 - i]];
    const shoulder = [own + ((other - own) * controls.twist[0]) / 100, joints[`upper_arm_${side}`].at[1]];
    const [footX, footY, footTurn, more] = controls[`${side}_foot`];
    const target = [body.legX[i] + footX, footY, footTurn];
    Object.assign(
      places,
      arm(side, pointOn(chest, shoulder), chest.turn, controls[`${side}_arm`], body),
      leg(side, pointOn(hip, joints[`thigh_${side}`].at), target, more, body),
    );
  });
  return places;
}

const SKULL = { centre: [0, -62], radius: 56 };

/** How deep head and trunk lie under the ground. */
function depthOf({ head, chest, hip }, body) {
  const corners = [
    ...[-body.shoulders, body.shoulders].map(x => pointOn(chest, [x, -0.7 * body.chest])),
    ...[-body.hip, body.hip].map(x => pointOn(hip, [x, 0])),
  ];
  return Math.max(0, pointOn(head, SKULL.centre)[1] + SKULL.radius, ...corners.map(([, y]) => y));
}

/** Mirrors, turns and shifts the whole figure; the ground holds it. */
function carried(places, { all: [shiftX, shiftY, turn], facing }, body, joints) {
  const centre = standingHeight(body, joints);
  const side = facing === 'left' ? -1 : 1;
  const result = {};
  for (const [name, place] of Object.entries(places)) {
    const [x, y] = turned([side * place.x, place.y + centre], turn);
    const own = { x: x + shiftX, y: y - centre + shiftY, turn: side * place.turn + turn, width: side * place.width };
    result[name] = { ...place, ...own };
  }
  const depth = depthOf(result, body);
  for (const place of Object.values(result)) place.y -= depth;
  return result;
}

// ---- in motion

const DRAG_FRAMES = 1.5;
const DRAG = { head: 0.35, arm: 0.5 };

/** Head and arms come a little later than the trunk they hang on. */
function dragged(now, before, strength) {
  const trunk = ({ hip, chest }) => hip[2] + chest[0];
  const lag = strength * (trunk(before) - trunk(now));
  const late = ([turn, ...rest], share) => [turn + lag * share, ...rest];
  return {
    ...now,
    head: late(now.head, DRAG.head),
    near_arm: late(now.near_arm, DRAG.arm),
    far_arm: late(now.far_arm, DRAG.arm),
  };
}

const jumping = ([x, y, turn], share) => [x, y < 0 ? y * share : y, turn];

// The groups of ORDER, from back to front
const GROUPS = ['far_arm', 'far_leg', 'near_leg', 'neck', 'chest', 'head', 'near_arm'];

/** The usual drawing order, `-`, or one group elsewhere: `far_arm>chest` draws the far arm right over the chest. */
function orderOf(change) {
  if (change === '-') return ORDER;
  const [moved, below] = change.split('>');
  const names = GROUPS.filter(name => name !== moved);
  names.splice(names.indexOf(below) + 1, 0, moved);
  return names.map(name => ORDER[GROUPS.indexOf(name)]);
}

/** A figure at one frame of a motion: the place of every part, the mood of the head, the drawing order. */
export function figureAt({ bodyName, at }, frame) {
  const { jump, drag } = MANNERS[bodyName];
  const body = BODIES[bodyName];
  const joints = jointsOf(body);
  const controls = dragged(at(frame), at(frame - DRAG_FRAMES), drag);
  const all = jumping(controls.all, jump);
  const places = carried(standing(controls, body, joints), { ...controls, all }, body, joints);
  return { places, mood: controls.mood, order: orderOf(controls.order) };
}
