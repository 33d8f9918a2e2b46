/*
 * Lists a general's attributes in a popup, one row for each, with the name at the left and the
 * value at the right. setData takes the general apart, filters and sorts the attributes and hands
 * them to the scroller, whose rows then fill their labels from their own entry.
 */
import { AttConst } from '#battle/AttConst';
import type { AttVo } from '#core/role/AttVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { MasterVo } from '../data/MasterVo';

/** These only mean something in a battle. */
const BATTLE_KEYS: readonly number[] = [AttConst.ATTR_HP_NOW, AttConst.ATTR_MP_NOW, AttConst.ATTR_ARMY_NOW];

/**
 * Both bounds count as main, and the test relies on the keys between them belonging together.
 */
const isMain = ({ key }: AttVo) => key >= AttConst.ATTR_SHOW_HP_MAX && key <= AttConst.ATTR_SHOW_COMMANDER;

class AttrRow extends BaseItemRenderer<AttVo> {
  private nameLabel: Label;
  private valueLabel: Label;

  protected override configUI(): void {
    this.width = 270;
    this.height = 44;
    this.add(stretched('field'), { percentWidth: 100, percentHeight: 100 });
    this.nameLabel = this.add(new Label(), { x: 16, verticalCenter: 0, size: 24, textColor: 0xa58d70 });
    this.valueLabel = this.add(new Label(), { right: 16, verticalCenter: 0, size: 24 });
  }

  protected override dataChanged(): void {
    this.nameLabel.text = AttConst.getAttrKeyName(this.data.key);
    this.valueLabel.text = this.data.valueStr;
  }
}

/** All attributes of one general. */
export class MasterAttrPanel extends PopPanel {
  private list: ZorScroller<AttrRow>;
  private nameLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 440);
    this.setImgTitle('masterAttr');
    this.setInnerBg(570, 338);
  }

  setData({ attList, attDic, fullName }: MasterVo): void {
    // Two keys can stand for the same attribute. If the key maps to a different one that the
    // general also has, this entry is dropped; without that twin it stays.
    const hasShownTwin = (key: number) => {
      const shown = AttConst.getSwitchAttrType(key);
      return shown !== key && attDic.has(shown);
    };
    this.nameLabel.htmlText = fullName;
    // The filter makes a new array, so sorting does not reorder the general's own list. Main
    // attributes come first: for a main b and another a the difference is 1 - 0, which puts b
    // ahead. Equals fall back to the lower key.
    this.list.dataProvider = attList
      .filter(({ key }) => AttConst.getAttrKeyName(key) && !BATTLE_KEYS.includes(key) && !hasShownTwin(key))
      .sort((a, b) => Number(isMain(b)) - Number(isMain(a)) || a.key - b.key);
  }

  protected override configUI(): void {
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 94, size: 28 });
    this.list = this.add(new ZorScroller(AttrRow, 548, 268, 8, 8), { x: 34, y: 138 });
  }
}
