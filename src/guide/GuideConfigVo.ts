/** A normal guide: the short lesson that starts when its function opens. */
export interface GuideConfigVo {
  readonly id: number;
  readonly funId: number;
  /** The item that the lesson needs and the server hands out for it; 0 for none. */
  readonly awardItem: number;
}
