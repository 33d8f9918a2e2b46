/*
 * Runs a battle against the world boss and carries its outcome over to the raid. begin puts the
 * boss up with the hit points he has left, roundOver notes what each general took from him, and
 * end sums this up, strikes the raid and prepares the award. The notes last for one battle and are
 * cleared by the next begin.
 */
import { AttConst, M_CHALLENGE_WORLD_BOSS } from '#protocol';
import type { BOSSES } from '../../../content/pvp/worldBoss';
import { slice } from '../../feature';
import { awardList, give, hasRoomFor } from '../../inventory';
import { enemyFighter, type Fighter, fullStrengthOf, strengthOf } from '../battle/Fighter';
import type { BattleKind } from '../battle/kinds';
import { Phase, raidOf, strike } from './worldBossState';

const COOLDOWN_SECONDS = 60;

/** By general id, in the battle that runs. */
const dealt = slice(() => ({ harm: new Map<number, number>() }));

function bossFighter({ template }: (typeof BOSSES)[number], hp: number): Fighter {
  const { tid, baseTid, level, hp: fullHp } = template;
  // With no army, his strength lies in hit points alone, and their maximum comes from the
  // template.
  const fixed = { [AttConst.ATTR_HP_MAX]: fullHp, [AttConst.ATTR_ARMY_MAX]: 0 };
  const boss = { ...enemyFighter(baseTid, { level, fixed }), tid };
  // The maximum stays full while hp is what earlier challenges left, so he enters wounded.
  return { ...boss, left: { ...fullStrengthOf(boss), hp } };
}

/** A challenge of the world boss, who keeps the wounds of all challenges. */
export const worldBossKind: BattleKind = {
  begin(player, cityId) {
    const { phase, boss, hp, nextChallenge } = raidOf(player);
    // The id check turns away a client that still shows the boss before this one.
    if (phase !== Phase.UP || boss.id !== cityId || nextChallenge > 0) return undefined;
    dealt(player).harm.clear();
    return { defenders: [bossFighter(boss, hp)] };
  },

  roundOver(player, _battle, { attacker, defender, defenderBefore }) {
    // A fallen boss counts as 0: from 9000 hit points, a kill notes 9000 and a survivor with 1
    // notes 8999.
    const left = defender.isAlive ? strengthOf(defender).hp : 0;
    dealt(player).harm.set(attacker.general.id, defenderBefore.hp - left);
  },

  end(player, _battle, isWon) {
    const raid = raidOf(player);
    // Read before strike, which on a kill already puts the next boss into the raid.
    const { challenge, lastShot, kill } = raid.boss.awards;
    const award = [...challenge.award, ...(isWon ? [...lastShot.award, ...kill.award] : [])];
    const harm = [...dealt(player).harm];
    const total = harm.reduce((sum, [, damage]) => sum + damage, 0);
    raid.nextChallenge = player.clock.now + COOLDOWN_SECONDS;
    strike(player, total, isWon);
    // A full bag gets none of it, so none is shown.
    const challengeAward = hasRoomFor(player, award) ? awardList(award) : [];
    return {
      afterwards() {
        give(player, award);
        player.send(
          M_CHALLENGE_WORLD_BOSS.of({
            totalAttHurt: total,
            generalAttHurt: harm.map(([genenralId, attHurt]) => ({ genenralId, attHurt })),
            challengeAward,
          }),
        );
      },
    };
  },
};
