/*
 * Describes the guide feature to the app as one object: its controllers, a parser for each of its
 * config tables, its texts and its screens. Each table goes to the manager that answers questions
 * about it later.
 */
import type { Feature } from '#core/app/Feature';
import { ConquerTargetController } from './conquest/ConquerTargetController';
import { FunctionOpenManager } from './FunctionOpenManager';
import { FunctionOpenController } from './functionOpen/FunctionOpenController';
import { GuideController } from './GuideController';
import { GuideManager } from './GuideManager';
import { GuideFunPreController } from './preview/GuideFunPreController';
import { GuideFunPreManager } from './preview/GuideFunPreManager';
import { StoryController } from './story/StoryController';
import { storyScreens } from './story/storyScreens';
import { guideScreens } from './tutorial/guideScreens';
import { SpecialGuideController } from './tutorial/SpecialGuideController';
import { tutorialTexts } from './tutorial/tutorialTexts';

export const guide: Feature = {
  controllers: [
    GuideController,
    SpecialGuideController,
    FunctionOpenController,
    StoryController,
    GuideFunPreController,
    ConquerTargetController,
  ],
  tables: {
    // The manager is fetched when the table arrives and not when this module loads, so importing
    // the feature creates none of them here.
    function_open: (table) => FunctionOpenManager.getInstance().parseConfigData(table),
    ui_code: (table) => FunctionOpenManager.getInstance().parseUICodeConfigData(table),
    guide: (table) => GuideManager.getInstance().parseConfigData(table),
    // Replaces the preview rows but does not choose again: `preId` changes with the next check.
    function_pre: (table) => GuideFunPreManager.getInstance().parseConfigData(table),
  },
  texts: { ...tutorialTexts },
  screens: { ...guideScreens, ...storyScreens },
};
