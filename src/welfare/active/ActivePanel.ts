/*
 * Draws what `ActiveManager` holds and turns taps into events. The boxes are created once, from
 * the config, while the points, the box states and the rows are read anew in `draw`, on opening
 * and on either manager event. Each entry is translated into a `Claim`, the shape that the shared
 * row understands, with callbacks for claiming and for going to the entry's screen.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { ActiveState, ReceiveState } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import type { Claim } from '../shared/ClaimRow';
import { ActiveBox } from './ActiveBox';
import type { ActiveConfigVo } from './ActiveConfigVo';
import { ActiveEntryRow } from './ActiveEntryRow';
import type { ActiveInfoVo } from './ActiveInfoVo';
import { ActiveManager } from './ActiveManager';
import { ActiveShowAwardView } from './ActiveShowAwardView';
import { activeWord } from './activeTexts';

const BAR = { x: 180, y: 128, width: 670 };
const MEDAL = { x: 42, width: 124, textAlign: 'center' } as const;
/**
 * Partial on purpose of the lookup in `claimOf`: a state without a key here becomes `UnReceive`.
 */
const ROW_STATES: Partial<Record<number, ReceiveState>> = {
  [ActiveState.CLAIMABLE]: ReceiveState.CanReceive,
  [ActiveState.CLAIMED]: ReceiveState.HasReceive,
};

/** The day's activeness: the boxes on a bar of points, and below it the entries that earn those. */
export class ActivePanel extends PopPanel {
  private totalLabel: Label;
  private bar: UIProgressBar;
  private boxes: ActiveBox[];
  private list: ZorScroller<ActiveEntryRow>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(940, 690);
    this.setImgTitle('active');
    this.setInnerBg(894, 590);
  }

  protected override configUI(): void {
    this.add(new Image('activeSkin_json.head_png'), { x: 30, y: 83 });
    this.totalLabel = this.add(new Label(), { ...MEDAL, ...Label.OUTLINED, y: 114, size: 36, bold: true });
    this.totalLabel.textColor = 0xfff0cf;
    this.add(new Label(activeWord('today')), { ...MEDAL, y: 180, size: 20, textColor: 0xf3e4c2 });
    const track = stretched('barTrack').set(BAR);
    const fill = stretched('barFill').set({ x: BAR.x + 2, y: BAR.y + 2 });
    this.bar = this.add(new UIProgressBar(fill, track));
    const { activeBoxVoList, maxBoxCost } = ActiveManager.getInstance();
    this.boxes = activeBoxVoList.map((config) => {
      // A box stands at its share of the highest cost. With a maximum of 100, cost 30 gives 180 +
      // 201 = 381, and cost 100 gives 850, the bar's right end. The `|| 1` avoids dividing by zero
      // when the highest cost is 0.
      const x = BAR.x + Math.round((BAR.width * config.cost) / (maxBoxCost || 1));
      const box = this.add(new ActiveBox(), { x, y: BAR.y + 10 });
      box.setData(config);
      return box;
    });
    this.list = this.add(new ZorScroller(ActiveEntryRow, ActiveEntryRow.WIDTH, 446, 0, 4), { x: 30, y: 215 });
  }

  protected override active(): void {
    const manager = ActiveManager.getInstance();
    this.listen(manager, ActiveManager.EVENT_ACTIVE_INFO_UPDATE, this.draw);
    this.listen(manager, ActiveManager.EVENT_ACTIVE_COUNT_UPDATE, this.draw);
  }

  /**
   * The list goes back to the top here and not in `draw`, which also runs on updates while the
   * player may be reading further down.
   */
  protected override openComp(): void {
    this.draw();
    this.list.scrollV = 0;
  }

  /**
   * The preview sits on a layer of its own and not inside this panel, so it has to be taken down
   * separately.
   */
  protected override deActive(): void {
    ActiveShowAwardView.getInstance().removeFromParent();
  }

  private draw(): void {
    const { total, maxBoxCost, activeInfoList } = ActiveManager.getInstance();
    this.totalLabel.text = String(total);
    this.bar.setValue(total, maxBoxCost);
    for (const box of this.boxes) box.updateState();
    // An entry without a config row has no name, target or link to show, so it is left out of the
    // list.
    this.list.replaceAllDataProvider(activeInfoList.flatMap((it) => (it.baseVo ? this.claimOf(it, it.baseVo) : [])));
  }

  private claimOf({ id, state, count, activeAward }: ActiveInfoVo, row: ActiveConfigVo): Claim {
    return {
      caption: row.name,
      note: () => activeWord('points', row.point),
      awards: activeAward,
      state: ROW_STATES[state] ?? ReceiveState.UnReceive,
      progress: { current: count, total: row.amount },
      // Sends just the id. The row changes once the manager reports new data, not on the tap.
      onClaim: () => GameDispatcher.getInstance().emit(EventName.SEND_GET_ACTIVE_AWARD, { id }),
      unmet: row.ui_code ? { onTap: () => this.goTo(row.ui_code) } : undefined,
    };
  }

  /**
   * `code` is the row's `ui_code`; a row where that is 0 gets no `unmet` action and so never leads
   * here.
   */
  private goTo(code: number): void {
    this.close();
    OpenLinkUtil.open(code);
  }
}
