import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { closeSubPanels } from '#modes/shared/closeSubPanels';
import { OutingState } from '#protocol';
import { Message } from '#ui/base/Message';
import type { PopPanel } from '#ui/base/PopPanel';
import { GoCityMainManager } from '../GoCityMainManager';
import type { OutingGuide } from './OutingGuide';
import { OutingManagerBase } from './OutingManagerBase';
import { ownWord } from './outingTexts';

const SUCCESS = 1;

/** The base of an outing's controller: it keeps the entry in the menu, and runs the guide. */
export abstract class OutingControllerBase<Manager extends OutingManagerBase> extends Controller {
  protected constructor(
    protected readonly manager: Manager,
    private readonly entryType: number,
    private readonly functionId: number,
    private readonly guide: OutingGuide,
  ) {
    super();
  }

  protected override listNotification(): void {
    const { manager } = this;
    this.dispatcher.once(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.updateEntry, this);
    this.on(GameManager.CROSS_NEXT_DAY, () => manager.askAgain());
    manager.addEventListener(OutingManagerBase.CHANGE_STATE, this.updateEntry, this);
    this.guide.listen();
  }

  protected openScreen(screen: PopPanel): void {
    if (!FunctionOpenManager.getInstance().isOpen(this.functionId, true)) return;
    closeSubPanels();
    screen.open();
  }

  /**
   * False, with a message, for what the server has refused; a guide cannot go on then. `state` is the one in which the
   * request makes sense: in another, the refusal is that of a double tap, whose first request was granted.
   */
  protected checkResult({ result }: { result: { value: number } }, state: number = OutingState.NONE): boolean {
    if (result.value === SUCCESS) return true;
    if (this.manager.state !== state) return false;
    Message.show(ownWord('refused'));
    this.guide.end();
    return false;
  }

  private updateEntry(): void {
    const menu = GoCityMainManager.getInstance();
    const { state } = this.manager;
    menu.setGoCityVo(this.entryType, state);
    menu.setFlagValue(this.entryType, Number(state === OutingState.FINISHED));
  }
}
