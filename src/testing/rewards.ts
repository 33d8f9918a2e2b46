import { expect } from 'vitest';
import { ActivityIconManager } from '#city/ActivityIconManager';
import type { ActivityIcon } from '#city/hud/icons/ActivityIcon';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { until } from './game';
import { settle } from './hud';
import { tap } from './screen';

/** The activity icon of this sort id; it throws if that is not up. */
export function activityIcon(sortId: number): ActivityIcon {
  const icon = ActivityIconManager.getInstance().getRightUpIconByIndex(sortId);
  if (!icon) throw new Error(`No activity icon ${sortId} is up`);
  return icon;
}

/** Waits for the panel of obtained items, and closes it with a tap. */
export async function takeRewards(): Promise<void> {
  const panel = ShowRewardPropPanel.getInstance();
  await until(() => panel.isShowPop);
  await settle();
  tap({ x: 20, y: 700 });
  expect(panel.isShowPop).toBe(false);
  await settle();
}
