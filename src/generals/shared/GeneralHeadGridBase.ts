import { Image } from '#core/lib/Image';
import { ItemTips } from '#ui/util/ItemTips';
import { ImageFront } from '#ui/widgets/ImageFront';
import type { MasterConfigVo } from '../data/MasterConfigVo';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { HeadGridBase } from './HeadGridBase';
import { QualityBadge } from './QualityBadge';

/** What a head cell's `show` draws. The first two need a template only, the others a general's record. */
export const HeadMode = { PLAIN: 1, KIND: 2, OWN_STAR: 3, OWN_LEVEL: 4, OWN_KIND: 5 } as const;

/** The small square picture of one general, 111 x 111, with the marks that its screen asks for. */
export abstract class GeneralHeadGridBase extends HeadGridBase<MasterConfigVo> {
  // Made on first need, since long lists show few of them.
  private campIcon: Image | undefined;
  private levelIcon: Image | undefined;
  private levelNumber: ImageFront | undefined;
  private badge: QualityBadge | undefined;

  showCampAndType(): void {
    if (!this.row) return;
    this.drawKind();
    this.campIcon ??= this.addPart(new Image(), { x: 70, y: 9, width: 36, height: 43 });
    this.campIcon.set({ source: `master_json.camp_${this.row.camp}_png`, visible: true });
  }

  showStar(general: MasterVo): void {
    this.showBasic(general.tid);
    this.drawStars(general.starLvl);
  }

  showLvlAndStar(general: MasterVo): void {
    this.showStar(general);
    this.levelIcon ??= this.addPart(new Image('master_json.Lv_png'), { x: 10, y: 10 });
    this.levelNumber ??= this.addPart(new ImageFront(), { x: 36, y: 10 });
    this.levelNumber.setText(general.level, 'front_black', 0);
    this.levelIcon.visible = this.levelNumber.visible = true;
  }

  showColorLvl(general: MasterVo): void {
    this.showBasic(general.tid);
    if (general.colorLvl > 0) this.badge ??= this.addPart(new QualityBadge('Small'), { x: 70, y: 70 });
    this.badge?.show(general);
  }

  /** Until the next `show`, a tap opens the read-only view of this general. */
  setMasterTipInfo(general: MasterVo): void {
    this.setCall(() => ItemTips.open('master', general), true);
  }

  /** Clears the cell and draws what the `HeadMode` takes: the template or the record. */
  protected draw(
    tid: number,
    general: MasterVo | undefined,
    mode: number,
    showName: boolean,
    showColorLvl: boolean,
  ): void {
    this.reset();
    if (mode === HeadMode.PLAIN || mode === HeadMode.KIND) this.showBasic(tid);
    else if (general && mode >= HeadMode.OWN_STAR && mode <= HeadMode.OWN_KIND) {
      if (mode === HeadMode.OWN_LEVEL) this.showLvlAndStar(general);
      else this.showStar(general);
      if (showColorLvl) this.showColorLvl(general);
    }
    if (mode === HeadMode.KIND || mode === HeadMode.OWN_KIND) this.showCampAndType();
    if (showName) this.showName();
  }

  protected override findRow(tid: number): MasterConfigVo | undefined {
    return MasterManager.getInstance().getMasterConfigVo(tid);
  }
}
