import { ActivityIconConst } from '#city/ActivityIconConst';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { type PubLogSocketVo, UseEffectType } from '#protocol';
import { GENERAL_PUBS, type PubFamily } from '../PubFamily';
import { PubLogVo } from './PubLogVo';
import { PubManagerBase } from './PubManagerBase';

/** The generals' pubs. */
export class PubManager extends PubManagerBase {
  protected readonly poolColumn = 'pub_list';

  static getInstance(): PubManager {
    return singleton(PubManager);
  }

  protected get family(): PubFamily {
    return GENERAL_PUBS;
  }

  /** The generals behind the pool's cards, the best quality first. */
  getPubShowList(pubId: number): number[] {
    const pool = [...(this.getPubConfigById(pubId)?.propsVoDic.values() ?? [])].flat();
    return pool.flatMap((item) => (item.effectType === UseEffectType.ADD_GENERAL ? item.effectList.slice(0, 1) : []));
  }

  /** Also shows or hides the dot on the main screen, at every call. */
  override checkBubble(): boolean {
    const hasDot = super.checkBubble();
    setIconDot({ downId: ActivityIconConst.ICON_PUB }, hasDot);
    return hasDot;
  }

  protected toLogVo(record: PubLogSocketVo): PubLogVo {
    return new PubLogVo(record);
  }
}
