/*
 * Holds one item, draws it in a cell and offers two buttons for it. The close button only emits an
 * event with the item's tid, and the use button hands the item to the bag's manager; neither
 * removes the card itself.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BagManager } from '../BagManager';
import type { PropsVo } from '../PropsVo';

/** A small card that offers to use one item at once. Whoever shows it takes it away on `CLOSE_QUICKUSE_VIEW`. */
export class QuickUseView extends BaseContainer {
  private gVo: PropsVo | undefined;
  private cell: PropsGrid;

  setData(item: PropsVo | undefined): void {
    // Without an item the card keeps the one it had.
    if (!item) return;
    this.gVo = item;
    this.cell.setDataByPropVo(item);
  }

  protected override configUI(): void {
    this.width = 178;
    this.height = 240;
    this.add(new Image('itemSkin_json.quick_use_bg_png'));
    this.cell = this.add(new PropsGrid(), { horizontalCenter: 0, y: 28 });
    this.cell.showNameLabel();
    const closeButton = this.add(new SimpleButton('btnSkin_json.btn_23_png'), { x: 135, y: -20, scale: 0.9 });
    const useButton = this.add(new SimpleButton('btnTxtSkin_json.btn_use_png'), { horizontalCenter: 0, bottom: 10 });
    this.onTap(closeButton, () => {
      if (this.gVo) GameDispatcher.getInstance().emit(EventName.CLOSE_QUICKUSE_VIEW, { tid: this.gVo.tid });
    });
    this.onTap(useButton, () => {
      const bag = BagManager.getInstance();
      // The bag is asked at the moment of the tap, so its own entry for this tid is preferred to
      // the object given earlier, which serves only when the bag has none.
      if (this.gVo) bag.checkUseProps(bag.getPropsVoByTid(this.gVo.tid) ?? this.gVo);
    });
  }
}
