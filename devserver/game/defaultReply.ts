import type { ReplyMessage, RequestClass, RequestMessage } from '#core/codec/index';
import { C_FUNCTION_OPEN_LIST, C_ZHAOXIANG_GENERAL_LIST, repliesByMsg } from '#protocol';

/** An empty function list would lock every feature, and an empty list of captives belongs to a battle's end. */
const NEVER_EMPTY: readonly RequestClass[] = [C_FUNCTION_OPEN_LIST, C_ZHAOXIANG_GENERAL_LIST];

const repliesByName = new Map([...repliesByMsg.values()].map((reply) => [reply.name, reply]));

/** Whole numbers of any width can stand for each other; a list, a text or a record only for its like. */
function kindOf(data: ReplyMessage | RequestMessage, field: string): string | undefined {
  data.initList();
  return data.gPropertyTypeList[data.gPropertySortList.indexOf(field)]?.replace(/zorLibs\.Int\d+/, 'number');
}

/** What a question without a rule gets: the reply of the same name, with its own fields and the rest zero. */
export function defaultReply(request: RequestMessage): ReplyMessage | undefined {
  const isAnswered = request.asks && !NEVER_EMPTY.some(({ CMD }) => CMD === request.CMD);
  const replyClass = isAnswered && repliesByName.get(request.constructor.name.replace(/^C_/, 'M_'));
  if (!replyClass) return undefined;
  const blank = replyClass.of();
  const shared = Object.entries(request).filter(([field]) => kindOf(blank, field) === kindOf(request, field));
  return replyClass.of(Object.fromEntries(shared));
}
