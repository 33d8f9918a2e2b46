import { Box, captured, GameTouch, stage } from '#engine';
import { ReceiveState } from '#protocol';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { ClaimRow } from '../shared/ClaimRow';
import { ActiveShowAwardView } from './ActiveShowAwardView';
import { activeWord } from './activeTexts';

const MARGIN = 40;

/** The row of an activeness entry. Until that is done, a tap on its award opens the preview. */
export class ActiveEntryRow extends ClaimRow {
  protected override configUI(): void {
    super.configUI();
    // On the way down, since a cell keeps the tap for its item's card.
    this.addEventListener(captured(GameTouch.TAP), this.onAnyTap, this);
  }

  private onAnyTap(touch: GameTouch): void {
    const { state, awards, caption } = this.data;
    if (state !== ReceiveState.UnReceive || !isInCell(touch.target)) return;
    touch.stopPropagation();
    const y = Math.min(touch.stageY, stage.height - ActiveShowAwardView.HEIGHT - MARGIN);
    ActiveShowAwardView.show(awards, touch.stageX, y, activeWord('entryGives', caption));
  }
}

const isInCell = (part: unknown): boolean =>
  part instanceof PropsGrid || (part instanceof Box && isInCell(part.parent));
