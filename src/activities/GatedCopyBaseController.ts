import { ActivityBaseController } from './ActivityBaseController';

/** What the row of a numbered activity says of its icon. */
export interface GatedCopy {
  sortId: number;
  /** The function that gates the icon. */
  funcOpenId: number;
}

/** The base of a numbered activity with an icon of its own. */
export abstract class GatedCopyBaseController extends ActivityBaseController {
  declare readonly copy: GatedCopy;

  override get sortIconId(): number {
    return this.copy.sortId;
  }

  override get funcOpenId(): number {
    return this.copy.funcOpenId;
  }
}
