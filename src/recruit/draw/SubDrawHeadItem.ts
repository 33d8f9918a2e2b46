import { DrawHeadItem } from './DrawHeadItem';
import { type DrawKind, SUB_GENERAL_DRAWS } from './DrawKind';

/** One card of a result's grid in the sub-generals' pubs. */
export class SubDrawHeadItem extends DrawHeadItem {
  protected override get kind(): DrawKind {
    return SUB_GENERAL_DRAWS;
  }
}
