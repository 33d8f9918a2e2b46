/*
 * Shows one general of a row, or its lock, or a hint that it is empty, and lets subclasses decide
 * the side, the name's markup and what a tap does. Both setData and isLock end in showGeneral, so
 * the army and the lock may arrive in either order once configUI has built the parts. The lock
 * image's visibility is itself the locked state; no separate flag is kept.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { StarCount } from '#generals/shared/StarCount';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { BiWuManager } from '../BiWuManager';
import { word } from '../biWuTexts';
import type { BiWuFightArmyVo } from './BiWuFightArmyVo';
import { BiWuFightState } from './BiWuFightState';

const SIZE = { width: 235, height: 115 };
const HEAD = 111;
const TEXT = { x: 116, width: 114 };
const STAR = 40;

/** A general at the edge of his row, with his head on the outer side. A tap counts until the drum is struck. */
export abstract class RowHeadBase extends BaseContainer {
  protected army: BiWuFightArmyVo | undefined;
  /** What shows in an open row without a general. */
  protected emptyHint: Image | undefined;
  private block: Box;
  private head: MasterHeadGrid;
  private star: StarCount;
  private nameLabel: Label;
  private levelLabel: Label;
  private lock: Image;

  /** On the right edge all is mirrored. */
  protected abstract get isMirrored(): boolean;

  /**
   * Unlocking brings back the general of the last setData, since the army is kept while the lock
   * hides it.
   */
  set isLock(value: boolean) {
    this.lock.visible = value;
    this.showGeneral();
  }

  setData(army: BiWuFightArmyVo): void {
    this.army = army;
    this.showGeneral();
  }

  protected override configUI(): void {
    const { isMirrored } = this;
    // With a width of 235 the head goes from 2 to 235 - 2 - 111 = 122, and the text from 116 to 5.
    const mirror = (x: number, width: number) => (isMirrored ? SIZE.width - x - width : x);
    this.set({ ...SIZE, touchChildren: false });
    this.block = this.add(new Box());
    this.head = this.block.add(new MasterHeadGrid(), { x: mirror(2, HEAD), y: 2 });
    this.star = this.block.add(new StarCount(), { x: mirror(TEXT.x, STAR), y: 4 });
    const look = { x: mirror(TEXT.x, TEXT.width), width: TEXT.width, size: 20 } as const;
    const textAlign = isMirrored ? 'right' : 'left';
    this.nameLabel = this.block.add(new Label(), { ...look, y: 50, textAlign });
    this.levelLabel = this.block.add(new Label(), { ...look, y: 80, textAlign });
    this.lock = this.add(new Image('master_json.lock_1_png'), { x: mirror(8, 98), y: 10, width: 98, height: 95 });
    // The state is read at the time of the tap, so a row stops reacting once the fight has left
    // START, without any listener being removed.
    this.onTap(this, () => {
      const isStart = BiWuManager.getInstance().fightState === BiWuFightState.START;
      if (this.army && !this.lock.visible && isStart) this.onHeadTap(this.army);
    });
  }

  protected abstract nameOf(general: MasterVo): string;

  protected abstract onHeadTap(army: BiWuFightArmyVo): void;

  private showGeneral(): void {
    // A locked row counts as having no general, yet gets no empty hint either. The hint is
    // optional because a subclass need not create one.
    const general = this.lock.visible ? undefined : this.army?.masterVo;
    this.block.visible = general !== undefined;
    if (this.emptyHint) this.emptyHint.visible = !general && !this.lock.visible;
    if (!general) return;
    this.head.show(general.tid, HeadMode.KIND, false);
    this.star.count = general.starLvl;
    this.nameLabel.htmlText = this.nameOf(general);
    this.levelLabel.htmlText = `${word('levelLabel')}${general.level}`;
  }
}
