import type { AttVo } from '#core/role/AttVo';
import type { MasterFunType } from '#generals/data/MasterFunType';
import type { MasterTotalTabType } from '#generals/data/MasterTotalTabType';
import type { MasterVo } from '#generals/data/MasterVo';
import type { GeneralTrainCardSocketVo } from '#protocol';
import { defineEvents, payload } from './defineEvents';

interface OfGeneral {
  masterId: number;
}

/** A troop or formation slot, from 0. */
interface OfSlot extends OfGeneral {
  pos: number;
}

/** Where a general panel opens; by default on the information tab of the first of all generals. */
export interface MasterPanelTarget {
  /** A `MasterTabType`. */
  masterTabType?: number;
  masterFunType?: MasterFunType;
  masterId?: number;
}

export const generalsEvents = defineEvents({
  /** The list of all generals, or of all sub-generals. */
  OPEN_MASTER_PANEL: payload<(MasterPanelTarget & { masterTotalType?: MasterTotalTabType }) | undefined>(),
  /** The general panel with its function tabs. */
  OPEN_MASTER_DETAIL_PANEL: payload<MasterPanelTarget | undefined>(),
  /** The pick list for one slot; `pos` counts only for god gear, whose kinds have several. */
  OPEN_MASTER_EQUIP_PANEL: payload<OfGeneral & { equipType: number; pos?: number; page?: number }>(),
  CLOSE_MASTER_EQUIP_PANEL: payload(),
  OPEN_MASTER_ATTR_PANEL: payload<{ masterVo: MasterVo }>(),
  OPEN_MASTER_LVLUP_PANEL: payload(),
  /** The information tab raises these two. */
  OPEN_MASTER_OFFICER_PANEL: payload<OfGeneral>(),
  OPEN_ADVISER_LVLUP_PANEL: payload<OfGeneral>(),
  OPEN_MASTER_FETTER_PANEL: payload(),
  OPEN_EXCLUSIVE_PANEL: payload<{ generalId: number }>(),
  /** `type` is the page. */
  OPEN_FORMATION_STUDY_PANEL: payload<{ masterVo: MasterVo; type?: number; pos?: number }>(),
  OPEN_AWAKEN_MATERIAL_PANEL: payload<OfGeneral & { gridIndex: number }>(),
  OPEN_UPQUAILTY_MATERIAL_PANEL: payload<OfGeneral & { gridIndex: number }>(),
  OPEN_TUPO_SKILL_UP_PANEL: payload<OfGeneral & { skillId: number }>(),
  /** The payload of these two is the page. */
  OPEN_MASTER_LINK_PANEL: payload<number | undefined>(),
  OPEN_EXCHANGE_PANEL: payload<number | undefined>(),
  MASTER_STEP_UP_SUC_PANEL_CLOSE: payload(),
  MASTER_FETTER_SUC_PANEL_CLOSE: payload(),

  /** Fetch the full record; `UPDATE_MASTER_ATTR` follows. */
  REQ_MASTER_DETAIL_DATA: payload<OfGeneral>(),
  /** The attributes have changed, or the whole record was replaced: look the general up again. */
  UPDATE_MASTER_ATTR: payload<OfGeneral>(),
  /** Comes while the record still has the old level. */
  UPDATE_MASTER_SPECIAL_lVLUP: payload<OfGeneral & { curLevel: number }>(),
  CHANGE_MASTER_LVL: payload<OfGeneral & { oldValue: number }>(),
  CHANGE_MASTER_EXP: payload<OfGeneral>(),
  /** One attribute that pills have raised, and the line that says so. */
  UPDATE_ATTR_DAN_DATA: payload<OfGeneral & { message: string; attVo: AttVo }>(),

  REQ_MASTER_STEPUP: payload<OfGeneral & { isAutoBuy?: number }>(),
  /** A `result` of 0 is a refusal. */
  CHANGE_MASTER_STEPUP: payload<OfGeneral & { result: number }>(),
  /** `consumeList` holds the ids of the generals to consume. */
  MASTER_AWAKEN_REQ: payload<OfGeneral & { consumeList: number[] }>(),
  UPDATE_AWAKEN_MATERIAL: payload(),
  /** The payload of these two is the general's id. */
  MASTER_TUPO_REQ: payload<number>(),
  REQ_MASTER_OFFICER: payload<number>(),
  REQ_TUPO_SKILL_UP: payload<OfGeneral & { skillId: number }>(),
  REQ_MASTER_FETTER_UP: payload<OfGeneral & { fetterId: number }>(),
  REQ_ADVISER_LVLUP: payload<OfGeneral>(),
  REQ_ADVISER_ATTR: payload<OfGeneral>(),
  /** The payload is a template id. */
  REQ_ADVISER_EXCHANGE: payload<number>(),
  UPDATE_ADVISER_EXCHANGE: payload(),

  REQ_MASTER_QUALITY_ATTR_DATA: payload<OfGeneral>(),
  /** The general as it would be after its next quality step. */
  UPDATE_MASTER_QUALITY_ATTR_DATA: payload<{ masterVo: MasterVo }>(),
  REQ_MASTER_UP_QUALITY: payload<OfGeneral & { consumeList: number[] }>(),
  /** Without `before` there is nothing for a success panel to compare. */
  UPDATE_MASTER_UP_QUALITY: payload<OfGeneral & { before?: MasterVo; after: MasterVo }>(),
  UPDATE_UPQUALITY_MATERIAL: payload(),

  /** `isUpdate`: the general's training was known before. */
  UPDATE_MASTER_XIULIAN_DATA: payload<OfGeneral & { isUpdate: boolean }>(),
  REQ_XIULIAN_POINT_DATA: payload<OfGeneral>(),
  /** `xiuLianType` is the attribute's key. */
  REQ_XIULIAN_POINT: payload<OfGeneral & { xiuLianType: number }>(),
  REQ_USE_XIULIAN_CARD: payload<{ list: GeneralTrainCardSocketVo[] }>(),
  /** Without a payload it concerns every general. */
  UPDATE_XIULIAN_POINT_DATA: payload<(OfGeneral & { isUpdate: boolean }) | undefined>(),

  REQ_MASTER_TROOP_LEARN: payload<OfSlot>(),
  REQ_MASTER_TROOP_RESET: payload<OfSlot>(),
  REQ_MASTER_TROOP_LVLUP: payload<OfSlot>(),
  REQ_MASTER_TROOP_USE: payload<OfSlot>(),
  REQ_MASTER_TROOP_ATTR: payload<OfSlot>(),
  /** `id` is the troop that was learned, reset or raised; absent when another slot was put in use. */
  UPDATE_MASTER_TROOP_DATA: payload<OfGeneral & { id?: number }>(),
  UPDATE_MASTER_TROOP_ATTR: payload<OfSlot>(),

  REQ_MASTER_FORMATION_LEARN: payload<OfSlot>(),
  REQ_MASTER_FORMATION_RESET: payload<OfSlot>(),
  REQ_MASTER_FORMATION_LVLUP: payload<OfSlot>(),
  REQ_MASTER_FORMATION_USE: payload<OfSlot>(),
  REQ_MASTER_FORMATION_ATTR: payload<OfSlot>(),
  REQ_MASTER_FORMATION_REFINE: payload<OfSlot>(),
  /** As for troops. */
  UPDATE_MASTER_FORMATION_DATA: payload<OfGeneral & { id?: number }>(),
  UPDATE_MASTER_FORMATION_ATTR: payload<OfSlot>(),
  /** The slot chosen in the formation panel. */
  CHANGE_FORMATION_POS: payload<{ pos: number }>(),
  /** The roll of a newly learned formation has stopped. */
  UPDATE_FORMATION_LEARN_RESULT: payload<{ pos: number }>(),

  /** Show one general of any player. */
  SEND_OTHER_MASTER_INFO: payload<{ playerId: string; generalId: number }>(),
  OPEN_OTHER_MASTER_DETAIL_PANEL: payload<OfGeneral & { masterTabType: number }>(),
  /** These two fetch a full record of the player who is being looked at. */
  REQ_OTHER_MASTER_DETAIL: payload<OfGeneral>(),
  REQ_OTHER_SUB_MASTER_DETAIL: payload<{ id: number }>(),
  OPEN_OTHER_MASTER_AWAKEN_PANEL: payload<{ masterTid: number }>(),
  OPEN_OTHER_MASTER_GOD_CLOTH_PANEL: payload<MasterVo>(),
});
