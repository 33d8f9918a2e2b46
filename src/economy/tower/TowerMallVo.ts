import { DupCruSadeManager } from '#dungeons/crusade/DupCruSadeManager';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DupConst, type StepShopItemSocketVo } from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { ShopBaseVo } from '../ShopBaseVo';

const word = languageTexts({ needsChapter: 101573 });

/** One goods of the tower mall, which the player may have to earn in the crusade. */
export class TowerMallVo extends ShopBaseVo {
  /** Its `TowerMallConst` sub-tab. */
  subtype = 0;
  /** The crusade chapter needed; 0 for none. */
  towerLvLimit = 0;
  override maxBuy = 1;

  static get crusadeName(): string {
    return FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_DUP_CRUSADE)?.name ?? '';
  }

  parseMsgData(record: StepShopItemSocketVo): this {
    this.id = record.id.value;
    this.subtype = record.shopType.value;
    this.towerLvLimit = record.stepTowerLvl.value;
    this.itemTid = record.itemTid;
    this.itemCount = record.num.value;
    this.payType = record.payType.value;
    this.opPrice = record.price;
    this.maxBuy = record.dayCount.value;
    this.hasBuy = record.todayBuy.value;
    this.sort = record.sort.value;
    return this;
  }

  override isOpen(showMsg = false): boolean {
    if (this.towerLvLimit <= chapterReached()) return true;
    const name = this.item?.colorName ?? '';
    if (showMsg) Message.show(word('needsChapter', name, TowerMallVo.crusadeName, this.towerLvLimit));
    return false;
  }
}

function chapterReached(): number {
  const crusade = DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_CRUSADE);
  const stage = crusade && DupCruSadeManager.getInstance().getBaseVoById(crusade.maxId);
  if (stage) return stage.chapter;
  return FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DUP_CRUSADE) ? 1 : 0;
}
