/*
 * Keeps the look of the general defeat panel but replaces its way of closing: the inherited close
 * click is emptied, and a button closes the panel and asks for the city map.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FightEndFailPanel } from '../../shared/FightEndFailPanel';
import { word } from '../screenTexts';

/** The defeat in the experience dungeon's tutorial: its one way out leads back to the campaign. */
export class FightEndFailExpPanel extends FightEndFailPanel {
  constructor() {
    super();
    this.gImgCloseTxt.visible = false;
  }

  override onClickCloseHandler(): void {}

  protected override configUI(): void {
    super.configUI();
    const hint = this.gContentGp.add(new Label(), { x: 240, y: 400, width: 800, size: 26, textAlign: 'center' });
    hint.set({ lineSpacing: 10, wordWrap: true, htmlText: word('expDungeonHint') });
    const button = new SimpleButton('btnSkin_json.btn_2_png', word('toCampaign'));
    this.gContentGp.add(button, { x: 560, y: 510, width: 160, height: 64 });
    this.onTap(button, this.goToCampaign);
  }

  /**
   * Empty, so the base class's own `checkIcon` work does not happen here.
   */
  protected override checkIcon(): void {}

  private goToCampaign(): void {
    if (!this.gCanClose) return;
    this.close();
    // The map is asked for last: if it opened a panel before `closeAll`, that panel would be
    // closed too.
    PopPanelManager.getInstance().closeAll();
    GameDispatcher.getInstance().emit(EventName.OPEN_CITY_MAP, { isOpenInfo: true });
  }
}
