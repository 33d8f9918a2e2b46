/** The course of a contest fight: the line-up until the drum is struck, the walk, the exchanges, the result. */
export const BiWuFightState = { START: 1, MOVE: 2, FIGHT: 3, END: 4 } as const;
export type BiWuFightState = (typeof BiWuFightState)[keyof typeof BiWuFightState];
