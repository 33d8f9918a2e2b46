import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { Image } from '#core/lib/Image';
import { UpdateAttrConst } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import type { DnfGeneral } from '../DnfManager';

/** A slot of the team, with the health that its general has left. */
export class DnfHeadItem extends PrepFightShowItem {
  private health: UIProgressBar;

  setData(general: DnfGeneral | undefined): void {
    const points = (key: number) => general?.attDic.get(key) ?? 0;
    this.data = general?.id ?? 0;
    this.health.visible = general !== undefined;
    this.health.setValue(points(UpdateAttrConst.HP_NOW), points(UpdateAttrConst.HP_MAX));
    ColorUtil.setGray(this, general !== undefined && points(UpdateAttrConst.HP_NOW) === 0);
  }

  /** No city opens a slot here, so none is named. */
  setLock(isLock: boolean): void {
    this.isLock = isLock;
    this.hideShowGroupLock();
  }

  protected override configUI(): void {
    super.configUI();
    const track = new Image('progress_json.bar_bg_1_png', [10, 8, 1, 1]).set({ width: 130, height: 24 });
    const fill = new Image('progress_json.bar_1_png', [10, 10, 1, 1]).set({ x: 3, y: 3, height: 18 });
    this.health = this.add(new UIProgressBar(fill, track), { x: 7, y: 148, scale: 0.75, visible: false });
  }
}
