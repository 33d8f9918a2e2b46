/*
 * Connects the alchemy panels, the manager and the server. Events open the panels or ask for a
 * make, which is checked against the manager's counts before it is sent; the server's answer opens
 * the success panel or shows a refusal. The same counts are renewed at game start and through
 * `hearBag`, which also sets the hub's flag.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { hearBag } from '#items/shared/hearBag';
import { C_ALCHEMY, M_ALCHEMY } from '#protocol';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { RebirthMainConst } from '../hub/RebirthMainConst';
import { RebirthMainManager } from '../hub/RebirthMainManager';
import { AlchemyManager } from './AlchemyManager';
import { AlchemyPanel } from './AlchemyPanel';
import { AlchemySelectPanel } from './AlchemySelectPanel';
import { AlchemySuccPanel } from './AlchemySuccPanel';
import { word } from './alchemyTexts';

/** Any other result is the language id of a refusal. */
const MADE = 0;

/** Opens alchemy, sends a make that the bag allows, and keeps the hub's alchemy flag. */
export class AlchemyController extends Controller {
  private readonly manager = AlchemyManager.getInstance();

  static getInstance(): AlchemyController {
    return singleton(AlchemyController);
  }

  override gameStartCallBack(): void {
    this.checkFlag();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_ALCHEMY_PANEL, () => singleton(AlchemyPanel).open());
    this.on(EventName.OPEN_ALCHEMY_SELECT_PANEL, () => singleton(AlchemySelectPanel).open());
    this.on(EventName.ALCHEMY, ({ data }) => this.make(data.tid, data.count));
    hearBag(this.checkFlag, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_ALCHEMY, ({ result, tid, count }) => {
      if (result === MADE) AlchemySuccPanel.showByPropsList([new PropsVo(tid, count)]);
      else Message.show(LanguageUtil.getLanguage(result));
    });
  }

  private make(tid: number, count: number): void {
    // Zero, negative, fractional and NaN counts are dropped without a message.
    if (!Number.isInteger(count) || count < 1) return;
    // Compares with the counts of the last `checkFlag`. With 7 of a material that takes 3, the
    // maximum is 2, so a request for 3 is refused here. A product without a recipe has maximum 0.
    if (this.manager.makeMaxCount(tid) < count) Message.show(word('tooFewMaterials'));
    else this.socket.send(C_ALCHEMY.of({ tid, count }));
  }

  /**
   * Does two jobs: `initMakeMaxCount` refreshes the counts that `make` and the panel read, and its
   * answer becomes the flag, 1 or 0.
   */
  private checkFlag(): void {
    RebirthMainManager.getInstance().setFlagValue(RebirthMainConst.ALCHEMY, Number(this.manager.initMakeMaxCount()));
  }
}
