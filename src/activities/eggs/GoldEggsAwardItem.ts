import { Image } from '#core/lib/Image';
import { GOLD_EGG_TYPE } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { type Word, word } from './eggTexts';
import type { GoldEggsPreAwardVo } from './GoldEggsPreAwardVo';

const TITLES: Record<number, Word | undefined> = {
  [GOLD_EGG_TYPE.GOLD]: 'goldEgg',
  [GOLD_EGG_TYPE.SILVER]: 'silverEgg',
  [GOLD_EGG_TYPE.COPPER]: 'copperEgg',
};
const PER_ROW = 5;
const PITCH = 130;
/** The left edge of several rows, and the middle of a single one. */
const LEFT = 44;
const MIDDLE = 346;

/** What an egg of one kind may hold. */
export class GoldEggsAwardItem extends BaseContainer {
  private title: Label;
  private description: Label;
  private awards: AwardGrid;

  setData({ color, propsList }: GoldEggsPreAwardVo): void {
    const title = TITLES[color];
    const { length: count } = propsList;
    const rows = Math.floor((count - 1) / PER_ROW) + 1;
    this.title.htmlText = title ? word(title) : '';
    this.description.visible = true;
    this.awards.show(AwardUtil.fromMessage(propsList));
    this.awards.x = rows > 1 ? LEFT : MIDDLE - (PITCH * count - 50) / 2;
    this.height = rows > 1 ? 176 + 111 * (rows - 1) : 161;
  }

  protected override configUI(): void {
    this.width = 692;
    const ground = new Image('bgSkin_json.bg_10_png', [15, 15, 1, 1]);
    this.add(ground, { percentWidth: 100, percentHeight: 100, alpha: 0.6 });
    this.title = this.add(new Label(), { y: 12, width: 192, size: 22, textAlign: 'center', textColor: 0xf0c765 });
    this.description = this.add(new Label(word('eggGives')), { x: 200, y: 14, size: 20, visible: false });
    const look = { perRow: PER_ROW, pitch: PITCH, rowPitch: 115, isSmall: true, hasNames: true, hasLight: true };
    this.awards = this.add(new AwardGrid(look), { y: 47 });
  }
}
