/*
 * Builds the head of the upright gear cards and fits the card's height to its sections. The base
 * calls updateHead for a new item and layout after the sections are shown, including when the
 * server's details arrive later. Subclasses change the wording through slotName and stepSuffix.
 */
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { PropsConst } from '../PropsConst';
import type { PropsVo } from '../PropsVo';
import { word } from './cardTexts';
import { GearTipsBase } from './GearTipsBase';
import { CARD_STYLE, NAME_COLOR, type SectionStyle } from './sections/SectionStyle';
import { slotLine } from './sections/tipTexts';

const HEAD_HEIGHT = 131;

/** The upright card of equipment and god gear: cell, name and slot above, and as high as its sections need. */
export abstract class TallTipsBase extends GearTipsBase {
  static readonly MAX_HEIGHT = 707;

  private cell: PropsGrid;
  private nameLabel: Label;
  private slotLabel: Label;

  protected override get style(): SectionStyle {
    return CARD_STYLE;
  }

  protected slotName({ type, subType }: PropsVo): string {
    return PropsConst.getPropTypeName(type, subType);
  }

  protected stepSuffix(step: number): string {
    return word('stars', step);
  }

  protected override configUI(): void {
    super.configUI();
    this.ground.width = 459;
    this.scroller.move(32, HEAD_HEIGHT);
    this.cell = this.add(new PropsGrid(), { x: 32, y: 20, touchable: false });
    this.nameLabel = this.add(new Label(), { x: 158, y: 40, size: 26 });
    this.slotLabel = this.add(new Label(), { x: 158, y: 82, size: 24, textColor: NAME_COLOR });
  }

  protected override updateHead(item: PropsVo): void {
    this.cell.setDataByPropVo(item);
    this.cell.hideStepLabel();
    // Step 0 means no suffix at all, not a suffix with a zero.
    const name = item.name + (item.step > 0 ? this.stepSuffix(item.step) : '');
    this.nameLabel.htmlText = HtmlUtil.quality(name, item.color);
    this.slotLabel.htmlText = slotLine(this.slotName(item));
  }

  protected override layout(): void {
    // Content of 400 gives 131 + 400 + 30 = 561, a scroller of 414 and no scrolling. Content of
    // 600 would need 761, so the card stops at 707 and its 560 high scroller is switched on.
    const wanted = HEAD_HEIGHT + this.scroller.contentHeight + 30;
    const height = Math.min(wanted, TallTipsBase.MAX_HEIGHT);
    this.ground.height = height;
    this.scroller.height = height - HEAD_HEIGHT - 16;
    this.scroller.scrollPolicyV = wanted > height ? 'on' : 'off';
    // Comes last, because the menu is placed from the ground's new height.
    super.layout();
  }
}
