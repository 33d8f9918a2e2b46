/*
 * Builds and drives the screen that both outings extend. The party is kept in the selection
 * manager until it leaves, while state, end time, price and tries come from the outing's manager.
 * The screen sends its requests as events on that manager and redraws when the manager announces
 * new info, so a tap changes nothing here until an answer has come. Which controls show follows
 * from the state: the start button in NONE, the price and the finish button in RUNNING, neither in
 * FINISHED. Subclasses supply the looks, the bonus text, the clock and the departure.
 */
import type { PrepFightBaseManager } from '#battle/prebattle/PrepFightBaseManager';
import { MoneyTopView } from '#city/shared/MoneyTopView';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { CurrencyBarManager } from '#economy/CurrencyBarManager';
import { Box, type Point, Rect, Row } from '#engine';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { MoneyType, OutingState } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { HelpTipView } from '#ui/base/HelpTipView';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { TravelConst } from '../travel/TravelConst';
import { OutingHeadItem } from './OutingHeadItem';
import { OutingManagerBase } from './OutingManagerBase';
import { word } from './outingTexts';

const SLOTS = 5;
/**
 * Slots stand 124 apart, so the fifth begins 496 to the right of the first; a hole of 104 leaves
 * 20 between neighbours.
 */
const SLOT_STEP = 124;
const SLOT_HOLE = new Rect(0, 0, 104, 104);

/** How a screen differs in its looks. The places are the upper left corners. */
export interface OutingLook {
  /**
   * The name of a picture, as the button has no caption.
   */
  startButton: string;
  startAt: Point;
  /**
   * The corner of the first slot; the others follow to its right.
   */
  slotsAt: Point;
  /** What shows only while the generals are away. */
  runAt: Point;
  help: string;
}

/** The base of an outing's screen: the camp of the day, five slots, and the controls to leave and to finish at once. */
export abstract class OutingPanelBase extends PopPanel {
  protected slots: OutingHeadItem[];
  protected startButton: SimpleButton;
  protected finishButton: SimpleButton;
  protected runGroup: Box;
  private campPicture: Image;
  private campName: Label;
  private campBonus: Label;
  private costLabel: Label;
  private timesLabel: Label;

  /** @param moneyTypes The currencies in the strip. */
  constructor(
    titlePicture: string,
    private readonly moneyTypes: readonly number[],
    bottomPicture: number,
  ) {
    super('', false, 0, 1, true, true, bottomPicture);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle(titlePicture);
    this.gTopStrip?.content.add(new MoneyTopView(), { x: 960, y: 9 });
  }

  // `configUI` reads these, so they are no fields.
  protected abstract get manager(): OutingManagerBase;
  /**
   * Holds the party as the player has picked it, which is what the slots draw, also while the
   * manager's own list is still empty.
   */
  protected abstract get selection(): PrepFightBaseManager & { updateDefualMaster(): void };
  protected abstract get look(): OutingLook;

  /** The price in the question, marked up. */
  protected get priceText(): string {
    return String(this.manager.goldCost);
  }

  /** Finishing at once asks for nothing. */
  protected get finishesFreely(): boolean {
    return false;
  }

