import { M_PLAYER_EXP, M_PLAYER_LV_UP, M_PLAYER_UPDATE_ATTR_INT, UpdateAttrConst } from '#protocol';
import { slice } from './feature';
import type { Player } from './Player';

export const MAX_LEVEL = 150;

const progress = slice(({ isRich, account: { startLevel } }) => {
  if (startLevel) return { level: Math.min(startLevel, MAX_LEVEL), exp: 0 };
  return isRich ? { level: 90, exp: 36_000 } : { level: 1, exp: 0 };
});

/** What it takes to leave that level. */
export function maxExpAt(level: number): number {
  return 90 + 10 * level ** 2;
}

export function levelOf(player: Player): number {
  return progress(player).level;
}

export function expOf(player: Player): number {
  return progress(player).exp;
}

/** Adds experience, with one level-up push however many levels it brings. At the top the bar just fills. */
export function grantExp(player: Player, amount: number): void {
  if (!Number.isSafeInteger(amount) || amount < 0) throw new RangeError(`Not an amount of experience: ${amount}`);
  let { level, exp } = progress(player);
  for (exp += amount; level < MAX_LEVEL && exp >= maxExpAt(level); level++) exp -= maxExpAt(level);
  moveTo(player, level, Math.min(exp, maxExpAt(level)), amount);
}

export function setLevel(player: Player, level: number): void {
  moveTo(player, level, 0, 0);
}

function moveTo(player: Player, level: number, exp: number, addExp: number): void {
  const before = levelOf(player);
  Object.assign(progress(player), { level, exp });
  if (level > before) player.send(M_PLAYER_LV_UP.of({ level, maxExp: maxExpAt(level) }));
  // The level-up push opens the panel of congratulation, so a fall goes as a plain attribute.
  if (level < before)
    player.send(M_PLAYER_UPDATE_ATTR_INT.of({ attrList: [{ key: UpdateAttrConst.PLAYER_LEVEL, value: level }] }));
  player.send(M_PLAYER_EXP.of({ curExp: exp, addExp }));
}
