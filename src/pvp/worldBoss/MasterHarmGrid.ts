/*
 * Stacks a general's name, head and damage in one cell. `setData` has to come before `countUp`,
 * since it gives the line its total and sets the shown number back to 0.
 */
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { HarmLine } from './HarmLine';

const WIDTH = 130;
const HEAD_WIDTH = 111;

/** One of the player's generals with what he has dealt to the boss. */
export class MasterHarmGrid extends BaseContainer {
  private nameLabel: Label;
  private head: MasterHeadGrid;
  private harm: HarmLine;

  setData(general: MasterVo, damage: number): void {
    this.nameLabel.htmlText = general.fullName;
    this.head.show(general.id, HeadMode.OWN_LEVEL, false);
    this.harm.setTotal(damage);
  }

  countUp(): void {
    this.harm.countUp();
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: 160 });
    this.nameLabel = this.add(new Label(), { width: WIDTH, size: 22, textAlign: 'center' });
    // Centres the head: (130 - 111) / 2 leaves 9.5 on either side.
    this.head = this.add(new MasterHeadGrid(), { x: (WIDTH - HEAD_WIDTH) / 2, y: 25 });
    // The line gets the full cell width, to which it shrinks a number that is too long.
    this.harm = this.add(new HarmLine(WIDTH, 22, 'harm'), { y: 138 });
  }
}
