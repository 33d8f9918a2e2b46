// The crusade's guide from its map on: a city, then that city's button. It comes by twice, with a step-up between.
import { type Box, Rect } from '#engine';
import { DUP_CRUSADE_OPEN } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { languageTexts } from '#ui/util/languageTexts';
import { dupGuides } from '../guides/dupGuides';

const word = languageTexts({ attackCity: 100600 });

const { index_3: FIRST_CITY, index_13: SECOND_CITY } = DUP_CRUSADE_OPEN;
const [FIRST_BUTTON, SECOND_BUTTON] = [FIRST_CITY + 1, SECOND_CITY + 1];
const LAST_TAP = SECOND_BUTTON + 1;

export const crusadeGuide = {
  mapShown(markers: readonly Box[]): void {
    const guide = dupGuides.crusade;
    if (!guide.runs(FIRST_CITY, SECOND_CITY)) return;
    const marker = markers.at(guide.runs(FIRST_CITY) ? 0 : 1);
    if (!marker) return;
    guide.pointAt(marker, { area: new Rect(0, 0, 130, 116), arrowDir: ArrowDir.RIGHT_UP, showMsg: word('attackCity') });
  },

  cityShown(button: Box): void {
    if (dupGuides.crusade.runs(FIRST_BUTTON, SECOND_BUTTON)) dupGuides.crusade.pointAt(button);
  },

  /** The end of the first battle leads on; after a sweep nothing would. */
  buttonTapped(isSweep: boolean): void {
    const guide = dupGuides.crusade;
    guide.closeMask();
    if (isSweep || guide.runs(LAST_TAP)) guide.end();
  },

  refuse: (text: string) => dupGuides.crusade.refuse(text),
};
