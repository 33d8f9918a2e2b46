import { CityMapManager } from '#city/cityMap/CityMapManager';
import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst } from '#protocol';
import type { IFightResult } from './shared/IFightResult';

const FIRST_FIELD_PICTURE = 1;

/** What a kind of battle brings of its own. For what it leaves out, the battle's plain view or first picture serves. */
export interface FightKind {
  winView?(): IFightResult;
  defeatView?(): IFightResult;
  /** The number of the field's picture at this city or stage. */
  fieldPicture?(cityId: number): number | undefined;
  /** What the other side at this city, stage or rank is called. Plain text, and may hold a player's name. */
  enemyName?(id: number): string | undefined;
}

const cityOf = (cityId: number) => CityMapManager.getInstance().getCityMapBaseVoById(cityId);

const CAMPAIGN: FightKind = {
  fieldPicture: (cityId) => cityOf(cityId)?.battleScene,
  enemyName: (cityId) => cityOf(cityId)?.name,
};

/** The kinds of battle, as the features' `install` enters them: so the battle imports no view of theirs. */
export class FightKindManager {
  private readonly kinds = new Map<number, FightKind>([[PrepFightBattleConst.BATTLE_TYPE_NOMAL, CAMPAIGN]]);

  static getInstance(): FightKindManager {
    return singleton(FightKindManager);
  }

  register(cityType: number, kind: FightKind): void {
    this.kinds.set(cityType, kind);
  }

  getKind(cityType: number): FightKind {
    return this.kinds.get(cityType) ?? {};
  }

  getFieldPicture(cityType: number, cityId: number): number {
    return this.getKind(cityType).fieldPicture?.(cityId) || FIRST_FIELD_PICTURE;
  }
}