  protected override configUI(): void {
    const { look } = this;
    this.addCamp();
    this.slots = Array.from({ length: SLOTS }, (_, index) =>
      this.add(new OutingHeadItem(index), { x: look.slotsAt.x + index * SLOT_STEP, y: look.slotsAt.y }),
    );
    // The handler is not told which slot was tapped: each of them opens the same selection.
    for (const slot of this.slots) this.onTap(slot, this.onSlotTap);
    this.startButton = this.add(new SimpleButton(look.startButton), look.startAt);
    this.onTap(this.startButton, this.onStartTap);
    this.runGroup = this.add(new Box(), look.runAt);
    const price = this.runGroup.add(new Row({ gap: 4, align: 'center' }), { y: 42 });
    price.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), { width: 33, height: 33 });
    this.costLabel = price.add(new Label(), { size: 22 });
    this.timesLabel = price.add(new Label(), { size: 22 });
    this.finishButton = this.runGroup.add(new SimpleButton('travel_json.finishBtn_png'), { y: 82 });
    this.onTap(this.finishButton, this.onFinishTap);
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 1216, y: 16 }), () =>
      HelpTipView.show(look.help),
    );
  }

  /**
   * The selection is brought up to date before the first drawing, since the slots read it. The
   * listeners come before the request, so that its answer finds them; until then the screen shows
   * what the manager last knew.
   */
  protected override active(): void {
    const { manager, selection } = this;
    selection.updateDefualMaster();
    this.updateData();
    // With a maximum of 3, slots 0 to 2 are open and 3 and 4 locked. This is set on opening, not
    // with each redraw.
    for (const [index, slot] of this.slots.entries()) slot.isLock = index >= selection.maxExpeCount;
    this.whileActive(CurrencyBarManager.getInstance().claim(this, this.moneyTypes));
    this.updatePrivilege();
    this.listen(manager, OutingManagerBase.UPDATE_INFO_DATA, this.onInfo);
    this.listen(manager, OutingManagerBase.CHANGE_STATE, this.onChangeState);
    this.listen(manager, OutingManagerBase.SELECT_MASTER_FINISH, this.onChosen);
    this.listen(PrivilegeManager.getInstance(), PrivilegeManager.PANEL_UPDATE, this.updatePrivilege);
    // The camp, its bonus and the tries belong to a day, so a screen left open over midnight has
    // to ask anew.
    this.listenBus(GameManager.CROSS_NEXT_DAY, this.askForInfo);
    this.askForInfo();
  }

  /** Draws all that the server has told. */
  protected updateData(): void {
    const { state, times } = this.manager;
    const isRunning = state === OutingState.RUNNING;
    this.drawCamp();
    this.drawSlots();
    this.startButton.visible = state === OutingState.NONE;
    this.runGroup.visible = isRunning;
    // Stopped before the state is looked at: a redraw during the outing then never leaves two
    // timers, and one after its end leaves none.
    this.stopTimer(this.tick);
    if (!isRunning) return;
    const left = HtmlUtil.condition(`${times}${word('times')}`, times > 0);
    this.timesLabel.htmlText = `　${word('finishesLeft')}${left}`;
    this.startTimer(Timer.SECOND, this.tick);
    // Fills in price and time at once, instead of leaving them blank or old for the first second.
    this.tick();
  }

  /**
   * Slots beyond the chosen generals get undefined and are drawn empty. The socket that invites a
   * tap appears in NONE alone, the state in which a tap does something.
   */
  protected drawSlots(): void {
    const { state, todayOpenCountry } = this.manager;
    const chosen = this.selection.getSeletedList();
    for (const [index, slot] of this.slots.entries()) {
      slot.show(chosen[index], todayOpenCountry, state === OutingState.NONE);
    }
  }

  /** The bonus of the camp of the day, in the words of the screen. */
  protected abstract bonusText(camp: string, bonus: string): string;

  protected abstract updatePrivilege(): void;

  /** Somebody is chosen, and the player wants them to go. */
  protected abstract depart(): void;

  /** Once a second while the generals are away. */
  protected abstract drawTime(secondsLeft: number): void;

  /**
   * A hook for subclasses. The manager announces a changed state after the info itself, so the
   * screen has been redrawn by then.
   */
  protected onChangeState(): void {}

  /**
   * A confirmed selection just fills the slots; nobody leaves before the start button is tapped.
   */
  protected onChosen(): void {
    this.drawSlots();
  }

  protected pointAtFirstSlot(showMsg: string): void {
    GuideUtil.pointAt(this.slots[0], { area: SLOT_HOLE, arrowDir: ArrowDir.RIGHT_UP, showMsg });
  }

  private addCamp(): void {
    this.add(new Image('travel_json.campBg_png'), { x: 20, y: 14 });
    this.campPicture = this.add(new Image(), { x: 32, y: 22 });
    this.campName = this.add(new Label(), { x: 124, y: 30, size: 24 });
    this.campBonus = this.add(new Label(), { x: 124, y: 66, size: 20 });
  }

  private drawCamp(): void {
    const { todayOpenCountry, todayEffect } = this.manager;
    const camp = TravelConst.getCountryStrByType(todayOpenCountry);
    // A country without a name passes that empty name on, so no path is built for a picture of it.
    this.campPicture.source = camp && `travel_json.camp_${todayOpenCountry}_png`;
    this.campName.htmlText = word('campOfTheDay') + HtmlUtil.green(camp);
    // The effect comes in hundredths of a per cent: 2000 reads +20%.
    this.campBonus.htmlText = this.bonusText(camp, HtmlUtil.green(`+${todayEffect / 100}%`));
  }

  private askForInfo(): void {
    this.manager.emit(OutingManagerBase.REQ_PANEL_INFO);
  }

  /** Those who are away are the server's to name; those who are still to leave the player's. */
  private onInfo(): void {
    if (this.manager.state !== OutingState.NONE) this.selection.updateDefualMaster();
    this.updateData();
  }

  /**
   * Counts down to the manager's end time. At 0 it still draws; below that it stops and leaves the
   * state alone, because the end of an outing is for the server to tell.
   */
  private tick(): void {
    const left = this.manager.endTime - GameManager.getInstance().clientTime;
    if (left < 0) {
      this.stopTimer(this.tick);
      return;
    }
    // The player's gold is read at each tick, so the colour of the price follows what is spent or
    // earned meanwhile.
    const { goldCost } = this.manager;
    const color = ColorUtil.getConditionColorStr(RoleManager.getInstance().roleInfo.goldCoin, goldCost);
    this.costLabel.htmlText = HtmlUtil.color(String(goldCost), color);
    this.drawTime(left);
  }

  private onSlotTap(): void {
    if (this.manager.state === OutingState.NONE) this.openSelection();
  }

  /**
   * With empty slots the first tap leads to the selection, and it takes another one to depart.
   */
  private onStartTap(): void {
    if (this.selection.getSeletedList().length > 0) this.depart();
    else this.openSelection();
  }

  private openSelection(): void {
    const { battleType } = this.selection;
    GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { battleType, cityId: 0 });
  }

  /**
   * The order of the checks matters. A free finish goes first and skips tries, gold and question
   * alike; a lack of tries is told before a lack of gold; the question comes last, when a yes can
   * be carried out.
   */
  private onFinishTap(): void {
    const { manager } = this;
    // The outing may have ended between the drawing of the button and the tap.
    if (manager.state !== OutingState.RUNNING) return;
    const finish = () => manager.emit(OutingManagerBase.REQ_FINISH);
    if (this.finishesFreely) finish();
    else if (manager.times === 0) Message.show(word('noFinishLeft'));
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, manager.goldCost))
      askUnlessMuted(word('askFinish', this.priceText), manager, 'todayNoTips', finish);
  }
}
