/** The poses of a unit's body; each is also the name of its action in the model tables. */
export const PoseState = { STAND: 'stand', MOVE: 'move', ATTACK: 'attack', DEAD: 'dead', VICTORY: 'victory' } as const;
export type PoseState = (typeof PoseState)[keyof typeof PoseState];
