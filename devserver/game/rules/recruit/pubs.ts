/*
 * Runs the Normal and Top pubs, where a player draws recruits and items, gathers score and claims
 * score tiers. Each player has one Pub object per row, which holds the score, the countdown to a
 * sure draw, the claimed tiers and the log. Requests find their pub through withPub, which passes
 * any refusal on as a hint. The same rules serve both families, with twin choosing the messages of
 * the family at hand.
 */
import {
  C_PUB_DETAIL,
  C_PUB_DRAW,
  C_PUB_DRAW_END,
  C_PUB_LOG_UPDATE,
  C_PUB_SCORE_AWARD,
  M_PUB_DATA,
  M_PUB_DETAIL,
  M_PUB_DRAW,
  M_PUB_LOG_UPDATE,
  M_PUB_SCORE_AWARD,
  MallConst,
  PubType,
} from '#protocol';
import { mallGoods } from '../../../content/economy/mallGoods';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { cardTid } from '../../../content/items/cards';
import { SCORE_TIERS } from '../../../content/recruit/pubTables';
import { PUB_HINTS } from '../../../content/recruit/pubTexts';
import { daily, on, type Rules, slice } from '../../feature';
import { type Amount, awardList, canAfford, countOf, give, take } from '../../inventory';
import type { Player } from '../../Player';
import { tidOfMoneyType } from '../../wallet';
import type { Refusal } from '../generals/roster';
import { FIRST_DRAWN } from '../generals/samples';
import { finishedSteps } from '../guide';
import { DrawLog } from './DrawLog';
import { keep, pick, qualityOf, refusalToKeep, SCORE_PER_DRAW, tell } from './draws';
import { type Family, GENERALS } from './families';

const ORANGE = 5;
const SURE_AFTER = 10;
/**
 * The values of buyTimes that a draw accepts; ALL means as many as the materials and the roster
 * allow.
 */
const [ALL, ONE, TEN] = [0, 1, 10];

type Row = Family['content']['pubs'][number];

/** One Normal or Top pub, for one player. */
class Pub {
  score: number;
  /**
   * Draws up to and including the next sure one: at 1, the coming draw is sure.
   */
  leftDraw = SURE_AFTER;
  readonly claimed = new Set<number>();
  readonly log: DrawLog<{ generalId: number }>;
  /**
   * The arrow reads row when the day's record is made, not while the fields are being set up.
   */
  private readonly today = daily(() => ({ freeTimes: this.row.free_times }));

  constructor(
    private readonly player: Player,
    private readonly family: Family,
    readonly row: Row,
  ) {
    this.score = player.isRich ? 150 : 0;
    // Strangers' gains walk through the pool by log number and start over at its end, so they use
    // no random numbers.
    this.log = new DrawLog(player, (logId) => ({ generalId: family.shownAs(row.pool[logId % row.pool.length]) }));
  }

  get freeTimes(): number {
    return this.today(this.player).freeTimes;
  }

  /**
   * Checks everything before it changes anything, so a refused draw costs nothing and leaves score
   * and countdown as they were. Returning undefined means that it went through.
   */
  draw(buyTimes: number): Refusal {
    const { player, family, row } = this;
    const isFree = buyTimes === ONE && this.freeTimes > 0;
    const held = countOf(player, row.material);
    // With 7 materials, 2 per draw and 5 free places, ALL makes min(3, 5) = 3 draws.
    const count = buyTimes === ALL ? Math.min(Math.floor(held / row.once_num), family.room(player)) : buyTimes;
    if (![ALL, ONE, TEN].includes(buyTimes)) return PUB_HINTS.tooFewItems;
    // Only ALL can come to 0 here, either for want of materials or because the roster has no
    // place.
    if (count <= 0) return held < row.once_num ? PUB_HINTS.tooFewItems : family.rosterFull;
    const need = isFree ? 0 : buyTimes === TEN ? row.ten_num : count * row.once_num;
    // Whatever the held materials do not cover is to be paid: a need of 9 with 4 held leaves 5 to
    // price. An empty list still counts as a price, namely nothing to pay.
    const money = this.priceOf(need - held);
    if (!money) return PUB_HINTS.tooFewItems;
    if (!canAfford(player, money)) return SHOP_HINTS.cannotPay;
    // The new countdown is kept aside until the draw is accepted; storing it at once would let a
    // refused draw move the sure one closer.
    const { drawn, leftDraw } = this.roll(count);
    const refusal = refusalToKeep(player, family, drawn);
    if (refusal) return refusal;

    const generalId = drawn.map(family.shownAs);
    player.send(family.twin(M_PUB_DRAW).of({ pubId: row.type, buyTimes, generalId }));
    keep(player, family, drawn);
    // Held materials go first, and the money below covers the rest.
    take(player, [{ tid: row.material, num: Math.min(need, held) }]);
    take(player, money);
    if (isFree) this.today(player).freeTimes--;
    this.leftDraw = leftDraw;
    this.score += count * SCORE_PER_DRAW;
    for (const tid of generalId) this.log.add({ generalId: tid });
  }

