/*
 * Gives the activities one shared set of texts, looked up by name through `word`; `TIME_LEFT`
 * wraps two of them in functions, so the lookup waits until a countdown asks.
 */
import { languageTexts } from '#ui/util/languageTexts';
import type { CountdownTexts } from '#ui/widgets/CountdownLabel';

/** The words that the activities share. */
export const word = languageTexts({
  timeLeft: 1374,
  hasEnded: 298,
  notOpen: 100080,
  claimed: 100007,
  notEarned: 100555,
  totalPay: 100537,
  totalConsume: 100538,
  totalDayPay: 100539,
  dailyPay: 100540,
  famousPub: 100541,
  gift: 100542,
  exchange: 100543,
  welfare: 100544,
  login: 100545,
});

export const TIME_LEFT: CountdownTexts = { left: (time) => word('timeLeft', time), over: () => word('hasEnded') };
