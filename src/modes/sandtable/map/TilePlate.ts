/*
 * Draws a name board that fits its text and whose picture tells own, foreign and unheld places
 * apart. One plate can serve several records in turn, since show() sets picture, caption and size
 * each time.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import { NOBODY } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { BuildingVo } from '../model/BuildingVo';
import type { TileRecord } from '../SandTableManager';

const word = languageTexts({ heldByNobody: 396 });

const BOARDS = { others: 'sandFight_10', nobody: 'sandFight_11', own: 'sandFight_12' };
const HEIGHT = 34;
const MIN_WIDTH = 110;
const PADDING = 18;
const END = 17;

/** The board below a building or camp, with the name of who holds it. */
export class TilePlate extends Box {
  private readonly board = this.add(new Image('', [END, 0, 4, HEIGHT]), { percentWidth: 100, height: HEIGHT });
  private readonly caption = this.add(new Label(), { y: 7, horizontalCenter: 0, size: 20, textColor: 0xf3e4c2 });

  show(record: TileRecord): void {
    const [name, board] = faceOf(record);
    this.board.source = `sandFightSkin_json.${board}_png`;
    this.caption.text = name;
    // The caption must be set before it is measured: a text 60 wide gives 96, raised to 110, while
    // one 100 wide gives 136.
    const width = Math.max(MIN_WIDTH, this.caption.width + 2 * PADDING);
    this.set({ width, height: HEIGHT, anchorOffsetX: Math.round(width / 2) });
  }
}

function faceOf(record: TileRecord): [name: string, board: string] {
  if (!(record instanceof BuildingVo)) return [record.baseVo.name, BOARDS.nobody];
  // Tested before the player comparison, so an unheld building gets the stock text instead of an
  // owner's name.
  if (record.ownerId === NOBODY) return [word('heldByNobody'), BOARDS.nobody];
  const isOwn = record.ownerId === RoleManager.getInstance().roleInfo.playerID;
  return [record.ownerName, isOwn ? BOARDS.own : BOARDS.others];
}
