import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '../base/Message';
import { LanguageUtil } from './LanguageUtil';
import { OpenLinkUtil } from './OpenLinkUtil';

function watchMessages() {
  LanguageUtil.putLanguage({ 447: 'not open' });
  return vi.spyOn(Message, 'show').mockImplementation(() => {}).mock.calls;
}

test("a code opens its feature's screen, or says that there is none", () => {
  const messages = watchMessages();
  const openPub = vi.fn();
  FeatureRegistry.getInstance().add({ links: { [OpenLinkUtil.CODE_PUB]: openPub } });
  expect([500, 501].map(OpenLinkUtil.checkHasOpenCode)).toEqual([true, false]);
  OpenLinkUtil.open(500, { tid: 7 });
  OpenLinkUtil.open(501);
  expect(openPub.mock.calls).toEqual([[{ tid: 7 }]]);
  expect(messages).toEqual([['not open']]);
});

test('an opening event that nobody hears any more says so', () => {
  const messages = watchMessages();
  const heard: unknown[] = [];
  GameDispatcher.getInstance().once(EventName.SEND_OTHER_PLAYER_INFO, ({ data }) => heard.push(data));
  const open = () => OpenLinkUtil.openByEvent(EventName.SEND_OTHER_PLAYER_INFO, { playerId: '3' });
  expect([open(), open()]).toEqual([true, false]);
  expect(heard).toEqual([{ playerId: '3' }]);
  expect(messages).toEqual([['not open']]);
});
