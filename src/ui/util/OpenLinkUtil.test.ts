/*
 * Checks that a code reaches the link a feature registered, and which panels stay open afterwards.
 * Links are added to the shared FeatureRegistry, and the outcome is read from spies or from each
 * panel's `isPop`.
 */
import { expect, test, vi } from 'vitest';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { loadSampleContent } from '#testing/content';
import { Message } from '../base/Message';
import { PopPanel } from '../base/PopPanel';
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
  // `checkHasOpenCode` stays silent, so the one message comes from opening 501.
  expect(messages).toEqual([['not open']]);
});

test('a full-screen panel does not open under the sub panel from which a code leads to it', async () => {
  await loadSampleContent();
  const [from, dialog, screen] = [true, true, false].map((isSub) => new PopPanel('', isSub, 0, 1));
  FeatureRegistry.getInstance().add({
    links: { [OpenLinkUtil.CODE_2301]: () => dialog.open(), [OpenLinkUtil.CODE_RECHARG_ACTIVITY]: () => screen.open() },
  });
  from.open();
  const openAfter = (code: number) => {
    OpenLinkUtil.open(code);
    return [from, dialog, screen].map(({ isPop }) => isPop);
  };
  // Both codes run in turn on the same panels. The sub panel opens beside the first one; the
  // full-screen panel then closes both and stays open itself.
  expect([OpenLinkUtil.CODE_2301, OpenLinkUtil.CODE_RECHARG_ACTIVITY].map(openAfter)).toEqual([
    [true, true, false],
    [false, false, true],
  ]);
});
