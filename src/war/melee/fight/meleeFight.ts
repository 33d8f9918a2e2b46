/*
 * Bundles the fight's controller, its texts and two sample screens into a Feature. openSample
 * makes up a fight from the player's own generals and feeds it to the manager's parser, the way a
 * city message comes in; meleeOrder builds on it and asks for a retreat.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { MasterManager } from '#generals/data/MasterManager';
import { M_MELEE_CITY_INFO, MeleeCityType, MeleeGeneralState } from '#protocol';
import { MeleeManager } from '../MeleeManager';
import { ownWord, texts } from './fightTexts';
import { MeleeFightController } from './MeleeFightController';
import { MeleeOrderPanel } from './MeleeOrderPanel';
import { MeleeOrderType } from './orders';

const { FIGHT, PRE, WAIT, SOLO } = MeleeGeneralState;

/** The player's generals against each other at a gate. */
function openSample(): void {
  const melee = MeleeManager.getInstance();
  const gate = [...melee.cityDic.values()].find(({ type }) => type === MeleeCityType.GATE);
  // Before the map was entered no country holds it.
  if (gate) gate.country ||= 1;
  GameDispatcher.getInstance().emit(EventName.OPEN_MELEE_CITY_INFO, { cityId: gate?.cityId ?? 0 });
  const { playerID: playerId, playerName } = RoleManager.getInstance().roleInfo;
  const generals = MasterManager.getInstance().getMasterList();
  // With fewer than five generals the line is cut short, so each index finds one. Five get the
  // countries 1, 2, 3, 1 and 2.
  const line = [FIGHT, SOLO, PRE, WAIT, WAIT].slice(0, generals.length).map((state, index) => {
    const { id: generalId, tid: generalTid, awakenLv: awake } = generals[index];
    return { generalId, generalTid, awake, state, playerId, playerName, country: 1 + (index % 3), playerTitle: 1 };
  });
  // The defenders are the same generals under another player id, which tells them from the
  // player's own in whoCan.
  const defGeneral = line.map((fighter) => ({ ...fighter, playerId: '1' }));
  melee.parseMeleeCityInfoMsg(M_MELEE_CITY_INFO.of({ cityId: melee.fightCityId, attGeneral: line, defGeneral }));
}

/** The fights at the cities of the melee. */
export const meleeFight: Feature = {
  controllers: [MeleeFightController],
  texts,
  screens: {
    meleeFight: openSample,
    meleeOrder() {
      // The order panel fills its cells from the manager's lists, so the sample fight must be
      // there first.
      openSample();
      singleton(MeleeOrderPanel).ask(MeleeOrderType.RETREAT, ownWord('retreat'));
    },
  },
};
