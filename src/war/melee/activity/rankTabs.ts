import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';

/** The tabs of the countries, 0, and of the players, 1. */
export function rankTabs(...titles: [countries: string, players: string]): TabBar {
  const pictures = ['btnSkin_json.btn_16_png', 'btnSkin_json.btn_17_png'] as const;
  const tabs = new TabBar(5);
  tabs.setTabs(titles.map((title, page) => new TabData(139, 47, title, ...pictures, false, 24, false, page)));
  return tabs;
}
