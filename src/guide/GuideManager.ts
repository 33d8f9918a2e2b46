import { FightManager } from '#battle/FightManager';
import { EventName } from '#core/app/EventName';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_GUIDE_STEP_LIST } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { FunctionOpenConst } from './FunctionOpenConst';
import { firstBattle } from './firstBattle';
import type { GuideConfigVo } from './GuideConfigVo';
import { GuideConst, GuideType } from './GuideConst';

/** How far the player has come in the tutorial: the main steps, the one normal guide and the one special guide. */
export class GuideManager extends Emitter {
  /** The finished steps have arrived. */
  static readonly GUIDE_INIT = eventType('GUIDE_INIT');
  /** A normal guide has started, changed or ended. */
  static readonly NOMAL_GUIDE_CHANGE = eventType('NOMAL_GUIDE_CHANGE');
  /** A mask has gone by its countdown or for a lost control. Unlike `CLOSE_GUIDE`, this leads no guide on. */
  static readonly MASK_GAVE_WAY = eventType('MASK_GAVE_WAY');
  static readonly REQ_GUIDE_NEED_AWARD = eventType<{ id: number }>('REQ_GUIDE_NEED_AWARD');

  /** The last normal guide that ended as finished; 0 for none. */
  finishNomalGuideId = 0;
  /** The sub-step of the running main step or normal guide. */
  guideIndex = 0;
  specialGuideId = 0;
  specialIndex = 0;
  guideType = GuideType.NoGuide;
  /** The country-war tutorial sets it to have the officer rank pointed out. */
  needToGuideJueWei = false;
  /** The retreat's guide sets it, above 0, to have a general's training tab pointed out. */
  ashramRoleGuide = 0;
  /** Tutorials that run by their own script (country war, arena, melee) add their "am I running?" here. */
  readonly scriptedTutorials: (() => boolean)[] = [];
  /** Finished in this run and in no list of the server yet: a report can be lost with the connection. */
  readonly unconfirmedSteps = new Set<number>();

  private savedSteps = new Set<number>();
  private runningGuideId = 0;
  private guides: Map<number, GuideConfigVo> | null = null;
  private guidesByFunId = new Map<number, GuideConfigVo>();

  static getInstance(): GuideManager {
    return singleton(GuideManager);
  }

  /** The running normal guide; 0 for none. Every write is announced, also of the same value. */
  get nomalGuideId(): number {
    return this.runningGuideId;
  }

  set nomalGuideId(id: number) {
    this.runningGuideId = id;
    if (this.guides) this.emit(GuideManager.NOMAL_GUIDE_CHANGE);
  }

  /** Whether the player may leave a locking mask by its countdown. */
  get canLeaveMask(): boolean {
    return !this.needToGuide(GuideConst.GUIDE_INDEX_18) && !this.scriptedTutorials.some((isRunning) => isRunning());
  }

  /** A battle deals with a lost connection by itself. */
  isBattleRunning(): boolean {
    return FightManager.getInstance().isBattleRunning;
  }

  parseConfigData(table: unknown): void {
    const rows = readTable(table, { fun_id: raw.number, award_item: raw.number });
    const guides = [...rows].map(([id, row]) => ({ id, funId: row.fun_id, awardItem: row.award_item }));
    this.guides = new Map(guides.map((guide) => [guide.id, guide]));
    this.guidesByFunId = new Map(guides.map((guide) => [guide.funId, guide]));
  }

  parseGuideStepListMsg(message: M_GUIDE_STEP_LIST): void {
    this.savedSteps = new Set(message.stepList.map((step) => step.value));
    for (const step of this.savedSteps) this.unconfirmedSteps.delete(step);
    this.emit(GuideManager.GUIDE_INIT);
  }

  /** The main step is not finished. */
  needToGuide(step: number): boolean {
    return !this.savedSteps.has(step) && !this.unconfirmedSteps.has(step);
  }

  /** The main step is the one to do now. */
  checkNeedGuide(step: number): boolean {
    return this.needToGuide(step) && (step === GuideConst.GUIDE_INDEX_0 || !this.needToGuide(step - 1));
  }

  /** For the controller; features raise `FINISH_GUIDE`. */
  finishGuide(step: number): void {
    this.unconfirmedSteps.add(step);
  }

  getGuideNomalVo(id: number): GuideConfigVo | undefined {
    return this.guides?.get(id);
  }

  getGuideNoamlVoByFunId(funId: number): GuideConfigVo | undefined {
    return this.guidesByFunId.get(funId);
  }

  /** The function's normal guide runs. Every yes asks for the guide's award, if it has one. */
  checkGuideByFunId(funId: number): boolean {
    const guide = this.getGuideNomalVo(this.nomalGuideId);
    if (guide?.funId !== funId) return false;
    if (guide.awardItem !== 0) this.emit(GuideManager.REQ_GUIDE_NEED_AWARD, { id: guide.id });
    return true;
  }

  /** The function's normal guide was the last to finish, and no other runs: what follows it would take its holes. */
  checkGuideEndByFunId(funId: number): boolean {
    const isFree = this.nomalGuideId === 0 && this.specialGuideId === 0;
    return isFree && this.getGuideNoamlVoByFunId(funId)?.id === this.finishNomalGuideId;
  }

  /** Both the mount's own guide and the end of the expedition's lead the player to a mount. */
  get isGuidingMount(): boolean {
    return (
      this.checkGuideByFunId(FunctionOpenConst.FUNOPEN_HORSE_STRENG) ||
      this.checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_EXPEDITION)
    );
  }

  /** Starts a special guide at its first sub-step; 0 ends the running one. */
  setSpecialGuide(id: number): void {
    this.specialGuideId = id;
    this.specialIndex = 0;
  }

  /** For an award of generals, before its show opens: the closing of that show carries the guide on. */
  startGuideOfAward(masterTids: readonly number[]): void {
    if (masterTids.includes(GuideConst.MASTER_TID_2)) this.setSpecialGuide(GuideConst.GUIDE_ZHAOYUN_UP);
    else if (masterTids.includes(GuideConst.MASTER_TID_7)) this.setSpecialGuide(GuideConst.GUIDE_MACHAO_UP);
  }

  /** Gives up the normal and the special guide. A main step stays due. */
  abandonGuides(): void {
    this.finishNomalGuideId = 0;
    this.guideIndex = 0;
    this.setSpecialGuide(0);
    this.nomalGuideId = 0;
  }

  /** Starts the scripted first battle; without a battle feature the player is told that it is not open. */
  setImitationFightData(): void {
    OpenLinkUtil.openByEvent(EventName.START_DEBUG_FIGHT, firstBattle());
  }
}
