/*
 * Shows the tutorial steps that begin on the open general panel: it selects the general a step is
 * about, finds the control and has GuideUtil point at it. showGuideHandler goes through the steps
 * in a fixed order, and each tests whether it is due. Progress is kept in GuideManager, in
 * guideIndex or, for special guides, in specialIndex. MasterGuideController reads the same
 * counters and takes over at some of the values set here, so a change to an index has to suit both
 * classes.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { log } from '#core/lib/log';
import { type Box, GameTouch } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import {
  ADVISER_OPEN,
  DUP_CRUSADE_OPEN,
  DUP_PASS_STRENG,
  DUP_STEP_OPEN,
  GuideConst,
  HORSE_STRENG,
  HUAXIONG_STEP_1,
  HUAXIONG_STEP_2,
  INDEX_8,
  INDEX_10,
  INDEX_MACHAO_UP,
  INDEX_ZHAOYUN_UP,
  ZHAOYUN_WEAPON,
} from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { PropsEquipSubType } from '#protocol';
import { MasterFunType } from '../../data/MasterFunType';
import { MasterManager } from '../../data/MasterManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { heldExpItemTids } from '../info/expItems';
import type { MasterPanel } from '../MasterPanel';
import { bubble, hasEnded, isMainAt, isSpecialAt, runs } from './guideSteps';

const { MASTER_TID_2, MASTER_TID_5, MASTER_TID_6, MASTER_TID_7, GUIDE_ZHAOYUN_UP, GUIDE_MACHAO_UP } = GuideConst;

/** The tutorial steps that start on the general panel. */
export class MasterPanelGuide {
  private readonly guide = GuideManager.getInstance();
  private readonly bus = GameDispatcher.getInstance();

  constructor(private readonly panel: MasterPanel) {}

  /** Runs whenever the information tab is shown. A later step's hole replaces an earlier one's. */
  showGuideHandler(): void {
    this.showGuide();
    if (runs(Fun.FUNOPEN_AWAKEN)) this.pointAtTab(MASTER_TID_5, MasterFunType.JUEXING);
    if (hasEnded(Fun.FUNOPEN_DUP_HERO)) this.pointAtWeapon();
    this.nomalGuideDan();
    this.nomalGuideAdviser();
    this.nomalGuideXiulian();
    this.nomalGuideStep();
    this.nomalGuideBing();
    this.nomalGuideHorseStreng();
    this.nomalGuideEquipStreng();
    if (runs(Fun.FUNOPEN_MASTER_FETTER)) this.pointAtFetterTab(MASTER_TID_2);
    this.nomalGuideTupo();
    this.nomalGuideStepHuaxiong();
    this.nomalGuideZhaoyunWeapon();
  }

  /**
   * Acts at index_3 alone. If the general cannot step up, the guide passes straight to the one
   * before the fight.
   */
  firstZhaoyunGuideStep(): void {
    if (!isSpecialAt(GUIDE_ZHAOYUN_UP, INDEX_ZHAOYUN_UP.index_3)) return;
    if (!this.guideStepUp(MASTER_TID_2)) this.guide.setSpecialGuide(GuideConst.GUIDE_PRE_FIGHT);
  }

  firstMachaoGuideStep(): void {
    // guideStepUp runs only when the sub-step is due, and a true result ends the method. Otherwise
    // the guide jumps to index_8, where the fetter step begins at once.
    if (!isSpecialAt(GUIDE_MACHAO_UP, INDEX_MACHAO_UP.index_3) || this.guideStepUp(MASTER_TID_7)) return;
    this.guide.specialIndex = INDEX_MACHAO_UP.index_8;
    this.nomalGuideMachaoFetter();
  }

  /**
   * Covers two separate sub-steps: index_8 points at the fetter tab, and index_11 opens the fetter
   * panel and points at another general in the list.
   */
  nomalGuideMachaoFetter(): void {
    if (isSpecialAt(GUIDE_MACHAO_UP, INDEX_MACHAO_UP.index_8)) {
      if (this.pointAtFetterTab(MASTER_TID_7)) this.guide.specialIndex++;
    } else if (isSpecialAt(GUIDE_MACHAO_UP, INDEX_MACHAO_UP.index_11)) {
      this.bus.emit(EventName.OPEN_MASTER_FETTER_PANEL);
      const onTap = () => {
        this.select(MASTER_TID_2);
        // The view is told of the new general after the selection, since the id is read back from
        // the panel. A tab view without this method is left as it is.
        this.panel.tabView?.setMasterTid?.(this.panel.masterId);
      };
      if (this.pointAtCell(MASTER_TID_2, bubble(ArrowDir.RIGHT_UP, 'nextFetter'), onTap)) this.guide.specialIndex++;
    }
  }

