import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { Emitter, eventType } from '#engine';
import type { M_KAIFU_DUP_GENERAL_EXCHANGE } from '#protocol';
import { DupGeneralActExchangeConfigVo, ExchangeState } from './DupGeneralActExchangeConfigVo';

const readRows = raw.byId(raw.record({ limit: raw.number, need_item: raw.list(raw.number), awards: readAwards }));

/** What can be exchanged now comes first, what is used up last. */
const STATE_ORDER: readonly ExchangeState[] = [
  ExchangeState.POSSIBLE,
  ExchangeState.LACKS_ITEMS,
  ExchangeState.USED_UP,
];

/** The exchanges of a general dungeon's activity, and how often each has been made. */
export class DupGeneralActExchangeBaseManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The server has made an exchange. */
  static readonly UPDATE_REC_RESULT = eventType('UPDATE_REC_RESULT');
  /** The page asks for `times` exchanges of an entry. */
  static readonly REQ_EXCHANGE = eventType<{ id: number; times: number }>('REQ_AWARD');

  declare readonly copy: object;
  private exchanges: readonly DupGeneralActExchangeConfigVo[] = [];
  /** By entry, also by those that the table lacks. */
  private readonly made = new Map<number, number>();

  /** The item whose stock the page shows; 0 for none. */
  get consumeTid(): number {
    return this.exchanges.at(-1)?.consumeList.at(0)?.tid ?? 0;
  }

  /** Whether an exchange is possible. */
  get isFlag(): boolean {
    return this.exchanges.some(({ state }) => state === ExchangeState.POSSIBLE);
  }

  /** As they are shown, by the bag and the counts of this moment. */
  get exchangeList(): readonly DupGeneralActExchangeConfigVo[] {
    const place = ({ state }: DupGeneralActExchangeConfigVo) => STATE_ORDER.indexOf(state);
    return this.exchanges.toSorted((a, b) => place(a) - place(b) || a.id - b.id);
  }

  parseConfigData(table: unknown): void {
    this.exchanges = [...readRows(table)].map(
      ([id, { limit, need_item, awards }]) =>
        new DupGeneralActExchangeConfigVo(id, limit, need_item, awards, (it) => this.getExchangeCount(it)),
    );
  }

  /** An entry that the message leaves out keeps its count. */
  parsePanelInfoMsg({ exchangeList }: M_KAIFU_DUP_GENERAL_EXCHANGE): void {
    for (const { id, times } of exchangeList) this.made.set(id.value, times.value);
    this.emit(DupGeneralActExchangeBaseManager.UPDATE_DATA);
  }

  getExchangeVoById(id: number): DupGeneralActExchangeConfigVo | undefined {
    return this.exchanges.find((exchange) => exchange.id === id);
  }

  getExchangeCount(id: number): number {
    return this.made.get(id) ?? 0;
  }
}
