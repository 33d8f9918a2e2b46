import { C_ACCOUNT_LOGIN, C_ACCOUNT_SELECT_PLAYER, C_ENTER_WORLD } from '#protocol';
import type { ControlAction } from '../../../devserver/control.types';
import type { Random } from '../../../devserver/game/Random';

/** How server and network behave while the player is in the world. */
export interface Way {
  /** What the server is told to do right after a tap, before its replies have arrived. */
  afterTap?(random: Random): ControlAction[];
  /** What goes wrong with one message, if anything, and the delay of each copy that arrives. */
  mishap?(random: Random): { name: string; delays: number[] } | undefined;
}

const CUT_CHANCE = 0.06;
const LOST_SESSION_CHANCE = 0.3;
const SECOND_CUT_CHANCE = 0.25;
const LOGIN_STEPS = [C_ACCOUNT_LOGIN.CMD, C_ACCOUNT_SELECT_PLAYER.CMD, C_ENTER_WORLD.CMD];
/** For each of late, twice and never. */
const MISHAP_CHANCE = 0.12;
const LONGEST_DELAY_MS = 6000;

export const pick = <T>(random: Random, list: readonly T[]): T => list[random.between(0, list.length - 1)];

function cutNowAndThen(random: Random): ControlAction[] {
  if (random.next() >= CUT_CHANCE) return [];
  const orders: ControlAction[] = [];
  if (random.next() < LOST_SESSION_CHANCE) orders.push({ do: 'endSession' });
  if (random.next() < SECOND_CUT_CHANCE) orders.push({ do: 'cutAt', at: pick(random, LOGIN_STEPS) });
  return [...orders, { do: 'cut' }];
}

function lateTwiceOrNever(random: Random) {
  const delay = random.between(1, LONGEST_DELAY_MS);
  const mishaps = [
    { name: `comes ${delay} ms late`, delays: [delay] },
    { name: 'comes twice', delays: [0, 0] },
    { name: 'never comes', delays: [] },
  ];
  return mishaps.at(Math.floor(random.next() / MISHAP_CHANCE));
}

export const WAYS: Record<string, Way> = {
  sound: {},
  cuts: { afterTap: cutNowAndThen },
  replies: { mishap: lateTwiceOrNever },
};
