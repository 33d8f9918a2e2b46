import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import { stage } from '#engine';
import { DnfSceneUIPanel } from '#modes/dnf/panels/DnfSceneUIPanel';
import { isShown, playUntil } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { GiftRow } from '../shared/GiftRow';
import { DnfActExchangeManager, DnfActGiftManager, DnfActManager } from './dnf/DnfActManager';
import { RankedActPanel } from './RankedActPanel';
import { RankedRankItem } from './rank/RankedRankItem';
import { RankedTierItem } from './tiers/RankedTierItem';

const ICON = ActivityIconConst.SORT_ID_DNF_ACT;

async function openTab(title: string) {
  const [panel] = shownIn(stage, RankedActPanel);
  tap(buttonLabelled(panel, title));
  await settle();
  return panel;
}

test('tiers are claimed, gifts bought and claimed, and the go button leads into the mode', async () => {
  const player = await enterHud();
  tap(activityIcon(ICON));
  await settle();
  await screenshot('ranked-award');

  const panel = await openTab('積分兌換');
  await screenshot('ranked-tiers');
  tap(buttonPictured(panel, 'active_7'));
  await takeRewards();
  const tiers = () => DnfActExchangeManager.getInstance().exchangeList.map(({ id, isClaimed }) => [id, isClaimed]);
  expect(tiers()).toEqual([
    [3, false],
    [4, false],
    [1, true],
    [2, true],
  ]);

  await openTab('特惠禮包');
  const gifts = () =>
    DnfActGiftManager.getInstance()
      .getGiftList()
      .map(({ id, state }) => `${id}:${state}`)
      .join(' ');
  expect(gifts()).toBe('1:0 2:0 3:0');
  tap(buttonLabelled(panel, '¥68'));
  await until(() => gifts() === '2:1 1:0 3:0');
  await settle();
  await screenshot('ranked-gifts');
  tap(buttonPictured(shownIn(panel, GiftRow)[0], 'active_7'));
  await takeRewards();
  expect(gifts()).toBe('1:0 3:0 2:2');

  await openTab('地宮排行');
  await until(() => shownIn(panel, RankedRankItem).length > 0);
  await screenshot('ranked-rank');
  expect(textsOf(panel)).toContain('我的排名：28');
  tap(buttonLabelled(panel, '排名獎勵'));
  await settle();
  await screenshot('ranked-rankAwards');
  PopPanelManager.getInstance().openPanels.at(-1)?.close();

  await openTab('積分兌換');
  tap(buttonPictured(shownIn(panel, RankedTierItem)[0], 'active_5'));
  await playUntil(() => isShown(DnfSceneUIPanel));
  expect(panel.isPop).toBe(false);
  await screenshot('ranked-go');
  await expectServerAgrees(player, () => [tiers(), gifts()]);
});

test('after the end the window stays until the day changes and the player has read why', async () => {
  await enterHud();
  tap(activityIcon(ICON));
  await settle();
  sendGm('set activity end 27 0');
  await until(() => !DnfActManager.getInstance().isOpen);
  expect(ActivityIconManager.getInstance().getRightUpIconByIndex(ICON)).toBeUndefined();
  const [panel] = shownIn(stage, RankedActPanel);
  expect(textsOf(panel)).toContain('活動已結束');
  const today = GameManager.getInstance().clientTime;
  sendGm('next day');
  await playUntil(() => Alert.getInstance().onStage);
  expect([GameManager.getInstance().clientTime > today, panel.isPop]).toEqual([true, true]);
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  expect(panel.isPop).toBe(false);
});
