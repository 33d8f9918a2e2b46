/*
 * Gathers the generals feature into one rules object: what a login sends, the request handlers,
 * the `uses` and the `gm` commands. Sibling modules supply their handlers as ready lists, which
 * are spread into one here; only the request for a single general is answered on the spot. The
 * commands change state through the same roster and experience functions that the other modules
 * import.
 */
import { C_ASK_ONE_GENERAL } from '#protocol';
import { generalRows } from '../../../content/generals/templates';
import type { Rules } from '../../feature';
import { bondRequests } from './bonds';
import { grantGeneralExp } from './experience';
import { growthRequests } from './growth';
import { otherPlayerRequests } from './otherPlayer';
import { previewRequests } from './previews';
import { generalById, generalsOf, giveGenerals, onGeneral, pushGeneral, pushRoster } from './roster';
import { slotRequests } from './slots';
import { pushTraining, trainingRequests } from './training';
import { generalUses } from './uses';

export const generalsRules: Rules = {
  name: 'generals',
  login(player) {
    pushRoster(player);
    pushTraining(player, generalsOf(player));
  },
  requests: [
    onGeneral(C_ASK_ONE_GENERAL, (player, general) => void pushGeneral(player, general)),
    ...previewRequests,
    ...growthRequests,
    ...slotRequests,
    ...bondRequests,
    ...trainingRequests,
    ...otherPlayerRequests,
  ],
  uses: generalUses,
  gm: [
    {
      cmd: 'add new general',
      desc: '增加武將',
      example: [1001],
      run(player, tid) {
        if (!generalRows[tid]) return '沒有這名武將';
        // One template is asked for, so an empty list can only mean that the roster had no room.
        if (giveGenerals(player, [tid]).length === 0) return '武將數量已達上限';
      },
    },
    {
      cmd: 'add general exp',
      desc: '增加武將經驗',
      example: [1001, 9_999_999],
      run(player, id, amount) {
        const general = generalById(player, id);
        if (!general) return '麾下沒有這名武將';
        grantGeneralExp(player, general, amount);
      },
    },
  ],
};
