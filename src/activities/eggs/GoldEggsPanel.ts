/*
 * Builds the eggs window once in `configUI` and fills it from the copy's manager whenever it is
 * shown or the manager reports a change. A single `draw` renews hammers, eggs and countdown, while
 * a change in the bag renews only the hammer counts. Refreshing and the log are left to two child
 * views, which talk to the same manager by themselves. Taps do not change the eggs here; they
 * reach the manager as events, and its updates lead back to `draw`.
 */
import { UrlManager } from '#core/app/UrlManager';
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import type { GameTouch } from '#engine';
import { BagManager } from '#items/BagManager';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TIME_LEFT } from '../activityTexts';
import { word } from './eggTexts';
import { GoldEggsBaseManager } from './GoldEggsBaseManager';
import { GoldEggsItem } from './GoldEggsItem';
import { GoldEggsLogView } from './GoldEggsLogView';
import { GoldEggsRefreshView } from './GoldEggsRefreshView';
import type { EggsCopy } from './GoldEggsRow';

const SIZE = { width: 1040, height: 690 };
const EGGS = { x: 123, y: 160, perRow: 4, rows: 3 };
const HAMMERS = { x: 30, y: 100, step: 154 };

/** The window of the golden eggs: the hammers, the eggs to smash, and what others have won. */
export class GoldEggsPanel extends PopPanel {
  declare readonly copy: EggsCopy;
  private timeLeft: CountdownLabel;
  private hammers: PropsLabelItem[];
  private eggs: ZorScroller<GoldEggsItem>;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(SIZE.width, SIZE.height);
    this.setTitle('', true);
    this.setInnerBg(993, 591, 23, 76);
  }

  /**
   * Looked up through `copy`, so that each copy's window reads and listens to its own manager.
   */
  private get manager(): GoldEggsBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    this.drawGround();
    // One display per hammer template, made only here. `drawHammers` uses the same indexes, so
    // `consumeTidList` must not grow afterwards.
    this.hammers = this.manager.consumeTidList.map((_, index) =>
      this.add(new PropsLabelItem(), { x: HAMMERS.x + index * HAMMERS.step, y: HAMMERS.y }),
    );
    const { width, height } = GoldEggsItem.SIZE;
    // The cells and both child views are bound to this window's copy too; the unbound classes
    // would have no `copy` to find their manager with.
    const list = new ZorScroller(forCopy(GoldEggsItem, this.copy), EGGS.perRow * width, EGGS.rows * height);
    this.eggs = this.add(list, { x: EGGS.x, y: EGGS.y });
    this.add(new (forCopy(GoldEggsRefreshView, this.copy))(), { x: 38, y: 540 });
    this.add(new (forCopy(GoldEggsLogView, this.copy))(), { x: 708, y: 146 });
    this.timeLeft = new CountdownLabel(() => this.manager.remainTime, TIME_LEFT);
    this.add(this.timeLeft, { right: 92, y: 98 }).set(Label.OUTLINED);
    this.addButtons();
  }

  protected override active(): void {
    // The event's data is the flag that tells a new deal from a mere update. A smash passes none,
    // so its redraw plays no effect.
    this.listen(this.manager, GoldEggsBaseManager.UPDATE_GOLD_EGGS_PANEL, ({ data }) => this.draw(data));
    this.listen(this.manager, GoldEggsBaseManager.UPDATE_SMASHED_EGGS_RESULT, () => this.draw());
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.drawHammers);
    this.draw();
  }

  protected override deActive(): void {
    // Closing in the middle of an action must not leave this flag set on the manager, which
    // outlives the showing.
    this.manager.isOnAction = false;
  }

  private draw(isRefresh = false): void {
    this.drawHammers();
    this.eggs.replaceAllDataProvider(this.manager.eggList);
    // The new eggs go into the cells first, so that the effect plays on the cells that show them.
    if (isRefresh) for (const egg of this.eggs.cells) egg.playRefreshEffect();
    // The end may have moved.
    this.timeLeft.start();
  }

  private drawHammers(): void {
    for (const [index, tid] of this.manager.consumeTidList.entries()) {
      this.hammers[index].setTid(tid, String(BagManager.getInstance().getPropsCountByTid(tid)), false);
    }
  }

  private drawGround(): void {
    const ornament = { touchable: false };
    this.add(new Image(UrlManager.getKaifuGoldEggBg()), { x: 23, y: 76, touchable: false });
    this.add(new Image('activitySkin_json.bg_2_png'), { x: 204, y: -75, ...ornament });
    this.add(new Image('eggSkin_json.title_png'), { horizontalCenter: 0, y: 0, ...ornament });
    this.add(new Image('activitySkin_json.bg_1_png'), { x: -50, ...ornament });
    // The same picture mirrored: its negative scale makes it run leftwards from 1040 + 48 = 1088.
    this.add(new Image('activitySkin_json.bg_1_png'), { x: SIZE.width + 48, scaleX: -1, ...ornament });
  }

  private addButtons(): void {
    const preview = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('preview')), { right: 48, y: 600 });
    this.onTap(preview.set({ width: 118, height: 60 }), () =>
      this.manager.emit(GoldEggsBaseManager.OPEN_GOLD_EGGS_AWARD_PANEL),
    );
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { right: 34, y: 86 }), (touch: GameTouch) => {
      touch.stopPropagation();
      RequestTipBaseView.setWindowContent(word('rules'), 860, 75);
    });
  }
}
