/*
 * Passes the server's roster messages on to the shared roster store, which does the real work of
 * adding, replacing and deleting generals. Messages that arrive before the config tables are
 * decoded are held and then applied in order, since building a general needs its template. Power
 * and attributes are the exception to the delegation: they are written straight onto the general
 * found by id, and an unknown id is ignored.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_ASK_ONE_GENERAL,
  M_ADD_GENERAL,
  M_DEL_GENERAL,
  M_DETAILED_GENERAL,
  M_GENERAL_DATA,
  M_GENERAL_LEVEL_EXP,
  M_GENERAL_POWER_UPDATE,
  M_GENERAL_PRE_DATA,
  M_GENERAL_UPDATE_ATTR_INT,
} from '#protocol';
import { MasterManager } from '../data/MasterManager';

/** Keeps the roster as the server has it: who is in it, and each general's level, power and attributes. */
export class MasterController extends Controller {
  private readonly roster = MasterManager.getInstance();

  static getInstance(): MasterController {
    return singleton(MasterController);
  }

  protected override listNotification(): void {
    this.on(EventName.REQ_MASTER_DETAIL_DATA, ({ data }) =>
      this.socket.send(C_ASK_ONE_GENERAL.of({ id: data.masterId })),
    );
  }

  protected override registerMsgHandler(): void {
    const { roster } = this;
    this.onMsgAfterConfig(M_GENERAL_PRE_DATA, ({ generalPreInfo }) => roster.setPreRoster(generalPreInfo));
    this.onMsgAfterConfig(M_GENERAL_DATA, ({ generalInfo }) => roster.setFullRoster(generalInfo));
    this.onMsgAfterConfig(M_ADD_GENERAL, ({ addGeneralInfo }) => roster.addMasterMsg(addGeneralInfo));
    this.onMsgAfterConfig(M_DETAILED_GENERAL, ({ id, generalInfo }) => roster.updateMasterDataMsg(id, generalInfo));
    this.onMsgAfterConfig(M_DEL_GENERAL, ({ generalList }) => roster.delMasterMsg(generalList));
    this.onMsgAfterConfig(M_GENERAL_LEVEL_EXP, ({ id, level, curExp, maxExp }) =>
      roster.updateMasterLvExpMsg(id, level.value, curExp, maxExp),
    );
    // Passed as a bare method that reads `this.roster`, so it depends on being called with this
    // controller as `this`.
    this.onMsgAfterConfig(M_GENERAL_POWER_UPDATE, this.onPower);
    this.onMsgAfterConfig(M_GENERAL_UPDATE_ATTR_INT, this.onAttributes);
  }

  private onPower({ id, power }: M_GENERAL_POWER_UPDATE): void {
    const general = this.roster.getMasterVoById(id);
    if (general) general.power = power;
  }

  private onAttributes({ id, attrList }: M_GENERAL_UPDATE_ATTR_INT): void {
    const general = this.roster.getMasterVoById(id);
    if (!general) return;
    general.setAttList(attrList);
    // Emitted after the list is set, so that listeners who read the general on this event find the
    // new attributes.
    this.dispatcher.emit(EventName.UPDATE_MASTER_ATTR, { masterId: id });
  }
}
