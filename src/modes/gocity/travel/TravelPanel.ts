/*
 * Runs the main journey screen on top of OutingPanelBase, which supplies the slots, start button
 * and running display. The manager's state drives most of what is seen: the marching figures, the
 * award button and the picture for a finished journey. Tapping start opens the choice of time
 * instead of departing, and the awards and log open through bus events. The guide also reaches
 * this screen over the bus, asking it to point at its own slots and buttons.
 */
import { PreFightTravelManager } from '#battle/prebattle/kinds/outings/PreFightTravelManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { stage } from '#engine';
import { GuideUtil } from '#guide/GuideUtil';
import { MoneyType, OutingState, PRIVILEGE_TYPE } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { TravelModelView } from '../march/TravelModelView';
import { type OutingLook, OutingPanelBase } from '../outing/OutingPanelBase';
import { TravelManager } from '../TravelManager';
import { ownWord, word } from './travelTexts';

const NO_PICTURE = -1;
/**
 * Shared by the start button and the award button, which takes this place once the journey is
 * over.
 */
const START = { x: 1084, y: 562 };
/** While the generals are away, the awards can be looked at from a little higher up. */
const AWARD_RISE = 40;
const SHADE_TOP = 478;

const bus = () => GameDispatcher.getInstance();

/** The journey screen: who goes, for how long and what it brings, before the generals on their march. */
export class TravelPanel extends OutingPanelBase {
  private march: TravelModelView;
  /** Under the slots and buttons. */
  private shade: Image;
  private expLine: Label;
  private activityLine: Label;
  private privilegeMark: Image;
  private timeLabel: Label;
  private awardButton: SimpleButton;
  private overPicture: Image;

  constructor() {
    super('travel', [MoneyType.GOLD_COIN], NO_PICTURE);
  }

  protected get manager(): TravelManager {
    return TravelManager.getInstance();
  }

  /**
   * The same instance that TravelController reads when it sends a plan, so the generals picked
   * here are the ones that travel.
   */
  protected get selection(): PreFightTravelManager {
    return PreFightTravelManager.getInstance();
  }

  protected get look(): OutingLook {
    return {
      startButton: 'travel_json.startBtn_png',
      startAt: START,
      slotsAt: { x: 30, y: 504 },
      runAt: { x: 730, y: 510 },
      help: ownWord('rules'),
    };
  }

  /**
   * While an activity raises the experience, the price is shown in green with the activity's
   * wording; otherwise the base class words it.
   */
  protected override get priceText(): string {
    const { goldCost, actExpEffect } = this.manager;
    return actExpEffect > 0 ? HtmlUtil.green(goldCost + word('activityPrice')) : super.priceText;
  }

  protected override configUI(): void {
    // The march and the shade are added before the base builds its parts, so that slots and
    // buttons lie on top of them. Moving super.configUI up would let the landscape cover them.
    this.march = this.add(new TravelModelView(), { inLayout: false });
    this.shade = this.add(new Image('travel_json.bottomBg_png'), { y: SHADE_TOP, inLayout: false });
    super.configUI();
    this.add(new Image('travel_json.expBg_png'), { x: 752, y: 14 });
    this.expLine = this.add(new Label(), { x: 816, y: 28, size: 22 });
    this.activityLine = this.add(new Label(), { x: 816, y: 64, size: 20, textColor: ColorUtil.GREEN_NUM });
    this.privilegeMark = this.add(new Image('travel_json.privilege_png'), { x: 20, y: 122, visible: false });
    this.timeLabel = this.runGroup.add(new Label(), { y: 6, size: 22 });
    this.overPicture = this.add(new Image('travel_json.overFont_png'), { horizontalCenter: 0, y: 180 });
    this.awardButton = this.add(new SimpleButton('travel_json.awardBtn_png'), START);
    this.onTap(this.awardButton, () => bus().emit(EventName.OPEN_TRAVEL_AWARD_PANEL));
    const logButton = this.add(new SimpleButton('travel_json.logBtn_png'), { x: 1184, y: 124 });
    this.onTap(logButton, () => bus().emit(EventName.OPEN_TRAVEL_LOG_PANEL));
  }

