import type { WebFailure, WebQueryName } from '../control.types';
import type { Connection } from './Connection';

const MAX_REQUESTS_KEPT = 10_000;

/** A test's hold on one account: the faults it has ordered and what it can see. Without orders it changes nothing. */
export class Probe {
  readonly connections = new Set<Connection>();
  readonly requests: number[] = [];
  readonly pendingCuts: (number | 'upgrade')[] = [];
  private refusal = { count: 0, result: 0 };
  private readonly failures = new Map<WebQueryName, { count: number; how: WebFailure }>();

  record(cmd: number): void {
    if (this.requests.push(cmd) > MAX_REQUESTS_KEPT) this.requests.shift();
  }

  cut(): void {
    for (const connection of this.connections) connection.cut();
  }

  kick(): void {
    for (const connection of this.connections) connection.kick();
  }

  /** Whether a cut was ordered for this moment; each order counts once. */
  takeCut(at: number | 'upgrade'): boolean {
    const index = this.pendingCuts.indexOf(at);
    if (index >= 0) this.pendingCuts.splice(index, 1);
    return index >= 0;
  }

  refuseLogins(count: number, result = 1): void {
    this.refusal = { count, result };
  }

  /** The result with which this login is to be refused, if it is. */
  takeLoginRefusal(): number | undefined {
    return this.refusal.count-- > 0 ? this.refusal.result : undefined;
  }

  failQuery(query: WebQueryName, count: number, how: WebFailure): void {
    this.failures.set(query, { count, how });
  }

  takeQueryFailure(query: WebQueryName): WebFailure | undefined {
    const failure = this.failures.get(query);
    return failure && failure.count-- > 0 ? failure.how : undefined;
  }
}
