/*
 * Draws a god armour slot with its item, name plate and lock. `setDataByPropVo` fills the name and
 * the plate; `updateLock` turns `pos` into a slot index and hands it to the `SlotLock`, whose
 * visibility is what `isLock` reports. For a locked slot `updateLock` has to come after
 * `setDataByPropVo`, which shows the plate again for any item.
 */
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType } from '#protocol';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterEquipGrid } from './MasterEquipGrid';
import { SlotLock } from './SlotLock';

const { GOD_CLOTH_GRID_1, GOD_CLOTH_GRID_2, GOD_CLOTH_GRID_3, GOD_CLOTH_GRID_4, GOD_CLOTH_GRID_5 } = SysParamConst;
const THRESHOLDS = [GOD_CLOTH_GRID_1, GOD_CLOTH_GRID_2, GOD_CLOTH_GRID_3, GOD_CLOTH_GRID_4, GOD_CLOTH_GRID_5];

/** A slot of god armour, which the general's break-through level opens. */
export class MasterGodClothGrid extends MasterEquipGrid {
  static readonly POSITIONS = [15, 16, 17, 18, 19];
  /** The system parameters that open those slots. */
  static readonly THRESHOLDS = THRESHOLDS;

  private lock: SlotLock;
  private nameBg: Image;
  private nameLabel: Label;

  override get isLock(): boolean {
    return this.lock.visible;
  }

  override setDataByPropVo(item: PropsVo | undefined, generalId = 0): void {
    super.setDataByPropVo(item, generalId);
    this.nameLabel.htmlText = item ? StringUtil.getPropsName(item.colorName, 24) : '';
    this.nameBg.visible = item !== undefined;
  }

  updateLock({ tid, tuPoLv }: MasterVo): void {
    // `pos` must be set by now: 15 gives index 0 and 19 gives 4, in step with `THRESHOLDS`, while
    // a position outside the list gives -1.
    const slotIndex = MasterGodClothGrid.POSITIONS.indexOf(this.pos);
    this.lock.update(slotIndex, tuPoLv, MasterTuPoManager.getInstance().checkIsCanTuPo(tid));
    if (this.isLock) this.nameBg.visible = false;
  }

  protected override configUI(): void {
    // Added ahead of `super.configUI()`, so the frame and the name plate lie beneath whatever that
    // adds.
    this.add(new Image('master_2_json.godClothGrid_png'), { x: -7, y: -7 });
    this.nameBg = this.add(new Image('master_2_json.godClothNameBg_png'), { x: -43, y: 108, visible: false });
    this.nameLabel = this.add(new Label(), { x: -43, y: 116, width: 200, size: 24, textAlign: 'center' });
    super.configUI();
    // Size, dot and sign are set after `super.configUI()`, which would otherwise put back its own
    // values, such as the side of 84.
    this.width = this.height = 112;
    this.dotAt = { x: 90, y: -9 };
    this.equipType = PropsEquipSubType.GOD_CLOTH;
    this.slotBg.alpha = 0.01;
    this.cell.setScaleType(0);
    this.cell.hideBg();
    this.cell.hideNameLabel();
    this.addSign.set({ x: 22, y: 22, scale: 1.2 });
    // Added last, so that the lock covers the other parts of the slot.
    this.lock = this.add(new SlotLock('large', THRESHOLDS, 'opensAtBreakThrough'));
  }

  protected override pictureOf(): number {
    return PropsEquipSubType.GOD_WEAPON;
  }
}
