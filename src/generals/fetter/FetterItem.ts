/*
 * Draws one fetter as a card with its name and level, its state, the generals' heads and the
 * effect. The entry brings the fetter together with its config row; whether it can go up is asked
 * of `MasterFetterManager`, and ownership of `MasterManager`. The answer steers the colour and
 * wording of the state and, with `mayHaveDot`, the red dot.
 */
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { MasterFetterConfigVo } from '../data/growth/MasterFetterConfigVo';
import { MasterFetterManager } from '../data/growth/MasterFetterManager';
import type { MasterFetterVo } from '../data/MasterFetterVo';
import { MasterManager } from '../data/MasterManager';
import { FetterHeadRow } from './FetterHeadRow';
import { fetterWord } from './fetterTexts';

export interface FetterEntry {
  fetter: MasterFetterVo;
  row: MasterFetterConfigVo;
  /** The general's quality is worth a red dot. */
  mayHaveDot: boolean;
}

const WIDTH = 512;
const HEADS = { x: 12, width: 488, scale: 0.66 };
const DIM = '#a58d70';

/** One fetter in the list of a general's fetters. */
export class FetterItem extends BaseItemRenderer<FetterEntry> {
  private nameLabel: Label;
  private stateLabel: Label;
  private effectLabel: Label;
  private heads: FetterHeadRow;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 158 });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.nameLabel = this.add(new Label(), { x: 18, y: 13, size: 24, bold: true, textColor: 0xf0c868 });
    this.stateLabel = this.add(new Label(), { right: 32, y: 15, size: 20 });
    this.heads = this.add(new FetterHeadRow(), { x: HEADS.x, y: 44, touchable: false });
    this.effectLabel = this.add(new Label(), { x: 18, y: 124, width: WIDTH - 36, size: 20, wordWrap: false });
  }

  protected override dataChanged(): void {
    const { fetter, row, mayHaveDot } = this.data;
    // A level below zero means not yet activated. Level 0 is already active.
    const isActive = fetter.level >= 0;
    const canUp = MasterFetterManager.getInstance().getIsCanUp(fetter.id, fetter.level);
    const level = isActive ? fetterWord('level', fetter.level) : fetterWord('inactive');
    this.nameLabel.htmlText = `${row.name}  ${HtmlUtil.sizeColor(level, isActive ? ColorUtil.WHITE_STR : DIM, 20)}`;
    this.stateLabel.htmlText = HtmlUtil.color(this.describeState(canUp), canUp ? ColorUtil.GREEN_STR : DIM);
    // An inactive fetter previews the effect of level 0. Its markup is stripped first, because
    // colours inside the text would otherwise win over the dim one put around it.
    const effect = row.getFetterDes(Math.max(fetter.level, 0));
    this.effectLabel.htmlText = isActive ? effect : HtmlUtil.color(HtmlUtil.removeHtml(effect), DIM);
    this.heads.show(row.masterList, false);
    // Long rows shrink to fit 488 pixels. Six heads would allow 488 / 690, about 0.71, so the cap
    // of 0.66 holds; seven give 488 / 805, about 0.61.
    this.heads.scale = Math.min(HEADS.scale, HEADS.width / (FetterHeadRow.STEP * row.masterList.length));
    ThingTipManager.setTipIcon(this, canUp && mayHaveDot, WIDTH - 30, 2);
  }

  /**
   * A possible step comes first, named by whether it would activate or raise. Otherwise missing
   * generals are counted, for example 1 of 2, and a complete set that cannot go up reads as full.
   */
  private describeState(canUp: boolean): string {
    const { fetter, row } = this.data;
    if (canUp) return fetterWord(fetter.level < 0 ? 'canActivate' : 'canRaise');
    const owned = row.masterList.filter((tid) => MasterManager.getInstance().getOwnedByTid(tid)).length;
    return owned < row.masterList.length ? fetterWord('gathered', owned, row.masterList.length) : fetterWord('full');
  }
}
