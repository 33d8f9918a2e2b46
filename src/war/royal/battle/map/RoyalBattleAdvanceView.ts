/*
 * Shows a countdown to the opening of the royal battle, a text about it and a button that leads to
 * a ranking. Nothing is counted down here: writeTime takes the state and the opening time from
 * RoyalBattleManager each second, so a change of either shows at the next tick. Once the state is
 * no longer READY, it says that the battle is open and stops the timer.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { RoyalBattleState } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { royalWord } from '../royalTexts';

const word = languageTexts({ about: 1261, opensIn: 1320, isOpen: 1321 });

const [WIDTH, HEIGHT] = [700, 420];

/** Says how long it is until the royal battle opens. */
export class RoyalBattleAdvanceView extends PopPanel {
  private labelTime: Label;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, HEIGHT);
  }

  protected override configUI(): void {
    this.add(new Image('royalBattleSkin_json.advance_png'), { width: WIDTH, height: HEIGHT });
    const close = this.add(new SimpleButton('btnSkin_json.btn_6_png'), { x: WIDTH - 70, y: 16 });
    this.onTap(close, () => this.onClickCloseHandler());
    this.labelTime = this.add(new Label(), { x: 50, y: 90, width: WIDTH - 100, size: 28, textAlign: 'center' });
    const about = this.add(new Label(), { x: 60, y: 150, width: WIDTH - 120, size: 22, lineSpacing: 10 });
    about.set({ wordWrap: true, htmlText: word('about') });
    const ranking = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { horizontalCenter: 0, y: 330 });
    ranking.label = royalWord('readyRank');
    this.onTap(ranking, () => GameDispatcher.getInstance().emit(EventName.OPEN_ROYAL_BATTLE_READY_RANK_PANEL));
  }

  protected override active(): void {
    // The timer starts before the first writing, because writeTime may stop it right away when the
    // battle is already open. The direct call fills the label for the second until the first tick.
    this.startTimer(Timer.SECOND, this.writeTime);
    this.writeTime();
  }

  private writeTime(): void {
    const { state, nextTime } = RoyalBattleManager.getInstance();
    // Both are in seconds: a nextTime of 5000 at a clientTime of 4910 leaves 90.
    const left = nextTime - GameManager.getInstance().clientTime;
    const isWaiting = state === RoyalBattleState.READY;
    this.labelTime.htmlText = isWaiting ? word('opensIn', TimeUtil.seconds2ChineseTime2(left)) : word('isOpen');
    if (!isWaiting) this.stopTimer(this.writeTime);
  }
}
