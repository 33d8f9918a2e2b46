/*
 * Links the guessing game to the app's events and to the server: events become requests, and the
 * replies are stored in DefenseGuessManager, whose own event then redraws the views. It also opens
 * the guessing panel by itself once the questions are settled. That news may arrive during login
 * or a battle, so several triggers call onShowResult(), which checks all conditions anew each
 * time.
 */
import { FightManager } from '#battle/FightManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  C_DEFENSE_GUESS_BATTLE,
  C_DEFENSE_GUESS_INFO,
  C_DEFENSE_GUESS_ONE,
  DefenseStateType,
  M_DEFENSE_GUESS_BATTLE,
  M_DEFENSE_GUESS_INFO,
  M_DEFENSE_GUESS_ONE,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessManager } from './DefenseGuessManager';
import { DefenseGuessPanel } from './DefenseGuessPanel';
import { ownWord, word } from './guessTexts';

const QUALIFIED = 1;
const ACCEPTED = 1;

/** Opens the guessing game, carries the bets, and shows once how the questions came out. */
export class DefenseGuessController extends Controller {
  /** The login tells the outcome before there is a main screen to open a panel over. */
  private isInWorld = false;
  /**
   * Stays set for as long as this controller lives.
   */
  private hasShownResult = false;

  static getInstance(): DefenseGuessController {
    return singleton(DefenseGuessController);
  }

  /**
   * The outcome may have been stored before this point, when onShowResult() still had to turn it
   * down, so it is tried again here.
   */
  override gameStartCallBack(): void {
    this.isInWorld = true;
    this.onShowResult();
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.OPEN_DEFENSE_GUESS_PANEL, this.openPanel);
    this.on(EventName.SEND_DEFENSE_GUESS_INFO, this.askInfo);
    this.on(EventName.SEND_DEFENSE_GUESS_MAP, () => socket.send(C_DEFENSE_GUESS_BATTLE.of({})));
    // The data is the id, answer and score that DefenseGuessBettingAlert emits, passed on
    // unchanged.
    this.on(EventName.SEND_DEFENSE_GUESS_BETTING, ({ data }) => socket.send(C_DEFENSE_GUESS_ONE.of(data)));
    this.on(EventName.ENTER_NEW_MAP, ({ data }) => {
      if (data.mapType === MAP_TYPE.MAIN_CITY) this.onShowResult();
    });
    // A scene is left before the battle's result shows; only the second event tells that the battle is over.
    for (const type of [EventName.EXIT_FIGHT_SCENE, EventName.FIGHT_RESULT_OVER]) this.on(type, this.onFightLeft);
    DefenseManager.getInstance().addEventListener(DefenseManager.EVENT_DEFENSE_STATE_UPDATE, this.onEventState, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_DEFENSE_GUESS_INFO, (message) => {
      DefenseGuessManager.getInstance().parseGuessInfoMsg(message);
      this.onShowResult();
    });
    this.onMsg(M_DEFENSE_GUESS_BATTLE, (message) => DefenseGuessManager.getInstance().parseGuessBattleMsg(message));
    this.onMsg(M_DEFENSE_GUESS_ONE, ({ result }) => {
      // The reply's result is all that is read here. The lowered score and the stored bet arrive
      // with the info asked for now, so the views change only after the server has accepted the
      // bet.
      if (result.value === ACCEPTED) this.askInfo();
      else Message.show(ownWord('betRefused'));
    });
  }

  private askInfo(): void {
    this.socket.send(C_DEFENSE_GUESS_INFO.of({}));
  }

  /** The next event opens the questions again, and nothing else tells of that. */
  private onEventState(): void {
    const isRunning = DefenseManager.getInstance().actState !== DefenseStateType.UnOpen;
    // isOver stays true until new infos with empty rightAnsList replace the settled ones. Testing
    // it spares a request at state changes that come while the questions are open.
    if (isRunning && DefenseGuessManager.getInstance().isOver) this.askInfo();
  }

  private openPanel(): void {
    if (DefenseManager.getInstance().isHadQualifications === QUALIFIED) Message.show(word('qualified'));
    else singleton(DefenseGuessPanel).open();
  }

  /**
   * Any fight may end here, also that of a player for whom the city defense isn't open yet, hence
   * the check.
   */
  private onFightLeft(): void {
    if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DEFENSE)) this.onShowResult();
  }

  private onShowResult(): void {
    const isFree = this.isInWorld && !FightManager.getInstance().isBattleRunning;
    // Returning without setting the flag leaves the showing to a later trigger, such as the end of
    // the battle that is in the way now.
    if (this.hasShownResult || !isFree || !DefenseGuessManager.getInstance().isOver) return;
    this.hasShownResult = true;
    // If the player already has the panel open, that counts as shown, since the panel redraws
    // itself on the new infos.
    if (!singleton(DefenseGuessPanel).isPop) this.openPanel();
  }
}
