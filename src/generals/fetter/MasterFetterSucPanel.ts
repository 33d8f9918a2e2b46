/*
 * Presents a successful step of a fetter: a title, the heads of all its generals and the effect at
 * the new level. `setData` fills the panel after opening, and closing it clears the heads and
 * announces the end on the bus.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Scroller } from '#engine';
import { MasterFetterManager } from '../data/growth/MasterFetterManager';
import { GrowthSucBasePanel } from '../shared/GrowthSucBasePanel';
import { FetterHeadRow } from './FetterHeadRow';

const MOST_HEADS = 5;

/** Shows a fetter that was activated or raised. */
export class MasterFetterSucPanel extends GrowthSucBasePanel {
  private strip: Scroller;
  private heads: FetterHeadRow;

  /** Call it once the panel is open. */
  setData(fetterId: number, level: number): void {
    const row = MasterFetterManager.getInstance().getFetterConfigVo(fetterId);
    const tids = row?.masterList ?? [];
    this.setTime();
    // Level 0 is the one reached by activation, so it gets the activation title; higher levels get
    // the other.
    this.gImgTitle.loadByURL(UrlManager.getAwardShowTitleUrl(level === 0 ? 'suc_active' : 'suc_fetter'));
    this.heads.show(tids);
    // Up to five heads are centred without scrolling: three make 345 wide, placed at 362.5. Six or
    // more keep a width of 575 at x 245, start 20 pixels in and can be dragged.
    const width = FetterHeadRow.STEP * Math.min(tids.length, MOST_HEADS);
    const scrolls = tids.length > MOST_HEADS;
    // A head cut off at each end shows that there are more.
    this.strip.set({ width, x: scrolls ? 245 : (1070 - width) / 2, scrollH: scrolls ? 20 : 0, touchable: scrolls });
    this.desLabel.htmlText = row?.getFetterDes(level) ?? '';
  }

  protected override configUI(): void {
    super.configUI();
    this.strip = this.add(new Scroller(), { y: 62, height: 150, scrollPolicyV: 'off' });
    this.heads = this.strip.content.add(new FetterHeadRow());
  }

  protected override deActive(): void {
    super.deActive();
    this.heads.clear();
    GameDispatcher.getInstance().emit(EventName.MASTER_FETTER_SUC_PANEL_CLOSE);
  }
}
