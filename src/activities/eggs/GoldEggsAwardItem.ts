/*
 * Fills one block of the award window with the title of an egg kind and the items it may give.
 * configUI builds the two labels on top of what the base class sets up, and setData fills them, so
 * it can be called again for another kind.
 */
import { GOLD_EGG_TYPE } from '#protocol';
import { Label } from '#ui/widgets/Label';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { AwardBlockBase } from '../shared/AwardBlockBase';
import { type Word, word } from './eggTexts';
import type { GoldEggsPreAwardVo } from './GoldEggsPreAwardVo';

const TITLES: Record<number, Word | undefined> = {
  [GOLD_EGG_TYPE.GOLD]: 'goldEgg',
  [GOLD_EGG_TYPE.SILVER]: 'silverEgg',
  [GOLD_EGG_TYPE.COPPER]: 'copperEgg',
};

/** What an egg of one kind may hold. */
export class GoldEggsAwardItem extends AwardBlockBase {
  private title: Label;
  private description: Label;

  setData({ color, propsList }: GoldEggsPreAwardVo): void {
    const title = TITLES[color];
    // A kind that is not in TITLES gets an empty title, and its items are still shown.
    this.title.htmlText = title ? word(title) : '';
    // The caption stays hidden until there are items for it to introduce.
    this.description.visible = true;
    this.showAwards(AwardUtil.fromMessage(propsList));
  }

  protected override configUI(): void {
    super.configUI();
    this.title = this.add(new Label(), { y: 12, width: 192, size: 22, textAlign: 'center', textColor: 0xf0c765 });
    this.description = this.add(new Label(word('eggGives')), { x: 200, y: 14, size: 20, visible: false });
  }
}
