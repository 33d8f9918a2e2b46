/*
 * Gathers what this folder contributes to the app as a feature. The widget gallery is a screen in
 * development builds only.
 */
import type { Feature } from '#core/app/Feature';
import { EffectManager } from './effect/EffectManager';
import { WidgetGallery } from './gallery/WidgetGallery';
import { texts } from './menu/menuTexts';
import { ZorPopMenuController } from './menu/ZorPopMenuController';

export const ui: Feature = {
  controllers: [ZorPopMenuController],
  screens: import.meta.env.DEV ? { widgets: () => WidgetGallery.getInstance().showPanel() } : {},
  texts,
  tables: {
    // The manager is first asked for when the table arrives, not when this module loads.
    effect: (table) => EffectManager.getInstance().parseConfigData(table),
  },
};
