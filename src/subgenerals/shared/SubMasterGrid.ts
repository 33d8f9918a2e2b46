import { Image } from '#core/lib/Image';
import { HeadGridBase } from '#generals/shared/HeadGridBase';
import { ItemTips } from '#ui/util/ItemTips';
import { CellPools } from '#ui/widgets/cell/CellPools';
import type { SubMasterConfigVo } from '../roster/SubMasterConfigVo';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubMasterVo } from '../roster/SubMasterVo';

/** The head cell of a sub-general, 111 x 111. */
export class SubMasterGrid extends HeadGridBase<SubMasterConfigVo> {
  private subGeneralMark: Image;

  static getSubMasterGrid(): SubMasterGrid {
    return CellPools.of(SubMasterGrid).take();
  }

  /** Mode 2 takes a template id; mode 5 the id of one of the player's own, and adds its stars. */
  show(idOrTid: number, mode: 2 | 5 = 2, showName = true): void {
    this.reset();
    const own = mode === 5 ? SubMasterManager.getInstance().getSubMasterVo(idOrTid) : undefined;
    if (own) this.showStar(own);
    else if (mode === 2) this.showBasic(idOrTid);
    this.drawKind();
    this.subGeneralMark.visible = this.row !== undefined;
    if (showName) this.showName();
  }

  /** Its head with its awakening level; a template has none. */
  showStar(subGeneral: SubMasterConfigVo): void {
    this.showBasic(subGeneral.tid);
    this.drawStars(subGeneral instanceof SubMasterVo ? subGeneral.awakenLv : 0);
  }

  /** Until the next `show`, a tap opens this record's card with that kind of menu. */
  setSubMasterTipInfo(subGeneral: SubMasterConfigVo, menuKind = 0): void {
    this.setCall(() => ItemTips.open('subMaster', subGeneral, menuKind), true);
  }

  protected override configUI(): void {
    super.configUI();
    this.subGeneralMark = this.addPart(new Image('master_2_json.subMasterFlag_png'), { x: 70, y: 6, visible: false });
  }

  protected override findRow(tid: number): SubMasterConfigVo | undefined {
    return SubMasterManager.getInstance().getSubMasterConfigVo(tid);
  }
}
