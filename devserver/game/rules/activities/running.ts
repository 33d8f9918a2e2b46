import type { Player } from '../../Player';

const WEEK = 7 * 86_400;

/** When the timed activities end, in server seconds: a week after the server has opened. They run for `rich` alone. */
export const endOf = (player: Player) => (player.isRich ? player.openDate + WEEK : 0);

export const areRunning = (player: Player) => player.clock.now < endOf(player);
