/*
 * Shows a dropped item in a grid cell and lays one of two corner marks over it. `setInfo` draws
 * the item and resets both marks, because a cell may have shown another item before. `updateTag`
 * is an optional second step that adjusts the mark and count while the expedition activity is
 * open.
 */
import { ExpeditionActManager } from '#activities/ranked/expedition/ExpeditionActManager';
import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { DupExpeditionConst } from '../expedition/DupExpeditionConst';

/** One drop of a stage, with its name and a mark: first pass, doubled, or from the activity. */
export class DupExpeditionPropGrid extends PropsGrid {
  private firstMark: Image;
  private activityMark: Image;

  setInfo(item: PropsVo, isFirstPass: boolean): void {
    this.setDataByPropVo(item);
    this.showNameLabel();
    this.firstMark.visible = isFirstPass;
    this.activityMark.source = '';
  }

  /** After `setInfo`: what the expedition activity makes of a usual drop. */
  updateTag({ tid, count }: PropsVo, isFirstPass: boolean): void {
    this.activityMark.source = '';
    // Both marks share one corner, so a first-pass drop gets no activity mark; its count stays
    // single too.
    if (isFirstPass || !ExpeditionActManager.getInstance().isOpen) return;
    if (tid === DupExpeditionConst.EXPEDITION_SCORE_TID) this.activityMark.source = 'iconSkin_json.icon_activity_png';
    if (!DupExpeditionConst.DOUBLED_TIDS.includes(tid)) return;
    // This comes after the score check, so an item that meets both conditions ends with the
    // doubled mark. A count of 3 is then shown as 6.
    this.activityMark.source = 'iconSkin_json.icon_double_png';
    this.setLabelCount(`x${MoneyUtil.formatMoney(2 * count)}`);
    this.setTxtRbColor(ColorUtil.GREEN_NUM);
  }

  protected override configUI(): void {
    super.configUI();
    const corner = { x: 6, y: 6, touchable: false };
    this.firstMark = this.add(new Image('dupSkin_json.firstPass_png'), { ...corner, visible: false });
    this.activityMark = this.add(new Image(), corner);
  }
}
