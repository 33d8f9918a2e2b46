/*
 * Serves the item pages with one view, whose list follows the page set in the manager. A tap on a
 * single item selects it at once; a larger stack first asks for a count, which returns over the
 * bus to `selectCount`.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { PropsVo } from '#items/PropsVo';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { SmeltGoodsItem } from '../cells/SmeltGoodsItem';
import { guideToSmeltButton, liftGuideMask } from '../smeltGuide';
import { hearItems } from '../smeltSources';
import { SmeltPageBase, type SmeltPageKind } from './SmeltPageBase';

const ITEMS: SmeltPageKind<PropsVo> = {
  cell: SmeltGoodsItem,
  perRow: 6,
  gapH: 0,
  gapV: 9,
  // Called without a page, so it lists whatever page the manager holds at that moment.
  entries: (manager) => manager.getSelSmeltList(),
  source: hearItems,
  question: 'askItems',
  precious: 'preciousItem',
};

/** The view of every smelting page that lists bag items. */
export class SmeltGoodView extends SmeltPageBase<PropsVo> {
  protected get kind(): SmeltPageKind<PropsVo> {
    return ITEMS;
  }

  nomalGuide(): void {
    guideToSmeltButton(this.column.smeltButton, this.manager.getSelSmeltCount() > 0);
  }

  protected override active(): void {
    super.active();
    this.listenBus(EventName.SMELT_SELECT_COUNT, ({ data }) => this.selectCount(data.id, data.count));
  }

  protected override onQuickSelect(): void {
    super.onQuickSelect();
    this.nomalGuide();
  }

  /**
   * For a larger stack nothing is selected yet, and closing the dialog without an answer leaves
   * the selection as it was.
   */
  protected override select(item: PropsVo): void {
    if (item.count > 1) GameDispatcher.getInstance().emit(EventName.OPEN_SMELT_SEL_COUNT_PANEL, item);
    else super.select(item);
  }

  /**
   * The mute lies in the manager and not by page, so muting the question on one item page mutes it
   * on the others.
   */
  protected override confirm(text: string, onOk: () => void): void {
    askUnlessMuted(text, this.manager, 'todayNoTips', onOk);
  }

  protected override onSmeltAccepted(): void {
    liftGuideMask();
  }

  /** The stack may have shrunk or gone, or the page changed, while the dialog was open. */
  private selectCount(id: number, count: number): void {
    // Searched again on the current page: an answer of 8 for a stack now at 5 selects 5, while 0
    // or 1.5 is dropped. The count replaces an earlier one and is not added to it.
    const item = this.manager.getSelSmeltList().find((listed) => listed.id === id);
    if (!item || !Number.isInteger(count) || count < 1) return;
    this.manager.addSelSemlt(id, Math.min(count, item.count));
    this.updateDataProvider();
  }
}
