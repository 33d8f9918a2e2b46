// A stage's battle and its sweep, for every kind that enters itself here.
import { AttConst, type C_DUP_SWEEP, M_DUP_SWEEP } from '#protocol';
import { DUNGEON_HINTS } from '../../../content/dungeons/hubs/limits';
import { type Amount, awardList, BAG_HINTS, give, hasRoomFor } from '../../inventory';
import { grantExp, levelOf } from '../../level';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { addActivityScore } from '../activities/ranked';
import { enemyFighter, type Fighter } from '../battle/Fighter';
import { type Battle, type BattleKind, battleKinds, type Outcome } from '../battle/kinds';
import { teamOf } from '../battle/teams';
import { grantGeneralExp } from '../generals/experience';
import type { General } from '../generals/General';
import { type Dungeon, dungeons, type Stage, stageOf } from './Dungeon';
import { currentOf, fightsLeft, fightsToday, furthestOf, isOpen, passedOf, pushRecord, wasPassed } from './records';

/** Up to this level a stage may be met under a guide, with generals who have hardly grown. */
const GUIDED_LEVEL = 39;

export function defendersOf({ guards, level }: Pick<Stage, 'guards' | 'level'>): Fighter[] {
  // Guided guards share the might: three of them get 0.1 each, while above the guided level each
  // one has 0.3 and the stage's level. With no guards the division gives Infinity, but then no
  // fighter is built from it.
  const guided = { might: 0.3 / guards.length, fixed: { [AttConst.ATTR_ARMY_MAX]: 6 } };
  return guards.map((tid) => enemyFighter(tid, level <= GUIDED_LEVEL ? guided : { level, might: 0.3 }));
}

function reward(
  player: Player,
  team: readonly General[],
  award: readonly Amount[],
  playerExp: number,
  generalExp: number,
): void {
  // The result of `give` is not looked at, so the experience below is granted even when the bag
  // has no room.
  give(player, award);
  for (const general of team) grantGeneralExp(player, general, generalExp);
  grantExp(player, playerExp);
}

/** What a won stage shows and gives; `then` follows the gifts. */
export function winOf(
  player: Player,
  battle: Battle,
  stage: Stage,
  isFirst: boolean,
  then: (stars: number) => void,
): Outcome {
  const { firstAward = [], playerExp = 0, generalExp = 0, conditions = 0 } = stage;
  const award = isFirst ? [...firstAward, ...stage.award] : stage.award;
  const fallen = battle.attackers.filter(({ isAlive }) => !isAlive).length;
  // Each fallen attacker costs a star, but a win keeps at least one: of 3 stars, one fallen leaves
  // 2 and five fallen leave 1. A stage without conditions gives 0.
  const stars = conditions && Math.max(conditions - fallen, 1);
  // Experience goes to the generals that were fielded; those who stayed in reserve get none.
  const team = battle.attackers.map(({ general }) => general).filter(({ id }) => battle.fielded.has(id));
  return {
    // A full bag gets none of it, so none is shown.
    award: hasRoomFor(player, award) ? award : [],
    playerExp,
    generalExp,
    args: conditions ? [stars] : [],
    // Nothing is given until this runs. `then` comes last, so the hooks behind it see the player
    // with the gifts already granted.
    afterwards() {
      reward(player, team, award, playerExp, generalExp);
      then(stars);
    },
  };
}

const awardOf = (player: Player, dungeon: Dungeon, stage: Stage) => dungeon.awardOf?.(player, stage) ?? stage.award;

function mayFight(player: Player, dungeon: Dungeon, stage: Stage): boolean {
  // A kind's own `offers` replaces the rule that just the current stage may be fought.
  const isOffered = dungeon.offers?.(player, stage) ?? stage.id === currentOf(player, dungeon);
  // Any `counts` value lifts the daily limit from battles; a kind without one needs a fight left.
  const hasFight = dungeon.counts !== undefined || fightsLeft(player, dungeon) > 0;
  return isOpen(player, dungeon) && isOffered && hasFight && stage.level <= levelOf(player);
}

