/*
 * Describes the two dungeon hubs and the material dungeons to the application as one feature:
 * controllers, config tables, jump links, texts and ways to open the screens. Managers are fetched
 * inside the callbacks, so listing them here creates none of them. Installing the feature
 * registers how a battle of the material kind finds its scene and its enemy's name.
 */
import { FightKindManager } from '#battle/FightKindManager';
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { DupConst, PrepFightBattleConst } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DupChallengeMainController } from './challenge/DupChallengeMainController';
import { DupChallengeMainManager } from './challenge/DupChallengeMainManager';
import { DupSparesPanel } from './DupSparesPanel';
import { links } from './links';
import { DupMainController } from './main/DupMainController';
import { DupMainManager } from './main/DupMainManager';
import { texts } from './main/mainTexts';
import { DupBaoController } from './material/DupBaoController';
import { DupDanController } from './material/DupDanController';
import { DupExpController } from './material/DupExpController';
import { DupMoneyController } from './material/DupMoneyController';
import { DupWayBackController } from './wayBack/DupWayBackController';

/**
 * These four classes spell their accessor `getInstanc`, while the feature's list is given
 * `getInstance`, so each is wrapped. The function is detached from its class here and must not
 * rely on `this`.
 */
const materialControllers = [DupDanController, DupExpController, DupMoneyController, DupBaoController].map(
  ({ getInstanc }) => ({ getInstance: getInstanc }),
);

function openSweepCount(): void {
  const manager = DupMainManager.getInstance();
  // The highest stage passed is offered for the sweep; 0 goes out when none is passed or the
  // server has sent no record yet.
  const dupId = manager.getDupVoByType(DupConst.TYPE_EXP)?.maxId ?? 0;
  manager.emit(DupMainManager.OPEN_SWEEP_SELECT_PANEL, { dupId, dupType: DupConst.TYPE_EXP });
}

/** Both hubs, the material dungeons and what all kinds share. */
export const hubs: Feature = {
  controllers: [DupMainController, DupChallengeMainController, ...materialControllers, DupWayBackController],
  tables: {
    dup_material: (table) => DupMainManager.getInstance().parseConfigData(table),
    dup_challenge: (table) => DupChallengeMainManager.getInstance().parseConfigData(table),
  },
  links,
  texts,
  screens: {
    dupHub: () => OpenLinkUtil.open(OpenLinkUtil.CODE_DUP_HALL),
    dupHubSteps: () => OpenLinkUtil.open(OpenLinkUtil.CODE_806),
    dupSweepCount: openSweepCount,
    dupChallenge: () => OpenLinkUtil.open(OpenLinkUtil.CODE_DUP_CHALLENGE),
    dupSpares: () => singleton(DupSparesPanel).open(),
  },
  install() {
    FightKindManager.getInstance().register(PrepFightBattleConst.BATTLE_TYPE_DUP, {
      // An unknown stage id yields undefined here and for the name below.
      fieldPicture: (stageId) => DupMainManager.getInstance().getBaseVoById(stageId)?.scene,
      enemyName: (stageId) => DupMainManager.getInstance().getBaseVoById(stageId)?.name,
    });
  },
};
