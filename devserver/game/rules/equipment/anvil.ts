import { DRESS_REFUSAL } from '../../../content/equipment';
import { type Item, itemById, pushItems } from '../../inventory';
import type { Player } from '../../Player';
import { changeGeneral, generalById, type Refusal } from '../generals/roster';
import { changeSubGeneral, pushSubWorn, subGeneralById } from '../subgenerals/roster';
import { pushWorn, wornBy } from './worn';

/** The item that a request of a forge names. */
export interface Piece {
  item: Item;
  /** Changes it, and tells the client of it and of its wearer. */
  change(state: Partial<Item>): void;
}

interface Target {
  generalId: number;
  equipId: number;
}

/** Who wears what a forge works on. */
export type Wearers = (player: Player, target: Target) => Piece | undefined;

export const ofGeneral: Wearers = (player, { generalId, equipId }) => {
  const general = generalById(player, generalId);
  const item = wornBy(player, generalId).find(({ id }) => id === equipId);
  if (!general || !item) return undefined;
  return {
    item,
    change: (state) => changeGeneral(player, general, () => pushWorn(player, generalId, [Object.assign(item, state)])),
  };
};

export const ofSubGeneral: Wearers = (player, { generalId, equipId }) => {
  const wearer = subGeneralById(player, generalId);
  const item = wearer?.equipList.find(({ id }) => id === equipId);
  if (!wearer || !item) return undefined;
  return {
    item,
    change: (state) =>
      changeSubGeneral(player, wearer, () => pushSubWorn(player, wearer, [Object.assign(item, state)])),
  };
};

const inBag: Wearers = (player, { equipId }) => {
  const item = itemById(player, equipId);
  return item && { item, change: (state) => pushItems(player, Object.assign(item, state)) };
};

/** The handler of a request that names a worn piece or, without a wearer, one in the bag. It floats the refusal. */
export const onPiece =
  <T extends Target>(wearers: Wearers, rule: (player: Player, piece: Piece, request: T) => Refusal) =>
  (player: Player, request: T): void => {
    const piece = (request.generalId > 0 ? wearers : inBag)(player, request);
    const refusal = piece ? rule(player, piece, request) : DRESS_REFUSAL.noItem;
    if (refusal) player.hint(refusal);
  };
