import { C_GENERAL_REBORN_CANNOT_LIST, M_GENERAL_REBORN_CANNOT_LIST, MasterUseCode } from '#protocol';
import { FURNACE_REFUSAL } from '../../../content/economy/furnaceTexts';
import { on, type Rules, slice } from '../../feature';
import { BAG_HINTS, freePlaces } from '../../inventory';
import type { Player } from '../../Player';
import type { General } from '../generals/General';
import { generalById, generalsOf, type Refusal, wornBy } from '../generals/roster';

const setByGm = slice(() => new Map<number, number>());

/** Each gives a `MasterUseCode` for a general whom it keeps busy. A mode adds its own as its module loads. */
export const busyChecks: ((player: Player, generalId: number) => number | undefined)[] = [
  (player, generalId) => setByGm(player).get(generalId),
];

export const busyCodeOf = (player: Player, generalId: number): number =>
  busyChecks.map((check) => check(player, generalId)).find(Boolean) ?? MasterUseCode.OKAY;

/** Why these generals cannot be consumed now: one is busy, or the bag has no room for what they wear. */
export function refusalToConsume(player: Player, generals: readonly General[]): Refusal {
  if (generals.some(({ id }) => busyCodeOf(player, id) !== MasterUseCode.OKAY)) return FURNACE_REFUSAL.busy;
  if (generals.flatMap((general) => wornBy(player, general)).length > freePlaces(player)) return BAG_HINTS.full;
}

function pushBusyList(player: Player): void {
  const codes = generalsOf(player).map(({ id }) => ({ generalId: id, errorId: busyCodeOf(player, id) }));
  const generalList = codes.filter(({ errorId }) => errorId !== MasterUseCode.OKAY);
  player.send(M_GENERAL_REBORN_CANNOT_LIST.of({ generalList }));
}

const MAX_CODE = 127;

export const busyRules: Rules = {
  name: 'busy',
  requests: [on(C_GENERAL_REBORN_CANNOT_LIST, pushBusyList)],
  gm: [
    {
      cmd: 'set busy',
      desc: '設定武將的忙碌狀態（0為空閒）',
      example: [1046, MasterUseCode.OUTING],
      run(player, generalId, code) {
        if (!generalById(player, generalId)) return '沒有這名武將';
        if (code < 0 || code > MAX_CODE) return '沒有這種狀態';
        setByGm(player).set(generalId, code);
        pushBusyList(player);
      },
    },
  ],
};
