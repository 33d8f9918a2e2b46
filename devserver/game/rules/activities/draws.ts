import type { ReplyClass, RequestClass } from '#core/codec/index';
import * as msg from '#protocol';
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
const LOG_LINES = 20;
/** A draw gives up to so many pieces. */
const MOST_PIECES = 3;
/** Language ids. */
const HINTS = { over: 298, tooFewDraws: 1379 };

type CardInfo = NonNullable<Parameters<typeof msg.M_FAMOUS_GENERAL_PANEL.of>[0]>;

/** The messages of one draw. Only the numbered ones tell their end, and ask for several draws at once. */
interface DrawCopy<Draw extends msg.C_FAMOUS_DRAW = msg.C_FAMOUS_DRAW> {
  info(fields: CardInfo, endTime: number): msg.M_FAMOUS_GENERAL_PANEL;
  timesOf(request: Draw): number;
  buy: RequestClass<msg.C_FAMOUS_BUY_COUNT>;
  draw: RequestClass<Draw>;
  drawn: ReplyClass<msg.M_FAMOUS_AWARD>;
  claim: RequestClass<msg.C_REQ_FAMOUS_DRAW>;
  claimed: ReplyClass<msg.M_RES_FAMOUS_AWARD>;
  askLog: RequestClass<msg.C_REQ_FAMOUS_LOG>;
  fullLog: ReplyClass<msg.M_FAMOUS_FULL_LOG>;
  ownLog: ReplyClass<msg.M_FAMOUS_PRIVATE_LOG>;
}

const numbered = (
  Info: ReplyClass<msg.M_FAMOUS_GENERAL_PANEL_2>,
  messages: Omit<DrawCopy<msg.C_FAMOUS_DRAW_2>, 'info' | 'timesOf'>,
): DrawCopy<msg.C_FAMOUS_DRAW_2> => ({
  ...messages,
  info: (fields, endTime) => Info.of({ ...fields, endTime }),
  timesOf: ({ count }) => count,
});

const COPIES: readonly DrawCopy[] = [
  {
    info: (fields) => msg.M_FAMOUS_GENERAL_PANEL.of(fields),
    timesOf: () => 1,
    buy: msg.C_FAMOUS_BUY_COUNT,
    draw: msg.C_FAMOUS_DRAW,
    drawn: msg.M_FAMOUS_AWARD,
    claim: msg.C_REQ_FAMOUS_DRAW,
    claimed: msg.M_RES_FAMOUS_AWARD,
    askLog: msg.C_REQ_FAMOUS_LOG,
    fullLog: msg.M_FAMOUS_FULL_LOG,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG,
  },
  numbered(msg.M_FAMOUS_GENERAL_PANEL_2, {
    buy: msg.C_FAMOUS_BUY_COUNT_2,
    draw: msg.C_FAMOUS_DRAW_2,
    drawn: msg.M_FAMOUS_AWARD_2,
    claim: msg.C_REQ_FAMOUS_DRAW_2,
    claimed: msg.M_RES_FAMOUS_AWARD_2,
    askLog: msg.C_REQ_FAMOUS_LOG_2,
    fullLog: msg.M_FAMOUS_FULL_LOG_2,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_2,
  }),
  numbered(msg.M_FAMOUS_GENERAL_PANEL_3, {
    buy: msg.C_FAMOUS_BUY_COUNT_3,
    draw: msg.C_FAMOUS_DRAW_3,
    drawn: msg.M_FAMOUS_AWARD_3,
    claim: msg.C_REQ_FAMOUS_DRAW_3,
    claimed: msg.M_RES_FAMOUS_AWARD_3,
    askLog: msg.C_REQ_FAMOUS_LOG_3,
    fullLog: msg.M_FAMOUS_FULL_LOG_3,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_3,
  }),
  numbered(msg.M_FAMOUS_GENERAL_PANEL_4, {
    buy: msg.C_FAMOUS_BUY_COUNT_4,
    draw: msg.C_FAMOUS_DRAW_4,
    drawn: msg.M_FAMOUS_AWARD_4,
    claim: msg.C_REQ_FAMOUS_DRAW_4,
    claimed: msg.M_RES_FAMOUS_AWARD_4,
    askLog: msg.C_REQ_FAMOUS_LOG_4,
    fullLog: msg.M_FAMOUS_FULL_LOG_4,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_4,
  }),
  numbered(msg.M_FAMOUS_GENERAL_PANEL_5, {
    buy: msg.C_FAMOUS_BUY_COUNT_5,
    draw: msg.C_FAMOUS_DRAW_5,
    drawn: msg.M_FAMOUS_AWARD_5,
    claim: msg.C_REQ_FAMOUS_DRAW_5,
    claimed: msg.M_RES_FAMOUS_AWARD_5,
    askLog: msg.C_REQ_FAMOUS_LOG_5,
    fullLog: msg.M_FAMOUS_FULL_LOG_5,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_5,
  }),
  numbered(msg.M_FAMOUS_GENERAL_PANEL_6, {
    buy: msg.C_FAMOUS_BUY_COUNT_6,
    draw: msg.C_FAMOUS_DRAW_6,
    drawn: msg.M_FAMOUS_AWARD_6,
    claim: msg.C_REQ_FAMOUS_DRAW_6,
    claimed: msg.M_RES_FAMOUS_AWARD_6,
    askLog: msg.C_REQ_FAMOUS_LOG_6,
    fullLog: msg.M_FAMOUS_FULL_LOG_6,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_6,
  }),
  numbered(msg.M_FAMOUS_GENERAL_PANEL_7, {
    buy: msg.C_FAMOUS_BUY_COUNT_7,
    draw: msg.C_FAMOUS_DRAW_7,
    drawn: msg.M_FAMOUS_AWARD_7,
    claim: msg.C_REQ_FAMOUS_DRAW_7,
    claimed: msg.M_RES_FAMOUS_AWARD_7,
    askLog: msg.C_REQ_FAMOUS_LOG_7,
    fullLog: msg.M_FAMOUS_FULL_LOG_7,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_7,
  }),
  numbered(msg.M_FAMOUS_GENERAL_PANEL_8, {
    buy: msg.C_FAMOUS_BUY_COUNT_8,
    draw: msg.C_FAMOUS_DRAW_8,
    drawn: msg.M_FAMOUS_AWARD_8,
    claim: msg.C_REQ_FAMOUS_DRAW_8,
    claimed: msg.M_RES_FAMOUS_AWARD_8,
    askLog: msg.C_REQ_FAMOUS_LOG_8,
    fullLog: msg.M_FAMOUS_FULL_LOG_8,
    ownLog: msg.M_FAMOUS_PRIVATE_LOG_8,
  }),
];

