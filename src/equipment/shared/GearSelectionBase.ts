import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import type { WornEquipBase } from '../forge/WornEquipBase';

/** The item that a growth window works on, named by its wearer and its id and looked up anew on every read. */
export abstract class GearSelectionBase extends Emitter {
  static readonly SELECTE_CHANGE = eventType('selecte_change');

  /** What this manager raises when the wearer or the item changes. */
  readonly changeEvent = GearSelectionBase.SELECTE_CHANGE;
  private wearerId = 0;
  private itemId = 0;

  abstract get store(): WornEquipBase;

  /** The wearer; 0: nobody. */
  get roleSelId(): number {
    return this.wearerId;
  }

  set roleSelId(id: number) {
    if (id === this.wearerId) return;
    this.wearerId = id;
    this.updateSelecteId();
    this.emit(this.changeEvent);
  }

  get selecteId(): number {
    return this.itemId;
  }

  set selecteId(id: number) {
    if (id === this.itemId) return;
    this.itemId = id;
    this.emit(this.changeEvent);
  }

  /** Nothing once the item has left the place at which it was selected. */
  get selecteEquip(): PropsVo | undefined {
    if (this.wearerId > 0) return this.store.getEquipById(this.wearerId, this.itemId);
    return this.findUnworn(this.itemId);
  }

  /** The slot whose item is selected along with its wearer; 0 where items are chosen themselves. */
  protected get followedSlot(): number {
    return 0;
  }

  /** Selects an item where it is now. */
  select({ generalId, id }: PropsVo): void {
    this.roleSelId = generalId;
    this.selecteId = id;
  }

  /** Selects what the wearer has in the followed slot. */
  updateSelecteId(): void {
    const slot = this.followedSlot;
    if (this.wearerId > 0 && slot > 0) this.selecteId = this.store.getEquipByPos(this.wearerId, slot)?.id ?? 0;
  }

  /** For the windows that also work on items in the bag, which are selected without a wearer. */
  protected findUnworn(_id: number): PropsVo | undefined {
    return undefined;
  }
}
