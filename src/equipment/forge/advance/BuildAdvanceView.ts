/*
 * Supplies the shared advance page with the forge it works on and a constant description of its
 * events, cell class and layout. The `chosen` event is also the one the copy chooser is built
 * with, so both must change together.
 */
import { EventName } from '#core/app/EventName';
import { type AdvancePageKind, AdvanceViewBase } from '../../shared/forge/AdvanceViewBase';
import { BuildManager } from '../BuildManager';
import { BuildAdvanceGrid } from './BuildAdvanceGrid';

const KIND: AdvancePageKind = {
  events: {
    advance: EventName.BUILD_ADVANCE,
    openChooser: EventName.OPEN_BUILD_ADVANCE_MATERIAL,
    chosen: EventName.BUILD_ADVANCE_MATERIAL,
  },
  Cell: BuildAdvanceGrid,
  spread: 170,
  isDecorated: true,
};

/** The advance page of the generals' forge. */
export class BuildAdvanceView extends AdvanceViewBase {
  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  protected override get kind(): AdvancePageKind {
    return KIND;
  }
}
