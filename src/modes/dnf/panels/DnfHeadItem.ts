/*
 * Adds a health bar to a team slot, and takes the general and the lock through separate calls, so
 * that either can change alone.
 */
import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { UpdateAttrConst } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import type { DnfGeneral } from '../DnfManager';

/** A slot of the team, with the health that its general has left. */
export class DnfHeadItem extends PrepFightShowItem {
  private health: UIProgressBar;

  setData(general: DnfGeneral | undefined): void {
    // An empty slot and a missing attribute both count as 0.
    const points = (key: number) => general?.attDic.get(key) ?? 0;
    this.data = general?.id ?? 0;
    this.health.visible = general !== undefined;
    this.health.setValue(points(UpdateAttrConst.HP_NOW), points(UpdateAttrConst.HP_MAX));
    // Grey marks a fallen general, one with 0 health left. An empty slot also has 0 points, so the
    // first test is needed to keep it from turning grey.
    ColorUtil.setGray(this, general !== undefined && points(UpdateAttrConst.HP_NOW) === 0);
  }

  /** No city opens a slot here, so none is named. */
  setLock(isLock: boolean): void {
    this.isLock = isLock;
    this.hideShowGroupLock();
  }

  protected override configUI(): void {
    super.configUI();
    const track = stretched('barTrack').set({ width: 130, height: 24 });
    const fill = stretched('barFill').set({ x: 3, y: 3, height: 18 });
    this.health = this.add(new UIProgressBar(fill, track), { x: 7, y: 148, scale: 0.75, visible: false });
  }
}
