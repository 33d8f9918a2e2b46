/*
 * Draws one city's search as a row with a countdown, a count against the limit and a button to
 * collect. Rows come from a shared pool through getItem and go back through reset, so one row
 * serves many cities over time. setData names the city, and update draws the rest once the row is
 * on stage, again at SEARCH_CHANGE. Collecting sends the city's id over GameDispatcher, and the
 * row changes when a new list arrives.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CityMapManager } from '../cityMap/CityMapManager';
import { PalaceManager, type SearchVo } from './PalaceManager';
import { word } from './palaceTexts';

const { GREEN_NUM, RED_NUM } = ColorUtil;

/** The city, the time and the count. */
export const SEARCH_COLUMNS = [
  { x: 0, width: 205 },
  { x: 205, width: 185 },
  { x: 390, width: 134 },
];

/**
 * A class of its own lets singleton hand out one pool that the rows share.
 */
class SearchItemPool extends Pool<SearchItem> {
  constructor() {
    super(() => new SearchItem());
  }
}

/** The row of one searched city. */
export class SearchItem extends BaseContainer {
  private search: SearchVo | undefined;
  private ground: Image;
  private nameLabel: Label;
  private timeLabel: Label;
  private countLabel: Label;
  private button: SimpleButton;

  static getItem(): SearchItem {
    return singleton(SearchItemPool).take();
  }

  static returnPool(row: SearchItem): void {
    row.removeFromParent();
    singleton(SearchItemPool).release(row);
  }

  /**
   * The row may be handed out again right after this, so the caller must let go of its reference.
   */
  reset(): void {
    SearchItem.returnPool(this);
  }

  setData(search: SearchVo, index: number): void {
    this.search = search;
    this.nameLabel.text = CityMapManager.getInstance().getCityMapBaseVoById(search.id)?.name ?? '';
    // Shades every second row, beginning with the second: indexes 1, 3, 5.
    this.ground.visible = index % 2 === 1;
    // Off the stage this is left to active, which runs update when the row is shown.
    if (this.onStage) this.update();
  }

  update(): void {
    // The row can become active before setData has given it a search.
    if (!this.search) return;
    // A new list replaces the records.
    this.search = PalaceManager.getInstance().searchVoDic.get(this.search.id) ?? this.search;
    const { count, canGet } = this.search;
    const limit = SysParamManager.numberOf(SysParamConst.PALACE_SEARCH_LIMIT);
    // With a limit of 5, a count of 2 reads "2/5" in green, while 5 reads as full in red.
    if (count < limit) this.countLabel.set({ text: `${count}/${limit}`, textColor: GREEN_NUM });
    else this.countLabel.set({ text: word('full'), textColor: RED_NUM });
    this.button.set({ enabled: canGet, gray: !canGet });
    // Started before the first drawing, since drawTime stops the timer again when no time is left.
    this.startTimer(1, this.drawTime);
    this.drawTime();
  }

  protected override configUI(): void {
    this.width = 720;
    this.height = 60;
    this.ground = this.add(new Image('bgSkin_json.bg_14_png'), { width: 720, height: 60 });
    // The labels are taken by position, so they must stand in the order of SEARCH_COLUMNS.
    [this.nameLabel, this.timeLabel, this.countLabel] = SEARCH_COLUMNS.map((column) =>
      this.add(new Label(), { ...column, y: 18, size: 22, textColor: 0x8799b4, textAlign: 'center' }),
    );
    this.button = new SimpleButton('palace_search_json.bg4_png', word('collect'));
    this.onTap(this.add(this.button, { x: 560, y: 2 }), () => {
      if (this.search) GameDispatcher.getInstance().emit(EventName.GET_PALACE_SEARCH_AWARD, this.search.id);
    });
  }

  protected override active(): void {
    this.listen(PalaceManager.getInstance(), PalaceManager.SEARCH_CHANGE, this.update);
    this.update();
  }

  private drawTime(): void {
    // An end time already past counts as 0, so the label never shows negative time.
    const left = Math.max(0, (this.search?.endTime ?? 0) - GameManager.getInstance().clientTime);
    if (left === 0) this.stopTimer(this.drawTime);
    this.timeLabel.set({ text: TimeUtil.seconds2Common(left), textColor: left === 0 ? GREEN_NUM : RED_NUM });
  }
}
