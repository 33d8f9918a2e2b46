/*
 * Consumes a full set of generals and gives one new general in return, drawn at random. The two
 * kinds of rebirth differ only in their `RebirthKind`, which sets the size of the set, who fits
 * and what can come out; `rebirth` does the rest for both. It makes all its checks before it
 * removes anyone, so a refused set stays whole.
 */
import {
  C_GENERAL_REBORN,
  C_PURPLE_GENERAL_REBORN,
  ColorType,
  M_GENERAL_REBORN,
  M_PURPLE_GENERAL_REBORN,
} from '#protocol';
import { pairRebirthRows, purpleRebirthRows } from '../../../content/economy/furnaceTables';
import { FURNACE_REFUSAL } from '../../../content/economy/furnaceTexts';
import { generalRows } from '../../../content/generals/templates';
import { on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import type { General } from '../generals/General';
import { generalById, giveGenerals, removeGenerals } from '../generals/roster';
import { refusalToConsume } from './busy';

interface RebirthKind {
  count: number;
  fits(general: General, first: General): boolean;
  /** The hint for generals who do not. */
  misfit: number;
  results(first: General): number[];
}

const colorOf = (tid: number) => generalRows[tid].color;
/**
 * Joins camp, colour and awakening into one string, so that two generals can be compared in one
 * step.
 */
const likenessOf = ({ tid, awaken }: General) => [generalRows[tid].camp, colorOf(tid), awaken].join();
const keysOf = (rows: object) => Object.keys(rows).map(Number);

const PAIR: RebirthKind = {
  count: 2,
  // The first general is tested against itself too, so the colour bound holds for the whole pair.
  fits: (general, first) => colorOf(general.tid) > ColorType.VIOLET && likenessOf(general) === likenessOf(first),
  misfit: FURNACE_REFUSAL.notAlike,
  results: (first) => keysOf(pairRebirthRows).filter((tid) => colorOf(tid) === colorOf(first.tid)),
};

const PURPLE: RebirthKind = {
  count: 6,
  fits: ({ tid }) => colorOf(tid) === ColorType.VIOLET,
  misfit: FURNACE_REFUSAL.notSixViolet,
  results: () => keysOf(purpleRebirthRows),
};

/** Returns the template given; a refusal is said. */
function rebirth(player: Player, ids: readonly number[], kind: RebirthKind): number | undefined {
  // Drops repeated and unknown ids. The next line compares both lengths, so the same id sent twice
  // gives 2 ids but 1 general and is refused.
  const generals = [...new Set(ids)].flatMap((id) => generalById(player, id) ?? []);
  const isFullSet = ids.length === kind.count && generals.length === kind.count;
  // The size is tested first, so `generals[0]` exists whenever `fits` is called.
  const areFit = isFullSet && generals.every((general) => kind.fits(general, generals[0]));
  // A misfit is reported ahead of a busy general or a full bag.
  const refusal = areFit ? refusalToConsume(player, generals) : kind.misfit;
  if (refusal) return void player.hint(refusal);
  const results = kind.results(generals[0]);
  const tid = results[player.random.between(0, results.length - 1)];
  removeGenerals(player, generals);
  giveGenerals(player, [tid]);
  return tid;
}

export const rebirthRules: Rules = {
  name: 'rebirth',
  requests: [
    on(C_GENERAL_REBORN, (player, { generalList }) => {
      const generalId = rebirth(player, generalList, PAIR);
      // Without a result the hint has already been sent, and no reply follows.
      if (generalId) player.send(M_GENERAL_REBORN.of({ generalId }));
    }),
    on(C_PURPLE_GENERAL_REBORN, (player, { generalList }) => {
      const generalId = rebirth(player, generalList, PURPLE);
      if (generalId) player.send(M_PURPLE_GENERAL_REBORN.of({ generalId }));
    }),
  ],
};
