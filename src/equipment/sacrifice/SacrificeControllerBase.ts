import { Controller } from '#core/app/Controller';
import { Alert } from '#ui/base/Alert';
import type { AlertRequest } from '#ui/base/AlertRequest';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import type { Requirement, SacrificeCostVo } from './SacrificeCostVo';
import type { SacrificeManagerBase } from './SacrificeManagerBase';

const word = languageTexts({ tooFew: 31, atTop: 1397 });

/** Opens the material panel of one kind of sacrifice, and checks its request. A subclass listens for both. */
export abstract class SacrificeControllerBase<
  Thing extends { id: number },
  Need extends Requirement,
> extends Controller {
  protected abstract readonly manager: SacrificeManagerBase<Thing, Need>;

  protected abstract get materialPanel(): { setData(): void; open(): void };

  protected onOpenMaterialHandler({ data }: { data: Need }): void {
    this.manager.cusConsumeVo = data;
    this.materialPanel.setData();
    this.materialPanel.open();
  }

  protected onReqGrowHandler(): void {
    const { manager } = this;
    const thing = manager.subject;
    if (!thing) return;
    const cost = manager.getNextCost(thing);
    if (!cost) Message.show(word('atTop'));
    else if (!this.isPaidFor(cost)) Message.show(word('tooFew'));
    else this.confirm(thing, cost);
  }

  /** What to ask before sending, but for `onOk`; nothing sends at once. */
  protected getQuestion(_thing: Thing, _cost: SacrificeCostVo<Need>): AlertRequest | undefined {
    return undefined;
  }

  /** The choice is cleared afterwards. */
  protected abstract sendRequest(thing: Thing, ids: number[]): void;

  private isPaidFor(cost: SacrificeCostVo<Need>): boolean {
    const { manager } = this;
    return manager.hasItemsFor(cost) && cost.consumeList.every((it) => manager.getSelectCount(it.index) >= it.count);
  }

  private confirm(asked: Thing, cost: SacrificeCostVo<Need>): void {
    const { manager } = this;
    const onOk = () => {
      // Selection and choice may have gone while the question stood.
      const thing = manager.subject;
      if (thing?.id !== asked.id || manager.getNextCost(thing) !== cost || !this.isPaidFor(cost)) return;
      this.sendRequest(thing, manager.getSelectIds());
      manager.clearSelectList();
    };
    const question = this.getQuestion(asked, cost);
    if (question) Alert.ask({ ...question, onOk });
    else onOk();
  }
}
