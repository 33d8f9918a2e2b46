import { type DrawKind, SUB_GENERAL_DRAWS } from './DrawKind';
import { SuperDrawBasePanel } from './SuperDrawBasePanel';

/** The awards of a draw in the sub-generals' super pub. */
export class SuperSubPubDrawPanel extends SuperDrawBasePanel {
  protected get kind(): DrawKind {
    return SUB_GENERAL_DRAWS;
  }
}
