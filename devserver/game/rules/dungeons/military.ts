// The military dungeon and the score page of its shop. No hours are checked.
import {
  C_MIRAGE_DUP_INFO,
  C_MIRAGE_DUP_REFRESH,
  C_MIRAGE_SHOP,
  C_MIRAGE_SHOP_BUY,
  DupConst,
  FunctionId,
  M_MIRAGE_DUP_INFO,
  M_MIRAGE_DUP_REFRESH,
  M_MIRAGE_RANK_INFO,
  M_MIRAGE_SHOP,
  M_MIRAGE_SHOP_BUY,
  PrepFightBattleConst,
} from '#protocol';
import { FIGHT_PRICE } from '../../../content/dungeons/hubs/limits';
import { DREAM_GOODS, MILITARY_STAGES } from '../../../content/dungeons/side/stages';
import { SIDE_HINTS } from '../../../content/dungeons/side/texts';
import { SHOP_HINTS } from '../../../content/economy/shopTexts';
import { on, type Rules, slice } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import { MADE_UP_PLAYERS } from '../../madeUpPlayers';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { sell } from '../economy/sell';
import type { Dungeon } from './Dungeon';
import { defendersOf, enterDungeon } from './fights';
import { ownRankings } from './rankings';
import { currentOf, isOpen, passedOf } from './records';

const HIGHEST_CHAPTER = Math.max(...MILITARY_STAGES.map(({ chapter }) => chapter));
const BEST_SCORE = 300;
const SCORE_STEP = 20;

const state = slice(() => ({ refreshes: 0, bought: new Set<number>() }));

/** The stages of the player's chapter, each with its enemy; none when all is passed. */
function postsOf(player: Player) {
  const chapter = MILITARY_STAGES.find(({ id }) => id === currentOf(player, military))?.chapter ?? 0;
  const stages = MILITARY_STAGES.filter((stage) => stage.chapter === chapter);
  // Each chapter and each refresh moves the window on by one chapter's length. With 5 stages,
  // chapter 2 and 1 refresh it starts at 15, so sort 1 meets player 19 and sort 5 player 15; the
  // remainder wraps round at the end of the list. Refreshes are not set back when a chapter ends.
  const first = stages.length * (chapter + state(player).refreshes);
  return stages.map(({ id, sort }) => ({
    id,
    enemy: MADE_UP_PLAYERS[(first + stages.length - sort) % MADE_UP_PLAYERS.length],
  }));
}

const enemyAt = (player: Player, stageId: number) => postsOf(player).find(({ id }) => id === stageId)?.enemy;

/**
 * Summed from the passed stages each time, so winning a stage again adds nothing.
 */
const scoreOf = (player: Player) =>
  MILITARY_STAGES.reduce((sum, { id, score }) => sum + (passedOf(player, military).has(id) ? score : 0), 0);

const military: Dungeon = enterDungeon({
  type: DupConst.TYPE_MILITARY,
  battleType: PrepFightBattleConst.BATTLE_TYPE_DUP_MILITARY,
  gate: FunctionId.FUNOPEN_DUP_MILITARY,
  stages: MILITARY_STAGES,
  richPassed: MILITARY_STAGES.filter(({ chapter }) => chapter < HIGHEST_CHAPTER).map(({ id }) => id),
  counts: 'nothing',
  // Any stage of the current chapter may be fought, in any order. Once its last stage is passed,
  // `currentOf` moves on and the next chapter's enemies appear.
  offers: (player, { id }) => enemyAt(player, id) !== undefined,
  offersSweep: () => false,
  defence: (player, { id, level }) => ({
    defenders: defendersOf({ level, guards: enemyAt(player, id)?.generals.slice(0, 1) ?? [] }),
  }),
});

function pushEnemies(player: Player): void {
  const enemyList = postsOf(player).map(({ enemy: { id, name, power, generals, serverId } }) => ({
    playerId: id,
    playerName: name,
    power,
    playerAvatar: generals[0],
    serverId,
  }));
  // The list is empty when every stage is passed.
  player.send(M_MIRAGE_DUP_INFO.of({ enemyList }));
}

ownRankings.set(military.type, (player) => {
  // A score of 0 leaves the player out of the list; `indexOf` then gives -1, which is sent as rank
  // 0.
  const score = scoreOf(player);
  const self = { id: player.id, name: player.name, serverId: 1, score };
  // Made-up scores fall by 20 a place: 300, 280, 260 and so on.
  const others = MADE_UP_PLAYERS.map((other, place) => ({ ...other, score: BEST_SCORE - SCORE_STEP * place }));
  // The sort is stable and the player stands first, so a tie goes to the player: 280 points take
  // rank 2, ahead of the made-up 280.
  const ranked = [...(score ? [self] : []), ...others].sort((a, b) => b.score - a.score);
  const rankList = ranked.map((row, index) => ({
    rank: index + 1,
    playerId: row.id,
    playerName: row.name,
    score: row.score,
    serverId: row.serverId,
  }));
  player.send(M_MIRAGE_RANK_INFO.of({ rank: ranked.indexOf(self) + 1, score, rankList }));
});

/** The language id that says why not; nothing when it is done. */
function refresh(player: Player): number | undefined {
  // Checked before paying, so no gold is taken when there are no enemies to replace.
  if (!isOpen(player, military) || currentOf(player, military) === 0) return SIDE_HINTS.nothingToRefresh;
  if (!pay(player, { goldCoin: FIGHT_PRICE })) return BAG_HINTS.notEnough;
  state(player).refreshes++;
  return undefined;
}

function pushShop(player: Player): void {
  // The message calls the amount `itemNum`, so `num` is taken out and put back under that name.
  const shopInfo = DREAM_GOODS.map(({ num, ...goods }) => ({ ...goods, itemNum: num }));
  player.send(M_MIRAGE_SHOP.of({ myNum: scoreOf(player), shopInfo, hadBuy: [...state(player).bought] }));
}

function buy(player: Player, id: number): void {
  const { bought } = state(player);
  const goods = DREAM_GOODS.find((each) => each.id === id);
  // The score is a threshold and is not spent here: buying one item leaves it as high for the
  // next.
  if (!goods || scoreOf(player) < goods.rankLimit) player.hint(SHOP_HINTS.notOffered);
  else if (bought.has(id)) player.hint(SHOP_HINTS.soldOut);
  else if (sell(player, goods)) {
    // Recorded after the sale succeeds, so a failed purchase can be tried again; each item sells
    // once to a player.
    bought.add(id);
    player.send(M_MIRAGE_SHOP_BUY.of({ id }));
  }
}

export const militaryRules: Rules = {
  name: 'military',
  requests: [
    on(C_MIRAGE_DUP_INFO, pushEnemies),
    on(C_MIRAGE_DUP_REFRESH, (player) => {
      const refusal = refresh(player);
      if (refusal) player.hint(refusal);
      // The answer goes out for a refusal too, with 0 as its result; the new enemies follow only
      // after a paid refresh.
      player.send(M_MIRAGE_DUP_REFRESH.of({ res: Number(!refusal) }));
      if (!refusal) pushEnemies(player);
    }),
    on(C_MIRAGE_SHOP, pushShop),
    on(C_MIRAGE_SHOP_BUY, (player, { id }) => buy(player, id.value)),
  ],
};
