/*
 * Shows one exclusive item as a row: its cell, its coloured name and the lines that tell what it
 * gives. `setData` sets every part that depends on the item or on its being worn, so one row can
 * be filled again for another item. The lines come from one of two helpers, one for equipment and
 * one for mounts, and both answer an empty list when the configuration has nothing exclusive.
 */
import { Image } from '#core/lib/Image';
import { AttrConst } from '#core/role/AttrConst';
import type { AttVo } from '#core/role/AttVo';
import { plainText } from '#engine';
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SkillManager } from '../../data/skills/SkillManager';
import { word } from '../panelTexts';

const LEAST_HEIGHT = 142;

/** One item that is made for a general, and what it gives; grey while the general does not wear it. */
export class MasterExclusiveItem extends BaseContainer {
  private cell: PropsGrid;
  private nameLabel: Label;
  private desLabel: Label;

  setData(itemTid: number, isEquipment: boolean, isWorn: boolean): void {
    this.cell.setData(itemTid, 1);
    this.cell.set({ showEffect: isWorn, filters: isWorn ? [] : [ColorUtil.GRAY_FILTER] });
    const state = isWorn ? '' : HtmlUtil.color(word('inactive'), ColorUtil.RED_STR);
    this.nameLabel.htmlText = (this.cell.propVo?.colorName ?? '') + state;
    const lines = isEquipment ? equipmentLines(itemTid) : mountLines(itemTid);
    this.desLabel.textColor = isWorn ? 0xd4d4d4 : 0x525862;
    // `htmlText` is read as markup, so a line reduced to plain text is escaped again. Without
    // colours of its own it takes the grey set above.
    this.desLabel.htmlText = (isWorn ? lines : lines.map((line) => HtmlUtil.escape(plainText(line)))).join('\n');
    // Measured after the text is set, because the label grows with it. A text 60 high gives 49 +
    // 60 + 16 = 125, so the row stays at 142; one 100 high gives 165.
    this.height = Math.max(LEAST_HEIGHT, this.desLabel.y + this.desLabel.height + 16);
  }

  protected override configUI(): void {
    this.add(new Image('lineSkin_json.line_1_png', [65, 0, 1, 0]), { x: 10, bottom: 1, width: 565 });
    this.cell = this.add(new PropsGrid(), { x: 10, y: 13 });
    this.nameLabel = this.add(new Label(), { x: 122, y: 19, size: 24, textColor: 0xd89d01 });
    this.desLabel = this.add(new Label(), { x: 122, y: 49, width: 435, size: 22, lineSpacing: 8 });
  }
}

const attributeLine = ({ key, valueStr }: AttVo) => `${AttrConst.getAttNameByType(key)} +${valueStr}`;

function equipmentLines(tid: number): string[] {
  const suits = EquipSuitManager.getInstance();
  const row = suits.getEquipBaseVoByTid(tid);
  // Without a suit nothing is listed, not even the item's attributes.
  if (!row?.suitId) return [];
  const skills = suits.getEquipSuitBaseVoByTid(row.suitId)?.skillList ?? [];
  return [...skills.map((id) => SkillManager.getInstance().getSkillDes(id)), ...row.attList.map(attributeLine)];
}

function mountLines(tid: number): string[] {
  const row = HorseManager.getInstance().getBaseVoByTid(tid);
  // The attributes count as exclusive gains only when the mount has an entry in `exclusiveList`.
  return row?.exclusiveList.length ? row.attList.map(attributeLine) : [];
}
