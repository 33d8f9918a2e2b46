/*
 * Builds the row that describes a server-opening hub: its controllers, its pages and the managers
 * that know when each tab ends. The copies are read from the controllers' prototypes, so a page
 * works from the same copy as its controller, and no controller has to be instantiated to build
 * the row.
 */
import type { Controller } from '#core/app/Controller';
import { forCopy } from '#core/lib/forCopy';
import type { HubRow } from '../ActivityHubPanel';
import type { DayTierCopy } from '../dayTiers/DayTierRow';
import { TotalDayPayPanel } from '../dayTiers/TotalDayPayPanel';
import type { GatedCopy } from '../GatedCopyBaseController';
import type { TierListManager } from '../tiers/TierListManager';
import type { TierCopy } from '../tiers/TierRow';
import { TotalPayPanel } from '../tiers/TotalPayPanel';
import type { KaifuActivityBaseManager } from './KaifuActivityBaseManager';
import { KAIFU_ACTIVITY_TYPE } from './KaifuTabType';

const { TOTAL_PAY, TOTAL_DAY_PAY } = KAIFU_ACTIVITY_TYPE;

/** What one server-opening hub has of its own. */
interface KaifuOwn extends GatedCopy {
  Manager: { getInstance(): KaifuActivityBaseManager };
  headerUrl(tab: number): string;
}

export interface KaifuHubRow extends HubRow, KaifuOwn {
  Manager: KaifuOwn['Manager'];
  /** The state behind each tab, which says when that ends. */
  activities: readonly { getInstance(): TierListManager }[];
}

interface TabController<Copy> {
  getInstance(): Controller;
  prototype: { copy: Copy };
}

/** The row of a server-opening hub: recharge days, and in most of them the total recharge before it. */
export function kaifuHub({
  total,
  days,
  ...own
}: KaifuOwn & { total?: TabController<TierCopy>; days: TabController<DayTierCopy> }): KaifuHubRow {
  const dayCopy = days.prototype.copy;
  const hub: KaifuHubRow = {
    ...own,
    firstTab: TOTAL_DAY_PAY,
    controllers: [days],
    activities: [dayCopy.Manager],
    pages: { [TOTAL_DAY_PAY]: forCopy(TotalDayPayPanel, dayCopy) },
    title: 'activitySkin_json.title_9_png',
    fullHeaders: [TOTAL_DAY_PAY],
  };
  // A hub without a total recharge has the recharge days as its one tab.
  if (!total) return hub;
  const { copy } = total.prototype;
  // The fields after the spread override the one-tab row, so controllers and activities are given
  // in full, total recharge first. The title and the full headers carry over, which leaves only
  // the recharge days with a full header.
  return {
    ...hub,
    firstTab: TOTAL_PAY,
    controllers: [total, days],
    activities: [copy.Manager, dayCopy.Manager],
    pages: { [TOTAL_PAY]: forCopy(TotalPayPanel, copy), ...hub.pages },
  };
}
