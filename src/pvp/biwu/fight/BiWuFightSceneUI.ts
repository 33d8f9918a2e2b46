/*
 * Lays the controls over the battlefield and turns the drum tap into the start of a fight.
 * setData() and updateState() bring the view in line with the shared record and state. A valid tap
 * locks the view, sends the request through the manager, and plays drum and countdown, after which
 * letMarch() sets MOVE and unlocks. The request leaves before the countdown, so the verdict may
 * arrive while it still runs. Closing is just an event here; the controller takes the view down.
 */
import { PreFightBiWuManager } from '#battle/prebattle/kinds/pvp/PreFightBiWuManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Effect } from '#ui/effect/Effect';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BiWuManager } from '../BiWuManager';
import { word } from '../biWuTexts';
import { BiWuFightState } from './BiWuFightState';
import { DuelistCard } from './DuelistCard';

const DRUM = { width: 260, height: 300 };
const DRUM_EFFECT = 10088;
const DRUM_MS = 1000;
/**
 * `from` is both the first number shown and the count of timer ticks; each number stands for
 * `frames` frames and shrinks from `scale` to 1.
 */
const COUNTDOWN = { from: 3, frames: 18, scale: 4, shrinkMs: 300 };

const bus = () => GameDispatcher.getInstance();
const manager = () => BiWuManager.getInstance();

/** Over the scene of a contest fight: both players, the state, the drum that starts it, and the way out. */
export class BiWuFightSceneUI extends BaseContainer {
  /** A tap on it starts the fight. */
  drumButton: SimpleButton;
  closeButton: SimpleButton;
  private attacker: DuelistCard;
  private defender: DuelistCard;
  private stateImage: Image;
  private drum: Box;
  private startHint: Box;
  private countImage: Image;

  /** Shows both players and the state of the fight at hand. */
  setData(): void {
    const { attChallengeVo, defChallengeVo } = manager().fightVo;
    // Hidden before updateState(), which shows it again at START. In the other order the player
    // would have no way out of the line-up.
    this.closeButton.visible = false;
    this.attacker.setData(attChallengeVo);
    this.defender.setData(defChallengeVo);
    this.updateState();
  }

  updateState(): void {
    const isStart = manager().fightState === BiWuFightState.START;
    this.stateImage.source = isStart ? 'biWu_json.fightState_0_png' : 'biWu_json.fightState_1_png';
    this.drum.visible = isStart;
    // Past START the close button is left alone, so one that the controller has brought up for a
    // late verdict is not hidden by a change of state.
    if (!isStart) return;
    // Its visibility also tells onDrumTap() that the drum may still be struck, so this line makes
    // the drum usable again.
    this.startHint.visible = true;
    this.countImage.visible = false;
    this.showCloseBtn();
  }

  /**
   * Also called by the controller when the verdict is long in coming.
   */
  showCloseBtn(): void {
    this.closeButton.visible = true;
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.attacker = this.add(new DuelistCard(false), { left: 0 });
    this.defender = this.add(new DuelistCard(true), { right: 0 });
    this.onTap(this.defender.head, this.onDefenderTap);
    const banner = this.add(new Box(), { horizontalCenter: 0, touchable: false });
    banner.add(new Image('biWu_json.banner_png'));
    this.stateImage = banner.add(new Image(), { horizontalCenter: 0, y: 16 });
    this.addDrum();
    this.closeButton = this.add(new SimpleButton('btnSkin_json.btn_6_png'), { right: 140, y: 26 });
    this.onTap(this.closeButton, () => manager().emit(BiWuManager.FIGHT_OVER));
  }

  protected override active(): void {
    this.listen(manager(), BiWuManager.UPDATE_FIGHT_STATE, this.updateState);
    this.setData();
  }

  protected override deActive(): void {
    // The lock from onDrumTap() is otherwise released in letMarch(), which a view taken down
    // during the countdown might not reach.
    bus().emit(EventName.UNLOCK_VIEW, this);
  }

