/*
 * Supplies the sub-generals' kind; the whole course of the reveal is inherited.
 */
import { type DrawKind, SUB_GENERAL_DRAWS } from './DrawKind';
import { OneDrawBasePanel } from './OneDrawBasePanel';

/** One drawn sub-general. */
export class SubPubOneDrawPanel extends OneDrawBasePanel {
  protected get kind(): DrawKind {
    return SUB_GENERAL_DRAWS;
  }
}
