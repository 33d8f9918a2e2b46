/** The side that camera and HUD serve: the attacker's on the left, or the defender's in a review watched from there. */
export const CameraDir = { LEFT: 0, RIGHT: 1 } as const;
export type CameraDir = (typeof CameraDir)[keyof typeof CameraDir];
