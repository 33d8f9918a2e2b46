/*
 * Lays out the buttons and views shown over a fight and keeps them in step with the managers. The
 * children are built once in configUI; active then subscribes, picks the buttons that suit the
 * fight and draws the current speed and auto state. A tap on speed sends a request and a tap on
 * auto sets the manager's flag, and their pictures follow from the managers' change events. A skip
 * is only announced here, with PASS_FIGHT; whoever listens carries it out.
 */
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { type Box, eventType } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { PrepFightBattleConst } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FightManager } from '../../FightManager';
import { FightType } from '../../FightType';
import { PrepFightSelectManager } from '../../prebattle/round/PrepFightSelectManager';
import { RATE } from '../../RATE';
import { SceneManager } from '../../SceneManager';
import { word } from '../screenTexts';
import { AutoFightImage } from './AutoFightImage';
import { FightBottomInfoView } from './bottom/FightBottomInfoView';
import { FightBuffView } from './bottom/FightBuffView';
import { FightClock } from './FightClock';
import { HudControl, type OrderControl } from './HudControl';
import { FightOperatingView } from './orders/FightOperatingView';
import { FightSkillView } from './skills/FightSkillView';

/**
 * Kinds of PrepFightBattleConst, to be compared with the selection's currType and not with
 * FightType.
 */
const SKIPPABLE_KINDS: readonly number[] = [
  PrepFightBattleConst.BATTLE_TYPE_DUP_MILITARY,
  PrepFightBattleConst.BATTLE_TYPE_ARENA,
];
/**
 * A rate without an entry leaves the button's picture as it was.
 */
const SPEED_PICTURES: Record<number, string | undefined> = {
  [RATE.X1]: 'fightUI_json.x1_png',
  [RATE.X2]: 'fightUI_json.x2_png',
  [RATE.X3]: 'fightUI_json.x3_png',
};
const TOOL = { y: 12, width: 81, height: 81 };

/** The head-up display of a fight. Its groups keep to their edge of the stage, or to its middle. */
export class FightUI extends BaseContainer {
  static readonly COUNT_TIME = FightClock.COUNT_TIME;
  /** The player wants to skip the fight. */
  static readonly PASS_FIGHT = eventType('PASS_FIGHT');

  speedButton: SimpleButton;
  autoButton: SimpleButton;
  private skipButton: SimpleButton;
  private backButton: SimpleButton;
  private orders: FightOperatingView;
  private skills: FightSkillView;
  private autoMarker: AutoFightImage;

  static getInstance(): FightUI {
    return singleton(FightUI);
  }

  /** For the tutorial to point at. */
  getOrderButton(order: OrderControl): Box {
    return this.orders.getButton(order);
  }

  /** For the tutorial to point at; counted from 0. */
  getSkillButton(index: number): Box {
    return this.skills.items[index];
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.speedButton = this.add(new SimpleButton(SPEED_PICTURES[RATE.X1]), { ...TOOL, x: 15 });
    this.autoButton = this.add(new SimpleButton(), { ...TOOL, x: 100 });
    this.skipButton = this.add(new SimpleButton('fightUI_json.tiaoguo_png'), { ...TOOL, x: 204 });
    this.add(new FightClock(), { horizontalCenter: 0, y: 8 });
    this.add(new FightBottomInfoView(), { bottom: 0 });
    this.add(new FightBuffView());
    this.skills = this.add(new FightSkillView(), { horizontalCenter: 0, bottom: 101 });
    this.backButton = this.add(new SimpleButton('btnSkin_json.btn_1_png'), { right: 3, y: 5 });
    // Built but not added yet: chooseButtons adds the orders and drawAutoFight the marker, when
    // the fight calls for them.
    this.orders = new FightOperatingView().set({ right: 2, y: 12 });
    this.autoMarker = new AutoFightImage().set({ horizontalCenter: 0, y: 196 });
    this.onFastTap(this.speedButton, this.onSpeed);
    this.onTap(this.autoButton, this.onAuto);
    this.onTap(this.skipButton, this.onSkip);
    this.onTap(this.backButton, () => GameDispatcher.getInstance().emit(EventName.EXIT_FIGHT_SCENE));
  }

