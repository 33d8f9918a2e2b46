/*
 * Sets two columns side by side, the item one level lower and the item as it is now, with an arrow
 * between each pair of rows. `setData` fills in cells, names and levels at once. The attributes
 * come from the equipment manager and may not be there yet, so they are drawn when both items have
 * them, and again on each `EQUIP_DETAIL_UPDATE`. Leaving the stage raises a `CLOSE_STORY`, as the
 * end of a story does.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { StoryConst } from '../story/StoryConst';

const word = languageTexts({ levelCaption: 144 });

/** The item in one of its two states. */
interface ItemColumn {
  /**
   * Missing until `setData`, and kept so that a later update can look up the attributes again.
   */
  item?: PropsVo;
  cell: PropsGrid;
  name: Label;
  level: Label;
  attributes: Label;
}

const rise = (amount: string | number) => HtmlUtil.green(` ↑${amount}`);

/** Shows the new player, in main step 12, an item before and after its strengthening. */
export class EquipStrengShowView extends SucBasePanel {
  private before: ItemColumn;
  private after: ItemColumn;

  constructor() {
    super('', true, -1, -1);
    this.setSize(1064, 380);
    this.gImgCloseTxt.set({ y: 430, visible: false });
  }

  /** For an item that has just risen by one level. */
  setData(item: PropsVo): void {
    // Lowers a copy, so the player's own item keeps its level. An item now at level 5 shows 4 on
    // the left and 5 with ↑1 on the right.
    const weaker = item.clone();
    weaker.strengthenLv--;
    this.setTime();
    fill(this.before, weaker, '', '');
    // Both marks are fixed texts, not computed, so they hold only for a rise of a single level.
    fill(this.after, item, HtmlUtil.white('+1'), rise(1));
    this.drawAttributes();
  }

  protected override get titleRes(): string {
    return 'suc_streng';
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgBg.height = 485;
    this.gLabSeconds.y = 390;
    this.before = this.addColumn(369);
    this.after = this.addColumn(598);
    this.gContentGp.add(new Image('master_json.arrow_2_png'), { x: 515, y: 122 });
    // Level with the level and attribute rows, which start at 215 and 252.
    for (const y of [220, 257]) this.gContentGp.add(new Image('master_json.arrow_1_png'), { x: 515, y });
  }

  protected override active(): void {
    super.active();
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.drawAttributes);
  }

  protected override deActive(): void {
    super.deActive();
    // The campaign map takes this as the sign to show its next step.
    GameDispatcher.getInstance().emit(EventName.CLOSE_STORY, StoryConst.STORY_INDEX_0);
  }

  /**
   * `x` is the left edge of the cell. The caption starts 44 before it and is 200 wide, so a column
   * at 369 has its caption from 325 to 525.
   */
  private addColumn(x: number): ItemColumn {
    const content = this.gContentGp;
    const line = { x: x - 7, size: 24, textColor: 0x8799b4 };
    content.add(new Image('bgSkin_json.bg_caption_png'), { x: x - 44, y: 52, width: 200, height: 30 });
    return {
      cell: content.add(new PropsGrid(), { x, y: 87 }),
      name: content.add(new Label(), { x: x - 44, y: 55, width: 200, size: 24, textAlign: 'center' }),
      level: content.add(new Label(), { ...line, y: 215 }),
      attributes: content.add(new Label(), { ...line, y: 252, lineSpacing: 4 }),
    };
  }

  private drawAttributes(): void {
    // Both are needed, as the right column shows its gains against the left. If either is missing,
    // the texts stay as they are until the next update.
    const [before, after] = [this.before, this.after].map(({ item }) => EquipManager.getInstance().getEquipByVo(item));
    if (!before || !after) return;
    // With nothing to compare against, the gain is 0 and no arrow appears.
    this.before.attributes.htmlText = attributeLines(before.totalAttList, []);
    this.after.attributes.htmlText = attributeLines(after.totalAttList, before.totalAttList);
  }
}

function fill(column: ItemColumn, item: PropsVo, nameEnd: string, levelEnd: string): void {
  column.item = item;
  column.cell.setDataByPropVo(item);
  column.name.htmlText = item.colorName + nameEnd;
  column.level.htmlText = word('levelCaption') + HtmlUtil.white(item.strengthenLv) + levelEnd;
}

/**
 * Pairs the attributes by position, so both lists must have the same order. A value of 120 against
 * 100 gets ↑20. One without a counterpart is compared with itself and gets no mark.
 */
function attributeLines(attributes: readonly AttVo[], earlier: readonly AttVo[]): string {
  const lines = attributes.map(({ key, value, valueStr }, index) => {
    const gain = value - (earlier.at(index)?.value ?? value);
    // The gain goes through an `AttVo` of the same key, so it is written in the same form as the
    // value beside it.
    return `${AttrConst.getAttNameByType(key)}：${HtmlUtil.white(valueStr)}${gain > 0 ? rise(new AttVo(key, gain).valueStr) : ''}`;
  });
  return lines.join('\n');
}
