/*
 * Registers the sand table with the game: its controller, tables, link, texts, screens and the
 * field picture for its battles. Entering is a single event on the dispatcher, used by the link
 * and by the screens alike. The screens with a window first wait for the map and then open it.
 */
import { FightKindManager } from '#battle/FightKindManager';
import { mapScreen } from '#city/shared/mapScreen';
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SandFightController } from './SandFightController';
import { SandFightManager } from './SandFightManager';
import { SandTableManager } from './SandTableManager';
import { texts } from './sandTableTexts';

/** Another player holds it. */
const OTHERS_BUILDING = 3;

const enter = () => GameDispatcher.getInstance().emit(EventName.ENTER_SAND_TABLE);

/** Enters the map, and opens a window there. */
const window = (open: () => void) =>
  mapScreen(() => {
    // Listens before entering, so that the event cannot pass unheard, and only once, so that later
    // map changes do not open the window again.
    GameDispatcher.getInstance().once(EventName.ENTER_NEW_MAP, open);
    enter();
  });

/** The sand table behind the city gate. */
export const sandTable: Feature = {
  controllers: [SandFightController],
  tables: {
    sand_building: (table) => SandTableManager.getInstance().parseBuildingData(table),
    sand_bandit: (table) => SandTableManager.getInstance().parseBanditData(table),
  },
  links: { [OpenLinkUtil.CODE_SAND_TABLE]: enter },
  texts,
  screens: {
    sandTable: mapScreen(enter),
    sandTableOverview: window(() => SandFightManager.getInstance().emit(SandFightManager.OPEN_INFO_PANEL)),
    sandTableBuilding: window(() => SandFightController.getInstance().openDetails(OTHERS_BUILDING)),
  },
  install() {
    // The picture is looked up by the record's id, and is undefined when no such record is left.
    FightKindManager.getInstance().register(PrepFightBattleConst.BATTLE_TYPE_SAND, {
      fieldPicture: (id) => SandTableManager.getInstance().getRecord(id)?.fightScene,
    });
  },
};
