/*
 * Shows the state of one field and passes the player's taps on to the subclass. The widgets have
 * to be built before the view becomes active, for that is when the watched record is taken,
 * listened to and written into them. Later events each refresh only their part: the counts, the
 * two action buttons, or the countdown with its timer. Names, countdown, notice and button states
 * come from getters of the subclass, which are read anew at each refresh.
 */
import { Image } from '#core/lib/Image';
import { Box, eventType } from '#engine';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { ProgressLabelType, UIProgressBar } from '#ui/widgets/UIProgressBar';
import { CityVo } from '../../country/cities/CityVo';
import { FightBaseVo } from './FightBaseVo';
import { GuildTag } from './GuildTag';

const word = languageTexts({ ok: 103, cancel: 104 });

const pictureOf = (name: string) => `countryWarFight_json.${name}_png`;
const RETREAT = pictureOf('fightMap_5');
/** From the bottom of the stage to the top of the bar with the buttons. */
const BAR_HEIGHT = 141;
/** Above the names over the armies of the first lane. */
const COUNTDOWN_Y = 74;

/** The HUD of a lane battle: whose city it is, the strength of both sides, and what the player can do. */
export abstract class FightSceneUIBase extends BaseContainer {
  /** The player leaves the battle. */
  static readonly CLOSE = eventType('CLOSE');

  /**
   * Set from the watched field while the view is active, and undefined otherwise; the updates
   * below cope with both.
   */
  protected gFightVo: FightBaseVo | undefined;
  protected gBtnHelp: SimpleButton;
  protected gBtnAtt: SimpleButton;
  protected gLabAttCount: Label;
  protected gBarNpc: UIProgressBar;
  /** The bar below, in which the buttons stand. */
  protected gBottomBar: Box;
  private labelName: Label;
  private ownerTag: GuildTag;
  private declarerTag: GuildTag;
  private labelStrike: Label;
  private labelDefCount: Label;
  private buttonDef: SimpleButton;
  private countdownStrip: Box;
  private labelCountdown: Label;
  private noticeStrip: Box;
  private labelNotice: Label;

  /** The field that the player watches. */
  protected abstract get watched(): FightBaseVo | undefined;
  protected abstract get city(): { cityName: string; guardNum: number } | undefined;
  /** Which of the two buttons calls the player's army back. */
  protected abstract get retreats(): { attack: boolean; defence: boolean };
  /** The line below the top bar; empty for none. */
  protected abstract get countdown(): string;
  /** The line above the buttons; empty for none. */
  protected abstract get notice(): string;

  /**
   * The empty name hides the mirrored tag, so only wars with a declarer need to override this.
   */
  protected get declarerName(): string {
    return '';
  }

  protected abstract onAttHandler(): void;
  protected abstract onDefHandler(): void;
  protected abstract onInfoHandler(): void;
  protected abstract onHelpHandler(): void;
  protected abstract sendRetreat(cityId: number): void;

  protected onCloseHandler(): void {
    // Only tells of the wish to leave; the LaneWatch that made the view hears it and does the
    // closing.
    this.emit(FightSceneUIBase.CLOSE);
  }

  protected override configUI(): void {
    // Covers the whole stage but takes no touches itself, so that the space between the buttons
    // does not block the lanes.
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.buildTopBar();
    this.buildButtons();
    this.countdownStrip = this.add(new Box(), { horizontalCenter: 0, y: COUNTDOWN_Y, touchable: false });
    this.countdownStrip.add(new Image(pictureOf('fightMap_11')), { width: 428 });
    this.labelCountdown = this.countdownStrip.add(new Label(), { y: 6, width: 428, size: 20, textAlign: 'center' });
    // Stands 6 above the button bar, thus 147 from the bottom.
    this.noticeStrip = this.add(new Box(), { horizontalCenter: 0, bottom: BAR_HEIGHT + 6, touchable: false });
    this.noticeStrip.add(new Image('royalBattleSkin_json.royalBattle_16_png'), { width: 673 });
    this.labelNotice = this.noticeStrip.add(new Label(), { y: 8, width: 673, size: 22, textAlign: 'center' });
  }

  protected override active(): void {
    const field = this.watched;
    this.gFightVo = field;
    // Without a field nothing is listened to, and the widgets keep what they last showed.
    if (!field) return;
    this.listen(field, FightBaseVo.ADD_ARMY, this.updateData);
    this.listen(field, FightBaseVo.DEL_ARMY, this.updateData);
    // One handler serves all of these, because it writes the three counts together.
    for (const change of [FightBaseVo.ATT_COUNT_CHANGE, FightBaseVo.DEF_COUNT_CHANGE, FightBaseVo.NPC_COUNT_CHANGE]) {
      this.listen(field, change, this.updateData);
    }
    this.listen(field, FightBaseVo.WAIT_COUNT_CHANGE, this.updateBtnState);
    // A field may have no city record; the rest of the HUD then works without these two events.
    if (field.cityVo) {
      this.listen(field.cityVo, CityVo.STATE_CHANGE, this.updateState);
      this.listen(field.cityVo, CityVo.END_TIME_CHANGE, this.updateState);
    }
    // The events tell only of later changes, so the present state has to be written once here.
    this.updateInfo();
    this.updateData();
    this.updateState();
  }

  protected override deActive(): void {
    this.gFightVo = undefined;
  }

  protected updateState(): void {
    // Must run first: it decides whether the strip is visible, and the timer runs only for a
    // visible one.
    this.pointStep();
    if (this.countdownStrip.visible) this.startTimer(1, this.pointStep);
    else this.stopTimer(this.pointStep);
  }