  claim(scoreId: number): Refusal {
    const { player, family } = this;
    const tier = SCORE_TIERS.find(({ id }) => id === scoreId);
    if (this.claimed.has(scoreId)) return PUB_HINTS.alreadyClaimed;
    if (!tier || this.score < tier.score) return PUB_HINTS.scoreTooLow;
    // The award grows with the tier's id: tier 2 gives 10 tokens.
    const award = [{ tid: family.content.token, num: 5 * scoreId }];
    // If give returns false, the tier stays unclaimed and can be tried again.
    if (!give(player, award)) return;
    this.claimed.add(scoreId);
    player.send(family.twin(M_PUB_SCORE_AWARD).of({ pubId: this.row.type, scoreId, awardList: awardList(award) }));
  }

  /** What the missing items cost at the mall's price; nothing where they cannot be bought in a draw. */
  private priceOf(missing: number): Amount[] | undefined {
    if (missing <= 0) return [];
    const goods = mallGoods.find((it) => it.type === MallConst.VIEW_PAGE_GOLD && it.itemTid === this.row.material);
    // Only the Top pub sells missing materials within a draw; elsewhere the player must hold them.
    if (!goods || this.row.type !== PubType.Top) return undefined;
    // A cpPrice of 0 falls back to the price: at 50 each, 3 missing cost 150.
    return [{ tid: tidOfMoneyType(goods.payType), num: (goods.cpPrice || goods.price) * missing }];
  }

  private roll(count: number): { drawn: number[]; leftDraw: number } {
    const { player, row } = this;
    const orange = row.pool.filter((tid) => qualityOf(tid) >= ORANGE);
    let { leftDraw } = this;
    const drawn = Array.from({ length: count }, () => {
      const isSure = leftDraw === 1;
      // From 3, the third draw is sure and sets the count back to 10, so a ten-draw holds exactly
      // one sure draw wherever it starts. An orange drawn by luck does not reset the count.
      leftDraw = isSure ? SURE_AFTER : leftDraw - 1;
      // A pool without orange entries falls back to the whole pool, since pick needs something to
      // choose from.
      return pick(player, isSure && orange.length > 0 ? orange : row.pool);
    });
    // The tutorial replaces what a single draw gave, but the countdown moves on as usual.
    return { drawn: count === 1 && this.isTutorial ? [cardTid(FIRST_DRAWN.tid)] : drawn, leftDraw };
  }

  private get isTutorial(): boolean {
    // The first draw raises the score above 0, so this holds for one draw per pub at most, and not
    // for a rich player, who starts at 150.
    return this.family === GENERALS && this.score === 0 && !finishedSteps(this.player).has(FIRST_DRAWN.step);
  }
}

export function pubRules(family: Family): Rules {
  const { twin } = family;
  const rows = family.content.pubs.filter(({ type }) => type !== PubType.Super);
  // The Pub objects live in the player's slice, so score and log last from one request to the
  // next.
  const pubsOf = slice((player) => rows.map((row) => new Pub(player, family, row)));

  function pushData(player: Player): void {
    const pubInfo = pubsOf(player).map(({ row, freeTimes }) => ({ pubId: row.type, freeTimes }));
    player.send(twin(M_PUB_DATA).of({ pubInfo }));
  }

  // An id with no pub here, such as that of a Super pub, is answered as not offered.
  function withPub(player: Player, pubId: number, rule: (pub: Pub) => Refusal): void {
    const pub = pubsOf(player).find(({ row }) => row.type === pubId);
    tell(player, pub ? rule(pub) : SHOP_HINTS.notOffered);
  }

  return {
    name: family.name,
    login: pushData,
    midnight: pushData,
    requests: [
      on(twin(C_PUB_DETAIL), (player, { pubId: { value: pubId } }) =>
        withPub(player, pubId, ({ score, leftDraw, claimed, log }): undefined => {
          // Sending the whole log also marks it as sent, so a later log update holds newer entries
          // only.
          player.send(twin(M_PUB_DETAIL).of({ pubId, score, leftDraw, hadGainList: [...claimed], pubLog: log.all() }));
        }),
      ),
      on(twin(C_PUB_DRAW), (player, { pubId, buyTimes }) =>
        withPub(player, pubId.value, (pub) => {
          const refusal = pub.draw(buyTimes.value);
          // A draw may have used up a free one, so the client gets the new counts.
          if (!refusal) pushData(player);
          return refusal;
        }),
      ),
      on(twin(C_PUB_SCORE_AWARD), (player, { pubId, scoreId }) =>
        withPub(player, pubId.value, (pub) => pub.claim(scoreId.value)),
      ),
      on(twin(C_PUB_LOG_UPDATE), (player, { pubId: { value: pubId } }) =>
        withPub(player, pubId, ({ log }): undefined => {
          player.send(twin(M_PUB_LOG_UPDATE).of({ pubId, pubLog: log.news() }));
        }),
      ),
      on(twin(C_PUB_DRAW_END), () => {}),
    ],
  };
}
