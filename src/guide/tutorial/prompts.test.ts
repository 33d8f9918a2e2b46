/*
 * Checks two views that interrupt the player: the expedition prompt with its countdown, and the
 * comparison of a strengthened item. Time is moved by hand through `clock`, so countdowns and
 * automatic closing can be tested to the fraction of a second. The last case opens the comparison
 * alone to see that it cleans up after itself.
 */
import { expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { DupExpeditionManager } from '#dungeons/expedition/DupExpeditionManager';
import { clock, resources } from '#engine';
import { BuildManager } from '#equipment/forge/BuildManager';
import { BuildStrengthManager } from '#equipment/forge/strength/BuildStrengthManager';
import { PropsVo } from '#items/PropsVo';
import { shownIn } from '#testing/find';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuideConst } from '../GuideConst';
import { GuideDupExpeditionView } from '../shared/GuideDupExpeditionView';
import { EquipStrengShowView } from './EquipStrengShowView';

/**
 * Makes a new item on each call. Its level 4 is the one already reached, so the comparison shows 3
 * as the old level.
 */
const sword = () => Object.assign(new PropsVo(GuideConst.EQUIP_TID_1), { id: 7, strengthenLv: 4 });

it('holds the expedition prompt for five seconds each time, and leads on only after a victory', async () => {
  await loadSampleContent();
  clock.advance(0);
  const view = GuideDupExpeditionView.getInstance();
  const [ok] = shownIn(view, SimpleButton);
  const opened = recordEvents([EventName.OPEN_DUP_EXPEDITION_PANEL]);
  const told = recordEvents([DupExpeditionManager.CLOSE_GUIDE_PANEL_TIPS], DupExpeditionManager.getInstance());
  // Defeat comes first because the recorded events pile up: the counts must still be 0 after it
  // and 1 after the victory. The second round also proves that the countdown starts afresh on the
  // same view.
  for (const isSuc of [false, true]) {
    GuideDupExpeditionView.show(isSuc);
    await resources.idle();
    expect(ok.label).toBe('請稍候(5)');
    // Leaves 0.4 of the five seconds, which the label rounds up to 1. Until they are over, neither
    // a tap nor `closeAll` may remove the prompt.
    clock.advance(4600);
    tap(ok);
    PopPanelManager.getInstance().closeAll();
    expect([view.isPop, ok.gray, ok.label]).toEqual([true, true, '請稍候(1)']);
    clock.advance(1000);
    if (isSuc) await screenshot('guide-expedition');
    tap(ok);
    expect([view.isPop, opened.length, told.length]).toEqual([false, Number(isSuc), Number(isSuc)]);
  }
  await expectNoLeftovers(() => {
    GuideDupExpeditionView.show();
    return view;
  });
});

it('compares the strengthened item in main step 12, and resumes the tutorial', { timeout: 120_000 }, async () => {
  await enterWorld('new~steps0-11');
  const texts = () => textsOf(LayerManager.topPopLayer).join();
  const strengthen = (equipId: number) =>
    BuildStrengthManager.getInstance().emit(BuildStrengthManager.STRENG_BACK, { result: 1, equipId, isKey: 0 });
  vi.spyOn(BuildManager.getInstance(), 'selecteEquip', 'get').mockReturnValue(sword());
  // The selected item has id 7, so an answer about item 8 must show nothing.
  strengthen(8);
  expect(texts()).toBe('');
  strengthen(7);
  // Three pieces need at least two arrows, so the wait lasts until more than the level has been
  // compared.
  await until(() => texts().split('↑').length > 2);
  await resources.idle();
  clock.advance(600);
  await screenshot('guide-strengthen');
  expect(texts()).toMatch(/青鋒劍,等級：3,.*青鋒劍\+1,等級：4 ↑1/s);
  const events = recordEvents([EventName.CLOSE_STORY]);
  // Nobody taps here: the view has to close by itself within this time and report the end just
  // once, which lets the tutorial go on.
  clock.advance(21_000);
  expect([texts(), events.length]).toEqual(['', 1]);
});

it('leaves nothing of the comparison behind', async () => {
  await loadSampleContent();
  await expectNoLeftovers(() => {
    const view = new EquipStrengShowView();
    view.open();
    view.setData(sword());
    return view;
  });
});
