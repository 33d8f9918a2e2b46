/*
 * Draws one army as three centred columns over a ground that alternates from row to row. The index
 * is not part of the army's message; the panel adds it to each army before the list gets it.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import type { WarArmyInfoSocketVo } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';

const word = languageTexts({ waits: 100337, fights: 100338 });

const [WIDTH, HEIGHT, COLUMN] = [450, 50, 150];
const OWN_COLOR = 0xdcdcdc;
const OTHER_COLOR = 0x8799b4;

/** An army of the watched city and its place in the list. */
export type ListedArmy = WarArmyInfoSocketVo & { index: number };

/** A row of the army list: player, power, and whether the army fights yet. */
export class WarArmyInfoItem extends BaseItemRenderer<ListedArmy> {
  private ground: Image;
  private columns: Label[];

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.ground = this.add(new Image(), { width: WIDTH, height: HEIGHT, alpha: 0.5 });
    const look = { y: 14, width: COLUMN, size: 22, textAlign: 'center' } as const;
    // The columns start at 0, 150 and 300 and together fill the row width of 450.
    this.columns = [0, 1, 2].map((index) => this.add(new Label(), { ...look, x: index * COLUMN }));
  }

  protected override dataChanged(): void {
    const { index, playerName, armyPower, armyCell } = this.data;
    this.ground.source = index % 2 === 1 ? 'bgSkin_json.bg_14_png' : 'bgSkin_json.bg_15_png';
    // Own armies are told by player name alone, compared with the name in the role info.
    const isOwn = playerName === RoleManager.getInstance().roleInfo.playerName;
    const [name, power, state] = this.columns;
    // Both cases set a colour, so a row that is given another army keeps nothing of the last one.
    // The state column is left out, as its colour comes with its html text.
    for (const label of [name, power]) label.textColor = isOwn ? OWN_COLOR : OTHER_COLOR;
    name.text = playerName;
    power.text = String(armyPower);
    // Cell 0 means that the army has not entered the lane; any other value shows as fighting.
    const isWaiting = armyCell.value === 0;
    state.htmlText = isWaiting ? HtmlUtil.green(word('waits')) : HtmlUtil.color(word('fights'), ColorUtil.RED_STR);
  }
}
