import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';

const [WIDTH, HEIGHT] = [560, 50];

/** A guild to choose, with the number of its cities. */
export interface GuildChoice {
  index: number;
  guildId: string;
  guildName: string;
  cityCount: number;
  isSelect: boolean;
}

/** The base of a list's rows in which guilds are ticked. */
export abstract class GuildCheckRowBase<T extends GuildChoice> extends BaseItemRenderer<T> {
  protected checkBox: CheckBox;
  private stripe: Image;
  private nameLabel: Label;
  private countLabel: Label;

  /** The player has ticked or cleared the row; `onlySelected` of the box takes that back. */
  protected abstract onCheck(isTicked: boolean): void;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.stripe = this.add(new Image(), { width: WIDTH, height: HEIGHT, alpha: 0.5 });
    this.checkBox = this.add(new CheckBox(), { x: 10, y: 2 });
    this.add(new Image('countryWarFight_json.flag_png'), { x: 70 });
    const text = { y: 14, size: 22, textColor: 0xdcdcdc, textAlign: 'center' } as const;
    this.nameLabel = this.add(new Label(), { ...text, x: 120, width: 260 });
    this.countLabel = this.add(new Label(), { ...text, x: 390, width: 150 });
    this.checkBox.addEventListener(CheckBox.CHANGE, () => this.onCheck(this.checkBox.selected), this);
  }

  protected override dataChanged(): void {
    const { index, guildName, cityCount, isSelect } = this.data;
    this.stripe.source = index % 2 === 1 ? 'bgSkin_json.bg_14_png' : 'bgSkin_json.bg_15_png';
    this.nameLabel.text = guildName;
    this.countLabel.text = String(cityCount);
    this.checkBox.onlySelected = isSelect;
  }
}
