/*
 * Plays the server's part by calling setState() and reads the player's choices from the recorded
 * event. One test follows three captives to the end, and the other closes the screen during a
 * pause.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { clock } from '#engine';
import { SurrenderChoice } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { shownIn } from '#testing/find';
import { settle } from '#testing/hud';
import { layoutFaults } from '#testing/layout';
import { tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SurrenderItem } from './SurrenderItem';
import { SurrenderPanel } from './SurrenderPanel';

const { RECRUIT, RELEASE, KILL } = SurrenderChoice;

async function open() {
  await loadSampleContent();
  const panel = new SurrenderPanel();
  const asked = recordData(EventName.SURRENDER);
  panel.show([11, 12, 13], [1002, 1003, 1004]);
  await settle();
  // Relies on the order in which the panel adds its buttons.
  const [kill, release, recruit, finish] = shownIn(panel, SimpleButton);
  /** What taps on all three choices ask for, as `id:choice`. */
  const tryAll = () => {
    for (const button of [kill, release, recruit]) tap(button);
    // splice(0) empties the record, so each call reports its own taps alone.
    return asked.splice(0).map(({ ids, type }) => `${ids}:${type}`);
  };
  return { panel, asked, finish, tryAll };
}

test('captives are decided one by one, and the screen closes a second after the last', async () => {
  const { panel, asked, finish, tryAll } = await open();
  expect(layoutFaults(panel)).toEqual([]);
  expect(tryAll()).toEqual(['11:3', '11:2', '11:1']);

  panel.setState(11, RECRUIT, false);
  // A failed kill changes nothing; the refusal before it has disabled recruiting only.
  panel.setState(11, KILL, false);
  expect(tryAll()).toEqual(['11:3', '11:2']);
  expect(textsOf(panel)).toContain('忠臣不事二主，休要多言！');

  tap(shownIn(panel, SurrenderItem)[1]);
  panel.setState(12, RELEASE, true);
  tap(finish);
  // The one who refused is still undecided, so he is released along with 13.
  expect(asked.splice(0)).toEqual([{ ids: [11, 13], type: RELEASE }]);

  panel.setState(11, KILL, true);
  // Falls into the pause after the kill, when taps are ignored.
  tap(finish);
  expect(asked).toEqual([]);
  clock.advance(1000);
  expect(tryAll()).toEqual(['13:3', '13:2', '13:1']);

  panel.setState(13, RECRUIT, true);
  expect([tryAll(), textsOf(panel).includes('承蒙主公不棄，願效犬馬之勞！')]).toEqual([[], true]);
  clock.advance(1000);
  expect(panel.isPop).toBe(false);
});

test('neither the pause after a kill nor the closing outlives the screen', async () => {
  const { panel, tryAll } = await open();
  for (const id of [11, 12]) panel.setState(id, RELEASE, true);
  panel.setState(13, KILL, true);
  panel.close();
  panel.show([21], [1005]);
  // Three answers show that the panel takes taps again, although it was closed during the pause.
  expect(tryAll()).toHaveLength(3);
  clock.advance(3000);
  expect(panel.isPop).toBe(true);
});
