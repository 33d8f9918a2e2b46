/** Where a unit's body looks. */
export const DirState = { LEFT: 0, RIGHT: 1 } as const;
export type DirState = (typeof DirState)[keyof typeof DirState];
