import { EventName } from '#core/app/EventName';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { GoCityConst } from '../GoCityConst';

const OPENERS: Record<number, typeof EventName.OPEN_TRAVEL_PANEL | undefined> = {
  [GoCityConst.TYPE_TRAVEL]: EventName.OPEN_TRAVEL_PANEL,
  [GoCityConst.TYPE_ASHRAM]: EventName.OPEN_ASHRAM_PANEL,
  [GoCityConst.TYPE_DNF]: EventName.OPEN_DNF_PANEL,
  [GoCityConst.TYPE_SAND]: EventName.ENTER_SAND_TABLE,
};

/** Opens the mode behind an entry of the menu, or says that the game does not have it. */
export function openEntry(type: number): void {
  const opener = OPENERS[type];
  if (opener) OpenLinkUtil.openByEvent(opener);
  else OpenLinkUtil.showNotOpen();
}
