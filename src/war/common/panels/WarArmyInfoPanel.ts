/*
 * Shows two lists of armies, one for each battle side, and keeps them fresh by asking again on a
 * timer. Asking only emits the link's event with the watched city; the answer comes back through
 * setData.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BattleSide, type WarArmyInfoSocketVo } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import type { LaneLink } from '../LaneLink';
import { laneWord } from '../laneTexts';
import { type ListedArmy, WarArmyInfoItem } from './WarArmyInfoItem';

const ASK_TICKS = 10;
/**
 * Each list is 450 wide: 36 to 486 and 510 to 960, which leaves the same margin of 36 at both
 * edges of the 996 panel.
 */
const LISTS = [
  { side: BattleSide.ATTACK, heading: 'attackers', x: 36 },
  { side: BattleSide.DEFENSE, heading: 'defenders', x: 510 },
] as const;

/** All armies of the watched city: attackers at the left, defenders at the right. */
export class WarArmyInfoPanel extends PopPanel {
  private lists: { side: BattleSide; scroller: ZorScroller<WarArmyInfoItem> }[];

  constructor(private readonly link: LaneLink) {
    super('', true, 2, 1);
    this.setSize(996, 600);
    this.setImgTitle('countryWarArmy');
    this.setInnerBg(949, 500);
  }

  setData(cityId: number, armies: readonly WarArmyInfoSocketVo[]): void {
    // Drops an answer for a city that is no longer watched, and any answer once no battle is
    // watched.
    if (cityId !== this.link.war.fightVo?.cityId) return;
    for (const { side, scroller } of this.lists) {
      const own = armies.filter(({ armySide }) => armySide.value === side);
      // Writes the index into the given army objects themselves. It counts from 0 within each
      // side, so the row grounds alternate separately in both lists.
      scroller.replaceAllDataProvider(own.map((army, index): ListedArmy => Object.assign(army, { index })));
    }
  }

  protected override configUI(): void {
    this.lists = LISTS.map(({ side, heading, x }) => {
      this.add(new Label(laneWord(heading)), { x, y: 88, width: 450, size: 24, textAlign: 'center' });
      return { side, scroller: this.add(new ZorScroller(WarArmyInfoItem, 450, 440), { x, y: 126 }) };
    });
  }

  protected override active(): void {
    // Clears what an earlier opening left, so that armies of another city do not show until the
    // answer comes.
    for (const { scroller } of this.lists) scroller.dataProvider = [];
    this.ask();
    this.startTimer(ASK_TICKS, this.ask);
  }

  private ask(): void {
    const { fightVo } = this.link.war;
    if (fightVo) GameDispatcher.getInstance().emit(this.link.askArmies, fightVo.cityId);
  }
}
