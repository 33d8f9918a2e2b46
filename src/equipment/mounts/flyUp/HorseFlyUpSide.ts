import { Image } from '#core/lib/Image';
import { LabelColumn } from '#generals/shared/LabelColumn';
import type { PropsVo } from '#items/PropsVo';
import { BagType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { word } from '../horseTexts';

const NAME_SIZE = 24;

/** One state of a mount on the fly-up page: its name, its cell and its attributes. */
export class HorseFlyUpSide extends BaseContainer {
  lines: LabelColumn;
  private ground: Image;
  private nameLabel: Label;
  private cell: PropsGrid;

  /** @param isTop whether it has flown as far as it can */
  show(mount: PropsVo, isTop: boolean): void {
    const level = mount.flyUpLv > 0 ? `${word('flyUpLevelOpens')}${mount.flyUpLv}）` : '';
    this.ground.source = isTop ? 'horseSkin_json.nextBg_png' : 'horseSkin_json.cusBg_png';
    this.nameLabel.htmlText = StringUtil.getPropsName(HtmlUtil.quality(mount.name + level, mount.color), NAME_SIZE);
    // Its card has no buttons.
    this.cell.setDataByPropVo(Object.assign(mount.clone(), { bagType: BagType.NONE }));
    this.cell.hideBg();
  }

  protected override configUI(): void {
    this.set({ width: 290, height: 310 });
    this.ground = this.add(new Image());
    this.nameLabel = this.add(new Label(), {
      ...Label.OUTLINED,
      y: 22,
      width: 290,
      size: NAME_SIZE,
      textAlign: 'center',
    });
    this.cell = this.add(new PropsGrid(), { x: 89, y: 62 });
    this.lines = this.add(new LabelColumn(28, { size: 22 }), { x: 62, y: 186 });
  }
}
