import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { GoCityMainManager } from '../GoCityMainManager';
import { GoCityItem } from './GoCityItem';

const GAP = 14;
const IN_VIEW = 4;
const widthOf = (cards: number) => cards * (GoCityItem.WIDTH + GAP) - GAP;

/** The menu at the city gate: a card for each mode that the player may enter. */
export class GoCityMainView extends PopPanel {
  list: ZorScroller<GoCityItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(widthOf(IN_VIEW) + 74, 584);
    this.setImgTitle('goCity');
    this.setInnerBg(widthOf(IN_VIEW) + 28, 484);
    this.isShowMainUI = true;
  }

  /** Scrolls an entry into view; nothing for one that is not listed. */
  revealCard(type: number): GoCityItem | undefined {
    const index = this.list.items.findIndex((entry) => entry.type === type);
    if (index < 0) return undefined;
    this.list.scrollToIndex(index);
    return this.list.getItemByIndex(index);
  }

  protected override configUI(): void {
    const list = new ZorScroller(GoCityItem, widthOf(IN_VIEW), GoCityItem.HEIGHT, GAP, 0, 'columns');
    this.list = this.add(list, { horizontalCenter: 0, y: 94, scrollPolicyV: 'off' });
    list.setOrientation('columns', 1);
  }

  protected override active(): void {
    const manager = GoCityMainManager.getInstance();
    this.draw();
    this.listen(manager, GoCityMainManager.GO_CITY_LIST_UPDATE, this.draw);
    this.listen(manager, GoCityMainManager.FLAG_VALUE_CHANGE, this.draw);
  }

  private draw(): void {
    const entries = GoCityMainManager.getInstance().baseList;
    // A few cards stand in the middle.
    this.list.width = widthOf(Math.min(Math.max(entries.length, 1), IN_VIEW));
    this.list.replaceAllDataProvider(entries);
  }
}
