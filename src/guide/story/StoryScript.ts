/** 0 speaks on the left and is the guide; 1 speaks on the right and is the player. */
export type Side = 0 | 1;

/** Somebody else than a side's usual speaker. */
export interface Speaker {
  nameId: number;
  portrait: string;
  x?: number;
  y?: number;
}

/** What one tap brings. */
export type StoryStep =
  | { kind: 'line'; textId: number; side: Side; speaker?: Speaker }
  /** A general's large portrait, with a speech bubble. */
  | { kind: 'showcase'; textId: number; masterTid: number }
  /** The page of the game tips on the kinds of generals. */
  | { kind: 'tip' }
  /** An icon flies into the player's head; the story goes on by itself, and cannot be skipped any more. */
  | { kind: 'fly'; icon: string };

/** One story. Its hooks run around its own `CLOSE_STORY`, and not when it is broken off from outside. */
export interface StoryScript {
  steps: readonly StoryStep[];
  beforeClose?(): void;
  afterClose?(): void;
}
