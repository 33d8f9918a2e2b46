import { type ModelFrameConfigVo, ModelManager } from '#battle/ModelManager';
import { UrlManager } from '#core/app/UrlManager';
import { FigureBase, STAND } from './FigureBase';

const DEFAULT_MODEL = 1;

/** A mount that stands and breathes, in its large view. */
export class ViewFigure extends FigureBase {
  protected override get sheetUrl(): string {
    return UrlManager.getHorseURL(this.model, 'b');
  }

  protected override get standFrames(): ModelFrameConfigVo | undefined {
    return ModelManager.getInstance().getHorseModelFrame(this.model, STAND);
  }

  /** No screen shows a rider or his weapon, so only the mount is drawn. */
  changeFigure(_cloth: 0, _weapon: 0, horseModel: number): void {
    this.model = horseModel;
    this.playStand();
  }

  showMount(tid: number): void {
    this.changeFigure(0, 0, ModelManager.getInstance().getEquipModelId(tid) || DEFAULT_MODEL);
  }
}
