/*
 * Shows the chosen item with its holes, and beside them the gems of the bag whose kinds it lacks.
 * A change of item or worn gear redraws everything, a bag change only the list, and newly arrived
 * details only the attribute lines. Each of these paths reads the chosen item afresh from the
 * forge.
 */
import { Image } from '#core/lib/Image';
import { EquipManager } from '#items/EquipManager';
import { hearBag } from '#items/shared/hearBag';
import { ZorScroller } from '#ui/base/ZorScroller';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { ForgePageBase } from '../../shared/forge/ForgePageBase';
import { hearWorn } from '../../shared/gearUpdates';
import { BuildManager } from '../BuildManager';
import { BuildMosiaGrid } from './BuildMosiaGrid';
import { BuildMosiaItem } from './BuildMosiaItem';
import { BuildMosiaManager } from './BuildMosiaManager';

/**
 * A place belongs to the entry of `gemInfoList` at the same index.
 */
const HOLES = [
  { x: 50, y: 78 },
  { x: 266, y: 78 },
  { x: 50, y: 378 },
  { x: 266, y: 378 },
];
const LIST_MIDDLE = 536;

/** The page on which gems are set into the forge's item: its four holes, and the gems of the bag that fit. */
export class BuildMosiaView extends ForgePageBase {
  holes: BuildMosiaGrid[];
  list: ZorScroller<BuildMosiaItem>;
  emptyMark: Image;
  private grid: PropsGrid;

  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  protected override buildPage(): void {
    this.setBackground('mosiaBg');
    this.grid = this.add(new PropsGrid(), { x: 144, y: 214 });
    this.holes = HOLES.map((place) => this.add(new BuildMosiaGrid(), place));
    this.add(new Image('buildSkin_json.mosiaTitle_png'), { x: LIST_MIDDLE, y: 32, centered: true });
    this.list = this.add(new ZorScroller(BuildMosiaItem, 256, 470), { x: 408, y: 58 });
    this.emptyMark = this.add(new Image(), { x: LIST_MIDDLE, y: 270, centered: true, touchable: false });
  }

  protected override active(): void {
    const { forge } = this;
    this.whileActive(hearWorn(forge.store, this.updateData, this));
    this.whileActive(hearBag(this.updateList, this));
    this.listen(forge, forge.changeEvent, this.updateData);
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateAtt);
    // Emptied first, because `updateData` returns early without an item and would leave old rows
    // standing.
    this.list.dataProvider = [];
    this.updateData();
  }

  private updateData(): void {
    const item = this.forge.selecteEquip;
    if (!item) return;
    this.grid.setDataByPropVo(item);
    // Past the end of the list the id is undefined, which locks the hole: an item with two entries
    // leaves the last two places locked.
    for (const [index, hole] of this.holes.entries()) hole.setData(item.gemInfoList[index]?.stoneTid);
    // Must follow `setData`, which clears the attribute lines.
    this.updateAtt();
    this.updateList();
  }

  private updateAtt(): void {
    const item = this.forge.selecteEquip;
    // Without details the loop below has nothing to do, and `EQUIP_DETAIL_UPDATE` brings this
    // method back later.
    const gems = EquipManager.getInstance().getEquipByVo(item)?.gemInfoList ?? [];
    // The details come in the order of the hole numbers, which the item's own list need not keep.
    for (const { holeId, stoneAttr } of gems) {
      // If the item lists holes 2 and 1, the details of hole 1 go to index 1. An unknown hole
      // gives -1, where there is no entry, and is skipped.
      const index = item?.gemInfoList.findIndex((hole) => hole.holeId === holeId) ?? -1;
      this.holes[index]?.showAttributes(stoneAttr);
    }
  }

  private updateList(): void {
    const rules = BuildMosiaManager.getInstance();
    const item = this.forge.selecteEquip;
    if (!item) return;
    const hasHoles = rules.getOpenCount(item) > 0;
    // Free holes are not asked for here, so a full item can still list gems; the controller
    // refuses them at the tap.
    const gems = hasHoles ? rules.getCanGemsynList() : [];
    this.list.replaceAllDataProvider(gems);
    const source = hasHoles ? 'buildSkin_json.stoneEmpty_png' : 'buildSkin_json.mosiaNo_png';
    this.emptyMark.set({ source, visible: gems.length === 0 });
  }
}
