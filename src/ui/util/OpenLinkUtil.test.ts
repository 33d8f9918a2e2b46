import { expect, test, vi } from 'vitest';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { Message } from '../base/Message';
import { LanguageUtil } from './LanguageUtil';
import { OpenLinkUtil } from './OpenLinkUtil';

test("a code opens its feature's screen, or says that there is none", () => {
  LanguageUtil.putLanguage({ 447: 'not open' });
  const messages = vi.spyOn(Message, 'show').mockImplementation(() => {}).mock.calls;
  const openPub = vi.fn();
  FeatureRegistry.getInstance().add({ links: { [OpenLinkUtil.CODE_PUB]: openPub } });
  expect([500, 501].map(OpenLinkUtil.checkHasOpenCode)).toEqual([true, false]);
  OpenLinkUtil.open(500, { tid: 7 });
  OpenLinkUtil.open(501);
  expect(openPub.mock.calls).toEqual([[{ tid: 7 }]]);
  expect(messages).toEqual([['not open']]);
});
