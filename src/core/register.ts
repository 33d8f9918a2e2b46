/*
 * Declares what the core contributes to the game, as one plain object. The controllers are handed
 * over as classes, while the screens and the table parsers are functions to be called later by
 * their key. Nothing is opened or parsed when this module loads; whoever reads the object decides
 * when that happens.
 */
import { LanguageUtil } from '#ui/util/LanguageUtil';
import type { Feature } from './app/Feature';
import { GameUpdateController } from './app/GameUpdateController';
import { GameConfigController } from './config/GameConfigController';
import { DebugController } from './gm/DebugController';
import { GmController } from './gm/GmController';
import { SoundController } from './lib/SoundController';
import { SoundManager } from './lib/SoundManager';
import { LoginContoller } from './login/LoginContoller';
import { loginTexts } from './login/loginTexts';
import { ConnectionController } from './net/ConnectionController';
import { ServerClockController } from './net/ServerClockController';
import { AwardPackageManager } from './role/AwardPackageManager';
import { RoleController } from './role/RoleController';
import { SysParamManager } from './role/SysParamManager';
import { SystemController } from './role/SystemController';

export const core: Feature = {
  controllers: [
    ConnectionController,
    ServerClockController,
    GameConfigController,
    RoleController,
    LoginContoller,
    GameUpdateController,
    SystemController,
    SoundController,
    GmController,
    DebugController,
  ],
  texts: loginTexts,
  screens: {
    gm: () => GmController.getInstance().showView(),
    debugLog: () => DebugController.getInstance().open(),
  },
  tables: {
    language: LanguageUtil.putLanguage,
    // The arrow looks up the manager when the table is delivered, so loading this module does not
    // create it. The same goes for the two below and for the screens above.
    sys_param: (table) => SysParamManager.getInstance().parseConfigData(table),
    award_package: (table) => AwardPackageManager.getInstance().parseConfigData(table),
    sound: (table) => SoundManager.getInstance().parseConfigData(table),
  },
};
