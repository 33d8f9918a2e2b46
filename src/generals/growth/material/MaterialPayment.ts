import { PropsVo } from '#items/PropsVo';
import { Alert } from '#ui/base/Alert';
import type { AlertRequest } from '#ui/base/AlertRequest';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { checkDebris, heldWithDebris } from '../../data/growth/materialPrice';
import type { MasterVo } from '../../data/MasterVo';
import type { CostRow } from '../CostRow';
import { word } from '../growthTexts';
import type { MaterialSlotBase } from './MaterialSlotBase';
import type { MaterialKind } from './materialKinds';

/** The price of a tab that consumes generals: it shows items and slots, checks them and asks before debris is used. */
export class MaterialPayment {
  private slots: MaterialSlotBase[] = [];

  /** @param shownGeneral nobody while the tab is off the stage */
  constructor(
    private readonly kind: MaterialKind,
    private readonly costRow: CostRow,
    private readonly takeSlot: () => MaterialSlotBase,
    private readonly shownGeneral: () => MasterVo | undefined,
  ) {}

  show(general: MasterVo): void {
    const row = this.kind.nextRow(general);
    this.slots = (row?.masterMaterialList ?? []).map((_, index) => this.takeSlot().setData(general.id, index));
    this.costRow.show(row?.propsMaterialList ?? [], heldWithDebris, this.slots);
  }

  /** The ids of the generals to consume, slot by slot. */
  consumeList({ id }: MasterVo): number[] {
    const selection = this.kind.selectionOf(id);
    return this.slots.flatMap((_, index) => selection.get(index) ?? []);
  }

  /** Goes on if the price can be paid and the player agrees to the debris that it takes. */
  confirm(general: MasterVo, goOn: (general: MasterVo) => void, onRefused?: () => void): void {
    const row = this.kind.nextRow(general);
    if (!row) return;
    const verdict = this.slots.every((slot) => slot.isSatisfy) ? checkDebris(row.propsMaterialList) : 'short';
    if (verdict === 'enough') goOn(general);
    else if (verdict === 'short') {
      Message.show(word('lacksMaterial'));
      onRefused?.();
    } else {
      const { name, color } = new PropsVo(verdict.tid);
      const text = word('askDebris', HtmlUtil.quality(`${name}x${verdict.count}`, color));
      this.ask(general, { text, noLabel: word('cancel'), onNo: onRefused }, goOn);
    }
  }

  /** A yes counts only while the tab still shows that general before the same step. */
  ask(general: MasterVo, question: AlertRequest, goOn: (general: MasterVo) => void): void {
    const row = this.kind.nextRow(general);
    const onOk = () => {
      const shown = this.shownGeneral();
      if (shown?.id === general.id && this.kind.nextRow(shown) === row) goOn(shown);
    };
    Alert.ask({ ...question, onOk });
  }
}
