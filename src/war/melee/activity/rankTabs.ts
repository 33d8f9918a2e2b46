import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';

/** The tabs of the countries, 0, and of the players, 1. */
export function rankTabs(...titles: [countries: string, players: string]): TabBar {
  const tabs = new TabBar(5);
  tabs.setTabs(titles.map((title, page) => topTab(page, title)));
  return tabs;
}
