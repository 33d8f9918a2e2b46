/*
 * Draws one gem of the bag as a row with a button. The row checks nothing itself: a tap emits the
 * gem's bag id, and the inlay controller looks for a free hole and a repeated kind before it sends
 * a request.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const WIDTH = 256;

/** A gem of the bag that fits the forge's item, with the button that sets it in. */
export class BuildMosiaItem extends BaseItemRenderer<PropsVo> {
  inlayButton: SimpleButton;
  private grid: PropsGrid;
  private nameLabel: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 96 });
    this.grid = this.add(new PropsGrid(), { x: 4, y: 5, scale: 0.75 });
    this.nameLabel = this.add(new Label(), { x: 96, y: 37, size: 20 });
    this.inlayButton = this.add(new SimpleButton('buildSkin_json.mosiaBtn_png'), { x: 170, y: 24 });
    this.add(new Image('lineSkin_json.line_2_png'), { y: 94, width: WIDTH });
    // `data` is read at the tap, so a row given another gem emits the id of the one it shows now.
    this.onTap(this.inlayButton, () => GameDispatcher.getInstance().emit(EventName.BUILD_MOSIA_STONE, this.data.id));
  }

  protected override dataChanged(): void {
    this.grid.setDataByPropVo(this.data);
    this.nameLabel.htmlText = this.data.colorName;
  }
}
