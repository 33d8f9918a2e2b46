import { GameDispatcher } from '#core/app/GameDispatcher';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, type EventType, type GameEvent, GameTouch } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import type { CopyAdvanceManagerBase } from './CopyAdvanceManagerBase';
import { CopyCellBase } from './CopyCellBase';
import { GearConst } from './GearConst';

const PITCH = 102;
const GAP = PITCH - CopyCellBase.SIZE;
const DOT_X = 58;

/** One cell for each copy that the next step takes, centred on the row's own x. */
export class CopyRow extends Box {
  private readonly made: CopyCellBase[] = [];
  private count = 0;

  /** A tap on an empty cell raises `openChooser` on the bus. */
  constructor(
    private readonly manager: CopyAdvanceManagerBase,
    private readonly Cell: new () => CopyCellBase,
    private readonly openChooser: EventType<GameEvent<void>>,
  ) {
    super();
  }

  get cells(): readonly CopyCellBase[] {
    return this.made.slice(0, this.count);
  }

  /** Whether the selected item could advance with what the bag holds. */
  get isReady(): boolean {
    return this.manager.checkCanAdvance(this.manager.selection.selecteEquip);
  }

  /** Without a next step the cells stay as they are. */
  updateMaterial(): void {
    const { nextStep } = this.manager;
    if (!nextStep) return;
    this.count = nextStep.count;
    while (this.made.length < this.count) this.made.push(this.createCell());
    for (const surplus of this.made.slice(this.count)) surplus.removeFromParent();
    const chosen = this.manager.getSelectList();
    for (const [index, cell] of this.cells.entries()) {
      this.add(cell, { x: PITCH * index - (PITCH * this.count - GAP) / 2 });
      this.fill(cell, BagManager.getInstance().getPropsById(chosen[index]));
    }
  }

  private createCell(): CopyCellBase {
    const cell = new this.Cell();
    cell.addEventListener(GameTouch.TAP, () => this.onCellTap(cell), this);
    return cell;
  }

  private fill(cell: CopyCellBase, copy: PropsVo | undefined): void {
    cell.setData(copy);
    ThingTipManager.setTipIcon(cell, !copy && this.isReady, DOT_X);
  }

  private onCellTap(cell: CopyCellBase): void {
    SoundUtil.playEffectSound(GearConst.TAP_SOUND);
    if (!cell.data) {
      GameDispatcher.getInstance().emit(this.openChooser);
      return;
    }
    this.manager.delSelect(cell.data.id);
    this.fill(cell, undefined);
  }
}
