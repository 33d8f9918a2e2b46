/*
 * Shows one leaderboard as a scrolling list under column headings, with the player's own place and
 * value in the footer. Which list it is comes from the shared manager's `type`, which `RankPanel`
 * sets before it switches pages. One page object can serve several types, so all that depends on
 * the type is written in `draw`, while `configUI` only lays out empty parts. `draw` runs when the
 * page becomes active and again at each `UPDATE_DATA`.
 */
import { PopTabView } from '#ui/base/PopTabView';
import { addFooter } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { RankConst } from './RankConst';
import type { RankItemBase } from './RankItemBase';
import { RankManager } from './RankManager';
import type { RankVo } from './RankVo';
import { ownWord, word } from './rankTexts';

const WIDTH = 788;
const HEAD = { height: 36, color: 0x8799b3 };
const FOOTER_Y = 534;

/**
 * Types without an entry, the lists by level and by fighting power, fall back to 'power' in
 * `draw`.
 */
const VALUE_NAMES: Record<number, 'force' | 'intellect' | 'commander'> = {
  [RankConst.PAGE_FORCE]: 'force',
  [RankConst.PAGE_INTELLECT]: 'intellect',
  [RankConst.PAGE_COMMANDER]: 'commander',
};

/** The list of the manager's `type`, with the player's own place below it. A subclass gives the rows. */
export abstract class RankPageBase extends PopTabView {
  private heads: Label[];
  private list: ZorScroller<RankItemBase, RankVo>;
  private emptyLabel: Label;
  private ownPlace: Label;
  private ownValue: Label;

  protected abstract get itemClass(): new () => RankItemBase;

  /** Over the columns, the last of which holds the value. */
  protected abstract get headings(): readonly string[];

  protected abstract get columns(): readonly { x: number; width: number }[];

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 573 });
    const look = { y: 8, size: 20, textAlign: 'center', textColor: HEAD.color } as const;
    this.heads = this.columns.map((place) => this.add(new Label(), { ...place, ...look }));
    // The list fills the room between heading and footer: 534 - 36 = 498 high.
    this.list = this.add(new ZorScroller(this.itemClass, WIDTH, FOOTER_Y - HEAD.height), { y: HEAD.height });
    this.emptyLabel = this.add(new Label(word('noRanking')), { y: 250, width: WIDTH, size: 36, textAlign: 'center' });
    addFooter(this, { x: 0, y: FOOTER_Y, width: WIDTH }, FOOTER_Y - 30);
    this.ownPlace = this.add(new Label(), { x: 24, y: FOOTER_Y + 6, size: 22 });
    this.ownValue = this.add(new Label(), { x: 300, y: FOOTER_Y + 6, size: 22 });
  }

  protected override active(): void {
    const manager = RankManager.getInstance();
    this.listen(manager, RankManager.UPDATE_DATA, this.draw);
    // Several lists share the page, so the place scrolled to in one must not carry over to the
    // next.
    this.list.scrollV = 0;
    this.draw();
    // What the manager already holds is drawn first, and a request goes out only if it still needs
    // the list. The listener is in place by then, so the answer redraws the page.
    if (manager.needsList(manager.type)) manager.emit(RankManager.RANK_REQ, manager.type);
  }

  private draw(): void {
    const manager = RankManager.getInstance();
    const { type } = manager;
    const rows = manager.getList(type);
    const { place, value } = manager.getStanding(type);
    const valueName = word(VALUE_NAMES[type] ?? 'power');
    // There must be no more headings than `columns` less one, or `heads[index]` is undefined and
    // this throws. For players, 5 headings and the value name fill 6 columns.
    for (const [index, text] of [...this.headings, valueName].entries()) this.heads[index].text = text;
    this.list.replaceAllDataProvider(rows);
    // An empty list that is still to be fetched does not yet count as having no ranking.
    this.emptyLabel.visible = rows.length === 0 && !manager.needsList(type);
    // A place of 0 is falsy and reads as unranked.
    this.ownPlace.text = ownWord('ownPlace', place || word('unranked'));
    // On the list by level the last column shows power, but the player's own line names the level.
    this.ownValue.text = ownWord('ownValue', type === RankConst.PAGE_LV ? ownWord('level') : valueName, value);
  }
}
