/*
 * Draws a retreat on top of OutingPanelBase, whose hooks for layout, slots, time and departure are
 * filled in here. State is read from AshramManager, and starting or cancelling goes back to it as
 * emitted requests. updateData passes the reached checkpoint to the points, while drawTime moves
 * the bar and asks the manager for fresh points when the time crosses a checkpoint. While active,
 * the panel also answers the guide's bus events and keeps the banner in step with the privilege
 * and the ranked activities.
 */
import { AshramActUtil } from '#activities/ranked/ashram/AshramActUtil';
import { RankedActBaseManager } from '#activities/ranked/RankedActBaseManager';
import { PreFightAshramManager } from '#battle/prebattle/kinds/outings/PreFightAshramManager';
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { Box, Row } from '#engine';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { MoneyType, OutingState, PRIVILEGE_TYPE } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { AshramManager } from '../AshramManager';
import { type OutingLook, OutingPanelBase } from '../outing/OutingPanelBase';
import { AshramPointItem } from './AshramPointItem';
import { ownWord, word } from './ashramTexts';

const GROUND = 3;
const BAR = { x: 280, y: 446, width: 720 };
/** Along the bar. */
const POINT_PLACES = [90, 180, 360, 720];
const LINE_HEIGHT = 30;
/**
 * Indexed by the number of notes shown, so it needs entries for 0, 1 and 2. The step from 45 to 75
 * equals LINE_HEIGHT.
 */
const BAND_HEIGHTS = [0, 45, 75];
const FLASHES = 3;

/** The retreat screen: who trains, the four checkpoints, and what they give. */
export class AshramPanel extends OutingPanelBase {
  private points: AshramPointItem[];
  private bar: UIProgressBar;
  private pointsGroup: Box;
  private pointsLabel: Label;
  private banner: Box;
  private bannerBand: Image;
  private privilegeNote: Image;
  private activityNote: Image;
  /** The checkpoints that are shown as reached. */
  private reached: number;

  constructor() {
    super('ashram', [MoneyType.GOLD_COIN, MoneyType.ASHRAM], GROUND);
  }

  protected get manager(): AshramManager {
    return AshramManager.getInstance();
  }

  protected get selection(): PreFightAshramManager {
    return PreFightAshramManager.getInstance();
  }

  protected get look(): OutingLook {
    return {
      startButton: 'ashram_json.startBtn_png',
      startAt: { x: 555, y: 560 },
      slotsAt: { x: 333, y: 228 },
      runAt: { x: 660, y: 510 },
      help: ownWord('rules'),
    };
  }

  /**
   * True while the guide still has to run, the same condition under which onCancelTap refuses to
   * cancel.
   */
  protected override get finishesFreely(): boolean {
    return this.manager.needToGuide > 0;
  }

  protected override configUI(): void {
    // The scene goes in ahead of the base's own parts, so that it lies beneath them.
    this.add(new Image('ashram_json.scene_png'), { x: 140, y: 150 });
    super.configUI();
    this.reached = 0;
    this.addPoints();
    this.addBar();
    this.addBanner();
    const cancelButton = this.runGroup.add(new SimpleButton('ashram_json.cancelBtn_png'), { x: -200, y: 82 });
    this.onTap(cancelButton, this.onCancelTap);
  }

  protected override active(): void {
    super.active();
    // Drawn once by hand, since the listeners below report only later changes.
    this.onUpdateBannerHandler();
    for (const activity of AshramActUtil.managers) {
      this.listen(activity, RankedActBaseManager.ACTIVITY_UPDATE, this.onUpdateBannerHandler);
    }
    this.listenBus(EventName.GUIDE_ASHRAM_FIRST_MASTER_GRID, () => this.pointAtFirstSlot(word('pickFirst')));
    this.listenBus(EventName.GUIDE_ASHRAM_EFFECT_FLASH, this.flashPoints);
    this.listenBus(EventName.GUIDE_ASHRAM_TAP_START, () => GuideUtil.pointAt(this.startButton));
    this.listenBus(EventName.GUIDE_ASHRAM_TAP_FINISH, () => GuideUtil.pointAt(this.finishButton));
    this.listenBus(EventName.GUIDE_ASHRAM_TAP_CLOSE, () => {
      if (this.gBtnClose) GuideUtil.pointAt(this.gBtnClose, { arrowDir: ArrowDir.UP });
    });
  }

  protected override updateData(): void {
    const { state, prossIndex, maxTime } = this.manager;
    this.reached = prossIndex;
    // A running retreat gets its bar from drawTime. In other states no time is left to draw, so
    // the bar is put to an end: full when finished, empty otherwise.
    if (state !== OutingState.RUNNING) this.bar.setValue(state === OutingState.FINISHED ? maxTime : 0, maxTime);
    super.updateData();
    for (const point of this.points) point.updateData(prossIndex);
  }

  protected override drawSlots(): void {
    super.drawSlots();
    this.updateEffExp();
  }

  protected override bonusText(camp: string, bonus: string): string {
    return word('campBonus', camp, bonus);
  }

