/*
 * Shows the current type as a button and opens a list of the types below it on a layer above the
 * panels. A tap on an entry closes the list, checks that the player has generals of that type and
 * emits the choice. The owner answers by writing `type`, which brings the stored type in line with
 * the label.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Box, eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import { TYPE_FILTERS } from '../shared/typeFilters';
import { MasterTypeItem } from './MasterTypeItem';
import { word } from './panelTexts';

const DARK = 'btnSkin_json.btn_10_png';
const LIGHT = 'btnSkin_json.btn_11_png';

/** The drop-down that chooses the type of the generals in a list. Its owner applies a choice by writing `type`. */
export class MasterTypeSubView extends BaseContainer {
  static readonly CHANGE_MASTER_TYPE = eventType<{ type: number; isOpen: boolean }>('CHANGE_MASTER_TYPE');

  /**
   * Set to -1 when the view is deactivated, until `type` is written again.
   */
  private currentType: number;
  private shownItem: MasterTypeItem;
  /** Covers the stage while the list is open, so that any tap closes it. */
  private popUp: Box;
  private listGroup: Box;

  get type(): number {
    return this.currentType;
  }

  set type(value: number) {
    // Values beyond `LORD` have no entry of their own here and fall back to `ALL`.
    this.shownItem.type = this.currentType = value > MasterTabType.LORD ? MasterTabType.ALL : value;
  }

  get isOpen(): boolean {
    // Read from the display tree, so no separate flag can disagree with what is on the stage.
    return this.popUp.parent !== null;
  }

  setVisible(isOpen: boolean): void {
    // Measured anew each time, since the list hangs on another layer and does not move with the
    // button. 52 is the button's height, which puts the list right under it.
    const { x, y } = this.shownItem.localToStage(0, 52);
    this.listGroup.move(x, y);
    if (isOpen) LayerManager.topPopLayer.addChild(this.popUp);
    else this.popUp.removeFromParent();
  }

  protected override configUI(): void {
    this.shownItem = this.add(new MasterTypeItem(), { size: 25 });
    this.shownItem.setAssets(LIGHT, DARK);
    this.type = MasterTabType.ALL;
    this.popUp = new Box().set({ percentWidth: 100, percentHeight: 100 });
    this.listGroup = this.popUp.add(new Box());
    for (const [index, type] of [...TYPE_FILTERS.keys()].entries()) {
      // Rows start at 0, 50, 100 and so on, so entries 52 high overlap by 2.
      const item = this.listGroup.add(new MasterTypeItem(), { y: 50 * index, type, size: 25, textAlpha: 0.5 });
      item.setAssets(DARK, LIGHT);
      this.onTap(item, () => this.choose(type));
    }
    this.onTap(this.shownItem, () => this.setVisible(!this.isOpen));
    this.onTap(this.popUp, () => this.setVisible(false));
  }

  protected override deActive(): void {
    // The list is no child of this view and would stay on the stage after it.
    this.popUp.removeFromParent();
    this.currentType = -1;
  }

  private choose(type: number): void {
    this.setVisible(false);
    // A type without generals is refused before anything changes, so the label keeps the former
    // type.
    if (MasterManager.getInstance().getMasterListByType(type).length === 0) {
      Message.show(word('noGeneralOfType'));
      return;
    }
    this.shownItem.type = type;
    this.emit(MasterTypeSubView.CHANGE_MASTER_TYPE, { type, isOpen: false });
  }
}
