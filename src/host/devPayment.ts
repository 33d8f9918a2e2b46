import type { RechargeRecord } from '#sdk/Adapter';

/** Stands in for a channel's till in development and tests: the devserver takes the order as paid. */
export async function payAtDevserver({ orderId }: RechargeRecord): Promise<void> {
  const reply = await fetch('/dev/pay', { method: 'POST', body: orderId });
  if (!reply.ok) console.warn(`The payment was refused: ${await reply.text()}`);
}
