/*
 * Lists log entries that a subclass supplies, and asks for newer ones on being shown and then by a
 * timer. `showNews` puts the entries into the standing list, while `showAnew` hands them over as a
 * new one.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { DrawLogVo } from '../data/DrawLogVo';
import type { PubFamily } from '../PubFamily';
import { PubLogItem } from './PubLogItem';

const POLL_TICKS = 4;

/** The side panel with the recent draws of all players. It keeps asking for news while it is shown. */
export abstract class DrawLogViewBase extends BaseContainer {
  protected list: ZorScroller<PubLogItem>;

  protected abstract get family(): PubFamily;

  protected abstract get entries(): DrawLogVo[];

  protected abstract askForNews(): void;

  protected override configUI(): void {
    this.set({ width: 374, height: 647 });
    this.add(new Image('bgSkin_json.bg_tips_png', [30, 30, 1, 1]), { percentWidth: 100, percentHeight: 100 });
    this.list = this.add(new ZorScroller(PubLogItem, 332, 606), { x: 21, y: 20 });
  }

  protected override active(): void {
    // Entries already held are shown at once, without waiting for the first request.
    this.showNews();
    this.askForNews();
    this.startTimer(POLL_TICKS, this.askForNews);
  }

  protected override deActive(): void {
    this.list.stopAnimation();
    // Lets go of the entries while hidden; `active` fills the list again.
    this.list.dataProvider = undefined;
  }

  /** Keeps the reader's place. */
  protected showNews(): void {
    this.list.replaceAllDataProvider(this.entries);
  }

  protected showAnew(): void {
    this.list.dataProvider = this.entries;
  }
}
