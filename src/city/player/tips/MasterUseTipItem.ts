/*
 * Shows the title, picture, strong and weak points of one kind of general. `configUI` builds the
 * fixed parts once, and `setData` fills in the texts and then places what depends on their height.
 */
import { Image } from '#core/lib/Image';
import { MasterType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { word } from '../playerTexts';

/**
 * The order of title, advantages and shortcomings must match the assignment in `setData`.
 */
const TEXTS = {
  [MasterType.FORCE]: ['forceTitle', 'forceAdvantages', 'forceShortcomings'],
  [MasterType.INTELLECT]: ['intellectTitle', 'intellectAdvantages', 'intellectShortcomings'],
  [MasterType.COMMANDER]: ['commanderTitle', 'commanderAdvantages', 'commanderShortcomings'],
} as const;

/** The advantages and shortcomings of one kind of general; it is as high as its texts. */
export class MasterUseTipItem extends BaseContainer {
  private icon: Image;
  private title: Label;
  private advantages: Label;
  private shortcomingsCaption: Label;
  private shortcomings: Label;

  setData(kind: keyof typeof TEXTS): void {
    [this.title.htmlText, this.advantages.htmlText, this.shortcomings.htmlText] = TEXTS[kind].map((name) => word(name));
    // The height is read after the text is set, as it depends on the line breaks. With advantages
    // 58 high, the shortcomings start at 60 + 58 + 5 = 123; if they are 24 high, the entry becomes
    // 157 high.
    this.shortcomingsCaption.y = this.shortcomings.y = this.advantages.y + this.advantages.height + 5;
    this.height = this.shortcomings.y + this.shortcomings.height + 10;
    this.icon.source = `master_json.masterType_${kind}_png`;
  }

  protected override configUI(): void {
    this.width = 750;
    // Tied to the lower edge, so the line moves along when `setData` changes the height.
    this.add(new Image('lineSkin_json.line_1_png'), { width: 700, horizontalCenter: 0, bottom: -5 });
    this.add(new Image('master_json.bg_2_png'), { x: 35, y: 20 });
    this.add(new Image('playerInfo_json.playerInfo_1_png'), { x: 10, y: 5 });
    this.icon = this.add(new Image(), { x: 16, y: 13 });
    this.title = this.add(new Label(), { x: 71, y: 22, size: 24 });
    const [good, bad] = [word('advantages'), word('shortcomings')];
    this.add(new Label(good), { x: 71, y: 60, size: 24, textColor: 0xecab00 });
    this.advantages = this.add(new Label(), { x: 136, y: 60, width: 590, size: 24, lineSpacing: 5 });
    // Gets its y in `setData`, together with the text beside it.
    this.shortcomingsCaption = this.add(new Label(bad), { x: 71, size: 24, textColor: 0x00b7df });
    this.shortcomings = this.add(new Label(), { x: 136, width: 590, size: 24, lineSpacing: 5 });
  }
}
