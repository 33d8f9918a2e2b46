/*
 * Shows who defends an expedition stage and what the stage drops. Data comes in two steps:
 * updateInfo builds the defenders and drops from the config, and updateMasterAttr later puts the
 * server's remaining strength on those defender cells. The second step therefore needs the first,
 * as it matches records to the cells by tid. The fight button opens nothing itself but emits an
 * event on the manager, which the controller answers.
 */
import { ExpeditionActManager } from '#activities/ranked/expedition/ExpeditionActManager';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { DupDefGeneralSocketVo } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CellGroup } from '../map/CellGroup';
import { centredX } from '../map/DupDefenseBasePanel';
import { DupExpeditionPropGrid } from '../map/DupExpeditionPropGrid';
import { DupExpeditionConst } from './DupExpeditionConst';
import { DupExpeditionDefineItem } from './DupExpeditionDefineItem';
import type { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';
import { DupExpeditionManager } from './DupExpeditionManager';
import { word } from './expeditionTexts';

/**
 * Also decides the strip's width, so cell positions and the scrolling area stay in agreement.
 */
const DROP_STEP = 125;
/** More drops than these scroll. */
const DROPS_IN_VIEW = 5;

/** The defenders of the expedition's current stage, and its drops. */
export class DupExpeditionDefensePanel extends PopPanel {
  fightButton: SimpleButton;
  private defenders: CellGroup<DupExpeditionDefineItem>;
  private strip: Scroller;
  private drops: CellGroup<DupExpeditionPropGrid>;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(720, 555);
    this.setImgTitle('define');
  }

  updateInfo(stage: DupExpeditionListBaseVo | undefined): void {
    if (!stage) return;
    // An id without a config yields an empty array, which flatMap removes. The row is then centred
    // on the defenders that remain, without a gap.
    const configs = stage.dupGrade.flatMap((tid) => MasterManager.getInstance().getMasterConfigVo(tid) ?? []);
    this.defenders.fill(configs, (cell, config, index) => {
      cell.set({ x: centredX(312, 130, configs.length, index) }).setData(config);
    });
    this.updateItem(stage);
  }

  /** An empty list stands for full strength. */
  updateMasterAttr(records: readonly DupDefGeneralSocketVo[]): void {
    for (const cell of this.defenders.cells) {
      // If a tid occurs twice in the message, the last record counts.
      const record = records.findLast(({ tid }) => tid === cell.data?.tid);
      // The protocol's number objects are unwrapped here, because setAttr works with plain
      // numbers.
      if (record) cell.setAttr(new Map(record.attr.map(({ key, value }) => [key.value, value])));
      else if (records.length === 0) cell.resetAttr();
    }
  }

  protected override configUI(): void {
    this.add(new Image('dupSkin_json.defineBg_png'), { x: 23, y: 77 });
    this.defenders = this.add(new CellGroup(() => new DupExpeditionDefineItem().set({ scale: 0.9 })), { y: 94 });
    this.strip = this.add(new Scroller(), { y: 326, height: 116 });
    this.drops = this.strip.content.add(new CellGroup(() => new DupExpeditionPropGrid().set({ scale: 0.8 })));
    this.fightButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('setOut')), { x: 295, y: 458 });
    // No data goes with the event, which stands for a normal fight and not a sweep.
    this.onTap(this.fightButton, () =>
      DupExpeditionManager.getInstance().emit(DupExpeditionManager.OPEN_PRE_FIGHT_PANEL),
    );
  }

  private updateItem(stage: DupExpeditionListBaseVo): void {
    // Ids are compared with the highest stage reached, so this relies on stage ids rising along
    // the march. Without a record the limit is 0.
    const isBeaten = stage.id <= (DupExpeditionManager.getInstance().atlas.record?.maxId ?? 0);
    const items = isBeaten ? stage.showDropList : stage.dropList;
    // The first so many cells are marked as first-pass items, so dropList has to begin with them.
    // A beaten stage has none to mark.
    const firstPassCount = isBeaten ? 0 : stage.firstDropList.length;
    const width = DROP_STEP * items.length;
    // Three drops give a width of 375 and start at 182.5, centred on 370. Six would need 750, so
    // the strip stays 550 wide from x 80 and scrolls.
    this.strip.set(items.length > DROPS_IN_VIEW ? { x: 80, width: 550 } : { x: 370 - width / 2, width });
    this.drops.fill(items, (cell, item, index) => {
      // The activity's score is hidden while the activity is closed; its cell still takes part in
      // the layout.
      const isShown = item.tid !== DupExpeditionConst.EXPEDITION_SCORE_TID || ExpeditionActManager.getInstance().isOpen;
      cell.set({ x: 20 + DROP_STEP * index, visible: isShown });
      cell.setInfo(item, index < firstPassCount);
      cell.updateTag(item, index < firstPassCount);
    });
    // The strip is reused between stages, so it goes back to its start.
    this.strip.scrollH = 0;
  }
}
