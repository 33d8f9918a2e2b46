/*
 * Shows the selected mount beside the copy it would become by flying up, with the cost, the button
 * and the description of each level. updateData picks between three states: a picture naming the
 * obstacle, the mount alone at its highest level, or both sides with an arrow. It then hands over
 * to updateMaterial, updateDes and updateAtt, which listeners also call singly, so that a bag
 * change redraws no more than cost and bubble. The materials chosen for the cost are kept in the
 * manager, not here, so the page clears them when the selection changes and when it is left.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { LevelDesBox } from '../../shared/LevelDesBox';
import { risingLines } from '../../shared/risingLines';
import { SacrificeCostRow } from '../../shared/SacrificeCostRow';
import { GrowthPageBase } from '../../window/GrowthPageBase';
import type { HorseFlyUpConsumeVo } from '../HorseFlyUpConsumeVo';
import { HorseFlyUpManager } from '../HorseFlyUpManager';
import { HorseManager } from '../HorseManager';
import { word } from '../horseTexts';
import { attributesOf } from '../mountAttributes';
import { HorseFlyUpShowGrid } from './HorseFlyUpShowGrid';
import { HorseFlyUpSide } from './HorseFlyUpSide';

const manager = HorseFlyUpManager.getInstance;

const PAGE_MIDDLE = 405;
const SIDE = { y: 20, beside: 62, alone: 260, next: 458 };
const CELL_STEP = 98;

/** The page on which the selected mount becomes its next template. It takes the room of the show view too. */
export class HorseFlyUpView extends GrowthPageBase {
  private currentSide: HorseFlyUpSide;
  private nextSide: HorseFlyUpSide;
  private costs: SacrificeCostRow<HorseFlyUpConsumeVo>;
  private button: SimpleButton;
  private desTitle: Box;
  private desBox: LevelDesBox;

  updateData(): void {
    const mount = manager().subject;
    const obstacle = obstacleOf(mount);
    // Without an obstacle, a missing copy means that the mount is at its top, which is the case
    // the flyUpMax picture stands for.
    const flown = mount && !obstacle ? manager().getFlownCopy(mount) : undefined;
    this.currentSide.set({ visible: mount !== undefined, x: flown ? SIDE.beside : SIDE.alone });
    this.nextGroup.visible = flown !== undefined;
    this.desBox.visible = this.desTitle.visible = !obstacle;
    this.showState(obstacle || (flown ? '' : 'horseSkin_json.flyUpMax_png'), !mount);
    this.statePicture.x = obstacle ? PAGE_MIDDLE : GrowthPageBase.MIDDLE + 30;
    // What the sides and the cost row last showed stays in them, but unseen: the lines above have
    // just hidden them all.
    if (!mount) return;
    this.currentSide.show(mount, !obstacle && !flown);
    if (flown) this.nextSide.show(flown, !manager().getNextFlyUpBaseVo(flown));
    this.updateMaterial();
    this.updateDes();
    this.updateAtt();
  }

  updateMaterial(): void {
    const mount = manager().subject;
    this.costs.show(manager().getNextFlyUpBaseVo(mount));
    this.button.setBubble(manager().checkCanFlyUp(mount));
  }

  /**
   * Attributes may still be missing. Then no copy is compared either, and onDetail runs this again
   * once they come. Both columns are cut from the same lines with blanks for gaps, so equal rows
   * stay level.
   */
  updateAtt(): void {
    const mount = manager().subject;
    const now = mount && attributesOf(mount);
    const flown = now && manager().getFlownCopy(mount);
    const lines = risingLines(now, flown && attributesOf(flown));
    this.currentSide.lines.show(lines.map(({ current = '' }) => current));
    this.nextSide.lines.show(lines.map(({ next = '' }) => next));
  }

  updateDes(): void {
    const mount = manager().subject;
    if (!mount) return;
    const desOf = (level: number) => manager().getFlyUpBaseVo(mount.tid, level)?.des;
    this.desBox.show({ desOf, level: mount.flyUpLv, top: manager().getMaxStepByTid(mount.tid) });
  }

  protected override configUI(): void {
    super.configUI();
    const { content, nextGroup } = this;
    // Index 0 puts the background beneath whatever the base class has already added.
    this.addChildAt(new Image(UrlManager.getHorsePanelUrl('flyUpBg')), 0);
    this.addHelp(() => word('flyUpHelp'));
    this.currentSide = content.add(new HorseFlyUpSide(), { y: SIDE.y });
    this.nextSide = nextGroup.add(new HorseFlyUpSide(), { x: SIDE.next, y: SIDE.y });
    nextGroup.add(new Image('master_json.arrow_2_png'), { centered: true, x: PAGE_MIDDLE, y: 170 });
    this.addCostCaption('horseSkin_json.flyUpCost_png');
    this.costs = nextGroup.add(
      new SacrificeCostRow(() => HorseFlyUpShowGrid.getGrid(), CELL_STEP),
      GrowthPageBase.COST_PLACE,
    );
    // The event carries no data, so its listener has to take the mount and the chosen materials
    // from the manager.
    this.button = this.addGrowButton('horseSkin_json.flyUpBtn_png', () => manager().emit(HorseFlyUpManager.REQ_FLYUP));
    this.desTitle = content.add(new Image('horseSkin_json.flyUpActive_png'), { centered: true, x: 194, y: 421 });
    this.desBox = content.add(new LevelDesBox(360), { x: 14, y: 442 });
  }

  protected override active(): void {
    this.onBagChange(this.updateMaterial);
    this.onWornChange(this.updateData);
    this.onDetail(this.updateAtt);
    // The old choice goes first, because updateData draws the cost row and the bubble from it.
    this.listen(HorseManager.getInstance(), HorseManager.SELECTE_CHANGE, () => {
      manager().clearSelectList();
      this.updateData();
      this.desBox.showDes(false);
    });
    this.listen(manager(), HorseFlyUpManager.SEL_MATERIAL, () => this.costs.updateShowGrid());
    this.updateData();
  }

  protected override deActive(): void {
    manager().clearSelectList();
  }
}

/** The picture that says why there is no fly-up to show; empty if there is. */
function obstacleOf(mount: PropsVo | undefined): string {
  if (!mount) return 'horseSkin_json.activeFont_png';
  // Either row is enough. At the top there is no next one, and the mount's own row keeps it from
  // being shown as a kind that cannot fly.
  const row = manager().getFlyUpBaseVo(mount.tid, mount.flyUpLv) ?? manager().getNextFlyUpBaseVo(mount);
  if (!row) return 'horseSkin_json.flyUpNo_2_png';
  // A step equal to STEP_FLY_UP is enough. The empty string counts as false in updateData and so
  // means no obstacle.
  return mount.step < HorseFlyUpManager.STEP_FLY_UP ? 'horseSkin_json.flyUpNo_png' : '';
}
