/*
 * Turns materials from the bag into a multiple of a recipe's product, and answers each request
 * with one reply that carries either the count made or the code of the refusal.
 */
import { C_ALCHEMY, M_ALCHEMY } from '#protocol';
import { alchemyRows } from '../../../content/economy/furnaceTables';
import { FURNACE_REFUSAL } from '../../../content/economy/furnaceTexts';
import { on, type Rules } from '../../feature';
import { BAG_HINTS, canAfford, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';

/** The request counts makes, the reply items. */
function make(player: Player, { tid, count: makes }: C_ALCHEMY): { result: number; count?: number } {
  const recipe = Object.values(alchemyRows).find((row) => row.tid === tid);
  if (!recipe) return { result: FURNACE_REFUSAL.noRecipe };
  const cost = recipe.material.map(({ tid, count }) => ({ tid, num: count * makes }));
  // With a recipe that yields 2, a request for 8 makes gives 16 items.
  const product = { tid, num: recipe.num * makes };
  // A count below 1 must stop here, as it would make the cost and the product zero or negative.
  if (makes < 1 || !canAfford(player, cost)) return { result: FURNACE_REFUSAL.tooFewMaterials };
  if (!hasRoomFor(player, [product])) return { result: BAG_HINTS.full };
  // Nothing is taken until both checks have passed, so a refusal leaves the bag as it was.
  take(player, cost);
  give(player, [product]);
  return { result: 0, count: product.num };
}

export const alchemyRules: Rules = {
  name: 'alchemy',
  requests: [
    on(C_ALCHEMY, (player, request) => player.send(M_ALCHEMY.of({ tid: request.tid, ...make(player, request) }))),
  ],
};
