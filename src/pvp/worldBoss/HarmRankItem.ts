/*
 * Shows one ranked player as place, name and formatted damage, and opens a menu on him when
 * tapped. Its columns also place the headings of `BossRankView`.
 */
import { RoleManager } from '#core/role/RoleManager';
import { openPlayerMenu } from '#social/shared/openPlayerMenu';
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { HarmRankPlayerVo } from './HarmRankPlayerVo';

/** From the row's corner to the menu's. */
const MENU = { x: -35, y: 33 };

/** A row of the damage ranking. A tap on another player's opens the menu on him. */
export class HarmRankItem extends RankRowBase<HarmRankPlayerVo> {
  /**
   * Each x is the sum of the widths before it, as in 64 + 190 = 254, and all three fill the row's
   * 365.
   */
  static readonly COLUMNS = [
    { x: 0, width: 64 },
    { x: 64, width: 190 },
    { x: 254, width: 111 },
  ];

  protected override get look(): RankRowLook {
    return { width: 365, height: 36, columns: HarmRankItem.COLUMNS, stripes: ['', 'rankSkin_json.itemBg_png'] };
  }

  protected override configUI(): void {
    super.configUI();
    this.onTap(this, this.openMenu);
  }

  protected override dataChanged(): void {
    const { rank, name, attackValue } = this.data;
    this.showRow(rank, [rank, name, MoneyUtil.formatMoney(attackValue)]);
  }

  private openMenu(): void {
    const { playerId } = this.data;
    if (playerId === RoleManager.getInstance().roleInfo.playerID) return;
    // The menu is placed in stage coordinates, so the corner is converted at the tap, wherever the
    // list has scrolled the row.
    const { x, y } = this.localToStage(MENU.x, MENU.y);
    openPlayerMenu({ playerId }, x, y, undefined, false);
  }
}
