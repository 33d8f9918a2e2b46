/*
 * Builds the battle start message from fixed tables, in the form that a server message would have.
 * Each table row holds one attribute key with the values of both sides, and side picks its column
 * from the general and the soldier table alike.
 */
import { M_BATTLE_ROUND_START, PrepFightBattleConst } from '#protocol';

type AttrRow = readonly [key: number, attacker: number, defender: number];

const GENERAL_ATTRS: readonly AttrRow[] = [
  [142, 783, 783],
  [120, 1000, 1000],
  [123, 500, 500],
  [122, 10000, 10000],
  [256, 45, 75],
  [255, 44, 44],
  [121, 2880, 1880],
  [174, 10000, 10000],
  [190, 10000, 10000],
  [191, 60, 60],
  [192, 10000, 10000],
  [175, 2880, 1880],
  [194, 10000, 10000],
  [223, 7, 7],
  [103, 254, 1210],
  [104, 614, 640],
  [101, 2880, 1880],
  [102, 1214, 250],
  [252, 10110, 10110],
  [253, 2435, 2435],
  [254, 2331, 2331],
  [251, 2880, 1880],
  [105, 200, 200],
  [106, 15, 15],
  [107, 2880, 1880],
  [109, 200, 200],
  [108, 45, 75],
];

/**
 * Both sides are equal here but for key 102, with 245 against 244.
 */
const SOLDIER_ATTRS: readonly AttrRow[] = [
  [123, 20, 20],
  [122, 10050, 10050],
  [120, 550, 550],
  [102, 245, 244],
  [101, 100, 100],
  [121, 5000, 5000],
  [174, 10000, 10000],
  [190, 10000, 10000],
  [191, 72, 72],
  [192, 10000, 10000],
  [175, 5000, 5000],
  [194, 10000, 10000],
  [252, 33740, 33740],
  [253, 0, 0],
  [254, 0, 0],
  [251, 100, 100],
  [105, 0, 0],
  [106, 0, 0],
  [107, 100, 100],
  [109, 0, 0],
  [108, 0, 0],
];

/** `armyId` names both the troop and its formation. */
function side(column: 1 | 2, tid: number, armyId: number, skillTids: number[]) {
  // The column is the index in the row: from [256, 45, 75], column 1 gives key 256 with 45 for the
  // attacker, column 2 gives 75 for the defender.
  const attrs = (rows: readonly AttrRow[]) => rows.map((row) => ({ key: row[0], value: row[column] }));
  return {
    tid,
    formation: { id: armyId, level: 1, train: 1 },
    troop: { id: armyId, level: 1 },
    skillList: skillTids.map((skillTid) => ({ tid: skillTid, lvl: 1 })),
    attrList: attrs(GENERAL_ATTRS),
    soldierAttrList: attrs(SOLDIER_ATTRS),
  };
}

/** The start message of the tutorial's scripted battle, which the server knows nothing of. */
export function firstBattle(): M_BATTLE_ROUND_START {
  // The attribute lists are built anew on each call, so changes to one message leave the tables as
  // they are.
  return M_BATTLE_ROUND_START.of({
    round: 1,
    cityId: 101,
    cityType: PrepFightBattleConst.BATTLE_TYPE_NOMAL,
    attack: side(1, 9000, 4, [4000, 4001, 4002]),
    defense: side(2, 9001, 1, [4010, 4011, 4012]),
  });
}
