import type { Feature } from '#core/app/Feature';
import { EffectManager } from './effect/EffectManager';
import { WidgetGallery } from './gallery/WidgetGallery';
import { ZorPopMenuController } from './menu/ZorPopMenuController';

export const ui: Feature = {
  controllers: [ZorPopMenuController],
  screens: import.meta.env.DEV ? { widgets: () => WidgetGallery.getInstance().showPanel() } : {},
  tables: {
    effect: (table) => EffectManager.getInstance().parseConfigData(table),
  },
};
