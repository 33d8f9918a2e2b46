/*
 * Builds the rules of the super draw for one family, whose content and message classes it takes
 * from the `family` argument. A draw trades materials for five picks, adds to the player's score
 * and writes a log entry; an exchange trades score for goods. Both return a refusal or nothing,
 * and the result goes through `tell`. Score and log are kept per player, and the panel is pushed
 * again after either has changed them.
 */
import {
  C_PUB_SUPER_DRAW_END,
  C_PUB_SUPER_LOG_UPDATE,
  C_PUB_SUPER_SCORE,
  C_REQ_SUPER_DRAW,
  FunctionId,
  M_PUB_SUPER_LOG_UPDATE,
  M_PUB_SUPER_PANEL,
  M_PUB_SUPER_SCORE,
  M_RETURN_SUPER_DRAW,
} from '#protocol';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { PUB_HINTS } from '../../../content/recruit/pubTexts';
import { on, type Rules, slice } from '../../feature';
import { awardList, canAfford, give, take } from '../../inventory';
import type { Player } from '../../Player';
import { isFunctionOpen } from '../functions';
import type { Refusal } from '../generals/roster';
import { DrawLog } from './DrawLog';
import { keep, pick, qualityOf, refusalToKeep, SCORE_PER_DRAW, tell } from './draws';
import type { Family } from './families';

const AWARDS = 5;
const MOST_SCORE = 0xffff;

const asAwards = (tids: readonly number[]) => awardList(tids.map((tid) => ({ tid, num: 1 })));
/** A log names the two best of a draw. */
const logged = (tids: readonly number[]) => ({
  awardList: asAwards(tids.toSorted((a, b) => qualityOf(b) - qualityOf(a)).slice(0, 2)),
});

export function superPubRules(family: Family): Rules {
  const { twin, content } = family;
  // The log's sample entries go round the types: with three types, `logId` 4 shows the pool of the
  // type at index 1.
  const state = slice((player) => ({
    score: player.isRich ? 120 : 0,
    log: new DrawLog(player, (logId) => logged(content.types[logId % content.types.length].pool)),
  }));

  // Gives undefined both for an unknown type and while the function is closed, so either case ends
  // as `notOffered` in the callers.
  const typeOf = (player: Player, superType: number) =>
    isFunctionOpen(player, FunctionId.FUNOPEN_SUPER_PUB)
      ? content.types.find((it) => it.type === superType)
      : undefined;

  function pushPanel(player: Player): void {
    const { score, log } = state(player);
    player.send(twin(M_PUB_SUPER_PANEL).of({ score, pubSuperLog: log.all() }));
  }

  function draw(player: Player, { superType: { value: superType } }: C_REQ_SUPER_DRAW): Refusal {
    const row = typeOf(player, superType);
    if (!row) return SHOP_HINTS.notOffered;
    const cost = [{ tid: row.material, num: row.once_num }];
    // The picks are made before the checks because `refusalToKeep` has to know what would be kept.
    // They are handed over only by `keep` below.
    const drawn = Array.from({ length: AWARDS }, () => pick(player, row.pool));
    // Materials come first: a player who lacks them hears about the items, whatever else would
    // stand in the way.
    const refusal = canAfford(player, cost) ? refusalToKeep(player, family, drawn) : PUB_HINTS.tooFewItems;
    if (refusal) return refusal;
    // The result leaves before `keep` runs, so anything that `keep` sends arrives after it.
    player.send(twin(M_RETURN_SUPER_DRAW).of({ superType, drawAward: asAwards(drawn) }));
    keep(player, family, drawn);
    take(player, cost);
    // The score stops at 65535: a player already there draws on without gaining any.
    state(player).score = Math.min(state(player).score + SCORE_PER_DRAW, MOST_SCORE);
    state(player).log.add(logged(drawn));
    pushPanel(player);
  }

  function exchange(player: Player, { superType: { value: superType }, itemTid }: C_PUB_SUPER_SCORE): Refusal {
    const goods = typeOf(player, superType)?.award.find(({ tid }) => tid === itemTid);
    if (!goods) return SHOP_HINTS.notOffered;
    // A score equal to the price is enough and leaves 0.
    if (state(player).score < goods.score) return PUB_HINTS.scoreTooLow;
    // The score is taken only once the goods are given. When `give` fails, it stays as it was and
    // no refusal is returned from here.
    if (!give(player, [goods])) return;
    state(player).score -= goods.score;
    player.send(twin(M_PUB_SUPER_SCORE).of({ superType, itemTid }));
    pushPanel(player);
  }

  return {
    name: `${family.name}Super`,
    login: pushPanel,
    midnight: pushPanel,
    requests: [
      on(twin(C_REQ_SUPER_DRAW), (player, request) => tell(player, draw(player, request))),
      on(twin(C_PUB_SUPER_SCORE), (player, request) => tell(player, exchange(player, request))),
      on(twin(C_PUB_SUPER_LOG_UPDATE), (player) =>
        player.send(twin(M_PUB_SUPER_LOG_UPDATE).of({ pubSuperLog: state(player).log.news() })),
      ),
      on(twin(C_PUB_SUPER_DRAW_END), () => {}),
    ],
  };
}
