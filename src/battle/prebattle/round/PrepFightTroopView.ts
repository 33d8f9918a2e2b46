/*
 * Lists what a general has learned of one TroopKind in a row that scrolls sideways, and asks for
 * the tapped one to be put to use. setData() can be called again for another general or kind. A
 * tap only emits the kind's request with the general's id and the slot's position; the card that
 * opened this view changes later, when the update events arrive.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { stretched } from '#ui/widgets/stretched';
import { MasterTroopGrid } from './MasterTroopGrid';
import type { TroopKind } from './troopKinds';

/**
 * The distance between the left edges of neighbouring cells: the first three stand at 0, 119 and
 * 238.
 */
const STEP = 119;

/** Lets the player put another of a general's learned troops or formations to use. Any tap closes it. */
export class PrepFightTroopView extends BaseContainer {
  private title: Image;
  private row: Scroller;

  /** @param general The roster's record, which has the learned slots. */
  setData(general: MasterVo, kind: TroopKind, enemy: MasterVo | undefined): void {
    this.title.source = kind.title;
    // The view is reused, so the cells of the last general or kind have to go first.
    this.row.content.removeChildren();
    // Ordered by slot position. toSorted returns a new array, so the general's own list keeps its
    // order.
    for (const [index, record] of kind
      .learnedBy(general)
      .toSorted((a, b) => a.pos - b.pos)
      .entries()) {
      const cell = this.row.content.add(new MasterTroopGrid(kind), { x: index * STEP, y: 5 });
      cell.setVoData(record);
      cell.setEnemyData(enemy);
      // The slot is named by its position, not by the id of what was learned there.
      this.onTap(cell, () =>
        GameDispatcher.getInstance().emit(kind.request, { masterId: general.id, pos: record.pos }),
      );
    }
  }

  /**
   * The view is taken off the screen but stays usable for the next setData().
   */
  closeView(): void {
    this.removeFromParent();
  }

  protected override configUI(): void {
    this.add(new Backdrop(0));
    this.add(stretched('panel'), { width: 566, height: 224 });
    this.add(new Image('bgSkin_json.bg_6_png'), { x: 9, y: 10 });
    this.title = this.add(new Image(), { x: 207, y: 20 });
    this.row = this.add(new Scroller(), { x: 36, y: 65, width: 505, height: 145, scrollPolicyV: 'off' });
    this.onTap(this, this.closeView);
  }
}
