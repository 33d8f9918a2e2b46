/*
 * Presents the awakening of the selected sub-general: the gain of the next star, the descriptions
 * of the levels, the points it brings and the sub-generals it costs. The choice of those to be
 * given up is kept in the awakening manager, not here. The page redraws the cost row when that
 * choice changes, and empties the choice when the selection changes or the page is left.
 */
import { LevelDesBox } from '#equipment/shared/LevelDesBox';
import { SacrificeCostRow } from '#equipment/shared/SacrificeCostRow';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import type { SubMasterVo } from '../../roster/SubMasterVo';
import { word } from '../../subTexts';
import type { SubMasterAwakenConsumeVo } from '../SubMasterAwakenConsumeVo';
import { SubMasterAwakenManager } from '../SubMasterAwakenManager';
import { SubMasterPageBase } from '../SubMasterPageBase';
import { SubMasterAwakenShowGrid } from './SubMasterAwakenShowGrid';

const CELL_STEP = 102;
const manager = () => SubMasterAwakenManager.getInstance();

/** The page on which a sub-general awakens: what he gains, what the levels bring, and who must be given up. */
export class SubMasterAwakenView extends SubMasterPageBase {
  private descriptions: LevelDesBox;
  private pointsLabel: Label;
  private costRow: SacrificeCostRow<SubMasterAwakenConsumeVo>;
  private awakenButton: SimpleButton;

  protected override configUI(): void {
    super.configUI();
    const { MIDDLE, COST_PLACE, DES_PLACE } = SubMasterPageBase;
    this.title.source = 'subMaster_json.awakenTitle_png';
    this.addComparison();
    this.descriptions = this.content.add(new LevelDesBox(), DES_PLACE);
    this.pointsLabel = this.nextGroup.add(new Label(), {
      x: MIDDLE - 200,
      y: 350,
      width: 400,
      size: 22,
      textAlign: 'center',
    });
    this.costRow = this.nextGroup.add(
      new SacrificeCostRow(() => SubMasterAwakenShowGrid.getGrid(), CELL_STEP),
      COST_PLACE,
    );
    // The request carries no arguments, as the chosen sub-generals are kept by the manager.
    this.awakenButton = this.addGrowButton('subMaster_json.awakenBtn_png', () =>
      manager().emit(SubMasterAwakenManager.REQ_AWAKEN),
    );
  }

  protected override active(): void {
    super.active();
    // A choice alters nothing but the cost row, so the rest of the page is not redrawn.
    this.listen(manager(), SubMasterAwakenManager.SEL_MATERIAL, () => this.costRow.updateShowGrid());
  }

  protected override deActive(): void {
    // The manager outlives the page, so without this an old choice would still be there when the
    // page is opened again.
    manager().clearSelectList();
  }

  protected override onSelectionChange(): void {
    // The choice was made for the former sub-general's requirements, so it is dropped before the
    // base handler goes on with the new one.
    manager().clearSelectList();
    super.onSelectionChange();
  }

  protected override draw(subGeneral: SubMasterVo): void {
    const { tid, awakenLv: level, nextAwakenAttAddList } = subGeneral;
    const next = manager().getNextAwakenBaseVo(subGeneral);
    // At the top star there is no next row, but the row of the current star keeps the descriptions
    // visible. If both are missing, the page has nothing to compare and shows just the stepNo
    // picture.
    const hasRows = Boolean(next ?? manager().getAwakenBaseVo(tid, level));
    this.nextGroup.visible = next !== undefined;
    this.descriptions.visible = hasRows;
    if (!hasRows) {
      this.compare([]);
      this.showState('subMaster_json.stepNo_png', true);
      return;
    }
    // With awakenLv 2 and a next row this compares 2 with 3; without one the next side stays
    // undefined.
    const levels = { current: level + word('stars'), next: next && `${level + 1}${word('stars')}` };
    const desOf = (at: number) => manager().getAwakenBaseVo(tid, at)?.des;
    this.compare([levels, ...this.gainLines(subGeneral, nextAwakenAttAddList, next !== undefined)]);
    this.descriptions.show({ desOf, level, top: manager().getMaxStepByTid(tid), first: 0 });
    this.showState(next ? '' : 'subMaster_json.stepMax_png');
    if (next) this.pointsLabel.htmlText = word('awakeningPoints', HtmlUtil.green(next.skillPoint));
    this.updateMaterial();
  }

  protected override updateMaterial(): void {
    const { selected } = this;
    // With nobody selected, or at the top star, the row receives undefined instead of a
    // requirement list.
    this.costRow.show(selected && manager().getNextAwakenBaseVo(selected));
    this.awakenButton.setBubble(manager().checkCanAwaken(selected));
  }
}
