import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropsVo } from '../PropsVo';
import { BagEquipDetailsView } from '../tips/BagEquipDetailsView';
import type { BagDetailsBase } from './BagDetailsBase';
import { BagPropsDetailsView } from './BagPropsDetailsView';

/** The right column of the bag window: the pane that fits the selected item. */
export class BagShowDetailsView extends BaseContainer {
  /** The pane of the item that was shown last. */
  pane: BagDetailsBase | undefined;
  private equipView: BagEquipDetailsView | undefined;
  private propsView: BagPropsDetailsView | undefined;

  setData(item: PropsVo | undefined): void {
    this.visible = item !== undefined;
    if (!item) return;
    const pane = this.paneFor(item);
    if (pane !== this.pane) this.pane?.removeFromParent();
    this.pane = pane;
    pane.setData(item);
    if (!pane.parent) this.addChild(pane);
  }

  private paneFor(item: PropsVo): BagDetailsBase {
    if (item.isEquip) {
      this.equipView ??= new BagEquipDetailsView();
      return this.equipView;
    }
    this.propsView ??= new BagPropsDetailsView();
    return this.propsView;
  }
}