  /**
   * The main guides come first: while guide 8 or 10 is needed, the special ones wait, even if the
   * main guide's index is not the one handled here.
   */
  private showGuide(): void {
    if (this.guide.checkNeedGuide(GuideConst.GUIDE_INDEX_8)) {
      if (this.guide.guideIndex === INDEX_8.index_2 && this.pointAtLevelUp()) this.guide.guideIndex++;
    } else if (this.guide.checkNeedGuide(GuideConst.GUIDE_INDEX_10)) {
      const isDue = isMainAt(GuideConst.GUIDE_INDEX_10, INDEX_10.index_1);
      if (isDue && this.pointAtTab(MASTER_TID_6, MasterFunType.JINJIE)) this.guide.guideIndex++;
    } else if (isSpecialAt(GUIDE_ZHAOYUN_UP, INDEX_ZHAOYUN_UP.index_1)) {
      // Without an experience item this sets index_3, so the call below goes on to stepping up in
      // the same pass. With one, specialIndex moves on by one when the button is found, and the
      // call below checks for itself whether index_3 has come.
      this.guideFirstLevel(MASTER_TID_2, INDEX_ZHAOYUN_UP.index_3);
      this.firstZhaoyunGuideStep();
    } else if (isSpecialAt(GUIDE_MACHAO_UP, INDEX_MACHAO_UP.index_1)) {
      this.guideFirstLevel(MASTER_TID_7, INDEX_MACHAO_UP.index_3);
      this.firstMachaoGuideStep();
    }
  }

  /** Without an experience item the guide skips to `stepAfter`. */
  private guideFirstLevel(tid: number, stepAfter: number): void {
    this.select(tid);
    this.bus.emit(EventName.CLOSE_GUIDE);
    if (heldExpItemTids().length === 0) this.guide.specialIndex = stepAfter;
    else if (this.pointAtLevelUp()) this.guide.specialIndex++;
  }

  /** False when the general cannot step up. */
  private guideStepUp(tid: number): boolean {
    const general = MasterManager.getInstance().getOwnedByTid(tid);
    if (!general || !MasterFlagManager.getInstance().canAdvance(general)) return false;
    if (this.pointAtTab(tid, MasterFunType.JINJIE)) this.guide.specialIndex++;
    return true;
  }

  private nomalGuideDan(): void {
    if (!hasEnded(Fun.FUNOPEN_DUP_DAN)) return;
    this.select(MASTER_TID_2);
    // The portrait is made when the tab gets its general.
    this.panel.infoView?.setMasterId(this.panel.masterId);
    this.pointAt(this.panel.infoView?.headView?.pillButton.button, bubble(ArrowDir.LEFT_DOWN, 'takePill'));
  }

  /**
   * The index has moved on before the player taps. The tap's CLOSE_GUIDE then reaches the
   * controller, which points at the adviser grid if it finds the guide at ADVISER_OPEN.index_2.
   */
  private nomalGuideAdviser(): void {
    if (!runs(Fun.FUNOPEN_ADVISER, ADVISER_OPEN.index_1)) return;
    this.select(MASTER_TID_2);
    const onTap = () => this.bus.emit(EventName.CLOSE_GUIDE);
    if (this.pointAtCell(MASTER_TID_2, bubble(ArrowDir.RIGHT_DOWN, 'pickAdviser'), onTap)) this.guide.guideIndex++;
  }

  private nomalGuideXiulian(): void {
    const isFromRetreat = this.guide.ashramRoleGuide !== 0;
    if (!isFromRetreat && !runs(Fun.FUNOPEN_XIULIAN) && !hasEnded(Fun.FUNOPEN_DUP_GENERAL)) return;
    // Coming from the retreat, the general already selected is kept, so no tid is passed.
    this.pointAtTab(isFromRetreat ? undefined : MASTER_TID_2, MasterFunType.XIULIAN);
  }

  private nomalGuideStep(): void {
    if (!runs(Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_7)) return;
    if (this.pointAtTab(MASTER_TID_2, MasterFunType.JINJIE)) this.guide.guideIndex++;
  }

  private nomalGuideBing(): void {
    if (!runs(Fun.FUNOPEN_TROOP_FORMATION)) return;
    const { troopBtn } = this.panel.funTabs;
    // A hidden button counts as missing, so the mask is closed and not laid over an empty place.
    this.pointAt(troopBtn.visible ? troopBtn : undefined, bubble(ArrowDir.RIGHT_UP, 'drillTroops'));
    troopBtn.once(GameTouch.TAP, this.endTroopGuide, this);
  }

