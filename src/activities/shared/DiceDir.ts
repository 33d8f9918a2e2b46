/** Where a walking figure faces: clockwise, from the top of the screen. */
export const DiceDir = {
  UP: 0,
  RIGHT_UP: 1,
  RIGHT: 2,
  RIGHT_DOWN: 3,
  DOWN: 4,
  LEFT_DOWN: 5,
  LEFT: 6,
  LEFT_UP: 7,
} as const;
export type DiceDir = (typeof DiceDir)[keyof typeof DiceDir];
