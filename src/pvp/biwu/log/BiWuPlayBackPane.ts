/*
 * Shows a logged fight row by row, from the server's details and the log entry they belong to.
 * configUI creates a fixed set of rows, and setData only refills them, so rows are neither added
 * nor removed from one fight to the next.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BattleSide, type M_WUDAO_LOG_DETAIL } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { contestMaster } from '../../shared/shownMaster';
import { BiWuConst } from '../BiWuConst';
import type { BiWuLogVo } from '../BiWuLogVo';
import { BiWuPlayBackItem } from './BiWuPlayBackItem';

const LIST = { x: 30, y: 113, width: 686, height: 460 };

/** The five rows of a logged fight. */
export class BiWuPlayBackPane extends PopPanel {
  private attackerName: Label;
  private defenderName: Label;
  private list: Scroller;
  private rows: readonly BiWuPlayBackItem[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(746, 598);
    this.setImgTitle('playBack');
    this.setInnerBg(700, 499);
  }

  /** Each row tells whether the player's own general has won it. */
  setData({ resultList, attGeneralList, defGeneralList }: M_WUDAO_LOG_DETAIL, entry: BiWuLogVo): void {
    const ownSide = entry.isAtter ? BattleSide.ATTACK : BattleSide.DEFENSE;
    this.attackerName.text = entry.attPlayerName;
    this.defenderName.text = entry.defPlayerName;
    for (const [index, row] of this.rows.entries()) {
      const [attacker, defender] = [attGeneralList, defGeneralList].map((side) => {
        // A side may have sent fewer generals than there are rows. The missing ones stay
        // undefined, which also hides the row's watch button.
        const general = side.at(index);
        return general && contestMaster(general);
      });
      row.setData(resultList.at(index)?.value === ownSide, attacker, defender);
    }
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_15_png'), { x: 23, y: 77, width: 700, height: 33 });
    const look = { y: 83, width: 320, size: 22 };
    this.attackerName = this.add(new Label(), { ...look, x: 40 });
    this.defenderName = this.add(new Label(), { ...look, x: 386, textAlign: 'right' });
    this.list = this.add(new Scroller(), { ...LIST, scrollPolicyH: 'off' });
    // The index counts from 0 for the position and from 1 for the row number: the third row has
    // number 3 and lies at 2 * HEIGHT + 5.
    this.rows = Array.from({ length: BiWuConst.ROW }, (_, index) =>
      this.list.content.add(new BiWuPlayBackItem(index + 1), { y: BiWuPlayBackItem.HEIGHT * index + 5 }),
    );
  }

  protected override deActive(): void {
    this.list.scrollV = 0;
  }
}
