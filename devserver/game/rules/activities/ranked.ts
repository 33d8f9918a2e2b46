/*
 * Runs the ranked activities of several families with one set of rules. Each copy of an activity
 * becomes an entry that joins its messages, its tiers and a state per player: end time, total,
 * claimed tiers and gifts. Game modes raise the total through addActivityScore, and the tiers and
 * the ranking are worked out from it. Gifts take a path of their own: a payment marks one as
 * bought, and a later request hands it out. Other activities ask here whether a gate or a family
 * is running.
 */
import type { ReplyMessage } from '#core/codec/index';
import * as msg from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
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
import { endOf } from './running';

/**
 * The dice messages include both tiers and gifts, so their types serve as the pattern for the
 * other families.
 */
type DiceCopy = (typeof RANKED_COPIES.dice)[1];

/** A message whose fields have other names in each family. */
interface Reply {
  /**
   * The fields are typed only as an object, because their names are computed from FIELDS. A wrong
   * name there would not be caught by the types.
   */
  of(fields: object): ReplyMessage;
}

/** The messages of one activity; not every family has tiers or gifts. */
interface Copy extends Pick<DiceCopy, 'funcOpenId' | 'end'> {
  rank: { ask: DiceCopy['rank']['ask']; reply: Reply };
  tiers?: Pick<DiceCopy['tiers'], 'claim' | 'reply'> & { info: Reply };
  gifts?: DiceCopy['gifts'];
}

/** What a family's messages call a player's value in the ranking, and the total that the tiers count. */
const FIELDS: Readonly<Record<RankedFamilyName, { value: string; total: string }>> = {
  travel: { value: 'joinTime', total: 'totalJoinTime' },
  dupGeneral: { value: 'times', total: '' },
  dice: { value: 'score', total: 'totalScore' },
  hall: { value: 'passTimes', total: 'totalJoinTime' },
  dnf: { value: 'score', total: 'totalScore' },
  ashram: { value: 'trainTime', total: 'totalTrainTime' },
  expedition: { value: 'score', total: '' },
};

/** Every copy with its own state in each player. */
const copies = (Object.keys(RANKED_FAMILIES) as RankedFamilyName[]).flatMap((name) => {
  // Copies are numbered from 1 for their tiers. A rich player begins with a total of start times
  // go, and with tier 1 already claimed where the family has tiers; others begin at 0 with nothing
  // claimed.
  const family: RankedFamily = RANKED_FAMILIES[name];
  return Object.values<Copy>(RANKED_COPIES[name]).map((copy, index) => ({
    name,
    family,
    fields: FIELDS[name],
    copy,
    tiers: rankedTiers(family, index + 1),
    stateOf: slice((player) => ({
      end: endOf(player),
      total: player.isRich ? family.start * family.go : 0,
      claimed: new Set(player.isRich && family.tiers ? [1] : []),
      gifts: new Map<number, msg.GiftState>(),
    })),
  }));
});
type Entry = (typeof copies)[number];

/**
 * The end itself no longer counts as running.
 */
const isRunning = (player: Player, { stateOf }: Entry) => player.clock.now < stateOf(player).end;
/**
 * The map holds only gifts that were bought or received, so a missing entry means not bought.
 */
const giftState = (player: Player, { stateOf }: Entry, id: number) =>
  stateOf(player).gifts.get(id) ?? msg.GiftState.UN_BUY;

/** Whether one of the family's activities runs for the player. */
export const isRankedRunning = (player: Player, name: RankedFamilyName) =>
  copies.some((entry) => entry.name === name && isRunning(player, entry));

/** Whether the activity behind a gate runs for the player. */
export const isGateRunning = (player: Player, gate: number) =>
  copies.some((entry) => entry.copy.funcOpenId === gate && isRunning(player, entry));

/** Counts what a mode has brought, in every copy of its activity that runs. */
export function addActivityScore(player: Player, name: RankedFamilyName, score: number): void {
  // The score is not shared out: each running copy of the family gets the full amount.
  for (const entry of copies) if (entry.name === name && isRunning(player, entry)) count(player, entry, score);
}

/**
 * Does not check whether the activity runs. addActivityScore does that beforehand, while the
 * console command calls this directly and so can also raise the total of an ended one.
 */
function count(player: Player, entry: Entry, score: number): void {
  entry.stateOf(player).total += score;
  pushTiers(player, entry);
}

const pushEnd = (player: Player, { copy, stateOf }: Entry) =>
  player.send(copy.end.of({ endTime: stateOf(player).end }));

function pushTiers(player: Player, { copy, fields, stateOf }: Entry): void {
  const { total, claimed } = stateOf(player);
  // The total goes out under the family's own field name, for example totalScore for dice.
  // Families without tiers send nothing.
  if (copy.tiers) player.send(copy.tiers.info.of({ [fields.total]: total, hadGainList: [...claimed] }));
}

function pushGifts(player: Player, entry: Entry): void {
  const infoList = RANKED_GIFTS.map(({ award, ...gift }) => ({
    ...gift,
    awards: awardList(award),
    state: giftState(player, entry, gift.id),
  }));
  // Not every family has gifts, so this can be called for any entry and stays silent for those
  // without.
  if (entry.copy.gifts) player.send(entry.copy.gifts.info.of({ infoList }));
}

