/*
 * Lays out and fills a ranking page: column heads on top, the scrolling list below them, and a
 * footer with the player's standing and award box. Subclasses supply the data through abstract
 * getters. configUI builds the widgets once from columns, headings and rowClass; draw then reads
 * rows and standing and needs those widgets to exist. A subclass that wants to follow changes can
 * pass draw to a listener.
 */
import { Image } from '#core/lib/Image';
import type { DefenseRankType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addColumnHeads } from '../../common/panels/addColumnHeads';
import { BOX_PICTURE, DefenseRankItemBase, showRankAward } from './DefenseRankItemBase';
import { word } from './rankTexts';

const WIDTH = DefenseRankItemBase.WIDTH;
const LIST = { y: 34, height: 400 };
/**
 * Starts where the list ends, at 34 + 400 = 434.
 */
const FOOTER = { y: LIST.y + LIST.height, height: 72 };

/**
 * The keys of the text table, so a caption without an entry there does not compile.
 */
type Word = Parameters<typeof word>[0];
type Row = DefenseRankItemBase<{ rank: number }>;

/** How the player stands in a ranking. */
interface Standing {
  caption: Word;
  /** 0 while he is not ranked. */
  rank: number;
  unranked: Word;
  countCaption: Word;
  count: number;
}

const line = (caption: Word, value: string | number) =>
  HtmlUtil.color(word(caption), '#798aa4') + HtmlUtil.color(value, '#dcdcdc');

/** One of the two rankings, with the player's own place below it. */
export abstract class DefenseRankTabViewBase<C extends Row> extends PopTabView {
  private list: ZorScroller<C>;
  private emptyNote: Image;
  private placeLabel: Label;
  private countLabel: Label;

  protected abstract get type(): DefenseRankType;
  protected abstract get rowClass(): new () => C;
  protected abstract get columns(): readonly { x: number; width: number }[];
  protected abstract get headings(): readonly Word[];
  protected abstract get rows(): readonly C['data'][];
  protected abstract get standing(): Standing;

  protected override configUI(): void {
    addColumnHeads(
      this,
      { x: 0, y: 0, width: WIDTH },
      this.columns,
      this.headings.map((heading) => word(heading)),
    );
    this.list = this.add(new ZorScroller(this.rowClass, WIDTH, LIST.height), { y: LIST.y, scrollPolicyH: 'off' });
    // The centre of the list, at 410 and 234, where the note for an empty ranking lies.
    const middle = { x: WIDTH / 2, y: LIST.y + LIST.height / 2, centered: true };
    this.emptyNote = this.add(new Image('defenseSkin_json.defense_28_png'), middle);
    this.add(new Image('bgSkin_json.bg_15_png'), { ...FOOTER, width: WIDTH });
    const own = { y: FOOTER.y + 25, size: 22 };
    this.placeLabel = this.add(new Label(), { ...own, x: 30 });
    this.countLabel = this.add(new Label(), { ...own, x: 330 });
    // The box picture is 48 high in a footer of 72, so an offset of 12 centres it.
    this.onTap(this.add(new SimpleButton(BOX_PICTURE), { x: 720, y: FOOTER.y + 12 }), this.showOwnBox);
  }

  protected override active(): void {
    this.draw();
  }

  protected draw(): void {
    const { rows } = this;
    // draw can run again while the page is open, so the list's animation is stopped before the
    // rows are replaced.
    this.list.stopAnimation();
    this.list.dataProvider = rows;
    this.emptyNote.visible = rows.length === 0;
    const { caption, rank, unranked, countCaption, count } = this.standing;
    // Rank 3 is shown as the number 3, rank 0 as the word for being unranked.
    this.placeLabel.htmlText = line(caption, rank > 0 ? rank : word(unranked));
    this.countLabel.htmlText = line(countCaption, count);
  }

  private showOwnBox(): void {
    // Read at the tap, not kept from the last draw.
    const { rank } = this.standing;
    if (rank <= 0) Message.show(word('notRanked'));
    else showRankAward(this.type, rank);
  }
}
