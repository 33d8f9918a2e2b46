import { Image } from '#core/lib/Image';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { PrepFightItem } from '../../../shared/PrepFightItem';
import { COVERS } from '../../cellMarks';
import type { FormationsManager } from './FormationsManager';

/** A general in a selection for several armies: it names the other army that holds him, and the city where he stands. */
export abstract class FormationsItem extends PrepFightItem {
  private holderLabel: Label;
  private marker: Image;
  private cityLabel: Label;

  protected abstract get formations(): FormationsManager;

  /** Nothing while the general stands in no city. */
  protected abstract get cityName(): string | undefined;

  protected override configUI(): void {
    super.configUI();
    this.holderLabel = this.add(new Label(), { right: 14, y: 93, size: 20, textColor: ColorUtil.RED_NUM });
    this.marker = this.add(new Image('autoWarSkin_json.autoWar_7_png'), { x: 118, y: 88 });
    this.cityLabel = this.add(new Label(), { x: 140, y: 93, size: 20 });
  }

  /** Marked-up text. */
  protected abstract holderName(index: number): string;

  protected override updateSelectState(): void {
    const { id, isSelected } = this.data;
    const holder = isSelected ? undefined : this.formations.otherFormationOf(id);
    if (holder === undefined) super.updateSelectState();
    else this.showCover(COVERS.inOtherTeam);
    this.holderLabel.htmlText = holder === undefined ? '' : this.holderName(holder);
    const { cityName } = this;
    this.marker.visible = cityName !== undefined;
    this.cityLabel.text = cityName ?? '';
  }
}
