/*
 * Keeps a separate line of stages for each general, opened once the player owns that general and
 * left open afterwards. The set of opened generals decides which stages may be fought and which
 * lines are sent, while the stars tell how far each line has come. The full list goes out through
 * `push`; a win or a newly opened line sends just that general's record.
 */
import { DupConst, FunctionId, M_DUP_GENERAL_DATA, M_DUP_GENERAL_UPDATE, PrepFightBattleConst } from '#protocol';
import { GENERAL_STAGES, GUIDED_GENERAL } from '../../../content/dungeons/stages/generals';
import { type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { ownsTemplate } from '../generals/roster';
import type { Dungeon, Stage } from './Dungeon';
import { enterDungeon } from './fights';
import { isOpen } from './records';
import { nextAmong, starRecordsOf, starsOf } from './stars';

const GENERALS = [...new Set(GENERAL_STAGES.map(({ generalTid }) => generalTid))];

/** The generals whose dungeons are open. One stays so when its general is gone. */
const opened = slice(() => new Set([GUIDED_GENERAL]));

const stagesOf = (tid: number) => GENERAL_STAGES.filter(({ generalTid }) => generalTid === tid);
/**
 * Looked up by id, because the hooks receive a plain `Stage`, which does not name its general; 0
 * when no row matches.
 */
const generalOf = (stage: Stage) => GENERAL_STAGES.find(({ id }) => id === stage.id)?.generalTid ?? 0;

/** Opens those of the generals who have come since, and names them. */
function openNewDungeons(player: Player): number[] {
  const added = GENERALS.filter((tid) => !opened(player).has(tid) && ownsTemplate(player, tid));
  for (const tid of added) opened(player).add(tid);
  return added;
}

const recordOf = (player: Player, tid: number) => ({
  generalId: tid,
  curlDup: nextAmong(player, dungeon, stagesOf(tid)),
  dupStar: starRecordsOf(player, dungeon, stagesOf(tid)),
});

function pushGeneral(player: Player, tid: number): void {
  player.send(M_DUP_GENERAL_UPDATE.of({ dupGeneralInfo: recordOf(player, tid) }));
}

const dungeon: Dungeon = enterDungeon({
  type: DupConst.TYPE_GENERAL,
  battleType: PrepFightBattleConst.BATTLE_TYPE_GENERAL,
  gate: FunctionId.FUNOPEN_DUP_GENERAL,
  stages: GENERAL_STAGES,
  activity: 'dupGeneral',
  offers(player, stage) {
    const tid = generalOf(stage);
    // A stage can be fought again once it has stars; otherwise it must be the next one of its own
    // general.
    const isReached = starsOf(player, dungeon, stage.id) > 0 || stage.id === nextAmong(player, dungeon, stagesOf(tid));
    return opened(player).has(tid) && isReached;
  },
  // Sweeping takes full stars: with 3 conditions, 2 stars are not enough.
  offersSweep: (player, { id, conditions }) => starsOf(player, dungeon, id) === conditions,
  won: (player, stage) => pushGeneral(player, generalOf(stage)),
  push(player) {
    // Opening comes first so that the list includes new generals; the next `update` then finds
    // nothing left to announce.
    openNewDungeons(player);
    player.send(M_DUP_GENERAL_DATA.of({ dupGeneralInfo: [...opened(player)].map((tid) => recordOf(player, tid)) }));
  },
});

export const generalDungeonRules: Rules = {
  name: 'general dungeon',
  update(player) {
    // The gate is checked before anything opens, or generals would be marked as opened, and their
    // message lost, while the function is still closed.
    if (isOpen(player, dungeon)) for (const tid of openNewDungeons(player)) pushGeneral(player, tid);
  },
};
