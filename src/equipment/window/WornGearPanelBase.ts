/*
 * Keeps a growth window in step with the gear that generals wear. On opening it listens first,
 * then asks for the worn items of its sub type, settles the selection and lets the base class
 * draw. Later updates of the store take the same path: selection first, then the redraw.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import type { GearSelectionBase } from '../shared/GearSelectionBase';
import { hearWorn } from '../shared/gearUpdates';
import { GearPanelBase } from './GearPanelBase';

/** A growth window for gear that generals wear. */
export abstract class WornGearPanelBase extends GearPanelBase {
  /** Of the gear. */
  protected abstract get subType(): number;

  protected abstract get selection(): GearSelectionBase;

  protected override active(): void {
    const store = RoleEquipManager.getInstance();
    this.whileActive(hearWorn(store, this.onWornChange, this));
    // After a reconnect the roster may be light again.
    this.onReturn(this.askForWorn);
    this.listen(this.selection, this.selection.changeEvent, this.onSelectionChange);
    this.askForWorn();
    // Must precede `super.active`, whose refresh already draws from the selection.
    this.selection.updateSelecteId();
    super.active();
  }

  private onWornChange(): void {
    this.selection.updateSelecteId();
    this.refresh();
  }

  private askForWorn(): void {
    GameDispatcher.getInstance().emit(EventName.REQ_WORN_OF_TYPE, this.subType);
  }
}
