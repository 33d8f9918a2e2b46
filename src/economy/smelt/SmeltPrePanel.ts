import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SmeltPreviewColumn } from './pages/SmeltPreviewColumn';
import { word } from './smeltTexts';

/** The preview column by itself: its button smelts the selection at once. No window places it. */
export class SmeltPrePanel extends SmeltPreviewColumn {
  constructor() {
    super(
      () => GameDispatcher.getInstance().emit(EventName.SMELT_REQ),
      () => word('equipHelp'),
    );
  }
}
