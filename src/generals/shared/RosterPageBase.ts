import { eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import type { MasterFunType } from '../data/MasterFunType';
import { MasterTabType } from '../data/MasterTabType';
import { word } from './sharedTexts';
import { TYPE_FILTERS } from './typeFilters';

/** A page of a roster, the player's or another's: type tabs on the left, cells in three columns, a count below. */
export abstract class RosterPageBase<T extends { id: number }> extends BaseContainer {
  /** The player has tapped a cell; read `masterId`. */
  static readonly CHANGE_MASTER_ID = eventType('CHANGE_MASTER_ID');

  /** A `MasterTabType`. */
  masterType: number;
  /** Only kept, for the panel that a chosen general opens in. */
  masterFunType: MasterFunType | undefined;
  /** The selected one; -1 for none. */
  masterId: number;
  protected list: ZorScroller<BaseItemRenderer<T>>;
  private typeTabs: TabBar;
  private countLabel: Label;

  protected abstract get cellClass(): new () => BaseItemRenderer<T>;

  /** The text that says that there is nobody of a type. */
  protected abstract get emptyText(): string;

  set scrollV(value: number) {
    this.list.stopAnimation();
    this.list.scrollV = value;
  }

  /** Shows those of a type, and says so when there are none. */
  setType(type: number, funType?: MasterFunType, masterId = -1): void {
    if (type !== this.masterType) this.scrollV = 0;
    this.masterType = type;
    this.masterFunType = funType;
    this.masterId = masterId;
    this.typeTabs.changePageOnly(type);
    this.updateSource();
    if (this.list.items.length === 0) Message.show(this.emptyText);
  }

  /** Reads the roster again, and keeps the scroll position. */
  updateSource(): void {
    const entries = this.getEntries(this.masterType);
    this.list.replaceAllDataProvider(entries);
    this.list.itemIndex = entries.findIndex(({ id }) => id === this.masterId);
    this.countLabel.htmlText = this.getCountText(entries.length);
  }

  reset(): void {
    this.masterType = MasterTabType.ALL;
    this.masterFunType = undefined;
    this.masterId = -1;
    this.scrollV = 0;
  }

  protected abstract getEntries(type: number): readonly T[];

  /** @param shown how many the list holds */
  protected abstract getCountText(shown: number): string;

  protected override configUI(): void {
    this.set({ width: 889, height: 604, touchEnabled: false });
    this.add(stretched('well'), { x: 125, y: 2, width: 879, height: 567 });
    this.list = this.add(new ZorScroller(this.cellClass, 875, 538, -10, 8), { x: 130, y: 15, isAutoReset: false });
    this.list.setClickItemCall(this, this.choose);
    this.countLabel = this.add(new Label(), { horizontalCenter: 115, y: 570, size: 20 });
    this.typeTabs = this.add(new TabBar(8, false), { x: 4, y: 10 });
    this.typeTabs.setTabs([...TYPE_FILTERS].map(([type, name]) => rosterTab(word(name), type)));
    this.typeTabs.addEventListener(TabBar.TAB_CHANGE, () => this.setType(this.typeTabs.page ?? 0, this.masterFunType));
    this.reset();
  }

  private choose(index: number): void {
    this.masterId = this.list.items[index].id;
    this.emit(RosterPageBase.CHANGE_MASTER_ID);
  }
}

/** A tab on either side of a roster page. */
export const rosterTab = (title: string, page: number) =>
  new TabData(120, 67, title, 'btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png', false, 26, false, page);
