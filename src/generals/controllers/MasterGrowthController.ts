/*
 * Carries the growth of generals in both directions: dispatcher events become requests, and
 * replies are written onto the general, the break-through store or the adviser store. Most replies
 * go through one filter that looks the general up by id and drops the message when the roster
 * lacks it. Handlers change the general first and emit afterwards, so listeners read the new
 * state; whatever a listener needs from the old state has to be captured before the change and
 * sent with the event.
 */
import { AttConst } from '#battle/AttConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { ReplyClass, ReplyMessage } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { AttVo } from '#core/role/AttVo';
import { toAttList } from '#core/role/attributes';
import {
  C_COUNSELLOR_ATTR_LIST,
  C_COUNSELLOR_LEVEL_UP,
  C_GENERAL_AWAKE,
  C_GENERAL_OFFICER,
  C_GENERAL_UPGRADE,
  C_JB_LEVEL_UP,
  C_SKILL_LEVEL_UP,
  C_TUPO_LEVEL_UP,
  M_COUNSELLOR_ATTR_LIST,
  M_COUNSELLOR_LEVEL_UP,
  M_GENERAL_AWAKE,
  M_GENERAL_DAN,
  M_GENERAL_OFFICER,
  M_GENERAL_TRAIN_INFO,
  M_GENERAL_UPGRADE,
  M_JB_LEVEL_UP,
  M_SKILL_LEVEL_UP,
  M_TUPO_LEVEL_UP,
  M_UPDATE_GENERAL_OFFICER,
} from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';

const word = languageTexts({ attributeRose: 13 });

const PILL_GAIN_COLOR = '#08d237';

/** Sends the growth requests of generals and applies their results; success panels open on the events that follow. */
export class MasterGrowthController extends Controller {
  private readonly roster = MasterManager.getInstance();

