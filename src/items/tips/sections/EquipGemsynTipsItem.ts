/*
 * Shows one gem hole, either empty or with the gem's icon, level and attributes. Assigning data
 * fills the line from the item table, and reset returns it to the empty look it starts with.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { AttrConst } from '#core/role/AttrConst';
import { Box } from '#engine';
import type { BuildGemInfoVo } from '#equipment/forge/BuildGemInfoVo';
import { Label } from '#ui/widgets/Label';
import { PropsManager } from '../../PropsManager';
import { word } from '../cardTexts';
import { LINE_SIZE } from './SectionStyle';

/** The line of one gem hole: the gem's icon and level, and what it gives. */
export class EquipGemsynTipsItem extends Box {
  private readonly icon = this.add(new Image(), { x: 4, y: 4, width: 38, height: 38 });
  private readonly badge = this.add(new Image('itemSkin_json.stone_lv_bg_png'), { x: -5, y: -5 });
  private readonly level = this.add(new Label(), { x: -13, y: -4, width: 40, size: 22, textAlign: 'center' });
  private readonly attributes = this.add(new Label(), { y: 10, size: LINE_SIZE });
  private gem: BuildGemInfoVo | undefined;

  constructor() {
    super();
    this.height = 40;
    this.reset();
  }

  get data(): BuildGemInfoVo | undefined {
    return this.gem;
  }

  set data(gem: BuildGemInfoVo | undefined) {
    // Assigning undefined changes nothing, so a caller that wants an empty hole must call reset.
    if (!gem) return;
    const stone = PropsManager.getInstance().getPropConfigData(gem.stoneTid);
    // A gem whose stone is not in the table is shown as an empty hole, and data then reads
    // undefined.
    if (!stone) {
      this.reset();
      return;
    }
    this.gem = gem;
    this.icon.source = UrlManager.getStoneIconUrl(stone.subType);
    this.badge.visible = true;
    this.level.text = String(stone.stoneLv);
    const pairs = gem.stoneAttr.map(({ key, valueStr }) => `${AttrConst.getAttNameByType(key)}：${valueStr}`);
    // Moves the text clear of the icon, which ends at 4 + 38 = 42; reset puts it back to 0, where
    // no icon is in the way.
    this.attributes.set({ x: 53, text: pairs.join('') });
  }

  /** Shows an empty hole. */
  reset(): void {
    this.gem = undefined;
    this.icon.source = this.level.text = '';
    this.badge.visible = false;
    this.attributes.set({ x: 0, text: word('noGem') });
  }
}