  protected override active(): void {
    super.active();
    this.updateModel();
    this.listenBus(EventName.GUIDE_FIRST_MASTER_GRID, () => this.pointAtFirstSlot(word('pickFirst')));
    // TravelGuide emits this and the award event below when it reaches those steps; the buttons
    // stay private to the screen.
    this.listenBus(EventName.GUIDE_TAP_START, () => GuideUtil.pointAt(this.startButton));
    this.listenBus(EventName.GUIDE_TAP_AWARD, () => GuideUtil.pointAt(this.awardButton));
  }

  /** The land reaches under the strip, and to the edges of a larger stage. */
  protected override onResizeHandler(): void {
    super.onResizeHandler();
    // Children are placed relative to the panel, so its own offset is taken back to reach the
    // stage's edge: a panel at x 60 puts the march at -60.
    const [x, width] = [-this.x, stage.width];
    this.march.set({ x, y: -this.y, width, height: stage.height });
    // The shade starts at 478 inside the panel and must end at the stage's bottom. With a stage
    // 800 high and the panel at y 40, that leaves 800 - 40 - 478 = 282.
    this.shade.set({ x, width, height: stage.height - this.y - SHADE_TOP });
  }

  protected override updateData(): void {
    super.updateData();
    const { state, travelTime, todayExp, actExpEffect, awardNum } = this.manager;
    const time = HtmlUtil.green(TimeUtil.getMinsTimeStrBySeconds(travelTime));
    const exp = HtmlUtil.color(MoneyUtil.formatMoney(todayExp, true), ColorUtil.ORANGE_STR);
    this.expLine.htmlText = word('expOfJourney', time) + exp;
    // The effect is in hundredths of a per cent, so 2000 shows 20%; without an activity the line
    // is emptied.
    this.activityLine.text = actExpEffect > 0 ? `${word('activityBonus')}${actExpEffect / 100}%` : '';
    const isOver = state === OutingState.FINISHED;
    this.overPicture.visible = isOver;
    // Hidden while no journey exists. During one it sits at 562 - 40 = 522, and at 562 once the
    // journey is finished.
    this.awardButton.set({ visible: state !== OutingState.NONE, y: isOver ? START.y : START.y - AWARD_RISE });
    // The count appears only on a finished journey with awards. In other cases the bubble is
    // removed, so an old number doesn't linger after collecting.
    if (isOver && awardNum > 0) this.awardButton.addBubble(0, 0, awardNum);
    else this.awardButton.removeBubble();
  }

  protected override onChangeState(): void {
    this.updateModel();
  }

  /**
   * The march is refreshed as well, because it depicts the generals and the choice has just
   * changed.
   */
  protected override onChosen(): void {
    super.onChosen();
    this.updateModel();
  }

  protected override bonusText(camp: string, bonus: string): string {
    return word('campBonus', camp, bonus);
  }

  protected override updatePrivilege(): void {
    this.privilegeMark.visible = PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.MASTER);
  }

  /**
   * Nothing is sent yet: the time window makes the actual request once the player confirms a
   * length.
   */
  protected override depart(): void {
    bus().emit(EventName.OPEN_TRAVEL_TIME_PANEL);
  }

  protected override drawTime(secondsLeft: number): void {
    this.timeLabel.text = word('timeLeft') + TimeUtil.seconds2Common(secondsLeft);
  }

  /**
   * Matches the march to the state: RUNNING starts it, NONE makes it ready, and whatever remains,
   * FINISHED included, shows the end.
   */
  private updateModel(): void {
    const { state } = this.manager;
    if (state === OutingState.RUNNING) this.march.start();
    else if (state === OutingState.NONE) this.march.ready();
    else this.march.end();
  }
}
