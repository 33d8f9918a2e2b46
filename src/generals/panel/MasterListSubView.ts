import { type Box, eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MasterManager } from '../data/MasterManager';
import { MasterPreListItem } from '../shared/MasterPreListItem';

const WIDTH = 260;
const NONE = -1;

class NarrowListItem extends MasterPreListItem {
  protected override configUI(): void {
    super.configUI();
    this.width = WIDTH;
  }
}

/** The generals of the general panel in their order, of whom one is selected. */
export class MasterListSubView extends BaseContainer {
  /** The player has selected a cell; read `id`. */
  static readonly CHANGE_MASTER_ID = eventType('CHANGE_MASTER_ID');

  protected list: ZorScroller<NarrowListItem>;

  get id(): number {
    return this.idAt(0);
  }

  set id(masterId: number) {
    this.list.itemIndex = this.indexOf(masterId);
  }

  /** The neighbours of the selected general; -1 at an end. */
  get lastId(): number {
    return this.idAt(-1);
  }

  get nextId(): number {
    return this.idAt(1);
  }

  updateView(masterTabType: number): void {
    this.list.dataProvider = MasterManager.getInstance().getMasterListByType(masterTabType);
  }

  scrollTo(): void {
    this.scrollToShow(this.id);
  }

  /** Brings a general's cell into view and gives it. */
  scrollToShow(masterId: number): Box | undefined {
    const index = this.indexOf(masterId);
    if (index < 0) return undefined;
    this.list.scrollToIndex(index);
    return this.list.getItemByIndex(index);
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(NarrowListItem, WIDTH, 530));
    this.list.setClickItemCall(this, () => this.emit(MasterListSubView.CHANGE_MASTER_ID));
  }

  private indexOf(masterId: number): number {
    return this.list.items.findIndex(({ id }) => id === masterId);
  }

  private idAt(offset: number): number {
    const { items, itemIndex } = this.list;
    return itemIndex < 0 ? NONE : (items[itemIndex + offset]?.id ?? NONE);
  }
}
