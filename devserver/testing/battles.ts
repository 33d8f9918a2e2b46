import type { PlainFields, ReplyMessage } from '#core/codec/index';
import { BattleSide, C_BATTLE_GO_FIGHT, C_BATTLE_ROUND_CALC, C_BATTLE_ROUND_START, M_BATTLE_READY } from '#protocol';
import type { TestClient } from './TestClient';

type Report = Partial<PlainFields<C_BATTLE_ROUND_CALC>>;

const EMPTY_REPORT = {
  cityType: 0,
  cityId: 0,
  time: 0,
  firstAttTime: 0,
  skillProcList: [],
  cmdProcList: [],
  result: 0,
};

export const reportOf = (fields: Report) =>
  C_BATTLE_ROUND_CALC.of({ ...EMPTY_REPORT, attBasic: {}, defBasic: {}, ...fields });

export const startRound = (client: TestClient, generalId: number) =>
  client.ask(C_BATTLE_ROUND_START.of({ generalId, formation: 1, soldier: 1 }));

/** Fields the first general who may fight, and reports the round. Returns the answer to the report. */
export async function fightRound(client: TestClient, ready: M_BATTLE_READY, report: Report): Promise<ReplyMessage[]> {
  const { cityType, cityId, attList } = ready;
  await startRound(client, attList.find(({ isAlive }) => isAlive.value)?.generalId ?? 0);
  return client.ask(reportOf({ cityType, cityId, ...report }));
}

/** Wins or loses every round of a battle. Returns the last answer: the result and what follows it, or the refusal. */
export async function fightBattle(
  client: TestClient,
  request: PlainFields<C_BATTLE_GO_FIGHT>,
  result: BattleSide = BattleSide.ATTACK,
): Promise<ReplyMessage[]> {
  let answer = await client.ask(C_BATTLE_GO_FIGHT.of(request));
  for (;;) {
    const ready = answer.find((message) => message instanceof M_BATTLE_READY);
    if (!ready) return answer;
    answer = await fightRound(client, ready, { result });
  }
}
