// Module 21: the sand table. A "build" is a building, a "mon" a bandit.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { PropAwardSocketVo } from './items';

/** A tile's column and row. */
export class PosSocketVo extends record({ x: Int16, y: Int16 }) {}

export class SandtableSceneBuildInfoSocketVo extends record({
  id: Number,
  /** Whose building it is; 0: nobody's. */
  belongId: Int64,
  belongName: String,
  /** Who holds it now; 0: nobody. */
  ownerId: Int64,
  ownerName: String,
  hadSearch: Int8,
}) {}

export class SandtableSceneMonInfoSocketVo extends record({ id: Number, tid: Number, pos: PosSocketVo }) {}

/** `num` of the template `itemId` every `harvestTime` seconds. */
export class BuildResourceSocketVo extends record({ itemId: Number, num: Int16, harvestTime: Int16 }) {}

export class BuildDefGeneralSocketVo extends record({
  /** A template. */
  generalId: Number,
  upgrade: Int16,
  awake: Int16,
  upQuality: Int16,
}) {}

export class SandDefGeneralSocketVo extends record({ buildId: Number, generalId: [Number] }) {}

export class M_SANDTABLE_ID extends reply(21000, { sandtableId: Number, buildId: Number }) {}

export class C_ENTER_SANDTABLE extends request(21001, { sceneId: Number }) {}
export class M_ENTER_SANDTABLE extends reply(21002, { result: Int8, sceneId: Number, sandtableTid: Int8 }) {}

export class C_ENTER_SANDTABLE_SUCC extends request(21003, { sceneId: Number }) {}

export class M_SAND_TABLE_DATA extends reply(21004, {
  sceneId: Number,
  buildList: [SandtableSceneBuildInfoSocketVo],
  monList: [SandtableSceneMonInfoSocketVo],
}) {}

export class C_BUILD_SEARCH extends request(21005, { buildId: Number, path: [PosSocketVo] }) {}

export class C_BUILD_DETAIL extends question(21006, { buildId: Number }) {}
export class M_BUILD_DETAIL extends reply(21007, {
  buildId: Number,
  ownerId: Int64,
  ownerName: String,
  defMaster: [BuildDefGeneralSocketVo],
  /** When the holder took it, in server seconds. */
  ownerTime: Number,
  resources: [BuildResourceSocketVo],
  awardState: Int8,
}) {}

/** `path` runs from the player's own building to the target, both included. */
export class C_BUILD_FIGHT extends request(21008, { buildId: Number, path: [PosSocketVo] }) {}
export class M_BUILD_FIGHT extends reply(21009, { buildId: Number, result: Int8 }) {}

/** Sets the generals who guard a building. */
export class C_CHANGE_MASTER extends request(21010, { buildId: Number, masterId: [Number] }) {}

export class C_BUILD_AWARD extends request(21011, { buildId: Number }) {}
export class M_BUILD_AWARD extends reply(21012, { buildId: Number, awardList: [PropAwardSocketVo] }) {}

/** All buildings whose award can be collected now. */
export class M_BUILD_AWARD_NOTICE extends reply(21013, { buildId: [Number] }) {}

export class M_SANDTABLE_MON_DEL extends reply(21014, { monId: [Number] }) {}

export class M_SANDTABLE_MON_ADD extends reply(21015, { monList: [SandtableSceneMonInfoSocketVo] }) {}

export class M_BUILD_UPDATE extends reply(21016, { buildInfo: SandtableSceneBuildInfoSocketVo }) {}

export class C_QUIT_SANDTABLE extends request(21017) {}

export class M_DEF_GENERAL_LIST extends reply(21018, { defGeneral: [SandDefGeneralSocketVo] }) {}

export class C_GIVE_UP_FIGHT extends request(21019, { buildId: Number }) {}
