import { Controller } from '#core/app/Controller';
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
    else this.ask(thing, cost, () => this.sendIfUnchanged(thing, cost));
  }

  /** The place for a question before `send`. */
  protected ask(_thing: Thing, _cost: SacrificeCostVo<Need>, send: () => void): void {
    send();
  }

  /** The choice is cleared afterwards. */
  protected abstract sendRequest(thing: Thing, ids: number[]): void;

  private isPaidFor(cost: SacrificeCostVo<Need>): boolean {
    const { manager } = this;
    return manager.hasItemsFor(cost) && cost.consumeList.every((it) => manager.getSelectCount(it.index) >= it.count);
  }

  /** Selection and choice may have gone while the question stood. */
  private sendIfUnchanged(asked: Thing, cost: SacrificeCostVo<Need>): void {
    const { manager } = this;
    const thing = manager.subject;
    if (thing?.id !== asked.id || manager.getNextCost(thing) !== cost || !this.isPaidFor(cost)) return;
    this.sendRequest(thing, manager.getSelectIds());
    manager.clearSelectList();
  }
}
