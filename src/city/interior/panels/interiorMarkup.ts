import { HtmlUtil } from '#ui/util/HtmlUtil';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';

/** The look of a line whose heading is muted and whose values are marked up. */
export const MUTED_LINE = { size: 22, textColor: 0x8799b4 };

/** How many buildings of a kind stand, of how many are allowed. */
export function countLine(type: number): string {
  const manager = InteriorManager.getInstance();
  return word('countCaption') + HtmlUtil.green(`${manager.getBuildingCount(type)}/${manager.getCanBuildCount(type)}`);
}
