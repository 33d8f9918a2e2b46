import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { FunctionId } from '#protocol';

/** The icon or building that a function owns; 0 where it has none. */
export interface FunctionConstData {
  downId: number;
  upResId: number;
  upSortId: number;
  buildId: number;
}

type FunctionName = keyof typeof FunctionId;

/** `FUNOPEN_X` owns `ICON_X` or `SORT_ID_X`, where there is one. These own an icon of another name. */
const OTHER_ICONS: Partial<Record<FunctionName, keyof typeof ActivityIconConst>> = {
  FUNOPEN_MASTER_EXCHANGE: 'SORT_ID_EXCHANGE',
  FUNOPEN_VIP: 'SORT_ID_MONTH_CARD',
  FUNOPEN_WELFARE: 'SORT_ID_FUND_WELFARE',
};

const BUILDINGS: Partial<Record<FunctionName, MainCityBuildId>> = {
  FUNOPEN_ARENA: MainCityBuildId.Arena,
  FUNOPEN_CITY_TAX: MainCityBuildId.Food,
  FUNOPEN_DUP_CHALLENGE: MainCityBuildId.ChallengeDup,
  FUNOPEN_DUP_EXP: MainCityBuildId.Dub,
  FUNOPEN_GO_CITY: MainCityBuildId.CountryWar,
  FUNOPEN_GUILD: MainCityBuildId.Guild,
  FUNOPEN_PALACE: MainCityBuildId.MainCity,
  FUNOPEN_PUB: MainCityBuildId.Pub,
};

const OWNED = listOwnedIcons();

function listOwnedIcons(): ReadonlyMap<number, FunctionConstData> {
  const iconIds = new Map<string, number>(Object.entries(ActivityIconConst));
  const owned = new Map<number, FunctionConstData>();
  for (const name of Object.keys(FunctionId) as FunctionName[]) {
    const stem = (OTHER_ICONS[name] ?? name).replace(/^(FUNOPEN|ICON|SORT_ID)_/, '');
    const downId = iconIds.get(`ICON_${stem}`) ?? 0;
    const upSortId = iconIds.get(`SORT_ID_${stem}`) ?? 0;
    // The numbered copies of an activity share the picture of the first.
    const upResId = iconIds.get(`SORT_ID_${stem.replace(/_\d+$/, '')}`) ?? 0;
    const buildId = BUILDINGS[name] ?? 0;
    if (downId || upSortId || buildId) owned.set(FunctionId[name], { downId, upResId, upSortId, buildId });
  }
  return owned;
}

/** The ids of the functions that open as the player advances, and the icons that they own. */
export const FunctionOpenConst = {
  ...FunctionId,

  getFunctionConstData(funId: number): FunctionConstData | null {
    return OWNED.get(funId) ?? null;
  },

  /** The function that owns an icon of the main screen; 0 when none does. */
  getFucIdByIconId(iconId: number): number {
    for (const [funId, { downId, upSortId }] of OWNED) {
      if (iconId !== 0 && (downId === iconId || upSortId === iconId)) return funId;
    }
    return 0;
  },
} as const;