/** The material kinds share one kind of battle, so the stage tells the dungeon. */
function battleKindOf(battleType: number): BattleKind {
  // A battle carries just one number for its target, so the stage id is looked up in every kind
  // with this battle type. Callers take the first match, so such kinds must not share stage ids.
  const targetOf = (id: number) =>
    [...dungeons.values()].flatMap((dungeon) => {
      const stage = dungeon.battleType === battleType && stageOf(dungeon, id);
      return stage ? [{ dungeon, stage }] : [];
    });
  return {
    offersStrongest: true,
    begin(player, cityId, attackers) {
      const { dungeon, stage } = targetOf(cityId).at(0) ?? {};
      if (!dungeon || !stage || !mayFight(player, dungeon, stage)) return undefined;
      // Food is taken after all other checks, so a refused battle costs nothing, and before the
      // battle, so a lost one is still paid for.
      if (stage.food && !pay(player, { foodGrass: stage.food })) return undefined;
      return dungeon.defence?.(player, stage, attackers) ?? { defenders: defendersOf(stage) };
    },
    // The first match is used unchecked, here and in `end`, because `begin` starts no battle
    // without a stage.
    roundOver: (player, battle, round) => targetOf(battle.cityId)[0].dungeon.roundOver?.(player, battle, round),
    end(player, battle, isWon) {
      // A defeat leaves the record, the day's fights and the activity score as they were.
      if (!isWon) return undefined;
      const [{ dungeon, stage }] = targetOf(battle.cityId);
      const passed = passedOf(player, dungeon);
      const given = { ...stage, award: awardOf(player, dungeon, stage) };
      // `wasPassed` is asked before the callback records this win, or no win would count as the
      // first. It also remembers stages from before a reset, so their first award is not paid
      // twice.
      return winOf(player, battle, given, !wasPassed(player, dungeon, stage.id), (stars) => {
        // The best result stays: 1 star after an earlier 3 leaves 3. The entry itself marks the
        // stage as passed, so it is written even with 0 stars.
        passed.set(stage.id, Math.max(stars, passed.get(stage.id) ?? 0));
        if (!dungeon.counts) fightsToday(player, dungeon).used++;
        pushRecord(player, dungeon);
        if (dungeon.activity) addActivityScore(player, dungeon.activity, 1);
        dungeon.won?.(player, stage, stars, battle);
      });
    },
  };
}

/** Gives a kind its record, battles, sweeps, bought fights, ranking and `set dungeon`. Call it as the module loads. */
export function enterDungeon(dungeon: Dungeon): Dungeon {
  dungeons.set(dungeon.type, dungeon);
  // Kinds with the same battle type overwrite each other here without harm, since the lookup goes
  // through `dungeons` at the time of the battle.
  battleKinds.set(dungeon.battleType, battleKindOf(dungeon.battleType));
  return dungeon;
}

/** Stage 0 stands for the furthest one passed. */
function sweptStageOf(player: Player, dungeon: Dungeon, id: number): Stage | undefined {
  const stage = stageOf(dungeon, id || furthestOf(player, dungeon));
  // The furthest stage may date from before a reset, so the present record must hold it too.
  if (!stage || !isOpen(player, dungeon) || !passedOf(player, dungeon).has(stage.id)) return undefined;
  return (dungeon.offersSweep?.(player, stage) ?? true) ? stage : undefined;
}

/** The language id that says why not; nothing when it is done. */
export function sweep(player: Player, { dupType, dupId, generalList, sweepTimes }: C_DUP_SWEEP): number | undefined {
  const [dungeon, team, times] = [dungeons.get(dupType.value), teamOf(player, generalList), sweepTimes.value];
  const stage = dungeon && sweptStageOf(player, dungeon, dupId.value);
  if (!dungeon || !stage || !team || times < 1) return DUNGEON_HINTS.cannotSweep;
  // Battles go uncounted under any `counts` value, sweeps only under 'nothing'.
  const isCounted = dungeon.counts !== 'nothing';
  if (isCounted && fightsLeft(player, dungeon) < times) return DUNGEON_HINTS.noFights;
  // The award is multiplied before the bag is checked: 3 sweeps of a stage that gives 5 need room
  // for 15.
  const award = awardOf(player, dungeon, stage).map(({ tid, num }) => ({ tid, num: num * times }));
  if (!hasRoomFor(player, award)) return BAG_HINTS.full;
  // This is the last check, so a sweep refused for any other reason takes no food.
  if (stage.food && !pay(player, { foodGrass: stage.food * times })) return DUNGEON_HINTS.noFood;
  const [playerExp, generalExp] = [(stage.playerExp ?? 0) * times, (stage.generalExp ?? 0) * times];
  // The whole team sent by the client gets experience, as no battle tells who was fielded.
  reward(player, team, award, playerExp, generalExp);
  if (isCounted) fightsToday(player, dungeon).used += times;
  pushRecord(player, dungeon);
  if (dungeon.activity) addActivityScore(player, dungeon.activity, times);
  dungeon.swept?.(player, stage);
  const gains = { sweepAward: awardList(award), playerExp, generalExp };
  player.send(M_DUP_SWEEP.of({ dupType, dupId, generalList, sweepTimes, ...gains }));
  return undefined;
}
