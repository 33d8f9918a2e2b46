/*
 * Listens to the managers whose data the rules for generals read, and turns their events into
 * recounts of the red dots. Events that can touch many generals start a pass over the whole
 * roster, events that name one general recheck just him at once, and roster changes do both. The
 * results are kept in MasterFlagManager, whose change event comes back here and switches the dot
 * of the role icon. No event has an effect before listNotification has added the listeners.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { DupChallengeMainManager } from '#dungeons/challenge/DupChallengeMainManager';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import type { DataEventType, Emitter } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { BagManager } from '#items/BagManager';
import { SubMasterFlagManager } from '#subgenerals/equipment/SubMasterFlagManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { MasterManager, type MasterUpdate } from '../data/MasterManager';
import { MasterFlagManager } from './MasterFlagManager';

/**
 * Maps a tuple of payloads to the matching tuple of event types, so that one call can take events
 * with different payloads and each is still typed by its own.
 */
type EventsOf<Payloads extends unknown[]> = { [K in keyof Payloads]: DataEventType<Payloads[K]> };

/** Keeps the generals' red dots current, and with them that of the role button. */
export class MasterFlagController extends Controller {
  private readonly flags = MasterFlagManager.getInstance();
  private readonly roster = MasterManager.getInstance();

  static getInstance(): MasterFlagController {
    return singleton(MasterFlagController);
  }

  /**
   * Restarts the pass, because the generals already visited in a running one were judged by the
   * older data.
   */
  checkFlag(): void {
    this.flags.setAllRoleFlag(true);
  }

  protected override listNotification(): void {
    const { dispatcher, roster } = this;
    this.recountOn(BagManager.getInstance(), BagManager.BAG_INIT, BagManager.BAG_UPDATE);
    this.recountOn(RoleEquipManager.getInstance(), RoleEquipManager.EQUIP_LIST_INIT, RoleEquipManager.EQUIP_UPDATE);
    this.recountOn(RoleEquipManager.getInstance(), RoleEquipManager.TYPE_EQUIP_UPDATE);
    this.recountOn(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, RoleVo.CHANGE_PLAYER_LVL);
    this.recountOn(SubMasterManager.getInstance(), SubMasterManager.INIT_DATA, SubMasterManager.UPDATE_DATA);
    this.recountOn(SubMasterFlagManager.getInstance(), SubMasterFlagManager.FLAG_VALUE_CHANGE);
    this.recountOn(roster, MasterManager.MASTER_LIST_INIT, MasterManager.UPDATE_FETTER);
    this.recountOn(AdviserManager.getInstance(), AdviserManager.UPDATE_ADVISER_LVL);
    this.recountOn(DupMainManager.getInstance(), DupMainManager.FLAG_VALUE_CHANGE);
    this.recountOn(DupChallengeMainManager.getInstance(), DupChallengeMainManager.FLAG_VALUE_CHANGE);
    this.recountOn(
      dispatcher,
      EventName.FUNCTION_OPEN_INIT_COMPLETE,
      EventName.FUNCTION_ADD,
      EventName.CHANGE_MASTER_STEPUP,
      EventName.UPDATE_XIULIAN_POINT_DATA,
      EventName.UPDATE_MASTER_TROOP_DATA,
      EventName.UPDATE_MASTER_TROOP_ATTR,
      EventName.UPDATE_MASTER_FORMATION_DATA,
      EventName.UPDATE_MASTER_FORMATION_ATTR,
      EventName.UPDATE_AWAKEN_MATERIAL,
      EventName.UPDATE_UPQUALITY_MATERIAL,
    );

    // The price leaves the bag before the result comes, so the recount for the bag has seen the old general.
    this.recheckOn(
      MasterTuPoManager.getInstance(),
      MasterTuPoManager.UPDATE_TUPO,
      MasterTuPoManager.BACK_TUPO_SKILL_UP,
    );
    this.recheckOn(roster, MasterManager.UPDATE_AWAKEN, MasterManager.UPDATE_OFFICER, MasterManager.UPDATE_OFFICER_EXP);
    this.recheckOn(dispatcher, EventName.UPDATE_MASTER_ATTR, EventName.UPDATE_ATTR_DAN_DATA);

    roster.addEventListener(MasterManager.EVENT_MASTER_UPDATE, ({ data }) => this.onRosterChange(data));
    // UPDATE_AWAKEN_MATERIAL is among the recount events above, so passing this event on also
    // starts a recount.
    this.on(EventName.UPDATE_CANNOT_REBIRTH_LIST, () => dispatcher.emit(EventName.UPDATE_AWAKEN_MATERIAL));
    this.flags.addEventListener(MasterFlagManager.FLAG_VALUE_CHANGE, this.showRoleDot, this);
  }

  private recountOn<Payloads extends unknown[]>(source: Emitter, ...types: EventsOf<Payloads>): void {
    for (const type of types) source.addEventListener(type, this.checkFlag, this);
  }

  /**
   * The constraint admits only events that name a general. An id that the roster does not know is
   * skipped, as there is nobody to judge.
   */
  private recheckOn<Payloads extends { masterId: number }[]>(source: Emitter, ...types: EventsOf<Payloads>): void {
    for (const type of types) {
      source.addEventListener(type, ({ data }) => {
        const general = this.roster.getMasterVoById(data.masterId);
        if (general) this.flags.setRoleFlag(general);
      });
    }
  }

  /** The others are recounted too: a general completes fetters and is material. */
  private onRosterChange(update: MasterUpdate): void {
    // Type 1 carries the generals themselves, the other types only ids. Those who left must be
    // cleared here: the recount visits only ids still in the roster, so it would leave their flags
    // set and the role button would keep its dot.
    if (update.type === 1) for (const general of update.list) this.flags.setRoleFlag(general);
    else for (const id of update.list) this.flags.removeRoleFlag(id);
    this.checkFlag();
  }

  private showRoleDot(): void {
    // Runs at each single change, so the same state can be sent repeatedly: when two generals get
    // their flags one after the other, isFlag is true both times.
    setIconDot({ downId: ActivityIconConst.ICON_ROLE }, this.flags.isFlag);
  }
}