  protected override updatePrivilege(): void {
    this.onUpdateBannerHandler();
  }

  protected override depart(): void {
    this.manager.emit(AshramManager.REQ_START);
  }

  protected override drawTime(secondsLeft: number): void {
    const { manager } = this;
    // With a maxTime of 3600 and 2700 seconds left, the bar stands at 900.
    const elapsed = manager.maxTime - secondsLeft;
    this.bar.setValue(elapsed, manager.maxTime);
    // reached changes only when updateData runs, so the request is repeated at each draw until the
    // manager's prossIndex has caught up with the elapsed time.
    if (manager.getIndexByTime(elapsed) !== this.reached) manager.updateGeneralListPoint();
  }

  /** What all of them earn together, and the part of it that is the bonus. */
  private updateEffExp(): void {
    const { todayExp, todayEffect } = this.manager;
    const present = this.slots.filter(({ hasGeneral }) => hasGeneral);
    // Slots without a general earn nothing and are left out. With todayExp 200, todayEffect 1000
    // and three generals, two of them with isAdd, share is 1000 * 2 / 100 = 20 and the bonus reads
    // "+40(20%)". It follows the base sum of 600 as text and is not added to it. A share of 0
    // leaves the bonus blank.
    const share = (todayEffect * present.filter(({ isAdd }) => isAdd).length) / 100;
    const bonus = share > 0 ? `+${Math.floor((share * todayExp) / 100)}(${share}%)` : '';
    this.pointsLabel.htmlText = todayExp * present.length + HtmlUtil.green(bonus);
    // Grows to the left as the number gets wider: up to a text width of 25 the group stays at 110,
    // and at 100 it moves to 35.
    this.pointsGroup.x = Math.min(135 - this.pointsLabel.textWidth, 110);
  }

  private onUpdateBannerHandler(): void {
    const isPrivileged = PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.XIULIAN);
    const isActivityOpen = AshramActUtil.isAnyOpen;
    this.privilegeNote.visible = isPrivileged;
    // The activity note takes the second line, at 38, only below a visible privilege note; alone
    // it moves up to 8, so no gap is left.
    this.activityNote.set({ visible: isActivityOpen, y: isPrivileged ? 8 + LINE_HEIGHT : 8 });
    const lines = Number(isPrivileged) + Number(isActivityOpen);
    this.bannerBand.height = BAND_HEIGHTS[lines];
    this.banner.visible = lines > 0;
  }

  private flashPoints(): void {
    const flash = this.startTween(this.pointsLabel);
    // The steps are queued on one tween, three times 400 ms, and the last one ends at full
    // opacity.
    for (let count = 0; count < FLASHES; count++) flash.to({ alpha: 0.2 }, 200).to({ alpha: 1 }, 200);
  }

  private onCancelTap(): void {
    const { manager } = this;
    const cancel = () => manager.emit(AshramManager.REQ_CANCEL);
    // The guide is checked first, so during it the tap gives only the message, whatever the state.
    // Without a guide, a tap outside a running retreat does nothing, and cancel is handed to the
    // question instead of being emitted directly.
    if (manager.needToGuide) Message.show(word('notInGuide'));
    else if (manager.state === OutingState.RUNNING)
      askUnlessMuted(word('askCancel'), manager, 'cancelTodayNoTips', cancel);
  }

  private addPoints(): void {
    const corner = this.add(new Box(), { x: 900, y: 30 });
    this.pointsGroup = corner.add(new Row({ gap: 4, align: 'center' }));
    this.pointsGroup.add(new Label(word('pointsOfRetreat')), { size: 22 });
    const icon = new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.ASHRAM));
    this.pointsGroup.add(icon, { width: 33, height: 33 });
    this.pointsLabel = this.pointsGroup.add(new Label(), { size: 22, textColor: ColorUtil.ORANGE_NUM });
  }

  private addBar(): void {
    const { x, y, width } = BAR;
    // The track is 4 wider than the fill and the bar starts 2 further left, so the track juts out
    // by 2 on either side of BAR.
    const track = stretched('barTrack').set({ width: width + 4 });
    const fill = stretched('barFill').set({ width });
    this.bar = this.add(new UIProgressBar(fill, track), { x: x - 2, y });
    // Places count from the left edge of the fill, so the last one, 720, sits at its very end. The
    // items count from 1, hence index + 1.
    this.points = POINT_PLACES.map((place, index) =>
      this.add(new AshramPointItem(index + 1), { x: x + place, y: y + 8 }),
    );
  }

  private addBanner(): void {
    this.banner = this.add(new Box(), { x: 520, y: 64 });
    this.bannerBand = this.banner.add(new Image('ashram_json.tipBg_png', [40, 10, 1, 1]), { width: 440 });
    this.privilegeNote = this.banner.add(new Image('ashram_json.ashramPrivilegeTip_png'), { x: 16, y: 8 });
    this.activityNote = this.banner.add(new Image('ashram_json.ashramActivityTip_png'), { x: 16 });
  }
}
