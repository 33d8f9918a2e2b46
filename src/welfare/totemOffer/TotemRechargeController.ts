/*
 * Keeps the offer in step with the totem: a change of its state rewrites the manager's `isOpen`,
 * closes the panel if the offer has ended, and then has the icon announced or checked. Opening the
 * panel is a separate path, started by a bus event.
 */
import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { TotemManager } from '#generals/totem/TotemManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { TotemState } from '#protocol';
import { TotemRechargeManager } from './TotemRechargeManager';
import { TotemRechargePanel } from './TotemRechargePanel';

/** Offers the totem's pack until the totem is unlocked. It has no messages: it follows the totem's state. */
export class TotemRechargeController extends ActivityBaseController {
  private readonly manager = TotemRechargeManager.getInstance();
  private panel: TotemRechargePanel | undefined;

  static getInstance(): TotemRechargeController {
    return singleton(TotemRechargeController);
  }

  override get isOpen(): boolean {
    return this.manager.isOpen;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_TOTEM_RECHARGE;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_TOTEM_RECHARGE;
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_TOTEM_RECHARGE_PANEL, this.openPanel);
    TotemManager.getInstance().addEventListener(TotemManager.UPDATE_TOTEM_STATE, this.onTotemState, this);
  }

  protected override openPanel(): void {
    // Built at the first opening and kept for later ones. Until then there is no panel, hence the
    // `?.` where the state closes it.
    this.panel ??= new TotemRechargePanel();
    this.panel.open();
  }

  private onTotemState(): void {
    const { state } = TotemManager.getInstance();
    this.gHasData = true;
    // Has to be written before the next line, because the `isOpen` getter reads this flag. Two
    // states count as an offer; any other one ends it.
    this.manager.isOpen = state === TotemState.FirstTotemRecharge || state === TotemState.TotemRecharge;
    if (!this.isOpen) this.panel?.close();
    // The first offer state announces the function of the icon, while the other states, including
    // the second offer state, just have the icon checked.
    if (state === TotemState.FirstTotemRecharge) this.announce(this.funcOpenId);
    else this.checkIconShow();
    // This state is no offer, so the panel has been closed by now; what is announced here is a
    // different function, the master totem.
    if (state === TotemState.FirstTotem) this.announce(FunctionOpenConst.FUNOPEN_MASTER_TOTEM);
  }

  private announce(functionId: number): void {
    this.dispatcher.emit(EventName.FUNCTION_ADD_ICON_REQUEST, functionId);
  }
}
