import { Controller } from '#core/app/Controller';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import type { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import type { CopyAdvanceManagerBase } from './CopyAdvanceManagerBase';

const word = languageTexts({ noCopies: 278 });

/** The refusals, the two warnings about a grown copy, and the label of their No button. */
export type CopyAdvanceText = 'noItem' | 'topStep' | 'noneChosen' | 'tooFew' | 'advanced' | 'strengthened' | 'cancel';

/** The checks and the question before an item advances by copies, and the opening of their chooser. */
export abstract class CopyAdvanceControllerBase extends Controller {
  protected abstract readonly manager: CopyAdvanceManagerBase;
  protected abstract readonly word: (name: CopyAdvanceText) => string;

  protected abstract get chooser(): PopPanel;

  protected abstract send(item: PropsVo, materialIdList: number[]): void;

  protected requestAdvance(): void {
    const { manager } = this;
    const item = manager.selection.selecteEquip;
    const refusal = this.refusalFor(item);
    if (refusal) Message.show(this.word(refusal));
    if (refusal || !item) return;

    const chosen = manager.getSelectList();
    const onOk = () => {
      const now = manager.selection.selecteEquip;
      // The page starts a new list when it leaves the stage or gets another item.
      if (now?.id === item.id && manager.getSelectList() === chosen) this.send(now, [...chosen]);
    };
    const warning = warningAbout(chosen);
    if (warning) Alert.ask({ text: this.word(warning), onOk, noLabel: this.word('cancel') });
    else onOk();
  }

  protected openChooser(): void {
    if (!this.manager.nextStep) return;
    if (this.manager.candidates.length === 0) Message.show(word('noCopies'));
    else this.chooser.open();
  }

  private refusalFor(item: PropsVo | undefined): CopyAdvanceText | undefined {
    const { nextStep } = this.manager;
    const { length } = this.manager.getSelectList();
    if (!item) return 'noItem';
    if (!nextStep) return 'topStep';
    if (length === 0) return 'noneChosen';
    return length < nextStep.count ? 'tooFew' : undefined;
  }
}

/** The first grown copy decides. */
function warningAbout(ids: readonly number[]): CopyAdvanceText | undefined {
  const copies = ids.flatMap((id) => BagManager.getInstance().getPropsById(id) ?? []);
  const grown = copies.find(({ step, strengthenLv }) => step > 0 || strengthenLv > 0);
  return grown && (grown.step > 0 ? 'advanced' : 'strengthened');
}
