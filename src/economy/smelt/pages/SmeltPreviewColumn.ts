/*
 * Shows the preview that SmeltManager holds as a grid of pooled cells, and hands taps on its
 * buttons to the two callbacks of its owner. The column keeps no selection itself: whenever
 * UPDATE_PRE is heard, it gives up its cells and builds them anew from smeltPreList. Leaving the
 * stage gives them up as well.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Effect } from '#ui/effect/Effect';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SmeltManager } from '../SmeltManager';

const EMBERS_EFFECT = 24001;
const HELP_WIDTH = 300;

/** The furnace beside a smelting page: what the selection would yield, the smelt button and the help. */
export class SmeltPreviewColumn extends BaseContainer {
  smeltButton: SimpleButton;
  private area: Scroller;
  private cells: PropsGrid[];

  constructor(
    private readonly onSmelt: () => void,
    private readonly helpText: () => string,
  ) {
    super();
  }

  updateData(): void {
    this.releaseCells();
    this.cells = SmeltManager.getInstance().smeltPreList.map((item, index) => {
      // Two columns, filled row by row: index 3 gets x 165 and y 138.
      const place = { x: 25 + (index % 2) * 140, y: 2 + 136 * Math.floor(index / 2) };
      const cell = this.area.content.add(PropsGrid.getPropGrid(), place);
      cell.showNameLabel();
      cell.setDataByPropVo(item);
      return cell;
    });
  }

  protected override configUI(): void {
    // Must be set before the first updateData(), which empties this array before it fills it.
    this.cells = [];
    this.add(new Image(UrlManager.getSmeltImageUrl('preBg')));
    this.add(new Image('smeltSkin_json.smeltPre_png'), { x: 59, y: 12 });
    this.area = this.add(new Scroller(), { x: 9, y: 56, width: 300, height: 443, scrollPolicyH: 'off' });
    this.smeltButton = this.add(new SimpleButton('smeltSkin_json.smeltBtn_png'), { x: 92, y: 503 });
    const helpButton = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 264, y: 6 });
    this.onTap(this.smeltButton, () => this.onSmelt());
    this.onTap(helpButton, () => {
      const { x, y } = helpButton.localToStage(0, 0);
      // The tip is as wide as its shift to the left, so it ends where the button begins.
      RequestTipBaseView.setContent(this.helpText(), x - HELP_WIDTH, y, HELP_WIDTH);
    });
  }

  protected override active(): void {
    this.listen(SmeltManager.getInstance(), SmeltManager.UPDATE_PRE, this.updateData);
    // The preview may have arrived before the column began to listen.
    this.updateData();
    this.startEffect(Effect.createEffect(EMBERS_EFFECT), 159, 250, this, 1);
  }

  protected override deActive(): void {
    this.releaseCells();
    this.area.stopAnimation();
    this.area.scrollV = 0;
  }

  private releaseCells(): void {
    // splice(0) empties the array as it hands the cells over, so a second release finds none to
    // dispose of twice.
    for (const cell of this.cells.splice(0)) cell.dispose();
  }
}
