/*
 * Opens each screen by name, mostly by emitting the event that leads to it in the game. Where a
 * target is needed, it is the campaign map's current city, read at the moment of opening.
 */
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import type { Screen } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ExpeOpenController } from './campaign/ExpeOpenController';
import { PrepFightNomalManager } from './campaign/PrepFightNomalManager';
import { kindScreens } from './kinds/kindScreens';
import { PrepFightBattleConst } from './PrepFightBattleConst';

const bus = () => GameDispatcher.getInstance();
const nextCity = () => ({
  battleType: PrepFightBattleConst.BATTLE_TYPE_NOMAL,
  cityId: CityMapManager.getInstance().currCityId,
});

/** The screens before a battle, for `?open=`. */
export const prepScreens: Record<string, Screen> = {
  prep1: () => bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, nextCity()),
  ...kindScreens,
  adviserList: () => bus().emit(EventName.OPEN_ADVISER_SELECT_PANEL, nextCity()),
  slotShow: () => ExpeOpenController.getInstance().show(),
  round: {
    open: () => {
      const roster = PrepFightNomalManager.getInstance().getMasterShowList();
      // Keeps the first entry for each `baseMasterTid`, so no general goes with his twin: of 5, 5,
      // 8 the second 5 drops out.
      const firstOfEach = roster.filter(
        (general) => general === roster.find((it) => it.baseMasterTid === general.baseMasterTid),
      );
      const best = firstOfEach.slice(0, 3);
      // Skips the selection panel and hands over up to three generals as if they had been
      // confirmed.
      bus().emit(EventName.PREP_FIGHT_SELECT_OVER, { ...nextCity(), masterIdList: best.map(({ id }) => id) });
    },
    leave: () => {
      PopPanelManager.getInstance().closeAll();
      // Closing the panels alone would leave the battle running; this event sends the retreat.
      bus().emit(EventName.BATTLE_RETREAT);
    },
  },
};
