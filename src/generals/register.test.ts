/*
 * Feeds a new general to the socket once the world is entered; the message carries only two ids,
 * so the name must come from the general table.
 */
import { expect, it } from 'vitest';
import { SocketProxy } from '#core/net/SocketProxy';
import { M_ADD_GENERAL } from '#protocol';
import { enterWorld } from '#testing/game';
import { MasterManager } from './data/MasterManager';

it('has the roster and the general table once the world is entered', async () => {
  await enterWorld('rich');
  const message = M_ADD_GENERAL.of({ addGeneralInfo: [{ id: 999_999, tid: 1010 }] });
  SocketProxy.getInstance().receiveMsg(message.MSG, message);
  expect(MasterManager.getInstance().getMasterVoById(999_999)?.name).toMatch(/./);
});
