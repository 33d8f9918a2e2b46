// What the hero view and its star award panel show alike.
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroManager } from './DupHeroManager';
import type { DupHeroStarVo } from './DupHeroStarVo';
import { word } from './heroTexts';

const FACES = ['btnSkin_json.btn_16_png', 'btnSkin_json.btn_17_png'] as const;

/** A tab for each difficulty, which is its page. */
export function difficultyTabs(isHorizontal: boolean): TabBar {
  const tab = (title: string, type: number) => new TabData(117, 47, title, ...FACES, false, 0, false, type);
  const bar = new TabBar(10, isHorizontal);
  bar.setTabs([tab(word('easy'), DupHeroConst.TYPE_EASY), tab(word('hard'), DupHeroConst.TYPE_HARD)]);
  return bar;
}

/** The stars earned, out of those that the award asks. */
export function starProgress({ star, type }: DupHeroStarVo): string {
  const total = DupHeroManager.getInstance().getStarTotal(type);
  return `${HtmlUtil.condition(total, total >= star)}/${star}`;
}
