/*
 * Keeps for each player the set of function ids that are open. The set starts with what level,
 * world level and campaign city allow, and `update` later adds and announces whatever has been
 * earned since. Nothing here takes an id out again, so a condition that stops holding closes
 * nothing. The GM command opens a known function without testing its conditions.
 */
import { C_FUNCTION_OPEN_LIST, FunctionId, M_ADD_FUNCTION_OPEN, M_FUNCTION_OPEN_LIST } from '#protocol';
import { functionRows } from '../../content/guide/gate/functions';
import { on, type Rules, slice } from '../feature';
import { levelOf } from '../level';
import type { Player } from '../Player';
import { currentCityOf } from './campaign';
import { WORLD_LEVEL } from './worldLevel';

/** The functions whose conditions the player meets now. */
function earnedBy(player: Player): number[] {
  // City 0 passes every city condition. Otherwise a row's city must lie below the current one: in
  // city 5, a row of city 4 passes and a row of city 5 does not.
  const cityId = currentCityOf(player);
  return Object.entries(functionRows)
    .filter(([, row]) => row.level <= levelOf(player) && row.wlv <= WORLD_LEVEL && (cityId === 0 || row.city < cityId))
    .map(([id]) => Number(id));
}

/** What is open stays open. */
const opened = slice((player) => new Set(earnedBy(player)));

export const isFunctionOpen = (player: Player, functionId: number) => opened(player).has(functionId);

function open(player: Player, functionId: number): void {
  opened(player).add(functionId);
  player.send(M_ADD_FUNCTION_OPEN.of({ functionId }));
}

export const functionRules: Rules = {
  name: 'functions',
  login: opened,
  update(player) {
    for (const id of earnedBy(player)) if (!isFunctionOpen(player, id)) open(player, id);
  },
  requests: [
    on(C_FUNCTION_OPEN_LIST, (player) =>
      player.send(M_FUNCTION_OPEN_LIST.of({ functionOpenList: [...opened(player)] })),
    ),
  ],
  gm: [
    {
      cmd: 'open function',
      desc: '開啟功能（功能ID）',
      example: [FunctionId.FUNOPEN_KAIFU_DAILY_PAY],
      run(player, id) {
        if (!functionRows[id]) return '沒有這個功能';
        if (isFunctionOpen(player, id)) return '功能已經開啟';
        open(player, id);
        return undefined;
      },
    },
  ],
};
