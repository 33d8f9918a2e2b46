/*
 * Carries the roster between the server and the managers. Requests that views raise on
 * `SubMasterManager` are sent as messages; the records that come back are checked against the
 * templates, turned into `SubMasterVo` objects and stored there. What a sub-general wears goes to
 * `SubRoleEquipManager`, and does so before the roster changes, because listeners to the roster's
 * events may read both.
 */
import { Controller } from '#core/app/Controller';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import {
  C_ASK_SUB_GENERAL_INFO,
  C_LOAD_SUB_GENERAL,
  C_UNLOAD_SUB_GENERAL,
  M_ASK_SUB_GENERAL_INFO,
  M_LOAD_SUB_GENERAL,
  M_SUB_GENERAL_DATA,
  M_SUB_GENERAL_PRE_DATA,
  M_UNLOAD_SUB_GENERAL,
  M_UPDATE_SUB_GENERAL,
  type SubGeneralInfoSocketVo,
} from '#protocol';
import { SubRoleEquipManager } from '../equipment/SubRoleEquipManager';
import { SubMasterManager } from './SubMasterManager';
import { SubMasterVo } from './SubMasterVo';

const SUCCESS = 1;

/** Keeps the roster of sub-generals, and the store of what they wear, as the server has them. */
export class SubMasterController extends Controller {
  private readonly roster = SubMasterManager.getInstance();
  private readonly worn = SubRoleEquipManager.getInstance();

  static getInstance(): SubMasterController {
    return singleton(SubMasterController);
  }

  protected override listNotification(): void {
    const { roster, socket } = this;
    roster.addEventListener(
      SubMasterManager.REQ_DETAIL,
      ({ data }) => socket.send(C_ASK_SUB_GENERAL_INFO.of(data)),
      this,
    );
    roster.addEventListener(
      SubMasterManager.REQ_LOAD_SUB_MASTER,
      ({ data }) => socket.send(C_LOAD_SUB_GENERAL.of({ subGeneralId: data.subRoleId, generalId: data.roleId })),
      this,
    );
    roster.addEventListener(
      SubMasterManager.REQ_UNLOAD_SUB_MASTER,
      ({ data }) => socket.send(C_UNLOAD_SUB_GENERAL.of({ subGeneralId: data.subRoleId, generalId: data.roleId })),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    const { roster, worn } = this;
    // The store is emptied here and filled again only by full records. The tables must be read
    // first: without templates `withTemplate` would drop everyone.
    this.onMsgAfterConfig(M_SUB_GENERAL_PRE_DATA, ({ subGeneralPreInfo }) => {
      worn.resetEquipDic();
      roster.setRoster(this.withTemplate(subGeneralPreInfo).map((info) => new SubMasterVo().parsePreData(info)));
    });
    this.onMsgAfterConfig(M_SUB_GENERAL_DATA, ({ subGeneralInfo }) => {
      worn.resetEquipDic();
      roster.setRoster(this.takeIn(subGeneralInfo));
    });
    this.onMsgAfterConfig(M_ASK_SUB_GENERAL_INFO, ({ subGeneralInfo }) => {
      // Runs once or not at all: with an unknown template the list is empty and no detail is set.
      for (const subGeneral of this.takeIn([subGeneralInfo])) roster.setDetail(subGeneral);
    });
    this.onMsgAfterConfig(M_UPDATE_SUB_GENERAL, ({ updateList, delList }) => {
      const changed = this.takeIn(updateList);
      // An id in both lists leaves nothing behind: `takeIn` stores its items, this removes them,
      // and `updateRoster` skips its record.
      for (const id of delList) worn.delEquipByGeneralId(id);
      roster.updateRoster(changed, delList);
    });
    // Many servers send the changed records too, but need not.
    this.onMsgAfterConfig(M_LOAD_SUB_GENERAL, ({ result, subGeneralId, generalId }) => {
      // If the changed record came first, he already has this carrier and the call does nothing;
      // otherwise it also frees whomever the general carried before.
      if (result.value === SUCCESS) roster.setCarrier(subGeneralId, generalId);
    });
    this.onMsgAfterConfig(M_UNLOAD_SUB_GENERAL, ({ result, subGeneralId }) => {
      if (result.value === SUCCESS) roster.setCarrier(subGeneralId, 0);
    });
  }

  /** Makes the full records, and lets their items replace those in the store. */
  private takeIn(infos: readonly SubGeneralInfoSocketVo[]): SubMasterVo[] {
    const known = this.withTemplate(infos);
    // The old items go first, so that a piece taken off since then does not linger. Only known
    // templates get this far, so the items of an unknown one never enter the store.
    for (const { id } of known) if (this.worn.getEquipByRoleId(id).length > 0) this.worn.delEquipByGeneralId(id);
    this.worn.parseRoleEquipInitMsg(known);
    return known.map((info) => new SubMasterVo().parseData(info));
  }

  /** One sub-general that the tables lack must not cost the player all the others. */
  private withTemplate<Info extends { id: number; tid: number }>(infos: readonly Info[]): Info[] {
    return infos.filter(({ id, tid }) => {
      const isKnown = this.roster.getSubMasterConfigVo(tid) !== undefined;
      if (!isKnown) log.warn(`Sub-general ${id} has the unknown template ${tid}`);
      return isKnown;
    });
  }
}
