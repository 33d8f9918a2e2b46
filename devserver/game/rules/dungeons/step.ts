// The step dungeon, and the elite dungeon that its stages open.
import {
  DupConst,
  FunctionId,
  M_DUP_ELITE_CHALLENGE_DATA,
  M_DUP_ELITE_CHALLENGE_UPDATE,
  PrepFightBattleConst,
} from '#protocol';
import { ELITE_GATE, ELITE_STAGES, STEP_STAGES } from '../../../content/dungeons/stages/steps';
import type { Player } from '../../Player';
import type { Dungeon, Stage } from './Dungeon';
import { defendersOf, enterDungeon } from './fights';
import { furthestOf, passedOf, pushRecord } from './records';
import { starsOf } from './stars';

const STARS_TO_SWEEP = 2;

/**
 * Serves both dungeons, so it looks the guard level up in the two stage lists together. The first
 * match wins, which needs ids that do not repeat across the lists; an id in neither gives level 0.
 */
function defence(_player: Player, { id, guards }: Stage) {
  const level = [...STEP_STAGES, ...ELITE_STAGES].find((stage) => stage.id === id)?.guardLevel ?? 0;
  return { defenders: defendersOf({ guards, level }) };
}

const step: Dungeon = enterDungeon({
  type: DupConst.TYPE_STEP,
  battleType: PrepFightBattleConst.BATTLE_TYPE_DUP_STEP,
  gate: FunctionId.FUNOPEN_DUP_STEP,
  stages: STEP_STAGES,
  richPassed: STEP_STAGES.map(({ id }) => id).filter((id) => id <= ELITE_GATE),
  counts: 'sweeps',
  defence,
  // `isBarred` of the elite dungeon depends on this stage, so its record is pushed once the gate
  // is won. `elite` is declared further down, which works because this runs only after the module
  // has loaded.
  won(player, { id }) {
    if (id === ELITE_GATE) pushRecord(player, elite);
  },
});

const starRecordOf = (player: Player, dupId: number) => ({ dupId, starNum: starsOf(player, elite, dupId) });

const elite: Dungeon = enterDungeon({
  type: DupConst.TYPE_ELITE,
  battleType: PrepFightBattleConst.BATTLE_TYPE_DUP_ELITE,
  gate: FunctionId.FUNOPEN_DUP_STEP,
  stages: ELITE_STAGES,
  isBarred: (player) => furthestOf(player, step) < ELITE_GATE,
  // A stage with stars stays on offer; any other needs the step dungeon to have reached its
  // `unlock`.
  offers: (player, { id }) =>
    starsOf(player, elite, id) > 0 ||
    ELITE_STAGES.some((stage) => stage.id === id && stage.unlock <= furthestOf(player, step)),
  offersSweep: (player, { id }) => starsOf(player, elite, id) >= STARS_TO_SWEEP,
  defence,
  // A win sends the record of one stage, while `push` sends those of all passed stages.
  won: (player, { id }) => player.send(M_DUP_ELITE_CHALLENGE_UPDATE.of({ dupEliteInfo: starRecordOf(player, id) })),
  push(player) {
    const dupEliteInfo = [...passedOf(player, elite).keys()].map((id) => starRecordOf(player, id));
    player.send(M_DUP_ELITE_CHALLENGE_DATA.of({ dupEliteInfo }));
  },
});
