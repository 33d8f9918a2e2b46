import { fullPose, MOTION, type Pose, range } from '../../art';

/** One frame of a figure: the man's pose and, if he rides, where his horse is in its gallop and its fall. */
export interface Moment {
  pose: Required<Pose>;
  gait: number;
  fold: number;
}

interface Action {
  frames: number;
  /** Milliseconds a frame. */
  delay: number;
  /** At a time from 0 up to, not including, 1. */
  at(time: number, hasBow: boolean): { pose: Pose; gait?: number; fold?: number };
}

const AT_REST = 0.12;
/** The arrow leaves 600 ms after the attack begins: in the frame that looses the string. */
const BOW_DELAY = 100;

/** In the order in which every figure's clip holds them. */
export const ACTIONS = {
  stand: { frames: 6, delay: 160, at: (time) => ({ pose: MOTION.breathe(time) }) },
  move: { frames: 8, delay: 75, at: (time) => ({ pose: MOTION.walk(time), gait: time }) },
  // A blow counts from its first frame, so the swing is over early.
  attack: {
    frames: 8,
    delay: 60,
    at: (time, hasBow) => ({ pose: MOTION.attack(hasBow ? time : 0.18 + time * 0.86, hasBow) }),
  },
  dead: { frames: 6, delay: 110, at: (time) => ({ pose: MOTION.fall(time + 1 / 6), fold: Math.min(1, time * 1.5) }) },
  victory: { frames: 4, delay: 150, at: (time) => ({ pose: MOTION.victory(time) }) },
} satisfies Record<string, Action>;

export const momentsOf = (hasBow = false): Moment[] =>
  Object.values<Action>(ACTIONS).flatMap(({ frames, at }) =>
    range(frames).map((frame) => {
      const { pose, gait = AT_REST, fold = 0 } = at(frame / frames, hasBow);
      return { pose: fullPose(pose), gait, fold };
    }),
  );

/** A row of `model` or `horse_model`: which frames, from 1, show which action. */
export function framesOf(hasBow = false) {
  let endFrame = 0;
  return Object.fromEntries(
    Object.entries(ACTIONS).map(([name, { frames, delay }]) => {
      endFrame += frames;
      return [
        name,
        { startFrame: endFrame - frames + 1, endFrame, delay: hasBow && name === 'attack' ? BOW_DELAY : delay },
      ];
    }),
  );
}
