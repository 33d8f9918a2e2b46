/*
 * Lets a player draw pieces of general cards for draw items or gold, and claim boxes for the
 * number of draws made. Several copies of the activity run on the same functions, with a DrawCopy
 * supplying the messages in which they differ. A draw is checked and paid before it changes the
 * copy's state, which holds the log and, for each card, the draws and claimed boxes. The day's
 * allowance is kept apart from that state, in a daily map keyed by copy.
 */
import type { RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
import { FAMOUS_DRAW_COPIES } from '#protocol/activityCopies';
import { DRAW_ITEM, DRAW_ITEM_PRICE } from '../../../content/activities/drawItem';
import { DRAW_CARDS } from '../../../content/activities/draws';
import { GOLD } from '../../../content/awards';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { daily, on } from '../../feature';
import { awardList, BAG_HINTS, countOf, give, hasRoomFor, take } from '../../inventory';
import { MADE_UP_PLAYERS } from '../../madeUpPlayers';
import type { Player } from '../../Player';
import { DrawLog } from '../recruit/DrawLog';
import { claimOnce } from '../welfare/goals';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

const DAY = 86_400;
const DRAWS_A_DAY = 100;
/**
 * Both the number of lines made up at the start and the most that one answer shows.
 */
const LOG_LINES = 20;
/** A draw gives up to so many pieces. */
const MOST_PIECES = 3;
/** Language ids. */
const HINTS = { over: 298, tooFewDraws: 1379 };

type CardInfo = NonNullable<Parameters<typeof msg.M_FAMOUS_GENERAL_PANEL.of>[0]>;

type Messages = (typeof FAMOUS_DRAW_COPIES)[1];

/** The messages of one draw. Only the numbered ones tell their end, and ask for several draws at once. */
interface DrawCopy<Draw extends msg.C_FAMOUS_DRAW = msg.C_FAMOUS_DRAW> extends Omit<Messages, 'panel' | 'draw'> {
  info(fields: CardInfo, endTime: number): msg.M_FAMOUS_GENERAL_PANEL;
  timesOf(request: Draw): number;
  draw: RequestClass<Draw>;
}

/**
 * Taking out key 1 leaves the copies whose messages share a shape, so the map below can treat them
 * alike.
 */
const { 1: first, ...numbered } = FAMOUS_DRAW_COPIES;

const COPIES: readonly DrawCopy[] = [
  { ...first, info: (fields) => first.panel.of(fields), timesOf: () => 1 },
  ...Object.values(numbered).map(
    (copy): DrawCopy<msg.C_FAMOUS_DRAW_2> => ({
      ...copy,
      info: (fields, endTime) => copy.panel.of({ ...fields, endTime }),
      timesOf: ({ count }) => count,
    }),
  ),
];

/**
 * Keyed by the copy object itself, so lookups must use the very objects in COPIES.
 */
const madeToday = daily(() => new Map<DrawCopy, number>());
const drawsLeft = (player: Player, copy: DrawCopy) => DRAWS_A_DAY - (madeToday(player).get(copy) ?? 0);
const cardById = (id: number) => DRAW_CARDS.find((card) => card.id === id);

function start(player: Player) {
  // Depends on the id alone, so the same id gives the same gain: id 20 gives 1 + 20 % 3 = 3
  // pieces.
  const gainOf = (logId: number) => {
    const { piece } = DRAW_CARDS[logId % DRAW_CARDS.length];
    return { piecesId: piece, piecesNum: 1 + (logId % MOST_PIECES) };
  };
  const log = new DrawLog(player, gainOf);
  for (let ago = LOG_LINES; ago > 0; ago--) {
    const { id, name } = ago % 4 === 0 ? player : MADE_UP_PLAYERS[ago];
    log.add(gainOf(ago), id, name, player.clock.now - 25 * ago);
  }
  // The claimed ids go into a new set, so that a player's claims do not change the shared
  // DRAW_CARDS.
  const cards = new Map(DRAW_CARDS.map(({ id, drawn, claimed }) => [id, { drawn, claimed: new Set(claimed) }]));
  return { log, cards };
}
type State = ReturnType<typeof start>;

function infoOf(player: Player, { cards }: State) {
  return DRAW_CARDS.map(({ id, general, piece, wanted, boxes }) => ({
    id,
    generalTid: general,
    pieceTid: piece,
    pieceCount: countOf(player, piece),
    pieceTargetCount: wanted,
    boxAwardList: boxes.map((box) => ({
      id: box.id,
      targetNum: box.target,
      isGet: Number(cards.get(id)?.claimed.has(box.id)),
      awardList: awardList(box.award),
    })),
    consumeTid: DRAW_ITEM,
    consumeCount: 1,
    hasDrawCount: cards.get(id)?.drawn ?? 0,
  }));
}

/** Takes the draw items, and gold for those that are missing. Returns why it does not. */
function payFor(player: Player, copy: DrawCopy, times: number, isAutoBuy: boolean): number | undefined {
  // With 4 items in the bag, 10 draws miss 6: the price is then 4 items and the gold for 6.
  const missing = Math.max(times - countOf(player, DRAW_ITEM), 0);
  const price = [
    { tid: DRAW_ITEM, num: times - missing },
    { tid: GOLD, num: missing * DRAW_ITEM_PRICE },
  ];
  // These checks come before take, so a refusal by them costs nothing.
  if (!areRunning(player)) return HINTS.over;
  if (drawsLeft(player, copy) < times) return HINTS.tooFewDraws;
  if (missing > 0 && !isAutoBuy) return BAG_HINTS.notEnough;
  return take(player, price) ? undefined : SHOP_HINTS.cannotPay;
}

function draw(player: Player, copy: DrawCopy, { log, cards }: State, request: msg.C_FAMOUS_DRAW): void {
  const card = cardById(request.generalId);
  const record = cards.get(request.generalId);
  const times = copy.timesOf(request);
  // Unknown cards and counts other than 1 and 10 get no answer.
  if (!card || !record || ![1, 10].includes(times)) return;
  const gains = Array.from({ length: times }, () => ({ tid: card.piece, num: player.random.between(1, MOST_PIECES) }));
  // Room is checked first, because payFor already takes the price when it agrees.
  const refusal = hasRoomFor(player, gains)
    ? payFor(player, copy, times, request.isAutoBuy.value === 1)
    : BAG_HINTS.full;
  if (refusal) {
    player.hint(refusal);
    return;
  }
  give(player, gains);
  for (const { tid, num } of gains) log.add({ piecesId: tid, piecesNum: num });
  record.drawn += times;
  // Adds to the draws made before: with 90 left and 10 drawn it stores 10 + 100 - 90 = 20.
  madeToday(player).set(copy, times + DRAWS_A_DAY - drawsLeft(player, copy));
  player.send(
    copy.drawn.of({
      generalId: card.id,
      awardList: awardList(gains),
      hasDrawCount: record.drawn,
      pieceCount: countOf(player, card.piece),
      remainCount: drawsLeft(player, copy),
    }),
  );
}

function claim(player: Player, copy: DrawCopy, { cards }: State, { generalId, boxId }: msg.C_REQ_FAMOUS_DRAW): void {
  const record = cards.get(generalId);
  const box = cardById(generalId)?.boxes.find(({ id }) => id === boxId);
  if (!record || !box) return;
  const isEarned = areRunning(player) && record.drawn >= box.target;
  // An unearned box is passed on without an award, and nothing is sent from here unless claimOnce
  // agrees.
  if (!claimOnce(player, record.claimed, boxId, isEarned ? box.award : undefined)) return;
  player.send(copy.claimed.of({ generalId, id: boxId, awardList: awardList(box.award) }));
}

function sendLog(player: Player, copy: DrawCopy, { log }: State, isOwn: boolean): void {
  // Filters before the cut, so the own log can show 20 own lines even where other players' lines
  // come first.
  const lines = log.all().filter(({ playerId }) => !isOwn || playerId === player.id);
  const Log = isOwn ? copy.ownLog : copy.fullLog;
  player.send(Log.of({ logList: lines.slice(0, LOG_LINES) }));
}

export const drawRules = activityRule({
  name: 'famousDraws',
  copies: COPIES,
  start,
  push(player, copy, state) {
    // The refresh time is the coming midnight, one day after the start of the current day.
    const fields = {
      refreshTime: player.clock.startOfDay + DAY,
      remainCount: drawsLeft(player, copy),
      itemList: infoOf(player, state),
    };
    player.send(copy.info(fields, endOf(player)));
  },
  requests: (copy, stateOf) => [
    on(copy.buy, (player, { count }) => {
      const item = { tid: DRAW_ITEM, num: count };
      // Activity and room are checked before take, so that no gold goes on items that could not be
      // given.
      if (!areRunning(player)) return player.hint(HINTS.over);
      if (!hasRoomFor(player, [item])) return player.hint(BAG_HINTS.full);
      if (!take(player, [{ tid: GOLD, num: count * DRAW_ITEM_PRICE }])) return player.hint(SHOP_HINTS.cannotPay);
      give(player, [item]);
    }),
    on(copy.draw, (player, request) => draw(player, copy, stateOf(player), request)),
    on(copy.claim, (player, request) => claim(player, copy, stateOf(player), request)),
    on(copy.askLog, (player, { logType }) =>
      sendLog(player, copy, stateOf(player), logType.value === msg.FamousPubLogType.Own),
    ),
  ],
});
