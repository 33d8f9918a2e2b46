import { singleton } from '#core/lib/singleton';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { PropsVo } from '../PropsVo';
import { TravelAwardGrid } from './TravelAwardGrid';

const WIDTH = 1064;
const PER_ROW = 6;
const GAP = 10;
/** The half row tells that the list scrolls. */
const MOST_ROWS = 2.5;
const MARGIN = 50;
/** How far the band's picture begins above the panel. */
const BAND_RISE = 157;

interface Reward {
  items: readonly PropsVo[];
  onClosed?: () => void;
}

/** Shows the items that the player has obtained. Lists that come while one is shown wait their turn. */
export class ShowRewardPropPanel extends SucBasePanel {
  private list: ZorScroller<TravelAwardGrid>;
  /** The first is the one shown. */
  private queue: Reward[];

  constructor() {
    super('', true, -1, -1);
  }

  static getInstance(): ShowRewardPropPanel {
    return singleton(ShowRewardPropPanel);
  }

  /** The callback runs when the panel with these items has closed; for an empty list at once. */
  static showByPropsList(items: readonly PropsVo[], callback?: (() => void) | null, owner?: unknown): void {
    const onClosed = callback?.bind(owner);
    if (items.length === 0) {
      onClosed?.();
      return;
    }
    const panel = ShowRewardPropPanel.getInstance();
    panel.queue.push({ items: [...items], onClosed });
    panel.showNext();
  }

  static showByTids(tids: readonly number[]): void {
    ShowRewardPropPanel.showByPropsList(tids.map((tid) => new PropsVo(tid)));
  }

  protected override get titleRes(): string {
    return 'suc_get';
  }

  override close(): void {
    if (!this.isShowPop) return;
    const shown = this.queue.shift();
    super.close();
    try {
      shown?.onClosed?.();
    } finally {
      this.showNext();
    }
  }

  protected override configUI(): void {
    super.configUI();
    this.queue = [];
    this.list = this.add(new ZorScroller(TravelAwardGrid, 0, 0, GAP), { horizontalCenter: 0, y: MARGIN });
    // A tap on an item opens its card and does not come here.
    this.onTap(this.list, () => this.onClickCloseHandler());
  }

  private showNext(): void {
    const items = this.queue.at(0)?.items;
    if (!items || this.isShowPop) return;
    const columns = Math.min(items.length, PER_ROW);
    const listHeight = Math.min(Math.ceil(items.length / PER_ROW), MOST_ROWS) * TravelAwardGrid.HEIGHT;
    const height = listHeight + 2 * MARGIN;
    this.list.setOrientation('rows', columns);
    this.list.setSize(columns * (TravelAwardGrid.WIDTH + GAP) - GAP, listHeight);
    this.list.dataProvider = items;
    this.gImgBg.height = height + BAND_RISE;
    this.gLabSeconds.y = height + 55;
    this.setSize(WIDTH, height);
    this.open();
    this.setTime();
  }
}
