/*
 * Offers named ways to bring up parts of the display with sample state, using the same events and
 * manager calls as the game itself.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PropsVo } from '#items/PropsVo';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { mapScreen } from '../shared/mapScreen';

function showSampleLevelUp(): void {
  // The amounts grow tenfold with the type: 500, 5000 and 50000.
  const list = [1, 2, 3].map((type) => new PropsVo(MoneyUtil.getMoneyTidByType(type), 50 * 10 ** type));
  GameDispatcher.getInstance().emit(EventName.OPEN_LEVEL_UP_PANEL, { list, addLv: 1 });
}

/** Only the main screen's part of a war map. */
function showIconsOf(mapType: MAP_TYPE): void {
  const hud = MainUIManager.getInstance();
  // Set before setUIShow, the same order as in MainUIController, but without the event for
  // entering a map.
  hud.curMapType = mapType;
  hud.setUIShow();
}

export const hudScreens = {
  warIcons: mapScreen(() => showIconsOf(MAP_TYPE.COUNTRY_WAR)),
  levelUp: showSampleLevelUp,
  worldLevel: () => GameDispatcher.getInstance().emit(EventName.OPEN_WORLD_ADD_TIP_PANEL),
};
