/*
 * Draws a walking general from simple shapes whose offsets depend on two numbers, how far he shows
 * his flank and how far his face. One drawing thus covers the different directions without a set
 * of poses. The walk is a single sine that drives legs, arms and cape, while the body bobs above
 * feet that stay on the ground. Direction also decides the stacking of cape, torso and arms, so
 * the order of joining changes with it.
 */
import { MAT, type Material } from '../colour';
import { form } from '../form';
import { oval, type Point } from '../paths';
import { fill, line, round1, transformed } from '../svg';
import { limb } from './puppet';

/** A general on foot, seen from the front and above, for boards and maps. `turn` 0 walks up, 2 to the right, 4 down. */
export interface WalkerOptions {
  /**
   * Counts eighths of a full turn, so one step is 45 degrees.
   */
  turn: number;
  /** From 0 to 1: two steps. */
  time: number;
  coat?: Material;
  plate?: Material;
}

/**
 * Heights are negative because y grows downwards from the ground at 0.
 */
const HIP = -32;
const SHOULDER = -58;
const HEAD = -72;

/** `side` is how far he shows his flank, `front` how far his face: -1 is his back. */
function anglesOf(turn: number) {
  // From turn 0 to 4 `side` goes from 0 to 1 and back while `front` climbs from -1 to 1. Turn 3
  // gives 0.7 for both.
  const angle = (turn * Math.PI) / 4;
  return { side: round1(Math.sin(angle)), front: round1(-Math.cos(angle)) };
}

/**
 * The toe grows longer with the flank: the sole is 11 long from the front and 16 from the side,
 * and its heel stays at -6.
 */
const boot = ([x, y]: Point, side: number) =>
  form(`M-5,-3h9q${round1(2 + 4 * side)},2 ${round1(1 + 5 * side)},8h${round1(-11 - 5 * side)}Z`, 'hair', {
    shade: 2,
    edge: 1.4,
    rim: 1,
    transform: `translate(${round1(x)} ${round1(y - 4)})`,
  });

function cape(side: number, front: number, sway: number, cloth: Material): string {
  // Seen from the side the cape is narrower and hangs behind him: with side 1 the width is 11, the
  // shoulder line is centred on -9 and the hem on -17.
  const width = 17 - 6 * side;
  const back = -9 * side;
  const hem = back - 8 * side;
  const drop = front > 0 ? -8 : -6;
  return form(
    `M${round1(back - width * 0.6)},${SHOULDER}Q${round1(hem - width - sway)},${HIP} ${round1(hem - width * 0.9 - sway)},${drop}` +
      `Q${round1(hem)},${drop + 6} ${round1(hem + width * 0.9 - sway)},${drop}` +
      `Q${round1(back + width)},${HIP} ${round1(back + width * 0.6)},${SHOULDER}Z`,
    cloth,
    { shade: 6, edge: 1.6 },
  );
}

function head(side: number, front: number, coat: Material): string {
  // At turn 1, with front -0.7, the head is plain hair. Turn 2 shows one eye at x = 7, and turn 3
  // two at 2.1 and 7.7, since the second needs front above 0.2.
  const face = front > -0.5;
  const look = round1(7 * side);
  const eye = (x: number) => fill(oval(round1(x), 1, 1.5, 2.1), '#1a0d0a');
  return transformed(
    `translate(0 ${HEAD})`,
    form(oval(0, 0, 12, 13), face ? 'skin' : 'hair', { shade: 4, edge: 1.6 }) +
      (face ? eye(look - 4 * front) + (front > 0.2 ? eye(look + 4 * front) : '') : '') +
      (face ? fill(`M${look - 5},6Q${look},4 ${look + 5},6L${look},15Z`, MAT.hair.body) : '') +
      form(`M-14,-1C-15,-20 15,-20 14,-1Q${look},${face ? -8 : 8} -14,-1Z`, 'gold', { shade: 5, edge: 1.6 }) +
      form(`M-2,-14C-4,-26 ${round1(-8 * side - 6)},-32 ${round1(-14 * side - 2)},-30Q2,-26 3,-14Z`, coat, {
        shade: 3,
        edge: 1.4,
      }),
  );
}

export function walker({ turn, time, coat = 'vermilion', plate = 'bronze' }: WalkerOptions): string {
  const { side, front } = anglesOf(turn);
  const swing = Math.sin(time * 2 * Math.PI);
  // He stands highest, by 1.5, as the legs pass each other and lowest at full stride, twice in
  // each cycle.
  const bob = -Math.abs(Math.cos(time * 2 * Math.PI)) * 1.5;
  const leg = (which: 1 | -1) => {
    const stride = swing * which;
    const hip: Point = [which * (6 - 3 * side), HIP + 4];
    // The stride moves the foot up to 13 sideways in profile but only 4 up or down when seen from
    // front or back, where the same step is foreshortened. The last term lifts the leading foot by
    // up to 2.
    const foot: Point = [which * (7 - 5 * side) + side * stride * 13, front * stride * 4 - Math.max(0, stride) * 2];
    return limb(hip, foot, 6, 4.6, 'lacquer') + boot(foot, side);
  };
  const arm = (which: 1 | -1) => {
    // The sign is opposite to that of the leg on the same side, so arms and legs swing crosswise.
    const stride = -swing * which;
    const shoulder: Point = [which * (13 - 8 * side), SHOULDER + 5];
    const hand: Point = [which * (16 - 12 * side) + side * stride * 12 + 2 * side, HIP + 2 + front * stride * 4];
    return limb(shoulder, hand, 5.5, 4, coat) + form(oval(round1(hand[0]), round1(hand[1]), 4), 'skin', { edge: 1.3 });
  };
  const half = round1(13 - 3 * side);
  const torso =
    form(`M${-half},${HIP}L${-half - 2},${SHOULDER}Q0,${SHOULDER - 6} ${half + 2},${SHOULDER}L${half},${HIP}Z`, plate, {
      shade: 6,
      edge: 1.6,
    }) +
    form(`M${-half - 1},${HIP - 2}H${half + 1}L${half + 5},${HIP + 17}Q0,${HIP + 22} ${-half - 5},${HIP + 17}Z`, coat, {
      shade: 5,
      edge: 1.6,
    }) +
    form(`M${-half - 1},${HIP - 4}H${half + 1}V${HIP + 2}H${-half - 1}Z`, 'gold', { shade: 2, edge: 1.3 }) +
    (front > 0
      ? line(`M${-half},${SHOULDER + 12}Q0,${SHOULDER + 17} ${half},${SHOULDER + 12}`, MAT[plate].line, 1.6)
      : '');
  const cloth = cape(side, front, 3 * swing * side, coat);
  // From behind the cape hides the back and must come last; from the side or front the torso
  // covers it.
  const trunk = front < -0.2 ? torso + cloth : cloth + torso;
  // In profile one arm goes behind the trunk and the other before it. Seen from front or back,
  // both lie on top.
  const limbs = side > 0.5 ? [arm(-1), arm(1)] : ['', arm(-1) + arm(1)];
  // The legs stay outside the bobbing group, otherwise the boots would leave the ground with the
  // body.
  return (
    fill(oval(0, 1, 20, 6), '#04050c', 'opacity=".45"') +
    leg(-1) +
    leg(1) +
    transformed(`translate(0 ${round1(bob)})`, limbs[0] + trunk + limbs[1] + head(side, front, coat))
  );
}
