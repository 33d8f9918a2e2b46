/*
 * Draws one row of a source list: a city's name on its chapter's ground, with either a button or a
 * note that it is not reached. The subclass supplies the manager, the ground and the wording of
 * the name. The row opens nothing itself; a tap raises `OPEN_DEFENSE_PANEL` on the manager with
 * the city, and a listener there takes over.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FIGHT_FACE, SWEEP_FACE } from '../stageParts/looks';
import type { DupMapStageBaseVo } from './DupMapStageBaseVo';
import { DupTieredManagerBase } from './DupTieredManagerBase';
import { word } from './mapTexts';

/** A city in which an item is to be had, with the way to it once it is reached. */
export abstract class DupSourceItemBase extends BaseItemRenderer<DupMapStageBaseVo> {
  button: SimpleButton;
  private ground: Image;
  private nameLabel: Label;
  private lockLabel: Label;

  protected abstract get manager(): DupTieredManagerBase;

  protected abstract groundOf(pagePic: number): string;

  protected abstract nameOf(city: DupMapStageBaseVo): string;

  protected override configUI(): void {
    this.set({ width: 563, height: 102 });
    this.ground = this.add(new Image());
    this.nameLabel = this.add(new Label(), { x: 30, y: 37, size: 26, ...Label.OUTLINED });
    this.lockLabel = this.add(new Label(word('notReached')), { x: 380, y: 39, width: 164, textAlign: 'center' });
    this.lockLabel.set({ size: 22, textColor: ColorUtil.RED_NUM, ...Label.OUTLINED });
    // Lies at the same x as the lock label; `dataChanged` shows just one of the two.
    this.button = this.add(new SimpleButton(), { x: 380, y: 17 });
    // `this.data` is read at the tap, so a row that was given another city sends the new one.
    this.onTap(this.button, () => this.manager.emit(DupTieredManagerBase.OPEN_DEFENSE_PANEL, this.data));
  }

  protected override dataChanged(): void {
    const { id } = this.data;
    const { record } = this.manager.atlas;
    const chapter = this.manager.getBaseVoById(id);
    // While no record has come, each city counts as locked.
    const isLocked = !record || record.stateOf(id) === 'locked';
    this.ground.source = chapter ? this.groundOf(chapter.pagePic) : '';
    this.nameLabel.textColor = isLocked ? ColorUtil.RED_NUM : ColorUtil.ORANGE_NUM;
    this.nameLabel.htmlText = this.nameOf(this.data);
    this.lockLabel.visible = isLocked;
    // A city that can be swept gets the sweep face. One that is reached but can't be swept yet
    // gets the fight face, which is also set, unseen, on a locked row.
    this.button.set({ visible: !isLocked, source: record?.canSweep(id) ? SWEEP_FACE : FIGHT_FACE });
  }
}
