/*
 * Opens the views that follow a battle by name: three panels are given an invented result, and the
 * fourth entry sends a request to the server.
 */
import type { Screen } from '#core/app/Feature';
import { SocketProxy } from '#core/net/SocketProxy';
import { MasterManager } from '#generals/data/MasterManager';
import { C_ZHAOXIANG_GENERAL_LIST, M_BATTLE_CALC, PrepFightBattleConst } from '#protocol';
import { FightEndFailPanel } from '../shared/FightEndFailPanel';
import { FightEndPanel } from '../shared/FightEndPanel';
import { FightEndFailExpPanel } from './result/FightEndFailExpPanel';

const TEAM_SIZE = 5;
const SAMPLE_AWARDS = [
  { tid: 100002, count: 12_000 },
  { tid: 110001, count: 3 },
];

function sampleResult(): M_BATTLE_CALC {
  // A player with fewer than five generals simply gets a shorter team, since slice() stops at the
  // end of the list.
  const team = MasterManager.getInstance().getMasterList().slice(0, TEAM_SIZE);
  return M_BATTLE_CALC.of({
    cityType: PrepFightBattleConst.BATTLE_TYPE_NOMAL,
    generalList: team.map(({ id }) => id),
    generalExp: 360,
    award: SAMPLE_AWARDS,
  });
}

/** The views after a battle, without one. */
export const resultScreens: Record<string, Screen> = {
  // The result is built on each call, so the team follows the list of generals at that moment.
  fightWin: () => new FightEndPanel().show(sampleResult()),
  fightLose: () => new FightEndFailPanel().show(sampleResult()),
  fightLoseExp: () => new FightEndFailExpPanel().show(sampleResult()),
  surrender: () => SocketProxy.getInstance().send(C_ZHAOXIANG_GENERAL_LIST.of({})),
};
