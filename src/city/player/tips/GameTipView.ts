/*
 * Lays out the tip buttons in a scrolling grid over a decorated background. A tap either opens the
 * book screen or passes the tip's type on to the tip panel.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GameTipType } from '../../shared/GameTipType';

/**
 * The position decides both cell and picture: the first entry uses `tipIcon_1`, so reordering the
 * list swaps the pictures.
 */
const TIPS = [GameTipType.MasterUseType, GameTipType.BookType];
const PER_ROW = 4;
const STEP = 170;

function openTip(type: GameTipType): void {
  if (type === GameTipType.BookType) OpenLinkUtil.openByEvent(EventName.OPEN_BOOK_PANEL);
  else OpenLinkUtil.openByEvent(EventName.OPEN_GAME_TIP_PANEL, type);
}

/** The page with one button for each game tip. */
export class GameTipView extends BaseContainer {
  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_4_png', [5, 5, 2, 2]), { width: 725, height: 370 });
    this.add(new Image('bgSkin_json.bg_pattern_1_png'), { y: 105 });
    // Mirrored by the negative scale, it is drawn leftwards from the right edge.
    this.add(new Image('bgSkin_json.bg_pattern_1_png'), { x: 725, y: 105, scaleX: -1 });
    this.add(new Image('itemSkin_json.item_box_4_png'), { x: 362, y: 185, centered: true, scale: 2, alpha: 0.05 });
    const area = this.add(new Scroller(), { x: 13, y: 9, width: 700, height: 350, scrollPolicyH: 'off' });
    for (const [index, type] of TIPS.entries()) {
      const button = new SimpleButton(`playerInfo_json.tipIcon_${index + 1}_png`);
      // Four buttons fill a row. Index 5 would be column 1 of row 1, at x 190 and y 190.
      area.content.add(button, { x: 20 + (index % PER_ROW) * STEP, y: 20 + Math.floor(index / PER_ROW) * STEP });
      this.onTap(button, () => openTip(type));
    }
  }
}
