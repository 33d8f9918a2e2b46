import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { ComparedLine } from '#generals/shared/attrLines';
import { LevelComparison } from '#generals/shared/LevelComparison';
import { EquipManager } from '#items/EquipManager';
import { hearBag } from '#items/shared/hearBag';
import { PopTabView } from '#ui/base/PopTabView';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { hearWorn } from '../shared/gearUpdates';

const HELP_WIDTH = 300;
const COLUMN_WIDTH = 206;

/**
 * A page of 810 x 567 beside the window's show view, which takes the left 340. From the top: the title, a comparison
 * (y 62 to 230), room for 108 of descriptions, the cost's caption, its cells and the button.
 */
export abstract class GrowthPageBase extends PopTabView {
  /** What the parts are centred on. */
  protected static readonly MIDDLE = 568;
  /** Where a `LevelDesBox` or an `ExpBar` lies, and a row of cost cells. */
  protected static readonly DES_PLACE = { x: 343, y: 232 };
  protected static readonly EXP_PLACE = { x: 353, y: 275 };
  protected static readonly COST_PLACE = { x: GrowthPageBase.MIDDLE, y: 382 };

  /** Hidden while nothing is selected. */
  protected content: Box;
  /** In `content`: what shows only while there is a next level. */
  protected nextGroup: Box;
  protected title: Image;
  protected statePicture: Image;
  private comparison: LevelComparison | undefined;

  protected override configUI(): void {
    this.set({ width: 810, height: 567, touchEnabled: false });
    this.title = this.add(new Image(), { centered: true, x: GrowthPageBase.MIDDLE, y: 26, touchable: false });
    this.content = this.add(new Box());
    this.nextGroup = this.content.add(new Box());
    this.statePicture = this.content.add(new Image(), { centered: true, x: GrowthPageBase.MIDDLE });
  }

  protected addHelp(getText: () => string): void {
    const button = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 756, y: 4 });
    this.onTap(button, () => {
      const { x, y } = button.getStageRect();
      RequestTipBaseView.setContent(getText(), x - HELP_WIDTH, y, HELP_WIDTH);
    });
  }

  /** The picture above the cost's cells. */
  protected addCostCaption(source: string): void {
    this.nextGroup.add(new Image(source), { centered: true, x: GrowthPageBase.MIDDLE, y: 361 });
  }

  protected addGrowButton(source: string, onTap: () => void): SimpleButton {
    const place = { x: GrowthPageBase.MIDDLE - 82, y: 496, width: 164, height: 67 };
    const button = this.nextGroup.add(new SimpleButton(source), place);
    this.onTap(button, onTap);
    return button;
  }

  /** Call it in `configUI`, before the description box is added. */
  protected addComparison(rowStep = 33, y = 66): void {
    this.comparison = this.content.add(new LevelComparison(COLUMN_WIDTH, rowStep, 'horseSkin_json.levelBg_png'), { y });
    this.comparison.x = GrowthPageBase.MIDDLE - this.comparison.width / 2;
  }

  /** The first line names the levels. Without any `next` the current column stands in the middle; no lines hide both. */
  protected compare(lines: readonly ComparedLine[]): void {
    // Always the same level, since these rows do not flash.
    this.comparison?.set({ visible: lines.length > 0 }).show(lines, '', 0);
  }

  /** A picture in place of the cost, or one that stands alone; the empty name takes it away. */
  protected showState(source: string, isAlone = false): void {
    this.statePicture.set({ visible: source !== '', y: isAlone ? 300 : 450 });
    if (source) this.statePicture.source = source;
  }

  /** For `active`, as the next two. */
  protected onBagChange(handler: () => void): void {
    this.whileActive(hearBag(handler, this));
  }

  /** Of what the generals wear. */
  protected onWornChange(handler: () => void): void {
    this.whileActive(hearWorn(RoleEquipManager.getInstance(), handler, this));
  }

  protected onDetail(handler: () => void): void {
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, handler);
  }
}
