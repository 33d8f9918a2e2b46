/*
 * Tells the client the server's time, once at login and again in answer to each ping.
 */
import { C_SYS_PING, M_SYS_DATE, M_SYS_PING } from '#protocol';
import { onConnection, type Rules } from '../feature';
import type { Player } from '../Player';

export function pushDate(player: Player): void {
  player.send(M_SYS_DATE.of({ time: player.clock.now, openDate: player.openDate }));
}

export const systemRules: Rules = {
  name: 'system',
  login: pushDate,
  requests: [
    onConnection(C_SYS_PING, (connection) => {
      // A connection without an account falls back to the game's clock, so it gets an answer too.
      const { clock } = connection.account ?? connection.game;
      connection.send(M_SYS_PING.of({ time: clock.now }));
    }),
  ],
};
