/*
 * Adds the attackers' name and their remaining number to the common row. The number changes on the
 * city object itself, without a change of the list, so the row listens to its own city and moves
 * that listener whenever it is given another one.
 */
import type { Listener } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { CityHelperVo } from './CityHelperVo';
import { HelperCellBase } from './HelperCellBase';
import { helperWord } from './helperTexts';

/** A city that the game's own forces attack, and how many of these stand. */
export class NpcAttackHelperItem extends HelperCellBase {
  private striker: Label;
  private count: Label;
  private counting: Listener | undefined;

  protected get cellWidth(): number {
    return 940;
  }

  protected override configUI(): void {
    super.configUI();
    this.striker = this.add(new Label(), { x: 310, y: 18, width: 260, size: 20, textColor: ColorUtil.RED_NUM });
    this.count = this.add(new Label(), { x: 580, y: 18, width: 200, size: 20 });
  }

  protected override active(): void {
    super.active();
    this.followCount();
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.striker.text = helperWord('striker', this.data.npcName);
    // Off the stage no listener is placed; active does it once the row is shown.
    if (this.onStage) this.followCount();
  }

  private followCount(): void {
    // Without this a reused row would go on redrawing at the changes of its former city.
    this.counting?.cancel();
    this.counting = this.listen(this.data, CityHelperVo.NPC_NUM_CHANGE, this.drawCount);
    this.drawCount();
  }

  private drawCount(): void {
    this.count.text = helperWord('strikersLeft', this.data.npcNum);
  }
}
