/*
 * Shows which things can be given up for the open requirement and how many are chosen. The opener
 * sets `cusConsumeVo` on the manager, then calls `setData` and `open`. A tap in a cell changes the
 * manager's choice, whose event leads back to `updateList`, so the panel keeps no choice of its
 * own.
 */
import { Image } from '#core/lib/Image';
import { hearBag } from '#items/shared/hearBag';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { gearWord } from '../shared/gearTexts';
import { hearWorn } from '../shared/gearUpdates';
import { SacrificeManagerBase } from './SacrificeManagerBase';
import type { SacrificeSelGridBase } from './SacrificeSelGridBase';

/** Lists the candidates for the manager's `cusConsumeVo`. Its cells write the choice at once, so any closing keeps it. */
export abstract class SacrificeMaterialPanelBase<Thing extends { id: number }> extends PopPanel {
  private readonly list: ZorScroller<SacrificeSelGridBase<Thing>, Thing>;
  private emptyPicture: Image;
  private countLabel: Label;

  constructor(
    private readonly manager: SacrificeManagerBase<Thing>,
    cellClass: new () => SacrificeSelGridBase<Thing>,
  ) {
    super('', true, 2, 1);
    this.setSize(800, 551);
    this.setImgTitle('addMateria');
    this.setInnerBg(754, 375);
    this.list = this.add(new ZorScroller(cellClass, 750, 365, 36, 14, 'rows', 32, 12), { x: 25, y: 82 });
  }

  /**
   * Emptying the list first drops the former requirement's cells; `updateList` alone would keep
   * their scroll position. The picture and the label from `configUI` must exist by now.
   */
  setData(): void {
    this.list.dataProvider = [];
    this.updateList();
  }

  protected override configUI(): void {
    this.emptyPicture = this.add(new Image('itemSkin_json.noPropsTip_png'), { centered: true, x: 400, y: 264 });
    this.countLabel = this.add(new Label(), { x: 48, y: 482, size: 22 });
    const ok = this.add(new SimpleButton('horseSkin_json.okBtn_png'), { x: 318, y: 460, width: 164, height: 67 });
    // The button merely closes. There is nothing to confirm, and a choice below the needed count
    // is kept as well.
    this.onTap(ok, () => this.onClickCloseHandler());
  }

  /**
   * The list depends on the choice, the bag and the worn gear, so a change in any of them redraws
   * it while the panel is active.
   */
  protected override active(): void {
    this.listen(this.manager, SacrificeManagerBase.SEL_MATERIAL, this.updateList);
    this.whileActive(hearBag(this.updateList, this));
    this.whileActive(hearWorn(RoleEquipManager.getInstance(), this.updateList, this));
  }

  /** Keeps the scroll position. */
  protected updateList(): void {
    const { manager } = this;
    const need = manager.cusConsumeVo;
    // Until a requirement has been set there is nothing to list, and the panel stays as it is.
    if (!need) return;
    // Things filed under another requirement are left out, while bound ones are included. The
    // count covers the open requirement only, as `getSelectCount` falls back to its index.
    const [candidates, chosen] = [manager.getCandidates(need), manager.getSelectCount()];
    this.list.replaceAllDataProvider(candidates);
    this.emptyPicture.visible = candidates.length === 0;
    // With 2 chosen of 3 it reads 2/3 and the condition fails; at 3/3 it is met.
    this.countLabel.htmlText = gearWord('chosen', HtmlUtil.condition(`${chosen}/${need.count}`, chosen >= need.count));
  }
}
