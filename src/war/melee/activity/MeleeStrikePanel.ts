/*
 * Fills the left side of the strike activity's panel with a scrolling list of cities and tells the
 * base class which event, rankings and value heading belong to this activity. The cities and
 * rankings are read from MeleeManager at each call, so nothing is kept here but the row widgets.
 */
import { EventName } from '#core/app/EventName';
import { Scroller } from '#engine';
import { MeleeManager } from '../MeleeManager';
import { ownWord } from './activityTexts';
import { MeleeActivityPanelBase } from './MeleeActivityPanelBase';
import { MeleeStrikeCityItem } from './MeleeStrikeCityItem';

/** The cities for which the countries fight in the strike activity. */
export class MeleeStrikePanel extends MeleeActivityPanelBase {
  private scroller: Scroller;
  private rows: MeleeStrikeCityItem[];

  constructor() {
    super('meleeStrike');
  }

  protected get changed() {
    return MeleeManager.EVENT_STRIKE_INFO_UPDATE;
  }

  protected get rankings() {
    const { strikeCountryRankList, strikePlayerRankList } = MeleeManager.getInstance();
    return [strikeCountryRankList, strikePlayerRankList] as const;
  }

  protected get valueHeading(): string {
    return ownWord('points');
  }

  protected override configUI(): void {
    super.configUI();
    this.scroller = this.add(new Scroller(), { x: 34, y: 84, width: 490, height: 558, scrollPolicyH: 'off' });
    this.rows = [];
  }

  protected override active(): void {
    super.active();
    // The city lies under the panel.
    this.listenBus(EventName.MELEE_FOCUS_TO_CITY, this.close);
  }

  protected drawLeft(): void {
    const { strikeCityList } = MeleeManager.getInstance();
    // Rows are added but not removed: with 3 rows and 5 cities, two more are made at y 372 and
    // 496.
    while (this.rows.length < strikeCityList.length) {
      const y = MeleeStrikeCityItem.HEIGHT * this.rows.length;
      this.rows.push(this.scroller.content.add(new MeleeStrikeCityItem(), { y }));
    }
    // Rows past the end of the list receive undefined and hide themselves, as the last two of 5
    // rows do for 3 cities.
    for (const [index, row] of this.rows.entries()) row.setData(strikeCityList[index]);
  }
}
