/*
 * Fits the shared advance page to sub-generals by one constant, returned through `kind`, with the
 * events, the cell class and the layout values. The advance controller listens for `advance` and
 * `openChooser`, while `chosen` is the event given to the chooser panel.
 */
import { EventName } from '#core/app/EventName';
import { type AdvancePageKind, AdvanceViewBase } from '#equipment/shared/forge/AdvanceViewBase';
import { SubBuildManager } from '../SubBuildManager';
import { SubBuildAdvanceGrid } from './SubBuildAdvanceGrid';

const KIND: AdvancePageKind = {
  events: {
    advance: EventName.SUB_BUILD_ADVANCE,
    openChooser: EventName.OPEN_SUB_BUILD_ADVANCE_MATERIAL,
    chosen: EventName.SUB_BUILD_ADVANCE_MATERIAL,
  },
  Cell: SubBuildAdvanceGrid,
  spread: 175,
  isDecorated: false,
};

/** The advance page of the sub-generals' forge. */
export class SubBuildAdvanceView extends AdvanceViewBase {
  protected override get forge(): SubBuildManager {
    return SubBuildManager.getInstance();
  }

  protected override get kind(): AdvancePageKind {
    return KIND;
  }
}
