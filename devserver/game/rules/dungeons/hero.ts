/*
 * Runs an easy and a hard track of stages, and awards for the stars collected on each. Both tracks
 * form one dungeon; their totals, next stages and access rules are worked out from the star record
 * each time. The set of claimed awards is the only state kept here, and it goes out with the stars
 * in `push`, which also follows every win.
 */
import {
  C_DUP_HERO_AWARD,
  DupConst,
  FunctionId,
  M_DUP_HERO_AWARD,
  M_DUP_HERO_DATA,
  PrepFightBattleConst,
} from '#protocol';
import { EASY, HARD, HERO_STAGES, HERO_STAR_AWARDS, TWIN_DISTANCE } from '../../../content/dungeons/stages/heroes';
import { on, type Rules, slice } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import type { Dungeon } from './Dungeon';
import { enterDungeon } from './fights';
import { nextAmong, starRecordsOf, starsOf } from './stars';

const STARS_TO_SWEEP = 2;
const TOO_FEW_STARS = 100675;
const CLAIMED_ALREADY = 105751;

const claimed = slice(() => new Set<number>());

const track = (type: number) => HERO_STAGES.filter((stage) => stage.type === type);
const totalOf = (player: Player, type: number) =>
  track(type).reduce((sum, { id }) => sum + starsOf(player, dungeon, id), 0);

function push(player: Player): void {
  player.send(
    M_DUP_HERO_DATA.of({
      dupStarInfo: starRecordsOf(player, dungeon, HERO_STAGES),
      easyStar: totalOf(player, EASY),
      hardStar: totalOf(player, HARD),
      easyDup: nextAmong(player, dungeon, track(EASY)),
      hardDup: nextAmong(player, dungeon, track(HARD)),
      starAward: [...claimed(player)],
    }),
  );
}

const dungeon: Dungeon = enterDungeon({
  type: DupConst.TYPE_HERO,
  battleType: PrepFightBattleConst.BATTLE_TYPE_HERO,
  gate: FunctionId.FUNOPEN_DUP_HERO,
  stages: HERO_STAGES,
  offers(player, { id }) {
    if (starsOf(player, dungeon, id) > 0 || id === nextAmong(player, dungeon, track(EASY))) return true;
    // The next hard stage also needs stars on the stage `TWIN_DISTANCE` below its id; being next
    // on its own track is not enough.
    return id === nextAmong(player, dungeon, track(HARD)) && starsOf(player, dungeon, id - TWIN_DISTANCE) > 0;
  },
  offersSweep: (player, { id }) => starsOf(player, dungeon, id) >= STARS_TO_SWEEP,
  won: push,
  push,
});

function claim(player: Player, id: number): void {
  const row = HERO_STAR_AWARDS.find((award) => award.id === id);
  // An unknown award id gets the same hint as a total that is too low.
  if (!row || totalOf(player, row.type) < row.star) player.hint(TOO_FEW_STARS);
  else if (claimed(player).has(id)) player.hint(CLAIMED_ALREADY);
  else if (give(player, row.award)) {
    // Marked only after `give` succeeds, so an award that did not fit can be claimed later.
    claimed(player).add(id);
    player.send(M_DUP_HERO_AWARD.of({ id }));
  }
}

export const heroDungeonRules: Rules = {
  name: 'hero dungeon',
  requests: [on(C_DUP_HERO_AWARD, (player, { id }) => claim(player, id.value))],
};
