/*
 * Runs a dungeon in which a stage's defenders keep their losses from one fight to the next. The
 * start of a battle stores the stage's fighters for the player and hands the same array to the
 * battle; a win drops them and scores points, and the info request reports those of the current
 * stage. A reset has to clear both the passed stages and the stored fighters, or old losses would
 * carry over into the new round.
 */
import {
  AttConst,
  C_DUP_EXPEDITION_INFO,
  C_DUP_RESET,
  DupConst,
  FunctionId,
  M_DUP_EXPEDITION_INFO,
  PrepFightBattleConst,
} from '#protocol';
import { DUNGEON_HINTS } from '../../../content/dungeons/hubs/limits';
import { EXPEDITION, scoreOfChapter } from '../../../content/dungeons/maps/chapters';
import { on, type Rules, slice } from '../../feature';
import { addActivityScore, isRankedRunning } from '../activities/ranked';
import { type Fighter, fullStrengthOf, strengthOf } from '../battle/Fighter';
import { openToAll } from './chapters';
import { enterDungeon } from './fights';
import { currentOf, isOpen, pushRecord, reset } from './records';

const { stages, defendersAt } = openToAll(EXPEDITION);

/** By stage: its defenders, as the fights so far have left them. */
const garrisons = slice(() => new Map<number, Fighter[]>());

/** What the expedition's activity doubles: its currency, and horse essence. */
const DOUBLED = [100011, 100012];

const scoreOf = (id: number) =>
  scoreOfChapter(EXPEDITION.findIndex((chapter) => chapter.stages.some((stage) => stage.id === id)));

const expedition = enterDungeon({
  type: DupConst.TYPE_EXPEDITION,
  battleType: PrepFightBattleConst.BATTLE_TYPE_DUP_EXPEDITION,
  gate: FunctionId.FUNOPEN_DUP_EXPEDITION,
  stages,
  counts: 'nothing',
  resets: 1,
  defence(player, { id }) {
    // Fighters are built anew when none are stored or none of them is alive. With one of three
    // still standing all three are kept, the two fallen included.
    const kept = garrisons(player).get(id);
    const defenders = kept?.some(({ isAlive }) => isAlive) ? kept : defendersAt(id);
    garrisons(player).set(id, defenders);
    return { defenders };
  },
  awardOf(player, { award }) {
    // While the activity runs, 50 of a doubled item become 100; other items keep their number.
    const factor = isRankedRunning(player, 'expedition') ? 2 : 1;
    return award.map(({ tid, num }) => ({ tid, num: DOUBLED.includes(tid) ? factor * num : num }));
  },
  won(player, { id }) {
    garrisons(player).delete(id);
    addActivityScore(player, 'expedition', scoreOf(id));
  },
});

function recordOf(defender: Fighter) {
  const [full, left] = [fullStrengthOf(defender), strengthOf(defender)];
  const attr = [
    { key: AttConst.ATTR_HP_MAX, value: full.hp },
    { key: AttConst.ATTR_MP_MAX, value: full.mp },
    { key: AttConst.ATTR_ARMY_MAX, value: full.soldiers },
    { key: AttConst.ATTR_HP_NOW, value: defender.isAlive ? left.hp : 0 },
    { key: AttConst.ATTR_MP_NOW, value: left.mp },
    { key: AttConst.ATTR_ARMY_NOW, value: left.soldiers },
  ];
  return { generalId: defender.general.id, tid: defender.tid, attr };
}

export const expeditionRules: Rules = {
  name: 'expedition',
  requests: [
    on(C_DUP_EXPEDITION_INFO, (player) => {
      // The list is empty before the first fight at the current stage, and after the last stage,
      // where the current id is 0.
      const defenders = garrisons(player).get(currentOf(player, expedition)) ?? [];
      player.send(M_DUP_EXPEDITION_INFO.of({ generalInfo: defenders.map(recordOf) }));
    }),
    on(C_DUP_RESET, (player, { dupType }) => {
      // `reset` spends the day's reset as it answers, so the kind and the gate are checked first.
      const isDone = dupType.value === expedition.type && isOpen(player, expedition) && reset(player, expedition);
      if (!isDone) return player.hint(DUNGEON_HINTS.limitReached);
      garrisons(player).clear();
      pushRecord(player, expedition);
    }),
  ],
};
