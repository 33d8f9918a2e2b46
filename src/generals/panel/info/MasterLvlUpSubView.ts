/*
 * Lists the experience items the player holds, or the places that give them when there are none.
 * `setData` gives the old rows back, adds new ones to the column and then fits the scroller to
 * them. The view lies over a wider box that closes it on a tap outside the panel. Rows are
 * released again when the view leaves the stage, so `setData` has to follow each time it is shown.
 */
import { Image } from '#core/lib/Image';
import { Box, Column, Scroller, Stage, stage } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsGetVo } from '#items/PropsGetVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { word } from '../panelTexts';
import { heldExpItemTids } from './expItems';
import { MasterLvlUpItem } from './MasterLvlUpItem';

const WIDTH = 560;
const LIST_TOP = 54;
/** Four rows: more would leave the panel. */
const MAX_LIST_HEIGHT = 476;
/**
 * Pairs of a link code and the name of its text, in the order in which the links are listed.
 */
const SOURCES = [
  [OpenLinkUtil.CODE_MALL_COIN, 'coinMall'],
  [OpenLinkUtil.CODE_MALL, 'mall'],
  [OpenLinkUtil.CODE_808, 'expDungeon'],
] as const;

/** The experience items with which a general can be levelled or, when none is held, the places that give them. */
export class MasterLvlUpSubView extends BaseContainer {
  rows: MasterLvlUpItem[];
  private outside: Box;
  private emptyLine: Label;
  private scroller: Scroller;
  private column: Column;

  setData(masterId: number): void {
    this.releaseRows();
    for (const tid of heldExpItemTids()) this.addRow().setPropsData(tid, masterId);
    // Links are looked up only when no item row was made, so the two kinds never mix.
    const links = this.rows.length > 0 ? [] : openSources();
    for (const link of links) this.addRow().setLink(link);
    this.emptyLine.visible = links.length > 0;
    // Four item rows with this gap take 4 * 110 + 3 * 12 = 476, just the highest list allowed.
    // Three links take 3 * 70 + 2 * 6 = 222.
    this.column.gap = links.length > 0 ? 6 : 12;
    // The line about missing items pushes the list down by 46.
    const y = this.emptyLine.visible ? LIST_TOP + 46 : LIST_TOP;
    this.scroller.stopAnimation();
    // The height comes from the column, so this runs after the rows and the gap are set.
    this.scroller.set({ y, height: Math.min(this.column.height, MAX_LIST_HEIGHT), scrollV: 0 });
  }

  protected override configUI(): void {
    this.rows = [];
    // Added first, so it lies under the panel and gets only the taps beside it.
    this.outside = this.add(new Box(), { width: 875 });
    this.add(stretched('panel'), { width: WIDTH, height: 542 });
    this.add(new Image('bgSkin_json.bg_6_png'), { x: 20, y: 8, width: WIDTH - 40, height: 42 });
    const centred = { width: WIDTH, textAlign: 'center' } as const;
    this.add(new Label(word('raiseLevel')), { ...centred, y: 16, size: 26 });
    this.emptyLine = this.add(new Label(word('noExpItems')), { ...centred, y: 64, size: 22 });
    this.scroller = this.add(new Scroller(), { x: 20, width: WIDTH - 40, scrollPolicyH: 'off' });
    this.column = this.scroller.content.add(new Column());
    this.onTap(this.outside, () => this.removeFromParent());
  }

  protected override active(): void {
    // Turns a point of the stage into the view's own coordinates, so the box covers the full
    // height wherever the view sits. On a stage 100 wider than the design the left edge moves by
    // 50, from 330 to 380.
    const { x, y } = this.stageToLocal(330 + (stage.width - Stage.DESIGN_WIDTH) / 2, 0);
    this.outside.set({ x, y, height: stage.height });
  }

  protected override deActive(): void {
    this.releaseRows();
  }

  private addRow(): MasterLvlUpItem {
    const row = this.column.add(MasterLvlUpItem.getMasterLvlUpItem());
    this.rows.push(row);
    return row;
  }

  private releaseRows(): void {
    // `splice(0)` empties the list before the rows are disposed, so a second call finds nothing
    // and no row goes back to the pool twice.
    for (const row of this.rows.splice(0)) row.dispose();
  }
}

function openSources(): PropsGetVo[] {
  // A source whose function is not open yet is left out.
  return SOURCES.filter(([code]) => FunctionOpenManager.getInstance().isOpenByUiCode(code)).map(
    ([code, name]) => new PropsGetVo(code, word(name)),
  );
}
