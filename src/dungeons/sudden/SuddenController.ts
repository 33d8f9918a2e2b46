/*
 * Carries the server's messages on emergencies into SuddenManager and the manager's changes on to
 * the icon. The list is requested at game start and again after a reconnect; later messages add to
 * it or remove from it. The icon's getters keep nothing themselves and read the manager's current
 * list.
 */
import { IconBaseController } from '#activities/IconBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import type { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { C_EMERGENCIES_INFO, M_ADD_EMERGENCIES, M_DEL_EMERGENCIES, M_EMERGENCIES_INFO } from '#protocol';
import { SuddenDupPanel } from './SuddenDupPanel';
import { SuddenManager } from './SuddenManager';
import { SuddenPanel } from './SuddenPanel';

/** Keeps the list of emergencies and their icon, and opens their two panels. */
export class SuddenController extends IconBaseController {
  private readonly manager = SuddenManager.getInstance();

  static getInstance(): SuddenController {
    return singleton(SuddenController);
  }

  override get isOpen(): boolean {
    return this.manager.getSuddenVoList().length > 0;
  }

  override get lastSeconds(): number {
    // The list is sorted by end, so this is the end of the emergency that finishes first, as a
    // moment in server seconds and not a duration; 0 when none runs.
    return this.manager.getSuddenVoList().at(0)?.time ?? 0;
  }

  override get sortIconId(): number {
    return ActivityIconConst.SORT_ID_SUDDEN;
  }

  override gameStartCallBack(): void {
    this.requestList();
  }

  protected override listNotification(): void {
    super.listNotification();
    hearReconnect(this.requestList, this);
    this.on(EventName.OPEN_SUDDEN_PANEL, this.openPanel);
    this.on(EventName.OPEN_SUDDEN_DUP_PANEL, ({ data }) => {
      const panel = singleton(SuddenDupPanel);
      // Has to come before open, because the panel looks up its stages by the type that is stored
      // here.
      panel.setData(data.type);
      panel.open();
    });
    // The manager emits this after additions and removals alike, so the icon is also checked when
    // the list becomes empty.
    this.manager.addEventListener(SuddenManager.UPDATE_DATA, this.checkIconShow, this);
  }

  protected override registerMsgHandler(): void {
    // The manager matches stage ids with config rows while it handles a message and drops those
    // without a row, so the tables must be there first.
    const { manager } = this;
    this.onMsgAfterConfig(M_EMERGENCIES_INFO, ({ emergenciesList }) => manager.setEmergencies(emergenciesList));
    this.onMsgAfterConfig(M_ADD_EMERGENCIES, ({ emergenciesList }) => manager.addEmergencies(emergenciesList));
    this.onMsgAfterConfig(M_DEL_EMERGENCIES, ({ emergenciesList }) => manager.removeEmergencies(emergenciesList));
  }

  protected createIcon(): ActivityIcon {
    return this.icons.createIcon(ActivityIconConst.RES_ID_SUDDEN, this.sortIconId);
  }

  protected override openPanel(): void {
    singleton(SuddenPanel).open();
  }

  private requestList(): void {
    // The answer replaces the whole list, so asking again after a reconnect leaves no ended
    // emergency behind.
    this.socket.send(C_EMERGENCIES_INFO.of({}));
  }
}
