import type { ReplyClass, ReplyMessage, RequestMessage } from '#core/codec/index';
import { repliesByMsg } from '#protocol';

/** Names, without `C_` and a copy's number, of requests that only ask. */
const ASKING = [
  /_(INFO|LIST|RANK|LOG|LOG_UPDATE|DETAIL|MANUAL|CFG|PANEL|REPORT|RECOMMEND|SHOP|ATTR)$/,
  /^(RANK_PLAYER|WORLD_LEVEL|OTHER_SINGLE_GENERAL|STONE_ATTR_GET|RIDE_DAN_USE_NUM|LEAVE_CD)$/,
  /^(COUNTRY_WAR_TIPS|COUNTRY_WAR_JOB|COUNTRY_GIVEUP_TIMES|DUP_UNDERGROUND_SHOP_OPEN)$/,
  /^(ITEM_SMELT_PRE|RIDE_STRENTH_PRE|GENERAL_UP_QUALITY_PREVIEW|DUP_UNDERGROUND_PREVIEW_SWEEP)$/,
];

/**
 * They match above all the same. A refresh costs money; an empty function list would lock every feature, and an
 * empty list of captives belongs to a battle's end.
 */
const NOT_ASKING = /^(REFRESH_|BUY_|FUNCTION_OPEN_LIST$|ZHAOXIANG_)/;

const repliesByName = new Map([...repliesByMsg.values()].map((reply) => [reply.name, reply]));

/** The reply of the same name, for a request that only asks. */
export function defaultReplyClass(requestName: string): ReplyClass | undefined {
  const stem = requestName.replace(/^C_|_\d+$/g, '');
  if (NOT_ASKING.test(stem) || !ASKING.some((pattern) => pattern.test(stem))) return undefined;
  return repliesByName.get(requestName.replace(/^C_/, 'M_'));
}

/** Whole numbers of any width can stand for each other; a list, a text or a record only for its like. */
function kindOf(data: ReplyMessage | RequestMessage, field: string): string | undefined {
  data.initList();
  return data.gPropertyTypeList[data.gPropertySortList.indexOf(field)]?.replace(/zorLibs\.Int\d+/, 'number');
}

/** What a request without a rule gets: its own fields back and the rest zero, or nothing when it would change things. */
export function defaultReply(request: RequestMessage): ReplyMessage | undefined {
  const replyClass = defaultReplyClass(request.constructor.name);
  if (!replyClass) return undefined;
  const blank = replyClass.of();
  const shared = Object.entries(request).filter(([field]) => kindOf(blank, field) === kindOf(request, field));
  return replyClass.of(Object.fromEntries(shared));
}
