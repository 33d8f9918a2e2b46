/*
 * Fills the left half of the centre activity's panel with the city's picture, its owner, the
 * number of defenders and a countdown. The base calls `drawLeft` when the panel becomes active and
 * at each centre update, while a timer rewrites just the remaining time in between.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MeleeConst } from '../MeleeConst';
import { MeleeManager } from '../MeleeManager';
import { ownWord, word } from './activityTexts';
import { MeleeActivityPanelBase } from './MeleeActivityPanelBase';

/** The city in the middle of the map, for which the countries fight in the centre activity. */
export class MeleeCenterPanel extends MeleeActivityPanelBase {
  private owner: Label;
  private defenders: Label;
  private timeLeft: Label;

  constructor() {
    super('meleeCenter');
  }

  protected get changed() {
    return MeleeManager.EVENT_CENTER_INFO_UPDATE;
  }

  protected get rankings() {
    const { centerCountryRankList, centerPlayerRankList } = MeleeManager.getInstance();
    return [centerCountryRankList, centerPlayerRankList] as const;
  }

  protected get valueHeading(): string {
    return ownWord('points');
  }

  protected override configUI(): void {
    super.configUI();
    this.add(new Image('citySkin_json.103_png'), { x: 279, y: 250, centered: true, scale: 1.4 });
    const line = { x: 34, width: 490, size: 26, textAlign: 'center', textColor: 0xdcdcdc } as const;
    this.owner = this.add(new Label(), { ...line, y: 410 });
    this.defenders = this.add(new Label(), { ...line, y: 458 });
    this.timeLeft = this.add(new Label(), { ...line, y: 506 });
  }

  protected override active(): void {
    // The base draws everything once, time included, so the countdown is right before the timer's
    // first tick.
    super.active();
    this.startTimer(Timer.SECOND, this.writeTime);
  }

  protected drawLeft(): void {
    const { centerOwnerNation: country, centerDefNum } = MeleeManager.getInstance();
    // Country 0 means that nobody holds the city, and has its own word instead of a country's
    // name.
    this.owner.htmlText = ownWord('owner', country === 0 ? ownWord('nobody') : MeleeConst.getColorCountryName(country));
    this.defenders.text = word('defenders', centerDefNum);
    this.writeTime();
  }

  private writeTime(): void {
    // Worked out anew from the end time at each tick, so late ticks add no error. With the end at
    // 1000, a clock of 940 gives 60 seconds; at 1005 the difference of -5 is shown as 0.
    const left = MeleeManager.getInstance().centerEndTime - GameManager.getInstance().clientTime;
    this.timeLeft.text = ownWord('endsIn', TimeUtil.getTimeStrBySeconds(Math.max(left, 0)));
  }
}
