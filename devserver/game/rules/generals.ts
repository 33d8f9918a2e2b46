import { M_GENERAL_PRE_DATA } from '#protocol';
import type { Rules } from '../feature';

/** Nobody owns a general yet. The client needs the roster even when it is empty, or it drops those added later. */
export const generalsRules: Rules = {
  name: 'generals',
  login: (player) => player.send(M_GENERAL_PRE_DATA.of()),
};
