/*
 * Lists the kill tasks as claim rows below a countdown. Each draw takes the tasks in the order
 * that the manager sorted them. A press emits an event on the manager, which the controller turns
 * into a request; the row itself changes only when a later state message causes a new draw.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { type Claim, ClaimRow } from '#welfare/shared/ClaimRow';
import { KaifuCountryWarBaseManager } from './KaifuCountryWarBaseManager';
import { KaifuCountryWarViewBase } from './KaifuCountryWarViewBase';
import type { KaifuCountryWarVo } from './KaifuCountryWarVo';

const WIDTH = 888;

/** The page of the kill tasks. */
export class KaifuCountryWarTaskView extends KaifuCountryWarViewBase {
  private list: ZorScroller<ClaimRow>;

  protected override configUI(): void {
    // The countdown below is placed from the right edge, so it depends on this width.
    this.width = WIDTH;
    this.add(new Image(UrlManager.getKaifuCountryWarBg(2)), { y: 84 });
    this.addCountdown('taskTime').set({ right: 24, y: 166, textColor: 0xf3e4c2, ...Label.OUTLINED });
    this.list = this.add(new ZorScroller(ClaimRow, WIDTH, 488, 0, 4), { x: 4, y: 204 });
  }

  protected override draw(): void {
    super.draw();
    // The manager updates its tasks in place, while these records copy the count and state; they
    // are made anew, or the rows would show old values.
    this.list.replaceAllDataProvider(this.manager.kaifuCountryWarList.map((task) => this.claimOf(task)));
  }

  private claimOf({ id, title, awardList, receiveState, killNum, num }: KaifuCountryWarVo): Claim {
    return {
      caption: title,
      awards: awardList,
      state: receiveState,
      progress: { current: killNum, total: num },
      onClaim: () => this.manager.emit(KaifuCountryWarBaseManager.SEND_KAIFU_COUNTRYWAR_AWARD, id),
    };
  }
}
