/*
 * Lists the exclusive gear of one general and marks which of it that general wears. The general is
 * looked up by its own id but the gear by `baseMasterTid`, so copies of one template list the same
 * items and differ only in what is worn. Rows are kept by index and filled again, while the column
 * holds just those in use.
 */
import { Column, Scroller } from '#engine';
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import { PropsEquipSubType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { MasterManager } from '../../data/MasterManager';
import { word } from '../panelTexts';
import { MasterExclusiveItem } from './MasterExclusiveItem';

/** The equipment and the mounts that are made for one of the player's generals. */
export class MasterExclusivePanel extends PopPanel {
  private scroller: Scroller;
  private column: Column;
  /** All rows ever made; those in use come first. */
  private rows: MasterExclusiveItem[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 520);
    this.setInnerBg(570, 418, 23, 78);
  }

  setData(generalId: number): void {
    const general = MasterManager.getInstance().getMasterVoById(generalId);
    // An unknown id leaves the panel as it was.
    if (!general) return;
    this.setTitle(general.name + word('exclusiveGearOf'), true);
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.column.removeChildren();
    const store = RoleEquipManager.getInstance();
    // The mount is fetched by its position and may be missing, hence `item?.tid` below.
    const worn = [...store.getEquipByRoleId(generalId), store.getEquipByPos(generalId, PropsEquipSubType.HORSE)];
    const equipment = EquipSuitManager.getInstance().getEquipListByGeneralId(general.baseMasterTid) ?? [];
    const mounts = HorseManager.getInstance().getEquipListByGeneralId(general.baseMasterTid);
    for (const [index, tid] of [...equipment, ...mounts].entries()) {
      // Compares the kind, not the single piece: whichever piece of that kind is worn counts.
      const isWorn = worn.some((item) => item?.tid === tid);
      this.rows[index] ??= new MasterExclusiveItem();
      // Equipment stands before the mounts, so the index tells them apart: with two pieces and one
      // mount, 0 and 1 are equipment and 2 is the mount.
      this.column.add(this.rows[index]).setData(tid, index < equipment.length, isWorn);
    }
  }

  protected override configUI(): void {
    this.rows = [];
    this.scroller = this.add(new Scroller(), { x: 23, y: 78, width: 570, height: 418, scrollPolicyH: 'off' });
    this.column = this.scroller.content.add(new Column());
  }
}