  static getInstance(): MasterGrowthController {
    return singleton(MasterGrowthController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    // An absent `isAutoBuy` is sent as 0, and a boolean true becomes 1, since the field is a
    // number on the wire.
    this.on(EventName.REQ_MASTER_STEPUP, ({ data }) =>
      socket.send(C_GENERAL_UPGRADE.of({ id: data.masterId, autoBuy: Number(data.isAutoBuy ?? 0) })),
    );
    this.on(EventName.MASTER_AWAKEN_REQ, ({ data }) =>
      socket.send(C_GENERAL_AWAKE.of({ id: data.masterId, costGeneralList: data.consumeList })),
    );
    this.on(EventName.MASTER_TUPO_REQ, ({ data: id }) => socket.send(C_TUPO_LEVEL_UP.of({ id })));
    this.on(EventName.REQ_TUPO_SKILL_UP, ({ data }) =>
      socket.send(C_SKILL_LEVEL_UP.of({ id: data.masterId, skillId: data.skillId })),
    );
    this.on(EventName.REQ_MASTER_OFFICER, ({ data: id }) => socket.send(C_GENERAL_OFFICER.of({ id })));
    this.on(EventName.REQ_MASTER_FETTER_UP, ({ data }) =>
      socket.send(C_JB_LEVEL_UP.of({ id: data.masterId, jbId: data.fetterId })),
    );
    this.on(EventName.REQ_ADVISER_LVLUP, ({ data }) => socket.send(C_COUNSELLOR_LEVEL_UP.of({ id: data.masterId })));
    this.on(EventName.REQ_ADVISER_ATTR, ({ data }) => socket.send(C_COUNSELLOR_ATTR_LIST.of({ id: data.masterId })));
    // Adviser attribute lists are dropped with the connection, so lists from the closed session
    // are not shown as current in the next one.
    this.on(EventName.SOCKET_CLOSE, () => AdviserManager.getInstance().forgetAttrs());
  }

  protected override registerMsgHandler(): void {
    const breakThroughs = MasterTuPoManager.getInstance();
    const advisers = AdviserManager.getInstance();
    this.onOwned(M_GENERAL_UPGRADE, this.onStepUp);
    this.onOwned(M_GENERAL_DAN, this.onPills);
    this.onOwned(M_GENERAL_AWAKE, this.onAwaken);
    this.onOwned(M_GENERAL_OFFICER, this.onPromotion);
    this.onOwned(M_UPDATE_GENERAL_OFFICER, this.onMerit);
    this.onOwned(M_JB_LEVEL_UP, this.onFetter);
    this.onOwned(M_TUPO_LEVEL_UP, ({ id, newTupo, tupoAttrList }) =>
      breakThroughs.updateMasterTuPoMsg(id, newTupo.value, tupoAttrList),
    );
    this.onOwned(M_SKILL_LEVEL_UP, (message) => breakThroughs.parseTuPoSkillMsg(message));
    this.onOwned(M_COUNSELLOR_LEVEL_UP, ({ id, newLvl }) => advisers.updateLevel(id, newLvl.value));
    this.onOwned(M_COUNSELLOR_ATTR_LIST, ({ id, nowList, upgradeList }) =>
      advisers.updateAttrList(id, nowList, upgradeList),
    );
    // Goes round `onOwned`, so the roster itself has to deal with an id that it does not hold.
    this.onMsgAfterConfig(M_GENERAL_TRAIN_INFO, ({ id, generalTrainInfo }) =>
      this.roster.updateMasterXiuLianDataMsg(id, generalTrainInfo),
    );
  }

  /** Hears a message about one general, unless the roster lacks it. */
  private onOwned<M extends ReplyMessage & { id: number }>(
    type: ReplyClass<M>,
    handler: (message: M, general: MasterVo) => void,
  ): void {
    // The general is looked up when the message is handled and not when the handler is registered,
    // so it is the roster's present record. `handler.call` keeps `this` for the methods that are
    // passed without binding.
    this.onMsgAfterConfig(type, (message) => {
      const general = this.roster.getMasterVoById(message.id);
      if (general) handler.call(this, message, general);
    });
  }

  /**
   * The reply carries no step number, so the step is counted up here: a nonzero result takes step
   * 0 to 1, and a result of 0 leaves it and the next step's attributes alone. The event goes out
   * in both cases, with the result, and listeners must check it before they celebrate.
   */
  private onStepUp({ result, upgradeList }: M_GENERAL_UPGRADE, general: MasterVo): void {
    if (result.value !== 0) {
      general.stepLvl++;
      general.setNextStepAtt(upgradeList);
    }
    this.dispatcher.emit(EventName.CHANGE_MASTER_STEPUP, { result: result.value, masterId: general.id });
  }

  /**
   * `useNum` replaces the old count and is not added to it. Each attribute gets an event of its
   * own, so a reply that raises two attributes gives two messages, and one with an empty list
   * updates the count silently.
   */
  private onPills({ danAttr, useNum }: M_GENERAL_DAN, general: MasterVo): void {
    general.useNum = useNum.value;
    for (const attVo of toAttList(danAttr)) {
      const gain = HtmlUtil.color(attVo.value, PILL_GAIN_COLOR);
      const line = word('attributeRose', general.colorName, AttConst.getAttrKeyName(attVo.key), gain);
      this.dispatcher.emit(EventName.UPDATE_ATTR_DAN_DATA, { masterId: general.id, message: HtmlUtil.br(line), attVo });
    }
  }

  private onAwaken({ awake, awakeAttrList }: M_GENERAL_AWAKE, general: MasterVo): void {
    general.awakenLv = awake.value;
    general.setNextAwakenAddAtt(awakeAttrList);
    this.roster.emit(MasterManager.UPDATE_AWAKEN, { masterId: general.id });
  }

  /**
   * The gains of the rank just reached are those that the general had stored as its next ones, so
   * they must be read before `setNextOfficerAddAtt` overwrites them. With 3 stored for key 102 and
   * a reply that lists 8, the event carries 3 under the switched key, and 8 waits for the
   * promotion after this.
   */
  private onPromotion({ step, stepExp, officerAttrList }: M_GENERAL_OFFICER, general: MasterVo): void {
    // The reply lists the gains of the rank after this one.
    const gains = general.nextOfficerAttAddList.map(
      ({ key, value }) => new AttVo(AttConst.getSwitchAttrType(key), value),
    );
    general.officerLv = step.value;
    general.officerExp = stepExp;
    general.setNextOfficerAddAtt(officerAttrList);
    this.roster.emit(MasterManager.UPDATE_OFFICER, { masterId: general.id, gains });
  }

  /**
   * Sets the rank as well as the experience, but emits only the experience event, so no promotion
   * panel follows from it.
   */
  private onMerit({ step, stepExp }: M_UPDATE_GENERAL_OFFICER, general: MasterVo): void {
    general.officerLv = step.value;
    general.officerExp = stepExp;
    this.roster.emit(MasterManager.UPDATE_OFFICER_EXP, { masterId: general.id });
  }

  /**
   * The event is emitted even if the general has no fetter with this id; then only the payload
   * tells the new level, and no stored fetter changes.
   */
  private onFetter({ jbId, newLevel }: M_JB_LEVEL_UP, general: MasterVo): void {
    const fetter = general.fetterList.find(({ id }) => id === jbId.value);
    if (fetter) fetter.level = newLevel.value;
    this.roster.emit(MasterManager.UPDATE_FETTER, {
      masterId: general.id,
      fetterId: jbId.value,
      level: newLevel.value,
    });
  }
}
