import { type DrawKind, GENERAL_DRAWS } from './DrawKind';
import { SuperDrawBasePanel } from './SuperDrawBasePanel';

/** The awards of a draw in the generals' super pub. */
export class SuperPubDrawPanel extends SuperDrawBasePanel {
  protected get kind(): DrawKind {
    return GENERAL_DRAWS;
  }
}