function pushRanking(player: Player, { copy, family, fields, stateOf }: Entry): void {
  const { total } = stateOf(player);
  const people = peopleOf(player);
  // The values of the others are made up and fall by two steps of go per place. With 3 people and
  // a go of 10 they are 50, 30 and 10.
  const others = people.map(({ id, name }, place) => ({
    playerId: id,
    playerName: name,
    value: (2 * (people.length - place) - 1) * family.go,
  }));
  // A player without any total is left out of the list.
  const own = total > 0 ? [{ playerId: player.id, playerName: player.name, value: total }] : [];
  // The sort keeps the order of equal values, so the player, who is put first, ranks ahead of
  // others with the same value.
  const ranked = [...own, ...others].sort((a, b) => b.value - a.value);
  // Ranks are given after sorting, and only here does the value get the name that the family's
  // message uses.
  const rankList = ranked.map(({ value, ...place }, index) => ({ ...place, [fields.value]: value, rank: index + 1 }));
  player.send(copy.rank.reply.of({ rankList }));
}

function claimTier(player: Player, entry: Entry, id: number, Granted: DiceCopy['tiers']['reply']): void {
  const { total, claimed } = entry.stateOf(player);
  // Undefined when the id is unknown or the target is above the total.
  const award = entry.tiers.find((tier) => tier.id === id && tier.target <= total)?.award;
  // An ended activity passes no award either, so it is treated like a tier that was not reached.
  // The claimed set goes along so that a tier is given once.
  const isGranted = claimOnce(player, claimed, id, isRunning(player, entry) ? award : undefined);
  if (isGranted && award) player.send(Granted.of({ id, awardList: awardList(award) }));
}

function claimGift(player: Player, entry: Entry, id: number, Granted: DiceCopy['gifts']['reply']): void {
  const gift = RANKED_GIFTS.find((it) => it.id === id);
  // Unbought and already received gifts are refused alike. The end time is not looked at, so a
  // paid gift can still be collected after the activity is over.
  const isPaid = giftState(player, entry, id) === msg.GiftState.HAS_BUY;
  if (!gift || !isPaid) player.hint(CLAIM_HINTS.notEarned);
  else if (give(player, gift.award)) {
    // Reached only when the items were given; otherwise the gift stays bought and can be claimed
    // again.
    entry.stateOf(player).gifts.set(id, msg.GiftState.HAS_REC);
    player.send(Granted.of({ id, awardList: awardList(gift.award) }));
  }
}

function requestsOf(entry: Entry) {
  // The ranking can be asked for in every copy, while the handlers for tiers and gifts are added
  // only where the copy has such messages.
  const { rank, tiers, gifts } = entry.copy;
  return [
    on(rank.ask, (player) => pushRanking(player, entry)),
    ...(tiers ? [on(tiers.claim, (player, { id }) => claimTier(player, entry, id.value, tiers.reply))] : []),
    ...(gifts ? [on(gifts.claim, (player, { id }) => claimGift(player, entry, id.value, gifts.reply))] : []),
  ];
}

/**
 * Describes the gifts of a copy as things to pay for. With subType 5, gift 2 gets the id 5_2, and
 * a price of 6 becomes 600. The condition carries the gift's id, which paid reads back to find
 * what was bought.
 */
const packsOf = (entry: Entry): PayItem[] =>
  RANKED_GIFTS.map(({ id, price }) => ({
    id: `${entry.copy.gifts?.subType}_${id}`,
    type: msg.RechargeType.GIFT,
    subType: entry.copy.gifts?.subType,
    condition: id,
    price: 100 * price,
    // Buying ends with the activity, and a gift that was bought or received is not offered a
    // second time.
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
  // Returns a text only when no copy has the gate; undefined means the command was carried out.
  run(player, gate, value) {
    const entry = copies.find(({ copy }) => copy.funcOpenId === gate);
    if (!entry) return '沒有這個活動';
    run(player, entry, value);
    return undefined;
  },
});

export const rankedRules: Rules = {
  name: 'rankedActivities',
  login(player) {
    // Other players get none of these messages at login.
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
    // Copies without gifts have no subType, so a payment that also lacks one would match the first
    // of them if undefined were not ruled out.
    const entry = copies.find(({ copy }) => copy.gifts?.subType === subType && subType !== undefined);
    if (!entry) return;
    // The gifts are keyed by number, so the condition is converted first; under a text key the
    // purchase would not be found again.
    entry.stateOf(player).gifts.set(Number(condition), msg.GiftState.HAS_BUY);
    pushGifts(player, entry);
  },
  gm: [
    command('add activity score', '增加活動積分（功能ID、積分）', 100, count),
    command('set activity end', '設定活動結束時間（功能ID、剩餘秒數）', 60, (player, entry, seconds) => {
      // Counted from the present, so 60 leaves a minute and 0 ends the activity at once. The new
      // end is sent straight away to keep the client's countdown in step.
      entry.stateOf(player).end = player.clock.now + seconds;
      pushEnd(player, entry);
    }),
  ],
};
