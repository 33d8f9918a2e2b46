/*
 * Registers the auto war's controller, texts and screens with the app. The main screen is opened
 * through the bus, so the controller asks the server for awards first; the other three are built
 * directly, and the army and award views get sample content, so they open without a running war.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '#generals/data/MasterManager';
import { MoneyType, PropAwardSocketVo } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { AutoWarAwardPanel } from './AutoWarAwardPanel';
import { AutoWarController } from './AutoWarController';
import { AutoWarFormationInfoView } from './AutoWarFormationInfoView';
import { AutoWarGuildPanel } from './AutoWarGuildPanel';
import { texts } from './autoWarTexts';

/** The auto war: the server attacks for the player. */
export const autoWar: Feature = {
  controllers: [AutoWarController],
  texts,
  screens: {
    autoWar: () => GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_AUTO_WAR, undefined),
    autoWarGuilds: () => new AutoWarGuildPanel().open(),
    autoWarArmy() {
      const view = new AutoWarFormationInfoView();
      const generals = MasterManager.getInstance().getMasterList();
      // The 0 stands for no adviser; the army is made of the first five generals, or fewer if the
      // player has fewer.
      view.setData(
        0,
        generals.slice(0, 5).map(({ id }) => id),
      );
      view.open();
    },
    autoWarAward() {
      const silver = PropAwardSocketVo.of({ tid: MoneyUtil.getMoneyTidByType(MoneyType.SILVER_COIN), count: 5000 });
      // The callback does nothing, so no setup panel follows this sample award.
      new AutoWarAwardPanel().show([silver], () => {}, null);
    },
  },
};
