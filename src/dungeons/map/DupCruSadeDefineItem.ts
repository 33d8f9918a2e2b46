/*
 * Stacks a general's head grid on a name plate; `setData` only hands the general on to the grid,
 * so one cell can be filled again and again.
 */
import { Image } from '#core/lib/Image';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode } from '#generals/shared/MasterHeadGrid';
import { MonsterHeadGrid } from '#generals/shared/MonsterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';

/** A defender's head over his name. */
export class DupCruSadeDefineItem extends BaseContainer {
  private head: MonsterHeadGrid;

  setData(general: MasterVo): void {
    this.head.show(general, HeadMode.OWN_KIND, true, true);
  }

  protected override configUI(): void {
    // The plate goes in before the head, which therefore lies above it where they overlap.
    this.add(new Image('dupSkin_json.defineNameBg_png'), { x: -5, y: 116 });
    this.head = this.add(new MonsterHeadGrid());
  }
}
