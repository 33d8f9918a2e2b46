/*
 * Draws a general's portrait for quality-up, with a card in his colour behind it and his shown
 * attributes in two columns below. setData passes the record to the base class and then picks the
 * card, while the overrides supply the name and the attributes. The record may be a preview, so
 * its step is compared with that of the owned general to choose the colour of the values.
 */
import { AttConst } from '#battle/AttConst';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { LabelColumn } from '../../shared/LabelColumn';
import { MasterHeadSubView } from '../../shared/MasterHeadSubView';
import { word } from '../growthTexts';
import { SHOWN_KEYS } from '../shownKeys';

/** The portrait of quality-up, 243 x 374: the name tells the step, and values that are still to come are green. */
export class UpQualityHeadSubView extends MasterHeadSubView {
  /** It keeps its record, a preview or a copy from before, when the owned general changes. */
  isFixed: boolean;
  private card: Image;
  private columns: LabelColumn[];

  override setData(general: MasterVo | undefined): void {
    super.setData(general);
    // Without a general the card keeps its last picture.
    if (general) this.card.source = `master_2_json.upQualityItem_${general.color}_png`;
  }

  protected override configUI(): void {
    super.configUI();
    this.set({ height: 492, scale: 0.76 });
    this.isFixed = false;
    // Index 0 puts the card behind all that the base class has added.
    this.card = this.addChildAt(new Image().set({ x: -14, y: -14, touchable: false }), 0);
    // The base class's own attribute labels make way for the two columns.
    this.attrBlock.removeChildren();
    const area = this.attrBlock.add(new Box(), { x: 8, y: 396, width: 304, height: 88 });
    const look = { size: 25, textColor: 0x9cbccd };
    this.columns = [10, 144].map((x) => area.add(new LabelColumn(36, look), { x, y: 10 }));
    this.onTap(area, this.openAttributes);
  }

  protected override nameOf({ name, colorLvl }: MasterVo): string {
    return colorLvl > 0 ? `${name}(${word('qualityStep', colorLvl)})` : name;
  }

  protected override drawAttributes({ id, colorLvl, attDic }: MasterVo): void {
    const owned = MasterManager.getInstance().getMasterVoById(id);
    // A preview at step 3 of a general owned at step 2 is green; once he owns step 3, the same
    // record is drawn white. A general who is not owned is white too.
    const color = owned && colorLvl > owned.colorLvl ? ColorUtil.GREEN_STR : ColorUtil.WHITE_STR;
    // Keys that the record lacks are dropped before the lines are dealt out, so they leave no gap
    // in a column.
    const lines = SHOWN_KEYS.filter((key) => attDic.has(key)).map(
      (key) => `${AttConst.getAttrKeyName(key)}:${HtmlUtil.color(attDic.get(key) ?? 0, color)}`,
    );
    // Lines go left and right in turn: of four, 0 and 2 stand on the left, 1 and 3 on the right.
    for (const [side, column] of this.columns.entries()) column.show(lines.filter((_, index) => index % 2 === side));
  }

  protected override isShown(masterId: number): boolean {
    return !this.isFixed && super.isShown(masterId);
  }
}
