/*
 * Builds the frame and the right half that the activity panels share: two tabs, column heads and
 * one list that shows either ranking. Subclasses supply the rankings, the heading of the value
 * column and the event to listen for, and draw the left half. When the panel becomes active, and
 * at each such event, `update` redraws both halves; a change of tab touches the right one alone.
 */
import { Image } from '#core/lib/Image';
import type { EventType } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { Label } from '#ui/widgets/Label';
import { TabBar } from '#ui/widgets/TabBar';
import { addColumnHeads } from '../../common/panels/addColumnHeads';
import type { MeleeActivityRankVo } from '../MeleeActivityRankVo';
import { MeleeManager } from '../MeleeManager';
import { ownWord, word } from './activityTexts';
import { MeleeAcivityRankItem } from './MeleeAcivityRankItem';
import { rankTabs } from './rankTabs';

const RIGHT = 545;

/** The base of the melee's activity panels: their rankings at the right. A subclass has the left, from x 34 to 524. */
export abstract class MeleeActivityPanelBase extends PopPanel {
  private tabs: TabBar;
  private nameHeading: Label;
  private list: ZorScroller<MeleeAcivityRankItem>;

  constructor(title: string) {
    super('', true, 2, 1, true, false);
    this.setSize(1007, 675);
    this.setImgTitle(title);
    this.setInnerBg(961, 572);
  }

  /** What `MeleeManager` raises when the panel's figures have changed. */
  protected abstract get changed(): EventType;
  /**
   * The order matches the tabs: `ranking` takes the first list for tab 0 and the second for the
   * other.
   */
  protected abstract get rankings(): readonly [
    countries: readonly MeleeActivityRankVo[],
    players: readonly MeleeActivityRankVo[],
  ];
  protected abstract get valueHeading(): string;
  protected abstract drawLeft(): void;

  /**
   * A subclass that adds its own parts must call this too, as `active` needs the tabs and the
   * list.
   */
  protected override configUI(): void {
    this.add(new Image('lineSkin_json.line_3_png'), { x: 532, y: 84, height: 558 });
    this.tabs = this.add(rankTabs(ownWord('countryRanks'), ownWord('playerRanks')), { x: RIGHT, y: 84 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.onTab, this);
    const { COLUMNS, WIDTH: width } = MeleeAcivityRankItem;
    const headings = [word('rank'), word('country'), this.valueHeading];
    // Keeps the second of the three heads, the one that `onTab` rewrites; it starts as the
    // country, to suit the first tab.
    [, this.nameHeading] = addColumnHeads(this, { x: RIGHT, y: 131, width }, COLUMNS, headings);
    this.list = this.add(new ZorScroller(MeleeAcivityRankItem, width, 476), { x: RIGHT, y: 166 });
  }

  protected override active(): void {
    this.listen(MeleeManager.getInstance(), this.changed, this.update);
    this.update();
  }

  private get ranking(): readonly MeleeActivityRankVo[] {
    return this.rankings[this.tabs.index === 0 ? 0 : 1];
  }

  private update(): void {
    // Runs within `active`, so whatever a subclass writes to here must exist once its `configUI`
    // is done.
    this.drawLeft();
    this.list.replaceAllDataProvider(this.ranking);
  }

  private onTab(): void {
    this.nameHeading.text = word(this.tabs.index === 0 ? 'country' : 'player');
    this.list.dataProvider = this.ranking;
  }
}
