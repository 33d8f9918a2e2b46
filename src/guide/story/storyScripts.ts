/*
 * Holds the stories as data: each number leads to steps that name language ids, sides and
 * portraits, which are looked up only when the step is played. Small helpers build the common case
 * of usual speakers with consecutive ids. A few stories carry a hook that raises an event or
 * starts a battle around their close. The numbers matter beyond this table, since a story up to 45
 * sends its own with `CLOSE_STORY`.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst } from '../GuideConst';
import { GuideManager } from '../GuideManager';
import type { Side, Speaker, StoryScript, StoryStep } from './StoryScript';

const portrait = (number: number) => `guideSkin2_json.guide_${number}_png`;

/**
 * Speakers who replace the usual one of a side. A position that is left out comes from the side of
 * the line, so this one, on side 0, stands at 1, 250.
 */
const CHAMPION: Speaker = { nameId: 101331, portrait: portrait(11), x: 1 };
const KING: Speaker = { nameId: 101355, portrait: portrait(21), y: 240 };
const COUNSELLOR: Speaker = { nameId: 101356, portrait: portrait(22), x: -20, y: 240 };
const CHALLENGER: Speaker = { nameId: 101357, portrait: portrait(24), x: -30 };
const DEFENDER: Speaker = { nameId: 101360, portrait: portrait(20), x: 800, y: 230 };
/**
 * Speaks on side 1, whose y of 230 applies here.
 */
const WARLORD: Speaker = { nameId: 101366, portrait: portrait(23), x: 900 };

const line = (textId: number, side: Side, speaker?: Speaker): StoryStep => ({ kind: 'line', textId, side, speaker });

/** Lines with consecutive language ids, one for each side given. */
const lines = (firstTextId: number, ...sides: Side[]) => sides.map((side, index) => line(firstTextId + index, side));

/**
 * A story told by the two usual speakers alone. `talk(101334, 0, 1, 0)` gives the texts 101334,
 * 101335 and 101336, spoken left, right, left. A gap in the ids therefore needs separate `line`
 * steps.
 */
const talk = (firstTextId: number, ...sides: Side[]): StoryScript => ({ steps: lines(firstTextId, ...sides) });

/**
 * Asks when the story closes, not when the table is built, because story 44 can also be played
 * after guide 0 is finished. It then does nothing.
 */
function startFirstBattle(): void {
  const guides = GuideManager.getInstance();
  if (guides.checkNeedGuide(GuideConst.GUIDE_INDEX_0)) guides.setImitationFightData();
}

/** Every story, by its number. There is no 69. */
export const STORY_SCRIPTS: Readonly<Record<number, StoryScript | undefined>> = {
  1: {
    steps: [...lines(900, 0, 1), line(902, 0, CHAMPION), line(903, 1), line(904, 0, CHAMPION)],
    // Runs ahead of `CLOSE_STORY`, so the guide's step is reported finished before anyone hears
    // that the story has closed.
    beforeClose: () => GameDispatcher.getInstance().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_1),
  },
  2: talk(101351, 0),
  3: talk(105001, 0, 1),
  4: talk(912, 0),
  5: talk(913, 0),
  6: talk(914, 0),
  7: talk(101388, 0),
  8: talk(101389, 0, 1, 0, 1),
  9: talk(101397, 0, 1),
  10: talk(905, 0, 1, 0),
  11: talk(101332, 0, 1),
  12: talk(101334, 0, 1, 0),
  13: talk(101337, 0),
  14: talk(101338, 0, 1, 0, 1),
  15: talk(101342, 0),
  16: talk(101343, 0),
  17: {
    steps: [
      line(101344, 0),
      { kind: 'tip' },
      ...lines(101345, 0, 1, 0),
      { kind: 'fly', icon: 'playerInfo_json.tipIcon_1_png' },
      line(101348, 0),
    ],
  },
  18: talk(101349, 0),
  19: talk(101350, 0),
  20: { steps: [{ kind: 'showcase', masterTid: 1039, textId: 101352 }] },
  21: { steps: [{ kind: 'showcase', masterTid: 1014, textId: 101353 }] },
  22: {
    steps: lines(101354, 0),
    // Runs after `CLOSE_STORY`, when the story has left the stage and its listeners have been
    // told.
    afterClose: () => GameDispatcher.getInstance().emit(EventName.OPEN_CONQUER_TARGET_PANEL),
  },
  23: { steps: [line(945, 0, KING), line(946, 1), line(947, 0, COUNSELLOR), ...lines(948, 1, 0, 1)] },
  24: talk(951, 0, 0),
  25: talk(953, 0, 0),
  26: talk(955, 0),
  27: talk(956, 0),
  28: talk(957, 0),
  29: talk(958, 0),
  30: talk(959, 0, 0),
  31: talk(961, 0),
  32: { steps: [line(962, 1, DEFENDER), line(963, 0)] },
  33: talk(964, 0, 0, 1, 0),
  34: talk(968, 0, 0),
  35: talk(970, 0),
  36: talk(971, 0),
  37: talk(972, 0, 0, 1),
  38: talk(975, 0, 0),
  39: talk(977, 0),
  40: talk(978, 0),
  41: talk(101361, 0),
  42: talk(101362, 0, 0),
  43: talk(101364, 0),
  44: { steps: [line(101365, 1, WARLORD), line(101367, 0)], afterClose: startFirstBattle },
  45: { steps: [line(101368, 1, WARLORD), line(101369, 0, CHALLENGER)] },
  46: talk(101370, 0, 1, 0),
  47: talk(101373, 0, 1, 0),
  48: talk(101376, 0),
  49: talk(101377, 0, 0),
  50: talk(101379, 0),
  51: talk(101380, 0, 0),
  52: talk(101382, 0, 0, 1),
  53: talk(1521, 0, 1, 0, 0, 1, 0),
  54: talk(1527, 0),
  55: talk(1528, 0),
  56: talk(1529, 0),
  57: talk(1530, 0),
  58: talk(1531, 0),
  59: talk(1532, 0, 1),
  60: talk(101385, 0),
  61: talk(101386, 0),
  62: talk(101387, 0),
  63: talk(1508, 0, 0),
  64: talk(1510, 0),
  65: talk(1511, 0, 0),
  66: talk(1513, 0, 0),
  67: talk(1515, 0),
  68: talk(1516, 0, 0, 0, 0),
  70: talk(1494, 0, 0, 0, 0),
  71: talk(1498, 0),
  72: talk(1499, 0),
  73: talk(1500, 0),
  74: talk(1501, 0),
  75: talk(1502, 0),
  76: talk(1503, 0, 0),
  77: talk(1505, 0),
};
