/*
 * Draws one checkpoint as a round of icon and time, and explains its points on a tap. The index
 * given at construction selects both the time and the points from AshramManager. AshramPanel calls
 * updateData with the number of checkpoints reached, which only recolours the item.
 */
import { MoneyType } from '#protocol';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AshramManager } from '../AshramManager';
import { word } from './ashramTexts';

const SIDE = 54;
const TIP_SIZE = 24;
const TIP_MARGIN = 50;
const TIP_RISE = 68;

/** A checkpoint on the bar of the retreat, with its middle on the item's position. */
export class AshramPointItem extends BaseContainer {
  private button: SimpleButton;
  private timeLabel: Label;

  /** @param index From 1. */
  constructor(private readonly index: number) {
    super();
    const time = TimeUtil.seconds2ChineseTime1(AshramManager.getInstance().getGapTime(index));
    // Centred on the item's x by starting 60 to the left at a width of 120, and set 4 below the
    // button's lower edge.
    this.timeLabel = this.add(new Label(time), { x: -60, y: SIDE / 2 + 4, width: 120, size: 20, textAlign: 'center' });
  }

  /** Lights up once so many checkpoints are reached. */
  updateData(reached: number): void {
    // With two reached, items 1 and 2 are lit and item 3 stays grey.
    const isReached = this.index <= reached;
    ColorUtil.setGray(this.button, !isReached);
    this.timeLabel.textColor = isReached ? ColorUtil.ORANGE_NUM : ColorUtil.WHITE_NUM;
  }

  protected override configUI(): void {
    const icon = new SimpleButton(MoneyUtil.getMoneyIconUrlByType(MoneyType.ASHRAM));
    this.button = this.add(icon, { x: -SIDE / 2, y: -SIDE / 2, width: SIDE, height: SIDE });
    this.onTap(this.button, this.showPoints);
  }

  private showPoints(): void {
    const points = AshramManager.getInstance().getPointByIndex(this.index);
    const html = word('pointsHere') + HtmlUtil.color(points, ColorUtil.ORANGE_STR);
    // A throwaway label with the tip's size and text finds the width, since the tip has to be told
    // it. A text 120 wide gives a tip of 170.
    const measure = Label.getLabel().set({ size: TIP_SIZE, htmlText: html });
    const width = measure.textWidth + TIP_MARGIN;
    measure.dispose();
    // The middle of the button's upper edge in stage coordinates, as the tip is placed on the
    // stage and not inside this item.
    const { x, y } = this.button.localToStage(SIDE / 2, 0);
    RequestTipBaseView.setContent(html, x, y - TIP_RISE, width, AlignType.Top);
  }
}