  /** No screen behind the button goes on with the guide, and the mask would stay over it. */
  private endTroopGuide(): void {
    // Tested again because the tap may come after this guide has ended, and the event must not go
    // out for another one.
    if (runs(Fun.FUNOPEN_TROOP_FORMATION)) this.bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  /** The controller shows the holes of these sub-steps. */
  private nomalGuideHorseStreng(): void {
    if (!hasEnded(Fun.FUNOPEN_DUP_EXPEDITION) && !runs(Fun.FUNOPEN_HORSE_STRENG, HORSE_STRENG.index_1)) return;
    this.select(MASTER_TID_2);
    const mount = RoleEquipManager.getInstance().getEquipByPos(this.panel.masterId, PropsEquipSubType.HORSE);
    this.guide.guideIndex = mount ? HORSE_STRENG.index_4 : HORSE_STRENG.index_2;
  }

  /** At that one sub-step only: a guide has "just ended" until the next one, and the panel would be pinned to him. */
  private nomalGuideEquipStreng(): void {
    if (hasEnded(Fun.FUNOPEN_DUP_MONEY) && this.guide.guideIndex === DUP_PASS_STRENG.index_1) this.select(MASTER_TID_2);
  }

  private nomalGuideTupo(): void {
    // Either the dungeon's guide or the function's own guide brings the player here, and both go
    // on through guideIndex.
    if (!runs(Fun.FUNOPEN_DUP_STEP, DUP_STEP_OPEN.index_6) && !runs(Fun.FUNOPEN_MASTER_TUPO)) return;
    if (this.pointAtTab(MASTER_TID_2, MasterFunType.TUPO, bubble(ArrowDir.LEFT_DOWN, 'tryBreakThrough')))
      this.guide.guideIndex++;
  }

  private nomalGuideStepHuaxiong(): void {
    const isDue =
      isSpecialAt(GuideConst.GUIDE_HUAXIONG_STEP_1, HUAXIONG_STEP_1.index_1) ||
      isSpecialAt(GuideConst.GUIDE_HUAXIONG_STEP_2, HUAXIONG_STEP_2.index_1);
    // The same tab serves both guides, and specialIndex counts for whichever is current.
    if (isDue && this.pointAtTab(MASTER_TID_5, MasterFunType.JINJIE)) this.guide.specialIndex++;
  }

  /** Sub-step 1 is choosing the general, which the panel does itself. */
  private nomalGuideZhaoyunWeapon(): void {
    const steps = [ZHAOYUN_WEAPON.index_1, ZHAOYUN_WEAPON.index_2];
    if (!steps.some((index) => isSpecialAt(GuideConst.GUIDE_ZHAOYUN_WEAPON, index))) return;
    // Sets the index outright, because the step may start from index_1 or index_2 and both must
    // end at index_3, where the controller points into the pick list.
    if (this.pointAtWeapon()) this.guide.specialIndex = ZHAOYUN_WEAPON.index_3;
  }

  /** A general whom the player lacks leaves the present one selected. */
  private select(tid: number): void {
    const general = MasterManager.getInstance().getOwnedByTid(tid);
    if (general) this.panel.select(general.id);
    else log.warn(`引导后没有对应的武将id：${tid}`);
  }

  /** False, and the mask goes, when there is no such control. */
  private pointAt(control: Box | undefined, options?: GuideOptions): boolean {
    if (control) GuideUtil.pointAt(control, options);
    else this.bus.emit(EventName.CLOSE_GUIDE);
    return control !== undefined;
  }

  /**
   * Without a tid the selection stays as it is. Without options the pointer has an arrow and no
   * words.
   */
  private pointAtTab(tid: number | undefined, type: MasterFunType, options?: GuideOptions): boolean {
    if (tid) this.select(tid);
    return this.pointAt(this.panel.funTabs.getTabBtnByFunType(type), options ?? { arrowDir: ArrowDir.RIGHT });
  }

  private pointAtFetterTab(tid: number): boolean {
    return this.pointAtTab(tid, MasterFunType.FETTER, bubble(ArrowDir.LEFT_DOWN, 'activateFetter'));
  }

  private pointAtLevelUp(): boolean {
    return this.pointAt(this.panel.infoView?.lvlUpButton, { arrowDir: ArrowDir.LEFT });
  }

  /**
   * Leaves the counters alone, since one caller moves specialIndex and the other moves nothing.
   */
  private pointAtWeapon(): boolean {
    this.select(MASTER_TID_2);
    return this.pointAt(this.panel.infoView?.gearSlots.getSlot(PropsEquipSubType.WEAPON));
  }

  /** The list shows only for as long as this hole does. */
  private pointAtCell(tid: number, options: GuideOptions, onTap: () => void): boolean {
    const { list } = this.panel;
    // A general whom the player lacks is looked up by tid instead of id. If that finds no cell
    // either, the list stays hidden and pointAt closes the mask.
    const cell = list.scrollToShow(MasterManager.getInstance().getOwnedByTid(tid)?.id ?? tid);
    const touchCB = () => {
      list.visible = false;
      onTap();
    };
    list.visible = cell !== undefined;
    // touchCB is spread last, so it replaces one given in the options; the action to run on a tap
    // belongs in onTap.
    return this.pointAt(cell, { ...options, touchCB });
  }
}
