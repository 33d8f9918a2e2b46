/*
 * Lays out the gear slots of a general and fills them in one of two ways. `showOwn` takes the
 * items from the player's equipment store, then updates locks and red dots; `showReadOnly` takes
 * them from the record itself. Both go through `fill`, which asks a callback for the item at each
 * slot's position. `owner` is the shared state that separates the two: it is set before filling
 * and decides whether a tap opens the equipment picker.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BuildManager } from '#equipment/forge/BuildManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { GodClothManager } from '#equipment/godgear/GodClothManager';
import { GodEquipManager } from '#equipment/godgear/GodEquipManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import type { PropsVo } from '#items/PropsVo';
import { BagType, ColorType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { MasterEquipGrid } from '../../shared/MasterEquipGrid';
import { MasterGodClothGrid } from '../../shared/MasterGodClothGrid';
import { MasterGodEquipGrid } from '../../shared/MasterGodEquipGrid';
import { MasterHorseGrid } from '../../shared/MasterHorseGrid';
import type { MasterSlotBase } from '../../shared/MasterSlotBase';
import { SectionHeading } from '../../shared/SectionHeading';
import { panelWord } from '../panelTexts';

const LEFT = 336;
const STEP = 99;
const HEADING_WIDTH = 384;

/** The slots of the information tab: equipment and mount, and god equipment below them. */
export class MasterGearSlots extends BaseContainer {
  private slots: MasterSlotBase[];
  /** Whose slots a tap fills; nobody in a read-only view. */
  private owner: MasterVo | undefined;

  /**
   * The first slot with this position, or undefined when the view has none.
   */
  getSlot(pos: number): MasterSlotBase | undefined {
    return this.slots.find((slot) => slot.pos === pos);
  }

  /** What one of the player's generals wears, with the signs of what can be improved. */
  showOwn(general: MasterVo): void {
    // Set before `fill`, which hands the owner's id to each slot.
    this.owner = general;
    this.fill((pos) => {
      // A clone, because the next line changes `bagType`, and that must not reach the item in the
      // equipment store.
      const copy = RoleEquipManager.getInstance().getEquipByPos(general.id, pos)?.clone();
      if (copy) copy.bagType = BagType.MASTER_VIEW;
      return copy;
    });
    for (const slot of this.slots) {
      // Locks are brought up to date before the red dots, since `canFill` reads `isLock`.
      if (slot instanceof MasterGodEquipGrid || slot instanceof MasterGodClothGrid) slot.updateLock(general);
      // A filled slot is marked when its item can be improved, an empty one when something can go
      // into it.
      if (slot.propVo ? canImprove(slot.propVo) : canFill(slot, general)) slot.addBubble();
      else slot.removeBubble();
      slot.onUpdateState();
    }
  }

  /** Only the items that came with the record. */
  showReadOnly(general: MasterVo): void {
    this.owner = undefined;
    this.fill((pos) => general.equipList.find((item) => item.pos === pos));
  }

  protected override configUI(): void {
    this.slots = this.addSlots();
    for (const slot of this.slots) this.onTap(slot, () => this.pickFor(slot));
  }

  /**
   * A subclass can replace the set of slots here; the headings that belong to them are added in
   * the same place. Slots in a row stand 99 apart, so the third begins at 336 + 2 * 99 = 534.
   */
  protected addSlots(): MasterSlotBase[] {
    this.add(new SectionHeading(panelWord('equipment'), HEADING_WIDTH), { x: LEFT, y: 306 });
    this.add(new SectionHeading(panelWord('godEquipment'), HEADING_WIDTH), { x: LEFT, y: 465 });
    return [
      ...MasterManager.getInstance().equipTypeList.map((type, index) =>
        this.add(new MasterEquipGrid(type), { x: LEFT + STEP * index, y: 339, equipType: type }),
      ),
      this.add(new MasterHorseGrid(), { x: 737, y: 315 }),
      ...MasterGodEquipGrid.POSITIONS.map((pos, index) =>
        this.add(new MasterGodEquipGrid(pos), { x: LEFT + STEP * index, y: 498 }),
      ),
    ];
  }

  private fill(itemAt: (pos: number) => PropsVo | undefined): void {
    for (const slot of this.slots) slot.setDataByPropVo(itemAt(slot.pos), this.owner?.id);
  }

  private pickFor({ isLock, equipType, pos }: MasterSlotBase): void {
    // Checked at the tap and not when listening, because owner and lock can change with each
    // general shown.
    if (!this.owner || isLock) return;
    GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_EQUIP_PANEL, { masterId: this.owner.id, equipType, pos });
  }
}

function canImprove(item: PropsVo): boolean {
  // Asked for every kind of item. After that the kind picks one manager, and `BuildManager` gets
  // whatever is no mount, god cloth or god equipment.
  if (MasterFlagManager.getInstance().isHasGoodEquip(item)) return true;
  if (item.isHorse) return HorseManager.getInstance().checkEquipFlag(item);
  if (item.isGodCloth) return GodClothManager.getInstance().checkGodClothFlag(item);
  if (item.isGodEquip) return GodEquipManager.getInstance().checkGodEquipFlag(item);
  return BuildManager.getInstance().checkEquipFlag(item);
}

function canFill({ isLock, equipType }: MasterSlotBase, { id, color }: MasterVo): boolean {
  // Below violet an empty slot gets no red dot, yet a tap on it still opens the picker, as
  // `pickFor` looks only at owner and lock.
  return !isLock && color >= ColorType.VIOLET && MasterFlagManager.getInstance().canWearEquipByType(equipType, id);
}
