/*
 * Builds one band of the arena's award list in the constructor, from a config row that is already
 * parsed, and keeps no reference to that row.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { ArenaAwarConfigVo } from './ArenaAwarConfigVo';

const CELL_STEP = 140;

/** A band of the award list: its ranks over its items. */
export class ArenaAwardItem extends BaseContainer {
  constructor({ rank, awards }: ArenaAwarConfigVo) {
    super();
    this.set({ width: 440, height: 150 });
    this.add(new Label(), { x: 10, y: 4, size: 22, htmlText: rank });
    this.add(new Image('bgSkin_json.bg_4_png', [5, 5, 2, 2]), { y: 30, width: 440, height: 118 });
    for (const [index, item] of awards.entries()) {
      // The third grid starts at 12 + 140 x 2 = 292; a fourth would start at 432, almost at the
      // right edge of the 440 wide band.
      this.add(new PropsGrid(), { x: 12 + CELL_STEP * index, y: 33 }).setDataByPropVo(item);
    }
  }
}
