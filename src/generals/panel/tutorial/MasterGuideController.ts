/*
 * Decides which tutorial step is due around the general panel and shows it, either at the general
 * icon or at a control of an open panel. Dispatcher events, a protocol message and equipment
 * updates lead to handlers that compare the guide's counters with the steps they serve. The
 * counters, guideIndex and specialIndex, live in GuideManager and are shared with
 * MasterPanelGuide, which shows the steps that start on the panel. A counter moves on when its
 * step is shown, so the same check fails next time and the step is not repeated.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { type Box, Clock, clock } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import {
  ADVISER_OPEN,
  DUP_CRUSADE_OPEN,
  DUP_PASS_STRENG,
  DUP_STEP_OPEN,
  GuideConst,
  HORSE_STRENG,
  HUAXIONG_EQUIP,
  INDEX_8,
  INDEX_10,
  ZHAOYUN_WEAPON,
} from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { type GuideOptions, GuideUtil } from '#guide/GuideUtil';
import { BagManager } from '#items/BagManager';
import { M_FIRST_ZHAOYUN_EQUIP, PropsEquipSubType, PropsType } from '#protocol';
import { SubMasterConst } from '#subgenerals/roster/SubMasterConst';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { MasterManager } from '../../data/MasterManager';
import { MasterEquipSubView } from '../equip/MasterEquipSubView';
import { MasterPanel } from '../MasterPanel';
import { type Word, word } from './bubbleTexts';
import { bubble, hasEnded, isMainAt, isSpecialAt, runs } from './guideSteps';

const { HORSE } = PropsEquipSubType;
/** Main step 8 follows it. */
const LEVELLING_STORY = 4;
const MOUNT_HOLE = { width: 122, height: 122 };

/**
 * True at sub-step 0 of either guide. Showing the step raises specialIndex, which ends the wait.
 */
const isStepUpWaiting = () =>
  [GuideConst.GUIDE_HUAXIONG_STEP_1, GuideConst.GUIDE_HUAXIONG_STEP_2].some((id) => isSpecialAt(id, 0));

/** A dungeon's guide goes on at the general icon once its battle is over. */
const isDungeonWaiting = () =>
  runs(Fun.FUNOPEN_DUP_STEP, DUP_STEP_OPEN.index_5) || runs(Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_6);

/** The tutorial steps that lead to the general panel, and from it into the pick list. */
export class MasterGuideController extends Controller {
  private readonly guide = GuideManager.getInstance();

  static getInstance(): MasterGuideController {
    return singleton(MasterGuideController);
  }

  /** The first step that applies. Main steps pass over the choice of a general, which the panel makes itself. */
  showGuide(): void {
    if (isMainAt(GuideConst.GUIDE_INDEX_8, INDEX_8.index_0)) this.showMasterIconGuide(INDEX_8.index_2);
    else if (isMainAt(GuideConst.GUIDE_INDEX_10, INDEX_10.index_0)) this.showMasterIconGuide(INDEX_10.index_1);
    else if (hasEnded(Fun.FUNOPEN_DUP_MONEY)) this.guideWornItem();
    else if (this.guide.isGuidingMount) this.guideMount();
    else if (isSpecialAt(GuideConst.GUIDE_ZHAOYUN_UP, 0)) this.guideNewGeneral('trainNewGeneral');
    else if (isSpecialAt(GuideConst.GUIDE_MACHAO_UP, 0)) this.guideNewGeneral('seeNewGeneral');
    // Stands outside the chain above, so it is tried even when one of those steps applied.
    this.nomalGuideHuaxiongEquip();
  }

  /** The pick list has just opened. */
  guidePickList(): void {
    this.showGuide();
    if (hasEnded(Fun.FUNOPEN_DUP_HERO)) this.pointAt(this.pickList?.firstButton);
    this.nomalGuideZhaoyunWeapon();
  }