  protected override active(): void {
    const fight = FightManager.getInstance();
    this.listen(fight, FightManager.AUTO_FIGHT_CHANGE, this.drawAutoFight);
    this.listen(SceneManager.getInstance(), SceneManager.PLAY_RATE_CHANGE, () => {
      // A skip changes the rate too, and the button must go on showing the player's own speed
      // meanwhile.
      if (fight.isFighting && !fight.isPassFight) this.drawSpeed();
    });
    this.listenBus(EventName.SHOW_HIDE_SPEED_BTN, ({ data: { type, state } }) => {
      if (type === HudControl.SPEED) this.speedButton.visible = state === 1;
      else if (type === HudControl.AUTO_FIGHT) this.autoButton.visible = state === 1;
    });
    this.listenBus(EventName.UPDATE_AUTO_BTN_VISIBLE, ({ data }) => {
      this.autoButton.visible = data.isShow;
    });
    // The listeners only report later changes, so the state that already holds is drawn here.
    this.chooseButtons();
    this.drawSpeed();
    this.drawAutoFight();
  }

  protected override deActive(): void {
    // chooseButtons adds the orders but does not take them off, so without this they would still
    // be there in a PvP fight that follows a PvE one.
    this.orders.removeFromParent();
    this.autoMarker.removeFromParent();
  }

  private chooseButtons(): void {
    const { isReview, fightType } = FightManager.getInstance();
    const cities = CityMapManager.getInstance();
    if (fightType !== FightType.PVP) this.addChild(this.orders);
    // The selection still names the last battle's kind during a review, whose rate cannot be raised.
    const canSkip = !isReview && SKIPPABLE_KINDS.includes(PrepFightSelectManager.getInstance().currType);
    // Enabled is set as well, because onSkip leaves the button disabled after a skipped fight.
    this.skipButton.set({ visible: canSkip, enabled: canSkip });
    this.speedButton.visible = !isReview && cities.getCityIdIsPass(GuideConst.CITY_ID_SPEED);
    // Only PvE offers it from the start, while the orders above come with every kind but PvP.
    this.autoButton.visible = fightType === FightType.PVE && cities.getCityIdIsPass(GuideConst.CITY_ID_AUTO_FIGHT);
    this.backButton.visible = isReview;
  }

  private drawSpeed(): void {
    // Rates above X3 share its picture.
    const picture = SPEED_PICTURES[Math.min(SceneManager.getInstance().rate, RATE.X3)];
    if (picture) this.speedButton.source = picture;
  }

  private drawAutoFight(): void {
    const { isAutoFight, isPassFight, isReview } = FightManager.getInstance();
    // A skip forces auto fight on; returning here keeps the player's own choice on the button
    // until the skip is over.
    if (isPassFight) return;
    this.autoButton.source = isAutoFight ? 'fightUI_json.btn_auto_2_png' : 'fightUI_json.btn_auto_1_png';
    // A review shows the marker even with auto fight off.
    if (isAutoFight || isReview) this.addChild(this.autoMarker);
    else this.autoMarker.removeFromParent();
  }

  private onSpeed(): void {
    // This is only a request: the picture changes when PLAY_RATE_CHANGE comes back.
    if (FightManager.getInstance().isFighting)
      GameDispatcher.getInstance().emit(EventName.REQUEST_CHANGE_FIGHT_PLAY_SPEED);
  }

  private onAuto(): void {
    const fight = FightManager.getInstance();
    // UPDATE_AUTO_BTN_VISIBLE can show the button in a PvP fight too, so the kind is checked again
    // at the tap.
    if (fight.fightType === FightType.PVP) Message.show(word('noAutoFightInPvp'));
    else fight.isAutoFight = !fight.isAutoFight;
  }

  private onSkip(): void {
    // After the banner nothing would lift the cover, and the result would open beneath it.
    if (!FightManager.getInstance().isFighting) return;
    // One skip at a time: a second PASS_FIGHT would make the controller save the forced auto fight
    // as the player's choice.
    this.skipButton.enabled = false;
    this.emit(FightUI.PASS_FIGHT);
  }
}
