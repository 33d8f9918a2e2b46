import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ActivityIconConst } from '../ActivityIconConst';
import { ActivityIconManager } from '../ActivityIconManager';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { mapScreen } from '../shared/mapScreen';

const SAMPLE_COUNT = 30;

class SampleIcons {
  readonly sortIds: number[] = [];
}

/** Fills the rows with thirty activity icons; some glow, count down or have a dot. */
export function addSampleIcons(): void {
  const manager = ActivityIconManager.getInstance();
  const firstCopies = Object.entries(ActivityIconConst).filter(([name]) => /^SORT_ID_\D+$/.test(name));
  for (const [index, [, sortId]] of firstCopies.entries()) {
    if (manager.getRightUpIconList().length >= SAMPLE_COUNT) break;
    if (manager.getRightUpIconByIndex(sortId) || sortId === ActivityIconConst.SORT_ID_FB) continue;
    const icon = manager.createIcon(sortId, sortId, index % 4 === 0);
    manager.addRightUpIcon(icon);
    singleton(SampleIcons).sortIds.push(sortId);
    manager.onTap(sortId, OpenLinkUtil.showNotOpen, manager);
    if (index % 2 === 0) icon.lastSeconds = GameManager.getInstance().clientTime + 90 + index ** 4;
    if (index % 3 === 0) GameDispatcher.getInstance().emit(EventName.THING_TIP_ADD, { upId: sortId });
  }
}

function removeSampleIcons(): void {
  for (const sortId of singleton(SampleIcons).sortIds.splice(0)) ActivityIconManager.getInstance().disposeIcon(sortId);
}

function showSampleLevelUp(): void {
  const list = [1, 2, 3].map((type) => new PropsVo(MoneyUtil.getMoneyTidByType(type), 50 * 10 ** type));
  GameDispatcher.getInstance().emit(EventName.OPEN_LEVEL_UP_PANEL, { list, addLv: 1 });
}

/** Only the main screen's part of a war map. */
function showIconsOf(mapType: MAP_TYPE): void {
  const hud = MainUIManager.getInstance();
  hud.curMapType = mapType;
  hud.setUIShow();
}

export const hudScreens = {
  activityIcons: { open: addSampleIcons, leave: removeSampleIcons },
  warIcons: mapScreen(() => showIconsOf(MAP_TYPE.COUNTRY_WAR)),
  levelUp: showSampleLevelUp,
  worldLevel: () => GameDispatcher.getInstance().emit(EventName.OPEN_WORLD_ADD_TIP_PANEL),
};
