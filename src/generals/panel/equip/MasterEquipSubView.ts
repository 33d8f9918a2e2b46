/*
 * Lists the equipment that fits one slot, on one page what lies in the bag and on the other what
 * others wear. `setPage` fixes the general and the type, and each later change of page, bag or
 * worn equipment builds the list again from these two. The general is kept in `MasterManager`,
 * where the rows read it too, so it must be set before the list is filled.
 */
import { Image } from '#core/lib/Image';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { PropsType } from '#protocol';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { SubMasterConst } from '#subgenerals/roster/SubMasterConst';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { MasterConst } from '../../data/MasterConst';
import { MasterManager } from '../../data/MasterManager';
import { pickTabs } from '../../shared/pickTabs';
import { panelWord } from '../panelTexts';
import { MasterEquipItem } from './MasterEquipItem';

/** The pick list for one slot of a general or a sub-general: what lies in the bag, and what others wear. */
export class MasterEquipSubView extends PopPanel {
  private tabs: TabBar;
  private list: ZorScroller<MasterEquipItem>;
  private emptyPicture: Image;
  private equipType: number;

  constructor() {
    super('', true, 2, 1);
    this.setSize(880, 650);
    this.setImgTitle('masterEquip');
    this.setInnerBg(834, 549);
  }

  /** The button of the first item, for the tutorial. */
  get firstButton(): SimpleButton | undefined {
    // Undefined while the list has no items.
    return this.list.getItemByIndex(0)?.button;
  }

  /** `page` is one of `SubMasterConst`. */
  setPage(page: number, masterId: number, equipType: number): void {
    MasterManager.getInstance().loadEquipId = masterId;
    this.equipType = equipType;
    this.showViewByPage(page);
  }

  showViewByPage(page: number): void {
    this.tabs.changePageOnly(page);
    this.list.dataProvider = [];
    this.updateList();
  }

  protected override configUI(): void {
    this.tabs = this.add(pickTabs(panelWord('free'), panelWord('worn')), { x: -106, y: 88 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.showViewByPage(this.tabs.page ?? 0));
    this.list = this.add(new ZorScroller(MasterEquipItem, 822, 530, 2, 4), { x: 32, y: 88 });
    this.emptyPicture = this.add(new Image('itemSkin_json.noPropsTip_png'), { horizontalCenter: 0, y: 220 });
  }

  protected override active(): void {
    this.whileActive(hearBag(this.updateList, this));
    // One window serves generals and sub-generals in turn, so it listens to both stores whatever
    // slot it was opened for. The event names of `RoleEquipManager` are used for both.
    for (const store of [RoleEquipManager.getInstance(), SubRoleEquipManager.getInstance()]) {
      this.listen(store, RoleEquipManager.EQUIP_LIST_INIT, this.updateList);
      this.listen(store, RoleEquipManager.EQUIP_UPDATE, this.updateList);
      this.listen(store, RoleEquipManager.TYPE_EQUIP_UPDATE, this.updateList);
    }
  }

  private updateList(): void {
    // Any page other than `PAGE_HAS_LOAD` shows the bag.
    const items = this.tabs.page === SubMasterConst.PAGE_HAS_LOAD ? this.wornByOthers() : this.inBag();
    // `sort` works in place. Both sources hand over a freshly filtered array, so the order inside
    // the stores is not disturbed; a source that returned its own array would need a copy.
    this.list.replaceAllDataProvider(items.sort(MasterConst.sortEquipOther));
    this.emptyPicture.visible = items.length === 0;
  }

  private inBag(): PropsVo[] {
    const gear = BagManager.getInstance().getPropListByType(PropsType.EQUIP);
    return gear.filter(({ subType }) => subType === this.equipType);
  }

  private wornByOthers(): PropsVo[] {
    // The slot's type alone decides the store, not the general's id.
    const store = SubMasterConst.EQUIP_SUB_TYPE_LIST.includes(this.equipType) ? SubRoleEquipManager : RoleEquipManager;
    const worn = store.getInstance().getEquipListBySubType(this.equipType);
    // Leaves out what the general already wears: opened for general 7, the list keeps an item of
    // general 12 and drops one with `generalId` 7.
    return worn.filter(({ generalId }) => generalId !== MasterManager.getInstance().loadEquipId);
  }
}
