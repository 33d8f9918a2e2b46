/*
 * Lists the bosses in the order of `getList` under a countdown to the end. The page changes
 * nothing itself: it redraws when the manager reports new panel data or a granted award. At the
 * end of the countdown it sends out the event on which the hub's controller checks its icon.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { GameTouch } from '#engine';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { HubPageBase } from '../../HubPageBase';
import { word } from '../sevenTexts';
import { SevenBossItem } from './SevenBossItem';
import { SevenBossManager } from './SevenBossManager';

const TIME_LEFT = { left: (time: string) => word('timeLeft', time), over: () => word('hasEnded') };

/** The page of the bosses of the first seven days. */
export class SevenBossPanel extends HubPageBase {
  private timeLeft: CountdownLabel;
  private list: ZorScroller<SevenBossItem>;

  protected override configUI(): void {
    super.configUI();
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 840, y: 90 }), (touch: GameTouch) => {
      // The tap ends at the button and does not reach the containers around it.
      touch.stopPropagation();
      RequestTipBaseView.setWindowContent(word('bossHelp'), 855, 110);
    });
    // The time is passed as a function, so the label can ask for the current value.
    this.timeLeft = new CountdownLabel(() => SevenBossManager.getInstance().remainTime, TIME_LEFT);
    this.add(this.timeLeft, { right: 30, y: 180 }).set(Label.OUTLINED);
    // The hub's icon goes with the end.
    const tellHub = () => GameDispatcher.getInstance().emit(EventName.UPDATE_KAIFU_SEVEN_TARGET);
    // No message from the server is needed here: the controller finds `remainTime` used up when it
    // checks.
    this.timeLeft.addEventListener(CountdownLabel.OVER, tellHub, this);
    this.list = this.add(new ZorScroller(SevenBossItem, 883, 453), { x: 13, y: 212 });
    this.list.scrollPolicyH = 'off';
  }

  protected override active(): void {
    const manager = SevenBossManager.getInstance();
    this.listen(manager, SevenBossManager.UPDATE_SEVEN_BOSS_PANEL, () => {
      this.draw();
      // The end may have moved.
      this.timeLeft.start();
    });
    // A claimed boss moves to the bottom of the list, so the whole list is drawn again; the end
    // time is untouched.
    this.listen(manager, SevenBossManager.UPDATE_SEVEN_BOSS_AWARD, this.draw);
    this.draw();
    // Stands here and not in `draw`, which also runs while the player is looking at the list.
    this.list.scrollV = 0;
  }

  private draw(): void {
    // `getList` returns a sorted copy, so the manager's own list stays ordered by id.
    this.list.replaceAllDataProvider(SevenBossManager.getInstance().getList());
  }
}
