import { CityMapManager } from '#city/cityMap/CityMapManager';
import { DupCruSadeManager } from '#dungeons/crusade/DupCruSadeManager';
import { DupCutAreaManager } from '#dungeons/cutArea/DupCutAreaManager';
import { DupExpeditionManager } from '#dungeons/expedition/DupExpeditionManager';
import { DupGeneralManager } from '#dungeons/general/DupGeneralManager';
import { DupHeroManager } from '#dungeons/hero/DupHeroManager';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { DupStepManager } from '#dungeons/step/DupStepManager';
import { SuddenManager } from '#dungeons/sudden/SuddenManager';
import { DupTrialManager } from '#dungeons/trial/DupTrialManager';
import { MasterManager } from '#generals/data/MasterManager';
import { ArenaManager } from '#pvp/arena/ArenaManager';
import { WorldBossManager } from '#pvp/worldBoss/WorldBossManager';
import { DefenseManager } from '#war/defense/DefenseManager';
import { PrepFightBattleConst as Kind } from '../PrepFightBattleConst';
import { roundWord } from './roundTexts';

const titled = (title: Parameters<typeof roundWord>[0], name: string | undefined) => name && roundWord(title, name);

const NAMES: Record<number, ((id: number) => string | undefined) | undefined> = {
  [Kind.BATTLE_TYPE_NOMAL]: (id) => CityMapManager.getInstance().getCityMapBaseVoById(id)?.name,
  [Kind.BATTLE_TYPE_ARENA]: (id) => ArenaManager.getInstance().enemyList.find(({ rank }) => rank === id)?.playerName,
  [Kind.BATTLE_TYPE_DUP]: (id) => DupMainManager.getInstance().getBaseVoById(id)?.name,
  [Kind.BATTLE_TYPE_DUP_EXPEDITION]: (id) =>
    titled('expedition', DupExpeditionManager.getInstance().getBaseVoById(id)?.pageName),
  [Kind.BATTLE_TYPE_HERO]: (id) => titled('heroDungeon', DupHeroManager.getInstance().getDupHeroBaseVo(id)?.name),
  [Kind.BATTLE_TYPE_GENERAL]: (id) => {
    const stage = DupGeneralManager.getInstance().getBaseVoById(id);
    return titled('generalDungeon', stage && MasterManager.getInstance().getMasterConfigVo(stage.generalTid)?.name);
  },
  [Kind.BATTLE_TYPE_DUP_STEP]: (id) => DupStepManager.getInstance().getBaseVoById(id)?.name,
  [Kind.BATTLE_TYPE_WORLD_BOSS]: (id) => WorldBossManager.getInstance().getBossConfigVo(id)?.name,
  [Kind.BATTLE_TYPE_DUP_CRUSADE]: (id) =>
    titled('crusade', DupCruSadeManager.getInstance().getBaseVoById(id)?.pageName),
  [Kind.BATTLE_TYPE_SUDDEN]: (id) => titled('emergency', SuddenManager.getInstance().getSuddenDupBaseVoById(id)?.name),
  [Kind.BATTLE_TYPE_DUP_CUTAREA]: (id) => titled('cutArea', DupCutAreaManager.getInstance().getStageName(id)),
  [Kind.BATTLE_TYPE_DEFENSE]: (id) => {
    const city = DefenseManager.getInstance().getCityVo(id);
    return city && `${city.cityName} ${city.playerName}`;
  },
  [Kind.BATTLE_TYPE_DUP_TRIAL]: (id) => titled('trial', DupTrialManager.getInstance().getBaseVoById(id)?.name),
};

/** What the round panel calls the other side. It is plain text, and may hold a player's name. */
export const enemyName = (battleType: number, targetId: number): string =>
  NAMES[battleType]?.(targetId) || roundWord('enemy');
