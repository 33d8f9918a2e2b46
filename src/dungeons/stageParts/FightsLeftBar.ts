/*
 * Shows how many fights a dungeon type has left, with a button beside the number when the caller
 * passes a buy callback. On becoming active it starts to listen for record changes and draws once
 * at the same time. Both ways end in redraw, which asks fightsLeftOf for the current number
 * instead of keeping a copy.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { hearRecords } from '../main/hearRecords';
import { fightsLeftOf } from './controls';

const word = languageTexts({ caption: 100578, times: 1148, fights: 100597 });

/** The fights left in a kind of dungeon. It follows the record while it is on the stage. */
export class FightsLeftBar extends BaseContainer {
  count: Label;
  /** Only where fights can be bought. */
  readonly buyButton: SimpleButton | undefined;

  constructor(
    private readonly type: number,
    private readonly unit: 'times' | 'fights',
    buy?: () => void,
  ) {
    super();
    if (!buy) return;
    this.buyButton = this.add(new SimpleButton('dupSkin_json.jiahao_png'), { x: 206 });
    this.onTap(this.buyButton, buy);
  }

  protected override configUI(): void {
    this.add(new Label(word('caption')), { y: 9, size: 22 });
    this.add(new Image('dupSkin_json.general_lastBg_png'), { x: 112, y: 4 });
    this.count = this.add(new Label(), { x: 112, y: 9, width: 88, size: 22, textAlign: 'center' });
  }

  protected override active(): void {
    this.whileActive(hearRecords(this.redraw, this));
    this.redraw();
  }

  private redraw(): void {
    const left = fightsLeftOf(this.type);
    // Without a record the label keeps what it had, so a missing record is not taken for 0, which
    // would be drawn in red.
    if (left === undefined) return;
    this.count.set({ text: left + word(this.unit), textColor: left > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM });
  }
}