  protected override listNotification(): void {
    this.on(EventName.CLOSE_GUIDE, ({ data }) => this.onCloseGuideHandler(data));
    this.on(EventName.CLOSE_STORY, ({ data }) => {
      if (data === LEVELLING_STORY) this.showGuide();
      this.nomalGuideStep();
    });
    // The two calls serve different sub-steps: showGuide acts at sub-step 0 and leads to the icon,
    // while the panel's own guide acts at index_3.
    this.on(EventName.GUIDE_FIRST_GET_ZHAOYUN, () => {
      this.showGuide();
      this.panel?.guide.firstZhaoyunGuideStep();
    });
    this.on(EventName.GUIDE_FIRST_GET_MACHAO, () => {
      this.showGuide();
      this.panel?.guide.firstMachaoGuideStep();
    });
    this.guide.addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.nomalGuideStep, this);
    this.watchScreen();
    RoleEquipManager.getInstance().addEventListener(RoleEquipManager.EQUIP_UPDATE, this.onWornChange, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_FIRST_ZHAOYUN_EQUIP, () => {
      // Set before the call below, which does nothing unless this special guide is the current
      // one.
      this.guide.setSpecialGuide(GuideConst.GUIDE_ZHAOYUN_WEAPON);
      this.nomalGuideZhaoyunWeapon();
    });
  }

  /**
   * Undefined while the panel is closed, so steps that need one of its controls find none.
   */
  private get panel(): MasterPanel | undefined {
    return PopPanelManager.getInstance().openPanels.find((panel) => panel instanceof MasterPanel);
  }

  private get pickList(): MasterEquipSubView | undefined {
    return PopPanelManager.getInstance().openPanels.find((panel) => panel instanceof MasterEquipSubView);
  }

  /**
   * An emit without a step, such as the one in showMasterIconGuide, passes by the first branch and
   * so does not start the main steps over again. For the mount, onWornChange emits CLOSE_GUIDE at
   * index_4, and showGuide then gets to guideMount, which points at the slot.
   */
  private onCloseGuideHandler(step: number | undefined): void {
    if (step === GuideConst.GUIDE_INDEX_8 || step === GuideConst.GUIDE_INDEX_10) this.showGuide();
    else if (this.guide.isGuidingMount) {
      if (this.guide.guideIndex === HORSE_STRENG.index_4) this.showGuide();
    } else if (runs(Fun.FUNOPEN_ADVISER, ADVISER_OPEN.index_2)) {
      this.showFightGuide(this.panel?.infoView?.adviserGrid, bubble(ArrowDir.LEFT_UP, 'adviserSkill'));
    }
  }

  /** Pointing at the slot any earlier would open the pick list again, under a mask that waits for the mount's card. */
  private onWornChange(): void {
    if (!this.panel || !this.guide.isGuidingMount || this.guide.guideIndex !== HORSE_STRENG.index_4) return;
    const mount = RoleEquipManager.getInstance().getEquipByPos(this.panel.masterId, HORSE);
    if (mount) this.dispatcher.emit(EventName.CLOSE_GUIDE);
  }

  /**
   * Only the special step checks here for a free screen and for no other guide running; for the
   * dungeon steps lookAtScreen checks the screen before it calls.
   */
  private nomalGuideStep(): void {
    if (runs(Fun.FUNOPEN_DUP_STEP, DUP_STEP_OPEN.index_5)) this.showNomalGuideIcon('goBreakThrough', 'guideIndex');
    else if (runs(Fun.FUNOPEN_DUP_CRUSADE, DUP_CRUSADE_OPEN.index_6))
      this.showNomalGuideIcon('goAdvance', 'guideIndex');
    else if (isStepUpWaiting() && this.guide.nomalGuideId === 0 && GuideUtil.isScreenFree) {
      this.showNomalGuideIcon('canAdvance', 'specialIndex');
    }
  }

  /** After each of these a step may have come due, or the screen have become free for it. */
  private watchScreen(): void {
    this.guide.addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.lookNextFrame, this);
    this.on(EventName.UPDATE_CITY_MAP, this.lookNextFrame);
    this.on(EventName.FIGHT_RESULT_OVER, this.lookNextFrame);
    this.on(EventName.CLOSE_LEVEL_UP_PANEL, this.lookNextFrame);
    this.on(EventName.CLOSE_STORY, this.lookNextFrame);
    this.on(EventName.EXPE_OPEN_SHOW_OVER, this.lookNextFrame);
    this.on(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN, this.lookNextFrame);
  }

  /** Not at once: another listener of the same event may start the next story or show. */
  private lookNextFrame(): void {
    clock.once(Clock.FRAME, this.lookAtScreen, this);
  }

  /** The steps that follow a battle begin at the general icon, as soon as nothing else holds the screen. */
  private lookAtScreen(): void {
    // Comes before the check for waiting steps: a step shown here has moved its counter and no
    // longer counts as waiting, so the timer is removed. If the screen is taken, the step still
    // waits and the timer looks again.
    if (GuideUtil.isScreenFree) this.nomalGuideStep();
    // Whatever holds the screen may go without a word.
    if (isStepUpWaiting() || isDungeonWaiting()) Timer.add(1, 0, this, this.lookAtScreen);
    else Timer.remove(this, this.lookAtScreen);
  }

  /**
   * Handles the two ends of this guide, the icon at index_0 and the pick list at index_3.
   * MasterPanelGuide does the sub-steps between and sets index_3 itself. The index stays put when
   * the list has no button to point at.
   */
  private nomalGuideZhaoyunWeapon(): void {
    const isAt = (index: number) => isSpecialAt(GuideConst.GUIDE_ZHAOYUN_WEAPON, index);
    if (isAt(ZHAOYUN_WEAPON.index_0)) this.showNomalGuideIcon('equipWeapon', 'specialIndex');
    else if (isAt(ZHAOYUN_WEAPON.index_3) && this.pointAt(this.pickList?.firstButton)) this.guide.specialIndex++;
  }

  /** Leads to the card of a worn item, which takes the guide on to the forge. */
  private nomalGuideHuaxiongEquip(): void {
    if (!this.panel || !isSpecialAt(GuideConst.GUIDE_HUAXIONG_EQUIP, HUAXIONG_EQUIP.index_9)) return;
    // A general who wears nothing gives undefined here, which slotAt's default turns into slot 0.
    if (this.pointAt(this.slotAt(firstWornPos(this.panel.masterId)))) this.guide.specialIndex++;
  }

  private guideNewGeneral(text: Word): void {
    // The step starts at the general icon, so open panels are closed before it is shown.
    PopPanelManager.getInstance().closeAll();
    this.showNomalGuideIcon(text, 'specialIndex');
  }

  private guideWornItem(): void {
    const general = MasterManager.getInstance().getOwnedByTid(GuideConst.MASTER_TID_2);
    // What he wears is only known with his full record.
    if (general?.isPreData) return;
    const pos = firstWornPos(general?.id ?? 0);
    // Compared with undefined, not tested for truth, because 0 is a position too. With nothing
    // worn there is no slot to point at, so SEND_NOMAL_GUIDE_ID goes out instead.
    if (pos === undefined) this.dispatcher.emit(EventName.SEND_NOMAL_GUIDE_ID);
    else if (this.guide.guideIndex === DUP_PASS_STRENG.index_1) this.showFightGuide(this.slotAt(pos));
  }

  /**
   * Three sub-steps in falling order: index_2 points at the empty slot, index_3 at the first
   * button of the pick list, index_4 at the slot with the mount in it. MasterPanelGuide sets the
   * starting index, index_4 for a general who already has a mount and index_2 otherwise.
   */
  private guideMount(): void {
    const slot = this.slotAt(HORSE);
    // True when the mount steps run without the mount function's own guide, as they do after the
    // expedition dungeon.
    const isFollowUp = !runs(Fun.FUNOPEN_HORSE_STRENG);
    const atSlot = (text: Word) => ({ ...bubble(ArrowDir.LEFT_UP, text), size: MOUNT_HOLE });
    const { guideIndex } = this.guide;
    if (guideIndex === HORSE_STRENG.index_4) this.showFightGuide(slot, atSlot('tapMount'));
    else if (guideIndex === HORSE_STRENG.index_3) {
      const mustTakeOver =
        isFollowUp && BagManager.getInstance().getPropListByType(PropsType.EQUIP, HORSE).length === 0;
      // Switches the page before firstButton is read below, so that the pointer lands on a mount
      // that is already worn. This happens when the bag holds none.
      if (mustTakeOver) this.pickList?.showViewByPage(SubMasterConst.PAGE_HAS_LOAD);
      this.showFightGuide(
        this.pickList?.firstButton,
        bubble(ArrowDir.RIGHT_DOWN, mustTakeOver ? 'takeMountOver' : 'giveMount'),
      );
    } else if (guideIndex === HORSE_STRENG.index_2) {
      // In the follow-up with this list empty there is no mount to lead to. The slot is then
      // pointed at through pointAt, which leaves guideIndex alone, and a tap ends in giveUpMount.
      const hasRider = RoleEquipManager.getInstance().getEquipListBySubType(HORSE).length > 0;
      if (hasRider || !isFollowUp) this.showFightGuide(slot, atSlot('hasNoMount'));
      else
        this.pointAt(slot, {
          ...atSlot('hasNoMount'),
          size: { width: 90, height: 90 },
          touchCB: () => this.giveUpMount(),
        });
    }
  }

  private giveUpMount(): void {
    Message.show(word('findMount'));
    this.dispatcher.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  private slotAt(pos = 0): Box | undefined {
    return this.panel?.infoView?.gearSlots.getSlot(pos);
  }

  /** False when the control is not there. An empty pick list ends the guide, which would come back for ever. */
  private pointAt(control: Box | undefined, options?: GuideOptions): boolean {
    if (control) GuideUtil.pointAt(control, options);
    else if (this.pickList) {
      // Abandoned before the emit, because this class also listens to CLOSE_GUIDE and could
      // otherwise start the step again.
      this.guide.abandonGuides();
      this.dispatcher.emit(EventName.CLOSE_GUIDE);
    }
    return control !== undefined;
  }

  /**
   * Moves guideIndex only if the control was there; otherwise the step stays due and can be tried
   * again.
   */
  private showFightGuide(control: Box | undefined, options?: GuideOptions): void {
    if (this.pointAt(control, options)) this.guide.guideIndex++;
  }

  /**
   * Sets the index outright, since the next sub-step need not be the following one: guide 8 goes
   * from index_0 to index_2. It is set before the icon event, so listeners find the new value.
   */
  private showMasterIconGuide(nextIndex: number): void {
    this.dispatcher.emit(EventName.CLOSE_GUIDE);
    this.guide.guideIndex = nextIndex;
    this.dispatcher.emit(EventName.GUIDE_TO_ROLE_ICON);
  }

  /**
   * The counter moves whether or not the icon gets pointed at, unlike in showFightGuide.
   */
  private showNomalGuideIcon(text: Word, counter: 'guideIndex' | 'specialIndex'): void {
    this.dispatcher.emit(EventName.GUIDE_TO_ROLE_ICON, { showMsg: word(text) });
    this.guide[counter]++;
  }
}

/**
 * The position of the first item in the manager's order, or undefined when the general wears
 * nothing.
 */
function firstWornPos(masterId: number): number | undefined {
  return RoleEquipManager.getInstance().getEquipByRoleId(masterId).at(0)?.pos;
}
