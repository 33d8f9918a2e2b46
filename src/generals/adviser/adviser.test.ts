/*
 * Plays through the adviser level-up in a running game: the panel's promise against the success
 * panel, refusal without items, the two states without a price, a reconnect, and clean closing.
 * Each test enters the HUD first, then opens the panel by an event or by a tap, and waits for
 * texts to appear because attributes can arrive after the panel does.
 */
import { beforeEach, expect, test } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { fillBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { opened } from '../controllers/opened';
import { AdviserSkillGrid } from '../shared/AdviserSkillGrid';
import { AdviserLvlUpPanel } from './AdviserLvlUpPanel';
import { MasterAdviserSucPanel } from './MasterAdviserSucPanel';

/**
 * Skips the general panel and opens the level-up panel by its event; the first test takes the way
 * by tapping instead.
 */
function open(masterId: number): AdviserLvlUpPanel {
  GameDispatcher.getInstance().emit(EventName.OPEN_ADVISER_LVLUP_PANEL, { masterId });
  return singleton(AdviserLvlUpPanel);
}

beforeEach(async () => {
  await enterHud();
});

test('a level-up brings what the panel promised; without the items it is refused', async () => {
  // Read before the level-up, so that the expected lines rest on the old value: a force of 100
  // would give `武力：100` and `武力：112 ↑12`.
  const force = general(1010).getAttValue(AttConst.ATTR_SHOW_FORCE);
  const lines = expect.arrayContaining([`武力：${force}`, `武力：${force + 12} ↑12`]);
  openGeneralPanel({ masterId: 1010 });
  await settle();
  tap({ x: 960, y: 287 });
  const panel = singleton(AdviserLvlUpPanel);
  await until(() => textsOf(panel).join().includes('↑'));
  await settle();
  await screenshot('adviser-panel');
  expect(textsOf(panel)).toEqual(lines);
  tap(buttonLabelled(panel, '升級'));
  const success = singleton(MasterAdviserSucPanel);
  await until(() => success.isPop);
  await settle();
  await screenshot('adviser-success');
  // The same lines again: the success panel must still count from the old attributes, although the
  // general has already grown.
  expect(textsOf(success)).toEqual(lines);
  expect(textsOf(panel).join()).toContain('Lv.5');
  success.close();

  fillBag([]);
  // Recording starts after the first level-up, so that its request is not counted; the empty list
  // then proves that the second tap sent nothing.
  const asked = recordEvents([EventName.REQ_ADVISER_LVLUP]);
  tap(buttonLabelled(panel, '升級'));
  await settle(100);
  expect(asked).toEqual([]);
  expect(textsOf()).toContain(LanguageUtil.getLanguage(248));
});

// `full` has no next level, so one skill is shown and no numbers. `limit` has one but lacks the
// awakening for it, so both skills stay and two numbers appear. Their places come from
// `writeAround` with one digit each: 164 - 9 = 155 and 509 - 9 = 500.
test.each([
  { name: 'full', masterId: 1001, skills: 1, numbersAt: [] },
  { name: 'limit', masterId: 1002, skills: 2, numbersAt: [155, 500] },
])('offers no price when it is $name', async ({ name, masterId, skills, numbersAt }) => {
  const panel = open(masterId);
  await until(() => textsOf(panel).join().includes('武力：'));
  await settle();
  await screenshot(`adviser-${name}`);
  expect(shownIn(panel, PropsNameGrid)).toEqual([]);
  expect(shownIn(panel, AdviserSkillGrid)).toHaveLength(skills);
  expect(shownIn(panel, ImageFront).map(({ x }) => x)).toEqual(numbersAt);
});

test('what a level adds is asked for anew after a lost connection, which may have taken the news', async () => {
  const panel = open(1010);
  await until(() => textsOf(panel).join().includes('↑'));
  const asked = recordEvents([EventName.REQ_ADVISER_ATTR]);
  // The order matters: the connection has to close before it can return. Exactly one request is
  // expected, so asking twice would fail as well.
  for (const type of [EventName.SOCKET_CLOSE, EventName.SOCKET_RECONNECT]) GameDispatcher.getInstance().emit(type);
  expect(asked).toEqual([EventName.REQ_ADVISER_ATTR]);
});

test('leaves nothing behind', async () => {
  await expectNoLeftovers(() => open(1010));
  await expectNoLeftovers(() => {
    // This panel is filled by hand, as no level-up takes place here to open it.
    opened(MasterAdviserSucPanel).setData(general(1010));
    return singleton(MasterAdviserSucPanel);
  });
});
