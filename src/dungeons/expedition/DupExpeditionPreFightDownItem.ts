import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import type { MasterVo } from '#generals/data/MasterVo';

/** A slot of the expedition's army. */
export class DupExpeditionPreFightDownItem extends PrepFightShowItem {
  setData(general: MasterVo | undefined): void {
    this.data = general?.id ?? 0;
  }
}
