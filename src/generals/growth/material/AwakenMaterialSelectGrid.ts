/*
 * Draws one general as a small cell with a tick and a lock, or a plus sign when there is nobody to
 * show. Cells can be taken from a pool and go back to it on dispose, so setData has to clear
 * whatever the last general left behind before it draws the next.
 */
import { Image } from '#core/lib/Image';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { Box } from '#engine';
import { MasterUseCode } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { CellPools } from '#ui/widgets/cell/CellPools';
import type { MasterVo } from '../../data/MasterVo';
import { HeadMode, MasterHeadGrid } from '../../shared/MasterHeadGrid';

export const GRID_SIZE = { width: 87, height: 105 };
const MIDDLE = { centered: true, x: 44, y: 44 };

/** A general as material, locked while he is busy elsewhere; without one, an empty place. */
export class AwakenMaterialSelectGrid extends BaseContainer {
  private general: MasterVo | undefined;
  private head: MasterHeadGrid;
  private tick: Box;
  private lock: Image;

  static getItem(): AwakenMaterialSelectGrid {
    return CellPools.of(AwakenMaterialSelectGrid).take();
  }

  get selected(): boolean {
    return this.tick.visible;
  }

  set selected(value: boolean) {
    this.tick.visible = value;
  }

  getData(): MasterVo | undefined {
    return this.general;
  }

  setData(general: MasterVo | undefined, showColorLvl = false): void {
    this.general = general;
    // Runs for an empty place too, or a reused cell would keep the earlier tick and lock.
    this.selected = this.lock.visible = false;
    this.head.reset();
    if (!general) return;
    this.head.show(general.tid, HeadMode.KIND, false);
    this.head.showStar(general);
    this.head.showName(106);
    if (showColorLvl) this.head.showColorLvl(general);
    // The lock is only a picture here; whoever handles the tap must check by itself whether the
    // general can be used.
    this.lock.visible = RebirthManager.getInstance().getCannotGeneralError(general.id) !== MasterUseCode.OKAY;
  }

  addBubble(): void {
    ThingTipManager.setTipIcon(this, true, 66, 2);
  }

  removeBubble(): void {
    ThingTipManager.setTipIcon(this, false);
  }

  /**
   * Everything is wiped before the release, since the next taker may get this very cell. The
   * reference to the general goes as well.
   */
  override dispose(): void {
    this.removeFromParent();
    this.removeBubble();
    this.setData(undefined);
    this.resetLook();
    CellPools.release(this);
  }

  protected override configUI(): void {
    // With touch off for the children, a tap reports the cell itself as its target, on which the
    // picker's strip relies.
    this.set({ ...GRID_SIZE, touchChildren: false });
    this.add(new Image('guildSkin_json.add_png'), { ...MIDDLE, scale: 0.9 });
    this.head = this.add(new MasterHeadGrid(), { scale: 0.8 });
    // Added after the head, so the tick and its shade lie over the portrait.
    this.tick = this.add(new Box(), { visible: false });
    this.tick.add(new Image('master_json.mask_skill_png'), { x: 6, y: 6, width: 77, height: 77, alpha: 0.7 });
    this.tick.add(new Image('btnSkin_json.btn_right_2_png'), MIDDLE);
    this.lock = this.add(new Image('storeSkin_json.lock_png'), { ...MIDDLE, visible: false });
  }
}
