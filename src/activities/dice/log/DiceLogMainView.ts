/*
 * Switches the corner of the stage between two forms of the log, the ticker with its button and
 * the tall panel, and keeps asking the server for new lines while active. Both forms are built
 * once and then added or removed. The children announce a wish to unfold or fold through
 * `DiceManager` events, and this view carries it out.
 */
import { Stage, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DiceManager } from '../DiceManager';
import { DiceLogCommonPanel } from './DiceLogCommonPanel';
import { DiceLogSimplePanel } from './DiceLogSimplePanel';

const HIDDEN_X = -570;
const PANEL_Y = -720;
const SLIDE_MS = 300;
const POLL_TICKS = 4;

/** The log in the stage's lower left corner: a ticker, which unfolds into the tall panel. */
export class DiceLogMainView extends BaseContainer {
  private logButton: SimpleButton;
  private ticker: DiceLogSimplePanel;
  private panel: DiceLogCommonPanel;

  showLogView(page?: number): void {
    this.ticker.removeFromParent();
    this.logButton.removeFromParent();
    // Stops a fold still under way, whose last step would otherwise remove the panel and bring the
    // ticker back.
    stopTweens(this.panel);
    this.add(this.panel, { x: HIDDEN_X, y: PANEL_Y }).setPage(page);
    this.startTween(this.panel).to({ x: 0 }, SLIDE_MS);
  }

  protected override configUI(): void {
    this.logButton = new SimpleButton('diceSkin_json.logBtn_png').set({ x: 0, y: -79 });
    this.onTap(this.logButton, () => this.showLogView());
    this.ticker = new DiceLogSimplePanel().set({ x: 80, y: -76 });
    this.panel = new DiceLogCommonPanel().set({ x: HIDDEN_X, y: PANEL_Y });
  }

  protected override active(): void {
    const manager = DiceManager.getInstance();
    this.listen(manager, DiceManager.OPEN_COMMON_LOG, ({ data }) => this.showLogView(data));
    this.listen(manager, DiceManager.OPEN_SIMPLE_LOG, this.fold);
    this.listen(stage, Stage.RESIZE, this.place);
    this.fold();
    this.place();
    this.startTimer(POLL_TICKS, this.poll);
    this.poll();
  }

  private fold(): void {
    stopTweens(this.panel);
    this.startTween(this.panel)
      .to({ x: HIDDEN_X }, SLIDE_MS)
      .call(() => {
        // The swap waits for the end of the slide, so the panel stays visible while it moves out.
        this.panel.removeFromParent();
        this.addChild(this.ticker);
        this.addChild(this.logButton);
      });
  }

  private place(): void {
    // The origin sits on the stage's lower edge and the children use negative y. At a stage height
    // of 1000 the panel's top, at -720, lies at 280.
    this.move(0, stage.height);
  }

  private poll(): void {
    DiceManager.getInstance().emit(DiceManager.REQ_LOG);
  }
}
