import * as msg from '#protocol';
import {
  RANKED_FAMILIES,
  RANKED_GIFTS,
  type RankedFamily,
  type RankedFamilyName,
  rankedTiers,
} from '../../../content/activities/rankedGoods';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { type GmCommand, on, type PayItem, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { peopleOf } from '../../people';
import { claimOnce } from '../welfare/goals';
import { RANKED_COPIES, type RankedCopy } from './rankedCopies';
import { endOf } from './running';

/** Every copy with its place among those of its family, and its own state in each player. */
const copies = RANKED_COPIES.map((copy) => {
  const family: RankedFamily = RANKED_FAMILIES[copy.family];
  const ofFamily = RANKED_COPIES.filter(({ family: name }) => name === copy.family);
  return {
    copy,
    family,
    tiers: rankedTiers(family, ofFamily.indexOf(copy) + 1),
    stateOf: slice((player) => ({
      end: endOf(player),
      total: player.isRich ? family.start * family.go : 0,
      claimed: new Set(player.isRich && family.tiers ? [1] : []),
      gifts: new Map<number, msg.GiftState>(),
    })),
  };
});
type Entry = (typeof copies)[number];
type TierReply = NonNullable<RankedCopy['tiers']>['granted'];
type GiftReply = NonNullable<RankedCopy['gifts']>['granted'];

const isRunning = (player: Player, { stateOf }: Entry) => player.clock.now < stateOf(player).end;
const giftState = (player: Player, { stateOf }: Entry, id: number) =>
  stateOf(player).gifts.get(id) ?? msg.GiftState.UN_BUY;

/** Whether one of the family's activities runs for the player. */
export const isRankedRunning = (player: Player, name: RankedFamilyName) =>
  copies.some((entry) => entry.copy.family === name && isRunning(player, entry));

/** Whether the activity behind a gate runs for the player. */
export const isGateRunning = (player: Player, gate: number) =>
  copies.some((entry) => entry.copy.gate === gate && isRunning(player, entry));

/** Counts what a mode has brought, in every copy of its activity that runs. */
export function addActivityScore(player: Player, name: RankedFamilyName, score: number): void {
  for (const entry of copies) if (entry.copy.family === name && isRunning(player, entry)) count(player, entry, score);
}

function count(player: Player, entry: Entry, score: number): void {
  entry.stateOf(player).total += score;
  pushTiers(player, entry);
}

const pushEnd = (player: Player, { copy, stateOf }: Entry) =>
  player.send(copy.end.of({ endTime: stateOf(player).end }));

function pushTiers(player: Player, { copy, stateOf }: Entry): void {
  const { total, claimed } = stateOf(player);
  if (copy.tiers) player.send(copy.tiers.info(total, [...claimed]));
}

function pushGifts(player: Player, entry: Entry): void {
  const infoList = RANKED_GIFTS.map(({ award, ...gift }) => ({
    ...gift,
    awards: awardList(award),
    state: giftState(player, entry, gift.id),
  }));
  if (entry.copy.gifts) player.send(entry.copy.gifts.info.of({ infoList }));
}

function pushRanking(player: Player, { copy, family, stateOf }: Entry): void {
  const { total } = stateOf(player);
  const people = peopleOf(player);
  const others = people.map(({ id, name }, place) => ({
    playerId: id,
    playerName: name,
    value: (2 * (people.length - place) - 1) * family.go,
  }));
  const own = total > 0 ? [{ playerId: player.id, playerName: player.name, value: total }] : [];
  const ranked = [...own, ...others].sort((a, b) => b.value - a.value);
  player.send(copy.ranking(ranked.map((place, index) => ({ ...place, rank: index + 1 }))));
}

function claimTier(player: Player, entry: Entry, id: number, Granted: TierReply): void {
  const { total, claimed } = entry.stateOf(player);
  const award = entry.tiers.find((tier) => tier.id === id && tier.target <= total)?.award;
  const isGranted = claimOnce(player, claimed, id, isRunning(player, entry) ? award : undefined);
  if (isGranted && award) player.send(Granted.of({ id, awardList: awardList(award) }));
}

function claimGift(player: Player, entry: Entry, id: number, Granted: GiftReply): void {
  const gift = RANKED_GIFTS.find((it) => it.id === id);
  const isPaid = giftState(player, entry, id) === msg.GiftState.HAS_BUY;
  if (!gift || !isPaid) player.hint(CLAIM_HINTS.notEarned);
  else if (give(player, gift.award)) {
    entry.stateOf(player).gifts.set(id, msg.GiftState.HAS_REC);
    player.send(Granted.of({ id, awardList: awardList(gift.award) }));
  }
}

function requestsOf(entry: Entry) {
  const { askRank, tiers, gifts } = entry.copy;
  return [
    on(askRank, (player) => pushRanking(player, entry)),
    ...(tiers ? [on(tiers.claim, (player, { id }) => claimTier(player, entry, id.value, tiers.granted))] : []),
    ...(gifts ? [on(gifts.claim, (player, { id }) => claimGift(player, entry, id.value, gifts.granted))] : []),
  ];
}

const packsOf = (entry: Entry): PayItem[] =>
  RANKED_GIFTS.map(({ id, price }) => ({
    id: `${entry.copy.gifts?.subType}_${id}`,
    type: msg.RechargeType.GIFT,
    subType: entry.copy.gifts?.subType,
    condition: id,
    price: 100 * price,
    canBuy: (player) => isRunning(player, entry) && giftState(player, entry, id) === msg.GiftState.UN_BUY,
  }));

/** A console command for the copy behind a gate. */
const command = (
  cmd: string,
  desc: string,
  example: number,
  run: (player: Player, entry: Entry, value: number) => void,
): GmCommand => ({
  cmd,
  desc,
  example: [msg.FunctionId.FUNOPEN_DNF_ACT, example],
  run(player, gate, value) {
    const entry = copies.find(({ copy }) => copy.gate === gate);
    if (!entry) return '沒有這個活動';
    run(player, entry, value);
    return undefined;
  },
});

export const rankedRules: Rules = {
  name: 'rankedActivities',
  login(player) {
    if (!player.isRich) return;
    for (const entry of copies) {
      pushEnd(player, entry);
      pushTiers(player, entry);
      pushGifts(player, entry);
    }
  },
  requests: copies.flatMap(requestsOf),
  payItems: copies.filter(({ copy }) => copy.gifts).flatMap(packsOf),
  paid(player, { subType, condition }) {
    const entry = copies.find(({ copy }) => copy.gifts?.subType === subType && subType !== undefined);
    if (!entry) return;
    entry.stateOf(player).gifts.set(Number(condition), msg.GiftState.HAS_BUY);
    pushGifts(player, entry);
  },
  gm: [
    command('add activity score', '增加活動積分（功能ID、積分）', 100, count),
    command('set activity end', '設定活動結束時間（功能ID、剩餘秒數）', 60, (player, entry, seconds) => {
      entry.stateOf(player).end = player.clock.now + seconds;
      pushEnd(player, entry);
    }),
  ],
};
