/*
 * Draws one row of the journey log: a time with a heading on the left, and the items or experience
 * gained on the right. Rows come from a shared pool through take, are filled by show and go back
 * through dispose. Since a row is reused, show has to set everything that differs between entries.
 * The row's height follows its wrapped text, so it can be read for stacking only after show.
 */
import type { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { TravelLogType, type TravelLogVo } from './TravelLogVo';
import { word } from './travelTexts';

const EMPTY_HEIGHT = 50;
const PADDING = 32;
const TIME_WIDTH = 224;

/**
 * The callback names TravelLogItem before its declaration, which works because it runs only when a
 * row is needed.
 */
class IdleRows extends Pool<TravelLogItem> {
  constructor() {
    super(() => new TravelLogItem());
  }
}

/** A row of the journey's log. */
export class TravelLogItem extends BaseContainer {
  static readonly WIDTH = 694;

  private band: Image;
  private timeLabel: Label;
  private content: Label;

  static take(): TravelLogItem {
    return singleton(IdleRows).take();
  }

  show(row: TravelLogVo): void {
    const { type, index, time } = row;
    const isEmpty = type === TravelLogType.EMPTY;
    const isExp = type === TravelLogType.EXP;
    // Rows with an odd index get the band, which gives alternating stripes.
    this.band.visible = index % 2 === 1;
    this.timeLabel.text = isEmpty ? '' : TimeUtil.getTimeStr2(time) + word(isExp ? 'expGained' : 'itemsFound');
    // An empty entry also goes through itemsOf; its empty list and zero bonus give an empty text,
    // which clears what a reused row showed before.
    this.content.htmlText = isExp ? gainsOf(row) : itemsOf(row);
    // Measured after the text is set: content 44 high gives a row of 76, while an empty row has a
    // fixed 50.
    this.height = isEmpty ? EMPTY_HEIGHT : this.content.height + PADDING;
  }

  /**
   * Hands the row back to the pool instead of destroying it, so the caller must drop its
   * reference.
   */
  override dispose(): void {
    this.removeFromParent();
    singleton(IdleRows).release(this);
  }

  protected override configUI(): void {
    const { WIDTH: width } = TravelLogItem;
    this.width = width;
    this.band = this.add(stretched('hollow'), { percentWidth: 100, percentHeight: 100 });
    this.band.set({ alpha: 0.5, inLayout: false });
    this.timeLabel = this.add(new Label(), { x: 14, y: PADDING / 2, size: 20 });
    // Leaves 694 - 224 - 14 = 456 for the text before it wraps.
    const content = { x: TIME_WIDTH, y: PADDING / 2, width: width - TIME_WIDTH - 14, size: 20 };
    this.content = this.add(new Label(), { ...content, wordWrap: true, lineSpacing: 6 });
  }
}

/**
 * The effect is in hundredths of a per cent, so 1500 reads as +15%.
 */
const bonusOf = (effect: number) => `${word('bonus')}+${effect / 100}%`;

function itemsOf({ awardList, propsEffect }: TravelLogVo): string {
  const items = awardList.map(({ name, count, color }) => HtmlUtil.quality(`${name}x${count}`, color)).join('，');
  return propsEffect > 0 ? `【${items}】(${bonusOf(propsEffect)})` : items;
}

function gainsOf({ generalList }: TravelLogVo): string {
  const gains = generalList.map(({ generalTid, exp, todayEffect }) => {
    // A general without a config entry gets an empty name, and the gain is still listed.
    const name = MasterManager.getInstance().getMasterConfigVo(generalTid)?.colorName ?? '';
    const bonus = todayEffect > 0 ? `(${bonusOf(todayEffect)})` : '';
    return `${name}+${exp}${word('expUnit')}${bonus}`;
  });
  return gains.join('，');
}
