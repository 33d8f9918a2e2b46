import { SubMasterConst } from '#subgenerals/roster/SubMasterConst';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';

const tab = (title: string, page: number) =>
  new TabData(111, 72, title, 'btnSkin_json.btn_4_png', 'btnSkin_json.btn_5_png', false, 24, false, page);

/** The two tabs beside a pick list: what is free, and what others have. */
export function pickTabs(freeTitle: string, takenTitle: string): TabBar {
  const tabs = new TabBar(8, false);
  tabs.setTabs([tab(freeTitle, SubMasterConst.PAGE_NO_LOAD), tab(takenTitle, SubMasterConst.PAGE_HAS_LOAD)]);
  return tabs;
}