const madeToday = daily(() => new Map<DrawCopy, number>());
const drawsLeft = (player: Player, copy: DrawCopy) => DRAWS_A_DAY - (madeToday(player).get(copy) ?? 0);
const cardById = (id: number) => DRAW_CARDS.find((card) => card.id === id);

function start(player: Player) {
  const gainOf = (logId: number) => {
    const { piece } = DRAW_CARDS[logId % DRAW_CARDS.length];
    return { piecesId: piece, piecesNum: 1 + (logId % MOST_PIECES) };
  };
  const log = new DrawLog(player, gainOf);
  for (let ago = LOG_LINES; ago > 0; ago--) {
    const { id, name } = ago % 4 === 0 ? player : MADE_UP_PLAYERS[ago];
    log.add(gainOf(ago), id, name, player.clock.now - 25 * ago);
  }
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
  const missing = Math.max(times - countOf(player, DRAW_ITEM), 0);
  const price = [
    { tid: DRAW_ITEM, num: times - missing },
    { tid: GOLD, num: missing * DRAW_ITEM_PRICE },
  ];
  if (!areRunning(player)) return HINTS.over;
  if (drawsLeft(player, copy) < times) return HINTS.tooFewDraws;
  if (missing > 0 && !isAutoBuy) return BAG_HINTS.notEnough;
  return take(player, price) ? undefined : SHOP_HINTS.cannotPay;
}

function draw(player: Player, copy: DrawCopy, { log, cards }: State, request: msg.C_FAMOUS_DRAW): void {
  const card = cardById(request.generalId);
  const record = cards.get(request.generalId);
  const times = copy.timesOf(request);
  if (!card || !record || ![1, 10].includes(times)) return;
  const gains = Array.from({ length: times }, () => ({ tid: card.piece, num: player.random.between(1, MOST_PIECES) }));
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
  if (!claimOnce(player, record.claimed, boxId, isEarned ? box.award : undefined)) return;
  player.send(copy.claimed.of({ generalId, id: boxId, awardList: awardList(box.award) }));
}

function sendLog(player: Player, copy: DrawCopy, { log }: State, isOwn: boolean): void {
  const lines = log.all().filter(({ playerId }) => !isOwn || playerId === player.id);
  const Log = isOwn ? copy.ownLog : copy.fullLog;
  player.send(Log.of({ logList: lines.slice(0, LOG_LINES) }));
}

export const drawRules = activityRule({
  name: 'famousDraws',
  copies: COPIES,
  start,
  push(player, copy, state) {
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
