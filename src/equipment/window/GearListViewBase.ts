import { BaseContainer } from '#ui/base/BaseContainer';
import type { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DownMenu } from '#ui/menu/DownMenu';

const ALL = 0;
const NO_TYPE = -1;
const MENU_HEIGHT = 40;
const SCROLL_MS = 300;

/** The entries of a type menu, whose indexes are the types, and what it says of a type without records. */
export interface TypeMenu {
  labels: readonly string[];
  noneText: string;
}

/** The list at the left of a growth window, with or without a type menu. It hears no store: its window refreshes it. */
export abstract class GearListViewBase<T extends { id: number } = { id: number }> extends BaseContainer {
  protected readonly list: ZorScroller<BaseItemRenderer<T>, T>;
  private readonly menu: DownMenu | undefined;
  private type: number;

  constructor(cellClass: new () => BaseItemRenderer<T>, menu?: TypeMenu) {
    super();
    this.type = NO_TYPE;
    const y = menu ? MENU_HEIGHT : 0;
    this.list = this.add(new ZorScroller(cellClass, 260, 560 - y), { y });
    this.list.setClickItemCall(this, (index) => this.select(this.list.items[index].id));
    if (!menu) return;
    this.menu = this.add(new DownMenu(256));
    this.menu.setMenuList(menu.labels);
    this.menu.addEventListener(DownMenu.EVENT_MENU_TAP, ({ data }) => this.chooseType(data.index, menu.noneText));
  }

  /** 0: none. */
  protected abstract get selectedId(): number;

  /** Shows all types and selects that id, also one that is not listed; 0 stands for the first record. */
  setPage(id = this.selectedId): void {
    this.type = NO_TYPE;
    const chosen = id || this.getRecords(ALL).at(0)?.id;
    if (chosen) this.select(chosen);
    this.showViewByPage(ALL);
    this.scrollToSelected();
  }

  showViewByPage(type: number): void {
    if (type === this.type) return;
    this.type = type;
    this.menu?.changeIndexOnly(type);
    this.updateDataProvider(true);
  }

  /** Without `reset` the scroll position stays. */
  updateDataProvider(reset = false): void {
    const records = this.getRecords(Math.max(this.type, ALL));
    if (reset) this.list.dataProvider = records;
    else this.list.replaceAllDataProvider(records);
    const index = records.findIndex(({ id }) => id === this.selectedId);
    this.list.itemIndex = records.length > 0 ? Math.max(index, 0) : -1;
  }

  protected override active(): void {
    this.scrollToSelected();
  }

  protected override deActive(): void {
    this.list.stopAnimation();
  }

  protected scrollToSelected(): void {
    if (this.onStage && this.list.itemIndex >= 0) this.list.scrollToIndex(this.list.itemIndex, SCROLL_MS);
  }

  protected abstract getRecords(type: number): readonly T[];

  /** Writes the selection into the manager. */
  protected abstract select(id: number): void;

  private chooseType(type: number, noneText: string): void {
    const first = this.getRecords(type).at(0);
    if (!first) {
      this.menu?.changeIndexOnly(this.type);
      Message.show(noneText);
      return;
    }
    this.select(first.id);
    // Also the type that is shown starts over, at its first record.
    this.type = NO_TYPE;
    this.showViewByPage(type);
  }
}
