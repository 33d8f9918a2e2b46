/*
 * Handles troop and formation slots, which work alike: a request names a general and a position,
 * and the reply brings the slot's new state. Requests are driven by a table of event and message
 * pairs, and replies with the same shape share one handler in a loop. Attribute replies are the
 * exception, because they are written onto the slot here and then announced on the dispatcher. A
 * new slot action needs its pair in the table and its reply registered.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_GENERAL_FORMATION_ATTR,
  C_GENERAL_TROOP_ATTR,
  C_LEARN_GENERAL_FORMATION,
  C_LEARN_GENERAL_TROOP,
  C_RESET_GENERAL_FORMATION,
  C_RESET_GENERAL_TROOP,
  C_TRAIN_GENERAL_FORMATION,
  C_UPGRADE_GENERAL_FORMATION,
  C_UPGRADE_GENERAL_TROOP,
  C_USE_GENERAL_FORMATION,
  C_USE_GENERAL_TROOP,
  M_GENERAL_FORMATION_ATTR,
  M_GENERAL_TROOP_ATTR,
  M_LEARN_GENERAL_FORMATION,
  M_LEARN_GENERAL_TROOP,
  M_RESET_GENERAL_FORMATION,
  M_RESET_GENERAL_TROOP,
  M_TRAIN_GENERAL_FORMATION,
  M_UPGRADE_GENERAL_FORMATION,
  M_UPGRADE_GENERAL_TROOP,
  M_USE_GENERAL_FORMATION,
  M_USE_GENERAL_TROOP,
} from '#protocol';
import { MasterManager } from '../data/MasterManager';

/**
 * Each request listed here must accept just `id` and `pos`, because the loop fills nothing else.
 * `as const` keeps each row a pair of event and request; without it both names would take the
 * union of the two types.
 */
const REQUESTS = [
  [EventName.REQ_MASTER_TROOP_LEARN, C_LEARN_GENERAL_TROOP],
  [EventName.REQ_MASTER_TROOP_RESET, C_RESET_GENERAL_TROOP],
  [EventName.REQ_MASTER_TROOP_LVLUP, C_UPGRADE_GENERAL_TROOP],
  [EventName.REQ_MASTER_TROOP_USE, C_USE_GENERAL_TROOP],
  [EventName.REQ_MASTER_TROOP_ATTR, C_GENERAL_TROOP_ATTR],
  [EventName.REQ_MASTER_FORMATION_LEARN, C_LEARN_GENERAL_FORMATION],
  [EventName.REQ_MASTER_FORMATION_RESET, C_RESET_GENERAL_FORMATION],
  [EventName.REQ_MASTER_FORMATION_LVLUP, C_UPGRADE_GENERAL_FORMATION],
  [EventName.REQ_MASTER_FORMATION_USE, C_USE_GENERAL_FORMATION],
  [EventName.REQ_MASTER_FORMATION_ATTR, C_GENERAL_FORMATION_ATTR],
  [EventName.REQ_MASTER_FORMATION_REFINE, C_TRAIN_GENERAL_FORMATION],
] as const;

/**
 * These replies carry a single slot in `troopInfo`. The reply to a use request is left out, since
 * it goes to a different roster method.
 */
const ONE_TROOP = [M_LEARN_GENERAL_TROOP, M_RESET_GENERAL_TROOP, M_UPGRADE_GENERAL_TROOP];
/**
 * Refining exists for formations only, so this list has one message more than its troop
 * counterpart.
 */
const ONE_FORMATION = [
  M_LEARN_GENERAL_FORMATION,
  M_RESET_GENERAL_FORMATION,
  M_UPGRADE_GENERAL_FORMATION,
  M_TRAIN_GENERAL_FORMATION,
];

/** Sends the requests about a general's troop and formation slots, and applies their results. */
export class MasterSlotController extends Controller {
  private readonly roster = MasterManager.getInstance();

  static getInstance(): MasterSlotController {
    return singleton(MasterSlotController);
  }

  protected override listNotification(): void {
    for (const [event, request] of REQUESTS) {
      this.on(event, ({ data }) => this.socket.send(request.of({ id: data.masterId, pos: data.pos })));
    }
  }

  protected override registerMsgHandler(): void {
    const { roster } = this;
    for (const type of ONE_TROOP) {
      this.onMsgAfterConfig(type, ({ id, troopInfo }) => roster.updateTroopLearnMsg(id, troopInfo));
    }
    for (const type of ONE_FORMATION) {
      this.onMsgAfterConfig(type, ({ id, formationInfo }) => roster.updateFormationLearnMsg(id, formationInfo));
    }
    // Putting one slot to use takes another out of use, so this reply is applied by a method of
    // its own and not as the change of a single slot.
    this.onMsgAfterConfig(M_USE_GENERAL_TROOP, ({ id, troopInfo }) => roster.updateTroopUseMsg(id, troopInfo));
    this.onMsgAfterConfig(M_USE_GENERAL_FORMATION, ({ id, formationInfo }) =>
      roster.updateFormationUseMsg(id, formationInfo),
    );
    this.onMsgAfterConfig(M_GENERAL_TROOP_ATTR, this.onTroopAttr);
    this.onMsgAfterConfig(M_GENERAL_FORMATION_ATTR, this.onFormationAttr);
  }

  /**
   * Position 0 is a valid slot, so the check is on the slot that was found and never on the
   * number. If the general or the slot is unknown, nothing is stored and no event goes out.
   */
  private onTroopAttr({ id, pos, thisLvlAttr, nextLvlAttr }: M_GENERAL_TROOP_ATTR): void {
    const slot = this.roster.getMasterVoById(id)?.getTroopByPos(pos.value);
    slot?.updateAttrData(thisLvlAttr, nextLvlAttr);
    if (slot) this.dispatcher.emit(EventName.UPDATE_MASTER_TROOP_ATTR, { masterId: id, pos: slot.pos });
  }

  /**
   * The same path as for troops, but with an event of its own, so a troop view is not refreshed by
   * formation data.
   */
  private onFormationAttr({ id, pos, thisLvlAttr, nextLvlAttr }: M_GENERAL_FORMATION_ATTR): void {
    const slot = this.roster.getMasterVoById(id)?.getFormationByPos(pos.value);
    slot?.updateAttrData(thisLvlAttr, nextLvlAttr);
    if (slot) this.dispatcher.emit(EventName.UPDATE_MASTER_FORMATION_ATTR, { masterId: id, pos: slot.pos });
  }
}
