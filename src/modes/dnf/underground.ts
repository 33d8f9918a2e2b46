/*
 * Joins the dungeon to the application as one `Feature`, with its controllers, texts, link and
 * named screens. Some screens are opened by an event on the shared dispatcher, which leaves the
 * work to its listeners, while the passed and the lost view are opened directly.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DnfController } from './DnfController';
import { DnfWalkController } from './DnfWalkController';
import { dnfTexts } from './dnfTexts';
import { DnfFailView } from './panels/DnfFailView';
import { DnfPassView } from './panels/DnfPassView';

const bus = () => GameDispatcher.getInstance();
const openDungeon = () => bus().emit(EventName.OPEN_DNF_PANEL);

/** The dungeon of tiles below the city. */
export const underground: Feature = {
  controllers: [DnfWalkController, DnfController],
  links: { [OpenLinkUtil.CODE_DNF]: openDungeon },
  texts: dnfTexts,
  screens: {
    underground: openDungeon,
    undergroundTeam: () => bus().emit(EventName.OPEN_DNF_TEAM_PANEL),
    undergroundSweep: () => bus().emit(EventName.OPEN_DNF_SWEEP_PANEL),
    undergroundAwards: () => bus().emit(EventName.OPEN_DNF_AWARD_PANEL),
    undergroundFight() {
      // The first general serves both sides, by `id` as the attacker and by `tid` as the defender,
      // so the list must hold at least one.
      const [attacker] = MasterManager.getInstance().getMasterList();
      bus().emit(EventName.OPEN_DNF_FIGHT_PANEL, { attackId: attacker.id, defTid: attacker.tid });
    },
    undergroundPassed: () => singleton(DnfPassView).open(),
    undergroundLost: () => singleton(DnfFailView).open(),
  },
};
