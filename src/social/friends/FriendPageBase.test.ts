/*
 * Checks through a small page which player `showPlayers` selects and how often the page is told.
 * The steps build on each other: `selected` grows over the whole test, and the friends merged by
 * the first message are still there for the second.
 */
import { expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { M_FRIEND_LIST } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { FriendItem } from './FriendItem';
import { FriendManager } from './FriendManager';
import { FriendPageBase } from './FriendPageBase';
import type { FriendVo } from './FriendVo';

const selected: (string | undefined)[] = [];

class SamplePage extends FriendPageBase {
  refresh(keptId?: string): void {
    this.showPlayers(FriendManager.getInstance().friendList, keptId);
  }

  rowAt(index: number): FriendItem | undefined {
    return this.list.getItemByIndex(index);
  }

  protected override configUI(): void {
    this.buildFrame(FriendItem, true);
  }

  protected override selectionChanged(player: FriendVo | undefined): void {
    selected.push(player?.id);
  }
}

test('the first player is selected anew with each list, unless the one to keep is still there', async () => {
  await loadSampleContent();
  const manager = FriendManager.getInstance();
  const page = LayerManager.popLayer.add(new SamplePage(), { x: 100, y: 100 });
  // The list is still empty, which is reported as a selection of nobody and gives the first
  // `undefined`.
  page.refresh();
  // The levels fall as the ids rise, 89, 88 and 87, so the first three friends are sorted as 1, 2,
  // 3.
  const friend = (id: number, onlineState: number) => ({
    id,
    lvl: 90 - id,
    name: `<b>${id}`,
    onlineState,
    headId: 1001,
  });
  manager.parseFriendListMsg(M_FRIEND_LIST.of({ friendList: [friend(1, 1), friend(2, 1), friend(3, 0)] }));
  page.refresh();
  // The second tap hits the player already selected and must not be reported, so '2' appears once
  // below.
  for (const row of [1, 1]) tap(page.rowAt(row) ?? page);
  await settle();
  await screenshot('friends-page');
  expect(selected).toEqual([undefined, '1', '2']);
  // Friend 3 is now online at level 99 and moves to the front: the order becomes 3, 1, 2.
  manager.parseFriendListMsg(M_FRIEND_LIST.of({ friendList: [{ ...friend(3, 1), lvl: 99 }] }));
  page.refresh('2');
  // Player 2 was selected and is to be kept, so his mark moves from row 1 to row 2 and no fourth
  // report is made.
  expect([selected.length, page.rowAt(2)?.selected, page.rowAt(1)?.selected]).toEqual([3, true, false]);
  // Nobody has the id 7, so the first player is selected anew, who is now 3.
  page.refresh('7');
  expect([selected.at(-1), page.rowAt(0)?.selected]).toEqual(['3', true]);
});
