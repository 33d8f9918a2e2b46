// What the hero view and its star award panel show alike.
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroManager } from './DupHeroManager';
import type { DupHeroStarVo } from './DupHeroStarVo';
import { word } from './heroTexts';

/** A tab for each difficulty, which is its page. */
export function difficultyTabs(isHorizontal: boolean): TabBar {
  const tab = (title: string, type: number) => topTab(type, title, 117, 47, 0);
  const bar = new TabBar(10, isHorizontal);
  bar.setTabs([tab(word('easy'), DupHeroConst.TYPE_EASY), tab(word('hard'), DupHeroConst.TYPE_HARD)]);
  return bar;
}

/** The stars earned, out of those that the award asks. */
export function starProgress({ star, type }: DupHeroStarVo): string {
  const total = DupHeroManager.getInstance().getStarTotal(type);
  return `${HtmlUtil.condition(total, total >= star)}/${star}`;
}
