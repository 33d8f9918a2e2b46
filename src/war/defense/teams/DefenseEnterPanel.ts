/*
 * Builds a pop-up whose buttons only emit events: one leads into the defense scene, the other to
 * the guessing panel. While it is active it listens to two managers and redraws the effects and
 * the badge on those buttons from their current state. The check box is filled from
 * `DefenseManager` on activation and written back on deactivation, so the manager keeps the choice
 * between openings.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { DefenseStateType } from '#protocol';
import { HelpTipView } from '#ui/base/HelpTipView';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessManager } from '../guess/DefenseGuessManager';
import { word } from './teamTexts';

const WIDTH = 918;
/**
 * The point serves both the effect and the button, which is centred on it: with 220 by 74 the
 * button starts at x 512 - 110 = 402 and y 505 - 37 = 468.
 */
const FIGHT_EFFECT = { id: 10020, x: 512, y: 505 };
const GUESS_EFFECT = { id: 10091, x: 210, y: 520 };
const ENTER_SIZE = { width: 220, height: 74 };
const GUESS_SIZE = { width: 112, height: 108 };

/** The way into the city defense and to its guessing game. */
export class DefenseEnterPanel extends PopPanel {
  private isSilent: CheckBox;
  private guessButton: SimpleButton;
  private fightEffect: Effect | undefined;
  private guessEffect: Effect | undefined;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(WIDTH, 612);
    this.setImgTitle('defense');
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getDefenseImg(1)), { x: 24, y: 78 });
    const time = { x: 0, y: 554, width: WIDTH, size: 22, textAlign: 'center' } as const;
    this.add(new Label(word('fightTime')), { ...time, ...Label.OUTLINED, textColor: 0xf12b2b });
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 834, y: 88 });
    this.onTap(help, (touch) => {
      // Keeps the tap from travelling on to the containers around the button.
      touch.stopPropagation();
      HelpTipView.show(word('rules'));
    });
    const bus = GameDispatcher.getInstance();
    const addButton = (source: string, { x, y }: typeof FIGHT_EFFECT, size: typeof ENTER_SIZE) =>
      this.add(new SimpleButton(source), { x: x - size.width / 2, y: y - size.height / 2, ...size });
    const enter = addButton('defenseSkin_json.defense_1_png', FIGHT_EFFECT, ENTER_SIZE);
    this.onTap(enter, () => bus.emit(EventName.ENTER_DEFENSE_SCENE));
    this.guessButton = addButton('guessSkin_json.guess_1_png', GUESS_EFFECT, GUESS_SIZE);
    this.onTap(this.guessButton, () => bus.emit(EventName.OPEN_DEFENSE_GUESS_PANEL));
    this.isSilent = this.add(new CheckBox(word('noMore')), { x: 716, y: 482 });
  }

  protected override active(): void {
    const [defense, guesses] = [DefenseManager.getInstance(), DefenseGuessManager.getInstance()];
    this.isSilent.onlySelected = defense.isNoShowTis;
    this.listen(defense, DefenseManager.EVENT_DEFENSE_STATE_UPDATE, this.draw);
    this.listen(guesses, DefenseGuessManager.EVENT_INFO_UPDATE, this.drawGuessing);
    this.draw();
  }

  protected override deActive(): void {
    // The choice is saved here alone; ticking the box changes nothing in the manager until the
    // panel is deactivated.
    DefenseManager.getInstance().isNoShowTis = this.isSilent.selected;
  }

  /** The same news tells whether the player may fight or guess. */
  private draw(): void {
    // The state can be announced many times while the panel is open, so the running effect is
    // cancelled first; otherwise effects would pile up on the button.
    this.fightEffect?.cancel();
    const isFight = DefenseManager.getInstance().actState === DefenseStateType.Start;
    this.fightEffect = isFight ? this.play(FIGHT_EFFECT) : undefined;
    this.drawGuessing();
  }

  /**
   * Runs on news of the guesses and also at the end of `draw`, because the effect depends on a
   * field of `DefenseManager`.
   */
  private drawGuessing(): void {
    this.guessEffect?.cancel();
    const mayGuess = DefenseManager.getInstance().isHadQualifications === 0;
    this.guessEffect = mayGuess ? this.play(GUESS_EFFECT) : undefined;
    // The badge follows `canBet` of the guess manager, while the effect follows
    // `isHadQualifications`, where 0 is the value that plays it.
    this.guessButton.setBubble(DefenseGuessManager.getInstance().canBet, -10);
  }

  private play({ id, x, y }: typeof FIGHT_EFFECT): Effect {
    return this.startEffect(Effect.createEffect(id), x, y);
  }
}
