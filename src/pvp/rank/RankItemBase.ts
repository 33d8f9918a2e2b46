/*
 * Holds what the rows of all leaderboards share: their look, the highlight of the player's own
 * row, and the worship button. A tap only emits a request; the button turns grey when the row is
 * filled again after the manager has recorded the worship.
 */
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RankManager } from './RankManager';
import type { RankVo } from './RankVo';
import { ownWord } from './rankTexts';

/** A row of a leaderboard, with the button that worships the player. A subclass gives columns and texts. */
export abstract class RankItemBase extends RankRowBase<RankVo> {
  worshipButton: SimpleButton;

  /**
   * One text for each column of `columnPlaces`, in the same order.
   */
  protected abstract get texts(): readonly (string | number)[];

  protected abstract get columnPlaces(): RankRowLook['columns'];

  protected override get look(): RankRowLook {
    const stripes = ['', 'rankSkin_json.itemBg_png'] as const;
    return { width: 788, height: 50, columns: this.columnPlaces, size: 20, stripes };
  }

  protected override configUI(): void {
    super.configUI();
    const button = new SimpleButton('btnSkin_json.btn_2_png', ownWord('worship'));
    this.worshipButton = this.add(button, { x: 688, y: 4, width: 92, height: 42, labelSize: 20 });
    // Reads `data` at the moment of the tap, so the one listener stays right when the row is given
    // another player.
    this.onTap(button, () => RankManager.getInstance().emit(RankManager.MO_BAI_REQ, this.data));
  }

  protected override dataChanged(): void {
    const { data, worshipButton: button } = this;
    // Worship is recorded by list, player and general together, so the same player can still be
    // worshipped on another list.
    const isDone = RankManager.getInstance().hasWorshipped(data);
    this.showRow(data.rank, this.texts, data.isSelf ? ColorUtil.GREEN_NUM : undefined);
    // The player's own row has no button at all; a row already worshipped keeps it, grey and
    // disabled.
    button.set({ visible: !data.isSelf, gray: isDone, enabled: !isDone });
  }
}
