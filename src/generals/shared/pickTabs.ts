import { SubMasterConst } from '#subgenerals/roster/SubMasterConst';
import { TabBar } from '#ui/widgets/TabBar';
import { sideTab } from '#ui/widgets/tabLooks';

const tab = (title: string, page: number) => sideTab(page, title, 111, 24);

/** The two tabs beside a pick list: what is free, and what others have. */
export function pickTabs(freeTitle: string, takenTitle: string): TabBar {
  const tabs = new TabBar(8, false);
  tabs.setTabs([tab(freeTitle, SubMasterConst.PAGE_NO_LOAD), tab(takenTitle, SubMasterConst.PAGE_HAS_LOAD)]);
  return tabs;
}
