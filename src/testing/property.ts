import { expect } from 'vitest';
import { EventName } from '#core/app/EventName';
import { allAnswered } from '#core/app/openScreen';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BagManager } from '#items/BagManager';
import { C_GM_COMMAND, MoneyType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { type TestPlayer, until, untilInWorld } from './game';
import { recordEvents } from './watch';

/** Sends a command of the GM console. */
export const sendGm = (command: string) => SocketProxy.getInstance().send(C_GM_COMMAND.of({ command }));

function property() {
  const idsOf = (records: readonly { id: number; tid: number }[]) =>
    records.map(({ id, tid }) => `${id}:${tid}`).sort();
  return {
    bag: [...BagManager.getInstance().items.values()].map(({ id, tid, count }) => `${id}:${tid}x${count}`).sort(),
    money: Object.values(MoneyType).map((type) => MoneyUtil.getMoneyCountByType(type)),
    generals: idsOf(MasterManager.getInstance().getMasterList()),
    subGenerals: idsOf(SubMasterManager.getInstance().getSubMasterList()),
  };
}

/** Cuts the socket for some seconds of the server and waits until the player is back; a frozen clock is turned. */
export async function reconnect(player: TestPlayer, seconds = 0): Promise<void> {
  const returns = recordEvents([EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL]);
  const bags = recordEvents([BagManager.BAG_INIT], BagManager.getInstance());
  await player.control({ do: 'cut' });
  if (seconds > 0) await player.control({ do: 'advanceClock', seconds });
  await until(() => {
    clock.advance(10);
    return returns.length > 0 && bags.length > 0;
  });
  await untilInWorld(player);
}

/** Breaks the connection under what was asked just now: the server acts on it, its answer is lost. */
export async function loseAnswers(player: TestPlayer): Promise<void> {
  SocketProxy.getInstance().close();
  clock.unfreeze();
  await untilInWorld(player);
  await allAnswered();
}

/** Bag, money, rosters and whatever `more` reads are the same after the server has sent them all anew. */
export async function expectServerAgrees(player: TestPlayer, more: () => unknown = () => null): Promise<void> {
  const believed = [property(), more()];
  await reconnect(player);
  expect([property(), more()]).toEqual(believed);
}
