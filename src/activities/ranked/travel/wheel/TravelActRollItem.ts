import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { TravelActRollAwardVo } from './TravelActRollAwardVo';

const CENTRE = 42;
const TILT = 15;
const TILT_MS = 75;

/** A prize on the wheel, placed by its centre. */
export class TravelActRollItem extends BaseContainer {
  /** Grows and tilts by itself, so that the cell can fly in meanwhile. */
  private body: Box;
  private grid: PropsNameGrid;
  private light: Image;

  setData(prize: TravelActRollAwardVo | undefined): void {
    this.resetBody();
    this.showLight(false);
    this.visible = prize?.award !== undefined;
    if (!prize) return;
    this.grid.setDataByPropVo(prize.award);
    this.grid.hideNameLabel();
    this.grid.setOrangeEffect();
    ColorUtil.setGray(this.grid, prize.state === 0);
  }

  /** It has been won. The cell stays large and tilted until its next prize. */
  playTween(): void {
    this.resetBody();
    this.startTween(this.body).to({ scale: 1.3 }, 4 * TILT_MS);
    this.startTween(this.body)
      .to({ rotation: -TILT }, TILT_MS)
      .to({ rotation: TILT }, TILT_MS)
      .to({ rotation: -TILT }, TILT_MS)
      .to({ rotation: TILT }, TILT_MS);
  }

  showLight(isShown: boolean): void {
    this.light.visible = isShown;
  }

  protected override configUI(): void {
    this.body = this.add(new Box(), { anchorOffsetX: CENTRE, anchorOffsetY: CENTRE });
    this.grid = this.body.add(new PropsNameGrid());
    this.light = this.body.add(new Image('itemSkin_json.item_select_1_png', [15, 15, 1, 1]), { x: -2, y: -2 });
    this.light.set({ width: 88, height: 88, touchable: false, visible: false });
  }

  private resetBody(): void {
    this.body.set({ scale: 1, rotation: 0 });
  }
}
