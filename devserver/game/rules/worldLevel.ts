/*
 * Answers a request for the world level with one fixed number, the same for every player.
 */
import { C_WORLD_LEVEL, M_WORLD_LEVEL } from '#protocol';
import { on, type Rules } from '../feature';

export const WORLD_LEVEL = 60;

export const worldLevelRules: Rules = {
  name: 'worldLevel',
  requests: [on(C_WORLD_LEVEL, (player) => player.send(M_WORLD_LEVEL.of({ level: WORLD_LEVEL })))],
};
