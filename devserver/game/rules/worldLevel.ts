import { C_WORLD_LEVEL, M_WORLD_LEVEL } from '#protocol';
import { on, type Rules } from '../feature';
import type { Player } from '../Player';

export const WORLD_LEVEL = 60;

const sendLevel = (player: Player) => player.send(M_WORLD_LEVEL.of({ level: WORLD_LEVEL }));

export const worldLevelRules: Rules = {
  name: 'worldLevel',
  login: sendLevel,
  requests: [on(C_WORLD_LEVEL, sendLevel)],
};
