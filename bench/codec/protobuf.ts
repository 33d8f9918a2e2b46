/*
 * Supplies the protobufjs side of the codec comparison. The schema is parsed once on loading; a
 * message is then turned into plain data, encoded, decoded and compared with that data before the
 * two functions to be timed are handed out.
 */
import protobuf from 'protobufjs';
import { BaseSocketData, Int8, Int16, Int64 } from '#core/codec/index';

/**
 * Message and field names must equal the class and property names, since types are looked up by
 * class name and data is passed by property name. The player id is a fixed64, which takes eight
 * bytes whatever its value.
 */
const { root } = protobuf.parse(`
  syntax = "proto3";
  message Attr { int32 key = 1; int32 value = 2; }
  message Stone { int32 holeId = 1; int32 stoneTid = 2; }
  message Item {
    int32 id = 1; int32 tid = 2; int32 pos = 3; int32 count = 4; int32 expiredTime = 5; int32 strength = 6;
    repeated Stone stoneInfo = 7; int32 color = 8; fixed64 playerId = 9; int32 generalId = 10; int32 upgrade = 11;
    int32 rideExp = 12; repeated Attr washingAttr = 13; repeated Attr baseAttr = 14; repeated Attr danAttr = 15;
    int32 upQualityStep = 16;
  }
  message M_BAG_INIT { int32 type = 1; int32 capacity = 2; repeated Item list = 3; }

  message Formation { int32 pos = 1; int32 id = 2; int32 level = 3; int32 flagUse = 4; int32 train = 5; }
  message Troop { int32 pos = 1; int32 id = 2; int32 level = 3; int32 flagUse = 4; }
  message Skill { int32 tid = 1; int32 lvl = 2; }
  message Passive { int32 skillId = 1; int32 level = 2; }
  message Side {
    int32 generalId = 1; int32 tid = 2; Formation formation = 3; Troop troop = 4; repeated Skill skillList = 5;
    repeated Passive passiveSkill = 6; repeated Attr attrList = 7; repeated Attr soldierAttrList = 8;
    repeated Item equipList = 9; int32 upgrade = 10; int32 awake = 11; int32 upQuality = 12;
  }
  message M_BATTLE_ROUND_START {
    int32 randomSeed = 1; Side attack = 2; Side defense = 3; int32 cityId = 4; int32 cityType = 5;
    int32 attCounsellorSkillId = 6; int32 defCounsellorSkillId = 7; int32 round = 8; int32 isReview = 9;
    int32 attTitleId = 10; int32 defTitleId = 11;
  }
`);

/**
 * Works down through lists and nested data. A 64-bit number becomes a decimal string, because a
 * plain number is exact only up to 2^53.
 */
function unwrap(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(unwrap);
  if (value instanceof Int64) return value.toString();
  if (value instanceof Int8 || value instanceof Int16) return value.value;
  return value instanceof BaseSocketData ? plainOf(value) : value;
}

function plainOf(data: BaseSocketData): Record<string, unknown> {
  return Object.fromEntries(Object.entries(data).map(([name, value]) => [name, unwrap(value)]));
}

/** Writes and reads the data of the message with protobufjs; throws unless all of it survives. */
export function protobufFor(message: BaseSocketData): { encode(): Uint8Array; decode(): unknown } {
  const type = root.lookupType(message.constructor.name);
  const plain = plainOf(message);
  const source = type.fromObject(plain);
  const bytes = type.encode(source).finish().slice();

  // Longs come back as strings to match the plain data. The defaults restore empty lists, which
  // take up no bytes in protobuf.
  const read = type.toObject(type.decode(bytes), { longs: String, defaults: true });
  // Turns each object into name-sorted pairs, so {tid: 7, id: 1} and {id: 1, tid: 7} give the same
  // JSON. Lists keep their order, which matters.
  const sorted = (_: string, value: unknown) =>
    value instanceof Object && !Array.isArray(value) ? Object.entries(value).sort() : value;
  if (JSON.stringify(read, sorted) !== JSON.stringify(plain, sorted)) throw new Error(`${type.name} lost data`);

  // Encoding starts from the prepared object, so the conversion to plain data is not timed.
  return { encode: () => type.encode(source).finish(), decode: () => type.decode(bytes) };
}
