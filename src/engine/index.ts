// The engine's whole vocabulary. The game imports nothing below this file; README.md beside it is the guide.

export { type BlendMode, Box } from './display/Box';
export { Stage, stage } from './display/Stage';
export type { Props } from './display/TreeNode';
export { Emitter, Listener } from './events/Emitter';
export { captured, type DataEventType, type EventType, eventType, GameEvent } from './events/GameEvent';
export { distance, type Point, type Size } from './geometry/Point';
export { Rect } from './geometry/Rect';
export { type Alignment, Column, Row, type StackOptions } from './layout/Stack';
export { Bitmap } from './picture/Bitmap';
export { type Grid, Picture } from './picture/Picture';
export { Clock, clock, Timeout } from './time/Clock';
export { soon } from './time/soon';
export { TAP_SLOP } from './touch/Fingers';
export { GameTouch } from './touch/GameTouch';
