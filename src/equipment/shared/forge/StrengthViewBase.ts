/*
 * Presents the strengthening of the selected item and offers a single attempt or many at once. The
 * price of the level record steers the layout: above 0, present and next stand side by side with
 * chance, cost and buttons; at 0, the present column stands alone with the top mark. A full
 * refresh passes on to the partial ones for material and attributes, which silver, bag and detail
 * events also call directly. Subclasses provide the grid and send the requests; results return
 * through the strength manager.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box, type GameEvent } from '#engine';
import { EquipManager } from '#items/EquipManager';
import { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { Label } from '#ui/widgets/Label';
import type { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { hearWorn } from '../gearUpdates';
import { addCentred, ForgePageBase, PAGE_MIDDLE, showName } from './ForgePageBase';
import { attributeLines, word } from './forgeTexts';
import { StrengthManagerBase, type StrengthResult } from './StrengthManagerBase';

/** How far the two columns stand from the middle. */
const SPREAD = 150;
/**
 * The page's middle is 338, so the columns are centred on 188 and 488.
 */
const [LEFT, RIGHT] = [PAGE_MIDDLE - SPREAD, PAGE_MIDDLE + SPREAD];
const BUTTON = { y: 458, width: 134, height: 66 };

/** The page on which a forge's item is strengthened: its attributes now and next, the chance and the price. */
export abstract class StrengthViewBase extends ForgePageBase {
  strengthButton: SimpleButton;
  keyButton: SimpleButton;
  grid: PropsGrid;
  private nameLabel: Label;
  private presentGroup: Box;
  private presentList: Label;
  /**
   * Also holds the chance, the cost and both buttons, so they vanish with it at the top level.
   */
  private nextGroup: Box;
  private nextList: Label;
  private rateLabel: Label;
  private costLabel: Label;
  private topMark: Image;

  updateData(): void {
    const item = this.forge.selecteEquip;
    if (!item) return;
    showName(this.nameLabel, item);
    this.grid.setDataByPropVo(item);
    this.grid.hideStepLabel();
    const level = this.forge.strength.getStrengBaseVo(item);
    // The price is 0 at the top level and undefined without a record, so both count as unable to
    // rise. The top mark below tells them apart by the record.
    const canRise = !!level?.count;
    // The column is built around 188; moving the group by 150 brings it to 338, the middle of the
    // page.
    this.presentGroup.set({ visible: !!level, x: canRise ? 0 : SPREAD });
    this.nextGroup.visible = canRise;
    this.topMark.visible = !!level && !canRise;
    this.updateMaterial();
    if (level) this.updateAtt();
  }

  updateMaterial(): void {
    const { selecteEquip: item, strength } = this.forge;
    if (!item) return;
    const level = strength.getStrengBaseVo(item);
    // At the top level the labels keep their former text, which does not show because their group
    // is hidden.
    if (level?.count) {
      const price = HtmlUtil.condition(`x${level.count}`, RoleManager.getInstance().roleInfo.silverCoin >= level.count);
      this.costLabel.htmlText = word('cost') + new PropsVo(level.materiaTid).colorName + price;
      this.rateLabel.htmlText = `${word('rate')}${level.rate}%`;
    }
    // Stands outside the condition so that the bubble is also cleared when there is no price: the
    // check demands one above 0.
    this.keyButton.setBubble(strength.checkCanStrength(item));
  }

  updateAtt(): void {
    const { selecteEquip: item, strength } = this.forge;
    const details = EquipManager.getInstance();
    const present = details.getEquipByVo(item);
    // While the details are not there yet, the former text stays; EQUIP_DETAIL_UPDATE then runs
    // this again.
    if (!item || !present) return;
    this.presentList.text = attributeLines(present.totalAttList);
    if (!strength.getStrengBaseVo(item)?.count) return;
    // Asks for the details of a clone one level higher, 8 for an item at 7, and leaves the
    // selected item untouched. They can be absent although the present ones are there, hence the
    // separate test.
    const next = details.getEquipByVo(Object.assign(item.clone(), { strengthenLv: item.strengthenLv + 1 }));
    if (next) this.nextList.text = attributeLines(next.totalAttList);
  }

  protected abstract createGrid(): PropsGrid;

  protected abstract requestOnce(): void;

  /**
   * Called on a tap without a look at the selection, unlike requestOnce, so an implementation has
   * to cope with there being no item.
   */
  protected abstract requestByKey(): void;

  protected override buildPage(): void {
    this.setBackground('strengBg');
    this.grid = this.add(this.createGrid(), { x: PAGE_MIDDLE - 56, y: 96 });
    this.nameLabel = addCentred(this, PAGE_MIDDLE, 24, 24);
    this.presentGroup = this.add(new Box());
    this.presentList = addColumn(this.presentGroup, LEFT, word('present'));
    this.nextGroup = this.add(new Box());
    this.nextList = addColumn(this.nextGroup, RIGHT, word('next'));
    this.nextGroup.add(new Image('buildSkin_json.arrow_png'), { x: PAGE_MIDDLE, y: 350, centered: true });
    this.rateLabel = addCentred(this.nextGroup, LEFT, 424);
    this.costLabel = addCentred(this.nextGroup, RIGHT, 424);
    this.strengthButton = this.addButton('buildSkin_json.strengBtn_png', LEFT);
    this.keyButton = this.addButton('buildSkin_json.strengKeyBtn_png', RIGHT);
    this.topMark = this.add(new Image('buildSkin_json.strengMax_png'), { x: 470, y: 300 });
    this.onFastTap(this.strengthButton, () => this.forge.selecteEquip && this.requestOnce());
    this.onTap(this.keyButton, this.requestByKey);
  }

  protected override active(): void {
    const { forge } = this;
    this.whileActive(hearBag(this.updateMaterial, this));
    // A failed attempt costs silver too, and changes nothing else.
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_SILVER_COIN, this.updateMaterial);
    this.whileActive(hearWorn(forge.store, this.updateData, this));
    this.listen(forge, forge.changeEvent, this.updateData);
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateAtt);
    this.listen(forge.strength, StrengthManagerBase.STRENG_BACK, this.showResult);
    // Fills the page at once, since the listeners above report only later changes.
    this.updateData();
  }

  private addButton(source: string, middle: number): SimpleButton {
    // Turns the column's middle into a left edge: 188 - 67 = 121 for the left button and 488 - 67
    // = 421 for the right.
    return this.nextGroup.add(new SimpleButton(source), { ...BUTTON, x: middle - BUTTON.width / 2 });
  }

  private showResult({ data }: GameEvent<StrengthResult>): void {
    // The selection may have moved on before the answer came, and a result for another item must
    // not be shown over this one. Single and one-key results both pass.
    if (data.equipId !== this.forge.selecteEquip?.id) return;
    if (data.result === 1) this.marker.showSuccess('buildSkin_json.strengSuc_png');
    else this.marker.showStill('buildSkin_json.strengFail_png', [300, 1100, 400]);
  }
}

/** A title on its plate; gives the label for the attributes below it. */
function addColumn(group: Box, middle: number, title: string): Label {
  group.add(new Image('buildSkin_json.titleBg_png'), { x: middle, y: 311, centered: true });
  addCentred(group, middle, 300, 22, title);
  // Starts out empty; updateAtt writes the attributes once they are known.
  return addCentred(group, middle, 342);
}
