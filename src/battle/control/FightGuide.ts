import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Box, Listener } from '#engine';
import { GuideConst, INDEX_2, INDEX_5, INDEX_7, INDEX_9, INDEX_12, INDEX_15, INDEX_17 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { StoryConst } from '#guide/story/StoryConst';
import { MasterType, PrepFightBattleConst } from '#protocol';
import { AttConst } from '../AttConst';
import { FightManager } from '../FightManager';
import { FightType } from '../FightType';
import { LivethingVo } from '../field/LivethingVo';
import { RATE } from '../RATE';
import { SceneManager } from '../SceneManager';
import { SkillUtil } from '../SkillUtil';
import { FightUI } from '../screens/hud/FightUI';
import { HudControl, OrderControl } from '../screens/hud/HudControl';
import { CDManager } from './CDManager';
import { word } from './controlTexts';
import { FightStops } from './FightStops';
import { tutorialSteps } from './tutorialSteps';

/** The share of his hit points at which the general of the scripted battle counts as wounded. */
const WOUNDED = 0.7;
/** The `state` of the events that lock or show a button. */
const [CLOSED, OPEN] = [0, 1];

const guide = () => GuideManager.getInstance();
const isAt = (step: number, subStep: number) => guide().checkNeedGuide(step) && guide().guideIndex === subStep;

/** The tutorial inside a fight: it holds the fight at fixed moments, points at a button or plays a story. */
export class FightGuide {
  private readonly bus = GameDispatcher.getInstance();
  private readonly fight = FightManager.getInstance();
  private readonly scene = SceneManager.getInstance();
  private readonly stops = new FightStops();
  private woundWatch: Listener | undefined;

  /** At a battle's first round. The controller ends these listeners when the battle is closed. */
  listen(): Listener[] {
    return [
      CDManager.getInstance().addEventListener(CDManager.CD_FINISH, this.onSkillCdFinishHandler, this),
      this.scene.addEventListener(SceneManager.SOLDIER_NUM_CHANGE, this.updataAttSoldierCount, this),
    ];
  }

  /** The fight has started. */
  showGuide(): void {
    if (tutorialSteps.isScripted) {
      const general = this.scene.attackerMaster;
      this.woundWatch = general?.addEventListener(LivethingVo.HP_CHANGE, this.onGuideHpChangeHandler, this);
    } else if (this.takesOrders) this.teachOrder();
  }

  /** After `showGuide`: each of the two buttons that a city opens is shown in the next. */
  guideNomal(): void {
    if (!this.takesOrders || this.stops.isHolding) return;
    if (this.isFirstFightAfter(GuideConst.CITY_ID_AUTO_FIGHT)) this.showAutoFightGuide();
    else if (this.isFirstFightAfter(GuideConst.CITY_ID_SPEED) && this.scene.originalRate === RATE.X1) {
      this.showSpeedGuide();
    }
  }

  /** The player has given an order, or tapped a skill, the speed or auto-fight. */
  closeGuide(): void {
    const { isGuideCity, isGuideGo } = CityMapManager.getInstance();
    if (this.stops.isHolding) this.stops.release();
    else if (tutorialSteps.isInOpening || isGuideCity || isGuideGo) this.bus.emit(EventName.CLOSE_GUIDE);
  }

  /** A general has begun to fall. The story praises the player, so it is not told over his own. */
  onMasterDead(isAttacker: boolean): void {
    if (!isAttacker && isAt(GuideConst.GUIDE_INDEX_7, INDEX_7.index_10)) this.stops.tell(StoryConst.STORY_INDEX_14);
  }

  /** The fight is over, in whatever way: no arrow or story of it stays. */
  reset(): void {
    this.woundWatch?.cancel();
    this.stops.release();
  }

  /** An arrow at a button that refuses the tap would hold the fight for ever. */
  private get takesOrders(): boolean {
    const { isFighting, isAttackerAuto, cityType } = this.fight;
    return isFighting && !isAttackerAuto && cityType !== PrepFightBattleConst.BATTLE_TYPE_ARENA;
  }

  private isFirstFightAfter(passedCityId: number): boolean {
    const { fightType, cityType, cityId, round } = this.fight;
    if (fightType !== FightType.PVE || cityType !== PrepFightBattleConst.BATTLE_TYPE_NOMAL) return false;
    return round === 1 && cityId === CityMapManager.getInstance().getCityMapBaseVoById(passedCityId)?.nextId;
  }

  private teachOrder(): void {
    const isLastAttack = guide().checkNeedGuide(GuideConst.GUIDE_INDEX_17) && guide().guideIndex >= INDEX_17.index_4;
    if (isAt(GuideConst.GUIDE_INDEX_2, INDEX_2.index_5)) {
      // All order buttons are still locked.
      this.bus.emit(EventName.FIGHT_ORDER_SOLDIER_GO);
      guide().guideIndex++;
    } else if (isAt(GuideConst.GUIDE_INDEX_5, INDEX_5.index_5)) {
      this.openOrder(OrderControl.ALL, 'fightUI_json.btn3_1_png', word('allGoOpened'));
    } else if (isAt(GuideConst.GUIDE_INDEX_7, INDEX_7.index_8)) {
      this.openOrder(OrderControl.SOLDIER, 'fightUI_json.btn2_1_png', word('soldiersGoOpened'));
    } else if (isAt(GuideConst.GUIDE_INDEX_12, INDEX_12.index_6)) {
      this.showAllGoGuide();
      this.scene.rate = RATE.X3;
    } else if (
      isAt(GuideConst.GUIDE_INDEX_9, INDEX_9.index_5) ||
      isAt(GuideConst.GUIDE_INDEX_15, INDEX_15.index_4) ||
      isLastAttack
    ) {
      this.showAllGoGuide();
    }
  }

  private openOrder(order: OrderControl, icon: string, text: string): void {
    this.bus.emit(EventName.SHOW_HIDE_FIGHT_OPERAT_BTN, { type: order, state: CLOSED });
    this.stops.present(icon, order, FightUI.getInstance().getOrderButton(order), text, () =>
      this.showAllGoGuide(order),
    );
  }

  /** A warrior leads his men; any other general sends them ahead, while he has some. */
  private get fittingOrder(): OrderControl {
    const row = this.fight.configDataProxy.getMasterConfigVo(this.scene.attackerMaster?.tid ?? 0);
    const staysBehind = row?.masterType !== MasterType.FORCE && this.scene.realAttackerSoldierNum > 0;
    return staysBehind ? OrderControl.SOLDIER : OrderControl.ALL;
  }

  private showAllGoGuide(order = this.fittingOrder): void {
    this.bus.emit(EventName.SHOW_HIDE_FIGHT_OPERAT_BTN, { type: order, state: OPEN });
    this.stops.pointAt(FightUI.getInstance().getOrderButton(order), { arrowDir: ArrowDir.UP });
  }

  private showSkillGuide(index: number, arrowDir = ArrowDir.DOWN, showMsg?: string): void {
    this.bus.emit(EventName.SHOW_HIDE_FIGHT_SKILL_ITEM);
    this.stops.pointAt(FightUI.getInstance().getSkillButton(index), { arrowDir, showMsg });
  }

  private showSpeedGuide(): void {
    this.showTool(HudControl.SPEED, FightUI.getInstance().speedButton);
  }

  private showAutoFightGuide(): void {
    this.showTool(HudControl.AUTO_FIGHT, FightUI.getInstance().autoButton);
  }

  private showTool(type: HudControl, button: Box): void {
    this.bus.emit(EventName.SHOW_HIDE_SPEED_BTN, { type, state: OPEN });
    this.stops.pointAt(button, { arrowDir: ArrowDir.UP });
  }

  /** Which button has the skill; -1 for none, and when anything but the cooldown would refuse a tap on it. */
  private usableButtonOf(skillId: number): number {
    const general = this.scene.attackerMaster;
    if (!general || !this.takesOrders || general.getAtt(AttConst.STATE_CAN_NOT_USE_SKILL) !== 0) return -1;
    return general.skillList
      .filter(({ id }) => !SkillUtil.isDefaultSkill(id))
      .findIndex(({ id, hasStudyLv, costValue }) => id === skillId && hasStudyLv > 0 && general.mp >= costValue);
  }

  private onSkillCdFinishHandler({ data }: { data: { isAttacker: boolean; id: number } }): void {
    if (!data.isAttacker) return;
    if (isAt(GuideConst.GUIDE_INDEX_2, INDEX_2.index_6) && this.usableButtonOf(data.id) === 0) {
      this.showSkillGuide(0, ArrowDir.RIGHT_UP, word('tapSkill'));
    } else if (data.id === GuideConst.SKILL_ID_1) this.teachRefill();
  }

  private updataAttSoldierCount(): void {
    if (!CDManager.getInstance().isCDing(true, GuideConst.SKILL_ID_1)) this.teachRefill();
  }

  /** The skill that brings new soldiers is ready: is the army short of some? */
  private teachRefill(): void {
    if (!isAt(GuideConst.GUIDE_INDEX_7, INDEX_7.index_9) || this.stops.isHolding) return;
    const { attackerSoldierNum, attackerMaster } = this.scene;
    const button = this.usableButtonOf(GuideConst.SKILL_ID_1);
    if (button < 0 || attackerSoldierNum >= (attackerMaster?.getAtt(AttConst.ATTR_ARMY_MAX) ?? 0)) return;
    this.stops.tell(StoryConst.STORY_INDEX_13, () => {
      // The blow that felled the soldier may have gone on to stun the general.
      if (this.usableButtonOf(GuideConst.SKILL_ID_1) >= 0) this.showSkillGuide(button);
    });
  }

  private onGuideHpChangeHandler(): void {
    const general = this.scene.attackerMaster;
    if (!general || general.hp / general.hpMax > WOUNDED) return;
    this.woundWatch?.cancel();
    if (general.hp > 0) this.stops.tell(StoryConst.STORY_INDEX_7);
  }
}