  /**
   * No event in this class leads here after the first fill; a subclass whose notice changes has to
   * call it.
   */
  protected updateNotice(): void {
    this.labelNotice.htmlText = this.notice;
    this.noticeStrip.visible = this.notice !== '';
  }

  protected askRetreat(question: string): void {
    // Taken when the question is put, so the answer concerns this city even if the field has
    // changed by then. City 0 would be valid; only a missing field ends it here.
    const cityId = this.gFightVo?.cityId;
    if (cityId === undefined) return;
    const onOk = () => this.sendRetreat(cityId);
    Alert.ask({ text: question, okLabel: word('ok'), noLabel: word('cancel'), onOk });
  }

  private buildTopBar(): void {
    const bar = this.add(new Box(), { horizontalCenter: 0, width: 760, height: 108, touchEnabled: false });
    bar.add(new Image(pictureOf('fightMap_1')), { horizontalCenter: 0, touchable: false });
    this.labelName = bar.add(new Label(), { x: 280, y: 8, width: 200, size: 24, textAlign: 'center' });
    this.ownerTag = bar.add(new GuildTag(), { x: 490, y: -2 });
    // Grows to the left from 270 while the owner's tag grows to the right from 490, which keeps
    // the city name between 280 and 480 free.
    this.declarerTag = bar.add(new GuildTag(true), { x: 270, y: -2 });
    this.labelStrike = bar.add(new Label(), { x: 60, y: 46, width: 170, size: 22, textAlign: 'right' });
    bar.add(new Image(pictureOf('att_meng')), { x: 244, y: 44, touchable: false });
    this.gLabAttCount = bar.add(new Label(), { x: 260, y: 46, width: 80, size: 22, textAlign: 'center' });
    bar.add(new Image(pictureOf('def_meng')), { x: 424, y: 44, touchable: false });
    this.labelDefCount = bar.add(new Label(), { x: 440, y: 46, width: 80, size: 22, textAlign: 'center' });
    // The fill is 4 smaller than its track both ways; placed at 2, 2 it leaves an even rim of 2.
    const fill = new Image('progress_json.bar_3_png', [8, 8, 2, 2]).set({ width: 129, height: 17 });
    const ground = stretched('barTrack').set({ width: 133, height: 21 });
    fill.set({ x: 2, y: 2 });
    this.gBarNpc = bar.add(new UIProgressBar(fill, ground, ProgressLabelType.FRACTION), { x: 530, y: 48 });
  }

  private buildButtons(): void {
    this.gBtnHelp = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { left: 20, top: 16 });
    this.onTap(this.gBtnHelp, () => this.onHelpHandler());
    const close = this.add(new SimpleButton('btnSkin_json.btn_1_png'), { right: 16, top: 12 });
    this.onTap(close, () => this.onCloseHandler());
    this.gBottomBar = this.add(new Box(), { horizontalCenter: 0, bottom: 0, width: 760, height: BAR_HEIGHT });
    this.gBottomBar.touchEnabled = false;
    this.gBottomBar.add(new Image(pictureOf('fightMap_2')), { horizontalCenter: 0, bottom: 0, touchable: false });
    // Has no picture yet; updateBtnState gives one to this button and to the defence button.
    this.gBtnAtt = this.addButton('', 150, () => this.onAttHandler());
    this.addButton(pictureOf('fightMap_7'), 380, () => this.onInfoHandler());
    this.buttonDef = this.addButton('', 610, () => this.onDefHandler());
  }

  /** `x` is its middle in the bottom bar. */
  protected addButton(source: string, x: number, onTap: () => void): SimpleButton {
    // The bar is 760 wide, so 380 is its middle: an x of 150 becomes -230 from the centre, 610
    // becomes 230.
    const button = this.gBottomBar.add(new SimpleButton(source), { horizontalCenter: x - 380, bottom: 12 });
    this.onTap(button, onTap);
    return button;
  }

  /**
   * Runs once each time the view becomes active with a field. Missing names turn into empty ones,
   * which also hide their guild tags.
   */
  private updateInfo(): void {
    this.updateBtnState();
    this.labelName.text = this.city?.cityName ?? '';
    this.ownerTag.show(this.gFightVo?.ownerName ?? '');
    this.labelStrike.text = this.gFightVo?.cityVo?.strikeName ?? '';
    this.declarerTag.show(this.declarerName);
    this.updateNotice();
  }

  private updateData(): void {
    // The defaults give zeros when there is no record.
    const { attCount = 0, defCount = 0, npcCount = 0 } = this.gFightVo ?? {};
    this.gLabAttCount.text = String(attCount);
    this.labelDefCount.text = String(defCount);
    // The city's guard number is the full length of the bar, or 0 without a city.
    this.gBarNpc.setValue(npcCount, this.city?.guardNum ?? 0);
  }

  private updateBtnState(): void {
    // Also read again when the queues change. Each button is judged by itself, so both could show
    // the retreat picture.
    const { attack, defence } = this.retreats;
    this.gBtnAtt.source = attack ? RETREAT : pictureOf('fightMap_3');
    this.buttonDef.source = defence ? RETREAT : pictureOf('fightMap_4');
  }

  /**
   * Serves as the timer's step too, so an emptied countdown hides its strip at the next tick.
   */
  private pointStep(): void {
    this.labelCountdown.htmlText = this.countdown;
    this.countdownStrip.visible = this.countdown !== '';
  }
}