  private addDrum(): void {
    this.drum = this.add(new Box(), { ...DRUM, horizontalCenter: 0, verticalCenter: 30, touchEnabled: false });
    this.drum.add(new Image('biWu_json.gu_png'), { horizontalCenter: 0, y: 60 });
    this.drumButton = this.drum.add(new SimpleButton('biWu_json.guBtn_png'), { horizontalCenter: 0, y: 84 });
    // onDrumTap() plays a sound of its own, and just for a tap that starts the fight.
    this.drumButton.playClickSound = false;
    this.onTap(this.drumButton, this.onDrumTap);
    this.startHint = this.drum.add(new Box(), { ...DRUM, touchable: false });
    this.startHint.add(new Image('biWu_json.startFont_png'), { horizontalCenter: 0, y: 0 });
    this.startHint.add(new Image('biWu_json.stick_png'), { x: 176, y: 60 });
    // The pivot lies in the image's middle, so a number shrinks about the drum's centre at 130,
    // 150 and does not slide towards a corner.
    const middle = { x: DRUM.width / 2, y: DRUM.height / 2, pivot: { x: 0.5, y: 0.5 } };
    this.countImage = this.drum.add(new Image(), { ...middle, touchable: false, inLayout: false });
  }

  private onDefenderTap(): void {
    const { fightState, fightVo } = manager();
    const { playerId } = fightVo.defChallengeVo;
    // The rival's details can be opened during the line-up alone; once the armies march the tap
    // does nothing.
    if (fightState === BiWuFightState.START) bus().emit(EventName.SEND_OTHER_PLAYER_INFO, { playerId });
  }

  private onDrumTap(): void {
    // The hint vanishes with the first valid tap, so further taps during the countdown cannot send
    // a second challenge.
    if (!this.startHint.visible) return;
    const selection = PreFightBiWuManager.getInstance();
    const { maxExpeCount } = selection;
    // Every open place must be filled: with 5 open and 4 chosen the player gets the message, and
    // nothing is locked or sent.
    if (selection.getSeletedList().length < maxExpeCount) {
      Message.show(word('tooFewGenerals', maxExpeCount));
      return;
    }
    bus().emit(EventName.LOCK_VIEW, this);
    this.startHint.visible = this.closeButton.visible = false;
    manager().emit(BiWuManager.REQ_CHALLENG_START);
    SoundUtil.playEffectSound('click_main_war');
    this.playDrum();
  }

  private playDrum(): void {
    const effect = Effect.createEffect(DRUM_EFFECT);
    const isLoaded =
      effect.vo && MovieClipDataManager.getInstance().hasMovieClipData(UrlManager.getEffectURL(effect.vo.src));
    this.startEffect(effect, DRUM.width / 2, DRUM.height / 2, this.drum);
    // With the drum's animation at hand the countdown waits a second for it. If the effect has no
    // data or its clip is not loaded, counting begins at once.
    if (isLoaded) this.startTimeout(DRUM_MS, this.countDown);
    else this.countDown();
  }

  private countDown(): void {
    let step = COUNTDOWN.from;
    const showStep = () => {
      this.countImage.set({ source: `biWu_json.start_${step}_png`, scale: COUNTDOWN.scale, visible: true });
      this.startTween(this.countImage).to({ scale: 1 }, COUNTDOWN.shrinkMs);
      step--;
    };
    showStep();
    // The first number is shown before the timer starts, so three ticks suffice: 3 at once, 2 on
    // the first tick, 1 on the second, and on the third `step` is 0 and the armies march.
    this.startFrameTimer(COUNTDOWN.frames, () => (step > 0 ? showStep() : this.letMarch()), COUNTDOWN.from);
  }

  private letMarch(): void {
    this.countImage.visible = false;
    // This change hides the drum through updateState(), has the map bring on the armies, and
    // starts the course's wait for the end of the walk.
    manager().fightState = BiWuFightState.MOVE;
    bus().emit(EventName.UNLOCK_VIEW, this);
  }
}
