/*
 * Defines a corner mark for item cells: a rule for when it shows, and a builder that adds a ribbon
 * picture and a slanted word to the cell's box.
 */
import { Image } from '#core/lib/Image';
import { PropsConst } from '#items/PropsConst';
import { PRIVILEGE_TYPE } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { CELL_SIZE, type CellMark } from '#ui/widgets/cell/CellMark';
import { Label } from '#ui/widgets/Label';
import { PrivilegeManager } from './PrivilegeManager';

const word = languageTexts({ privilege: 100302 });

/** On the player's experience, while a privilege card doubles it. */
export const privilegeMark: CellMark = {
  // Both must hold: the item is `MASTER_EXP` and the `PLAYER` card is active, not merely bought.
  isShown: ({ tid }) =>
    tid === PropsConst.MASTER_EXP && PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.PLAYER),
  build(box) {
    // The negative scale mirrors the picture about its x, so it extends leftwards from the cell's
    // right edge.
    box.add(new Image('iconSkin_json.icon_2_png'), { x: CELL_SIZE, scaleX: -1 });
    box.add(new Label(word('privilege')), { x: 82, y: 2, size: 20, rotation: 45 });
  },
};
