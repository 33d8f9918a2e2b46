/*
 * Shows the bag's gems in a filtered grid beside a bench that synthesises the chosen one. The
 * choice lives in the gem manager: a tap on a cell writes it there, and the change event leads to
 * `updateData`, which redraws bench and list. Bag changes take the same path, while another kind
 * or a click on the checkbox fills the list afresh.
 */
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { PropsType } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DownMenu } from '#ui/menu/DownMenu';
import { CheckBox } from '#ui/widgets/CheckBox';
import { ForgePageBase } from '../../shared/forge/ForgePageBase';
import { BuildConst } from '../BuildConst';
import { BuildManager } from '../BuildManager';
import { BuildGemsynGrid } from './BuildGemsynGrid';
import { BuildGemsynManager } from './BuildGemsynManager';
import { GemsynBench } from './GemsynBench';
import { word } from './gemTexts';

/** The index of an entry is the sub type of its gems. */
const MENU = ['allGems', 'forceGems', 'intellectGems', 'commandGems', 'lifeGems'] as const;
const ALL_KINDS = 0;
const COLUMNS = 3;
const LEAST_CELLS = 15;

/** The page on which gems of the bag are made into higher ones. It has a selection of its own. */
export class BuildGemsynView extends ForgePageBase {
  bench: GemsynBench;
  menu: DownMenu;
  list: ZorScroller<BuildGemsynGrid>;
  readyBox: CheckBox;
  private kind: number;

  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  private get manager(): BuildGemsynManager {
    return BuildGemsynManager.getInstance();
  }

  private get cells(): (PropsVo | null)[] {
    // `filter` returns a new array, so the sort in place leaves the array it was given untouched.
    const gems = BagManager.getInstance()
      .getPropListByType(PropsType.JEWEL, this.kind === ALL_KINDS ? undefined : this.kind)
      .filter((gem) => !this.readyBox.selected || this.manager.checkCanGemsyn(gem))
      .sort(BuildConst.sortMosiaGemsyn);
    // Pads with empty places to whole rows of three and at least fifteen cells: 4 gems give 15, 16
    // gems give ceil(16 / 3) * 3 = 18.
    const length = Math.max(LEAST_CELLS, Math.ceil(gems.length / COLUMNS) * COLUMNS);
    return Array.from({ length }, (_, index) => gems[index] ?? null);
  }

  protected override buildPage(): void {
    this.setBackground('gemsynBg');
    this.marker.set(GemsynBench.RESULT_POINT);
    this.bench = this.add(new GemsynBench());
    this.menu = this.add(new DownMenu(256), { x: 408, y: 12 });
    this.menu.setMenuList(MENU.map((name) => word(name)));
    // A tap on the kind already shown is ignored, as it would drop the choice.
    this.menu.addEventListener(
      DownMenu.EVENT_MENU_TAP,
      ({ data }) => data.index !== this.kind && this.showKind(data.index),
    );
    this.list = this.add(new ZorScroller(BuildGemsynGrid, 256, 428, 2, 2), { x: 408, y: 56 });
    this.list.setOrientation('rows', COLUMNS);
    this.list.setClickItemCall(this, (index) => {
      // A tap on an empty place clears the choice.
      this.manager.selecteId = this.list.items[index]?.id ?? 0;
    });
    this.readyBox = this.add(new CheckBox(word('onlyReady')), { x: 420, y: 488 });
    this.readyBox.addEventListener(CheckBox.CHANGE, this.fillAnew, this);
  }

  protected override active(): void {
    this.showKind(ALL_KINDS);
    // Drawn explicitly, because dropping a choice that is already 0 emits no change event.
    this.bench.showGem();
    this.whileActive(hearBag(this.updateData, this));
    this.listen(this.manager, BuildGemsynManager.SELECTE_CHANGE, this.updateData);
    this.listen(this.manager, BuildGemsynManager.GEMSYN_BACK, () => {
      this.marker.showSuccess('buildSkin_json.gemsynSuc_png');
    });
  }

  private showKind(kind: number): void {
    // Set before the choice is dropped, since the change event leads to `cells`, which reads it.
    this.kind = kind;
    this.menu.changeIndexOnly(kind);
    this.manager.selecteId = 0;
    this.fillAnew();
  }

  private fillAnew(): void {
    this.list.dataProvider = this.cells;
  }

  private updateData(): void {
    // A gem that was used up leaves its id behind. Clearing it emits a change that leads back
    // here, but the setter ignores a second 0, so this ends.
    if (!this.manager.selectedGem) this.manager.selecteId = 0;
    this.bench.showGem();
    this.list.replaceAllDataProvider(this.cells);
  }
}
