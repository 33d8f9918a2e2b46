/*
 * Lists the kinds of inner pill for the selected mount, one row each. Opening the page or changing
 * the selection asks the server for the counts, and DAN_INFO_COMPLETE brings the answer to
 * setData, which draws from the manager's store. Bag and worn changes redraw from the same store
 * without asking.
 */
import { Rect } from '#engine';
import { RideDanUseSocketVo } from '#protocol';
import { Label } from '#ui/widgets/Label';
import { GrowthPageBase } from '../../window/GrowthPageBase';
import { HorseConst } from '../HorseConst';
import { HorseManager } from '../HorseManager';
import { word } from '../horseTexts';
import { HorseDanItem } from './HorseDanItem';

const manager = HorseManager.getInstance;

const CELL = { x: 355, y: 52, step: 121 };
const SLIDE = { fromX: 810, delayMs: 30, ms: 300 };

/** The page of the selected mount's inner pills. */
export class HorseNeiDanView extends GrowthPageBase {
  private cells: HorseDanItem[];

  /** Draws the counts that are stored. */
  setData(): void {
    const mount = manager().selecteEquip;
    this.content.visible = mount !== undefined;
    if (!mount) return;
    for (const cell of this.cells) {
      const { tid } = cell;
      // A kind without a stored count is drawn from a fresh record that holds only its tid.
      cell.setData(manager().getDanInfo(mount.generalId, mount.id, tid) ?? RideDanUseSocketVo.of({ tid }));
    }
  }

  onSelectChangeHandler(): void {
    const mount = manager().selecteEquip;
    // Nothing is drawn here, as the answer does that later. Without a mount no answer would come,
    // so the other branch hides the content at once.
    if (mount) manager().emit(HorseManager.REQ_DAN_INFO, { generalId: mount.generalId, equipId: mount.id });
    else this.setData();
  }

  protected override configUI(): void {
    super.configUI();
    this.title.source = 'horseSkin_json.danTitle_png';
    this.addHelp(() => word('pillHelp'));
    // The mask ends at 809 and the rows start at 810, so they are out of sight until they slide
    // in.
    this.content.mask = new Rect(0, 0, 809, 567);
    this.cells = HorseConst.DAN_TIDS.map((_, index) =>
      this.content.add(new HorseDanItem(index), { y: CELL.y + CELL.step * index }),
    );
    const hint = this.content.add(new Label(word('pillHint')), { x: CELL.x, y: 541, width: 446, size: 20 });
    hint.set({ textAlign: 'center', textColor: 0x8799b4 });
  }

  protected override active(): void {
    this.onBagChange(() => {
      // A changed bag shows that the use went through, so the rows may send again.
      manager().isSendIng = false;
      this.setData();
    });
    this.onWornChange(this.setData);
    this.listen(manager(), HorseManager.DAN_INFO_COMPLETE, this.setData);
    this.listen(manager(), HorseManager.SELECTE_CHANGE, this.onSelectChangeHandler);
    // The stored counts fill the rows right away, before the request for newer ones goes out.
    this.setData();
    this.onSelectChangeHandler();
    // Each row starts 30 ms after the one above: the fourth sets off at 90 ms and arrives at 390.
    for (const [index, cell] of this.cells.entries()) {
      cell.set({ x: SLIDE.fromX, alpha: 0 });
      this.startTween(cell)
        .wait(SLIDE.delayMs * index)
        .to({ x: CELL.x, alpha: 1 }, SLIDE.ms);
    }
  }
}
