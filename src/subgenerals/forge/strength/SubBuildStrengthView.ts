/*
 * Fits the shared strengthening page to sub-generals with their manager and their anvil cell. Its
 * two kinds of request leave as events without data, which the strengthening controller receives,
 * so the page needs no reference to that controller.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { StrengthViewBase } from '#equipment/shared/forge/StrengthViewBase';
import { SubBuildManager } from '../SubBuildManager';
import { SubBuildFireGrid } from './SubBuildFireGrid';

/** The strengthening page of the sub-generals' forge. */
export class SubBuildStrengthView extends StrengthViewBase {
  protected override get forge(): SubBuildManager {
    return SubBuildManager.getInstance();
  }

  protected override createGrid(): SubBuildFireGrid {
    return new SubBuildFireGrid();
  }

  protected override requestOnce(): void {
    GameDispatcher.getInstance().emit(EventName.SUB_BUILD_STRENGTH);
  }

  protected override requestByKey(): void {
    GameDispatcher.getInstance().emit(EventName.SUB_BUILD_STRENGTH_KEY);
  }
}
