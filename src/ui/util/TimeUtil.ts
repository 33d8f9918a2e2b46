import { languageTexts } from './languageTexts';

const word = languageTexts({
  loneMinutes: 1410,
  seconds: 100272,
  minutes: 100273,
  hours: 100274,
  days: 100275,
  underASecond: 100276,
  over: 100277,
  elapsed: 100278,
  months: 100279,
});
type Word = Parameters<typeof word>[0];

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const MONTH = 30 * DAY;

type Amount = readonly [value: number | string, unit: Word];

const pad = (value: number) => String(value).padStart(2, '0');
const write = (...amounts: Amount[]) => amounts.map(([value, unit]) => value + word(unit)).join('');
const isNotZero = ([value]: Amount) => value !== 0;

/** A negative duration counts as 0, and so does the NaN of a clock that is not known yet. */
function split(duration: number) {
  const total = duration > 0 ? Math.floor(duration) : 0;
  return {
    days: Math.floor(total / DAY),
    hours: Math.floor((total % DAY) / HOUR),
    minutes: Math.floor((total % HOUR) / MINUTE),
    seconds: total % MINUTE,
    allHours: Math.floor(total / HOUR),
    allMinutes: Math.floor(total / MINUTE),
  };
}

/** From the largest unit that is not 0 down to the seconds; none for no time. */
function amountsOf(duration: number, minutesWord: Word = 'minutes'): Amount[] {
  const { days, hours, minutes, seconds } = split(duration);
  const amounts: Amount[] = [
    [days, 'days'],
    [hours, 'hours'],
    [minutes, minutesWord],
    [seconds, 'seconds'],
  ];
  return amounts.some(isNotZero) ? amounts.slice(amounts.findIndex(isNotZero)) : [];
}

/** Writes durations (seconds) and points in time (seconds since 1970, in the device's time zone). */
export class TimeUtil {
  /** A point in time, at its longest `2024-3-5 07:08:09`. */
  static getTimeStr2(time: number, hours = true, day = false, month = false, year = false): string {
    const date = new Date(time * 1000);
    return [
      year ? `${date.getFullYear()}-` : '',
      month ? `${date.getMonth() + 1}-` : '',
      day ? `${date.getDate()} ` : '',
      hours ? `${pad(date.getHours())}:` : '',
      `${pad(date.getMinutes())}:${pad(date.getSeconds())}`,
    ].join('');
  }

  /** `2024-3-5 07:08:09` */
  static getTimeStr(time: number): string {
    return TimeUtil.getTimeStr2(time, true, true, true, true);
  }

  /** `3-5 07:08:09`; logs split it at its one blank. */
  static getTimeStrBySecond(time: number): string {
    return TimeUtil.getTimeStr2(time, true, true, true);
  }

  /** `2024-3-5` */
  static getTimeStr3(time: number): string {
    return TimeUtil.getTimeStr(time).split(' ')[0];
  }

  /** The local midnight that many days after the moment's day began: 1 is the coming one. Milliseconds, in and out. */
  static getZeroTime(milliseconds: number, days: number): number {
    const date = new Date(milliseconds);
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
  }

  /** The usual countdown: `03:04:05`, or `2天03:04:05`. */
  static seconds2Common(duration: number): string {
    const { days, hours, minutes, seconds } = split(duration);
    return (days > 0 ? write([days, 'days']) : '') + [hours, minutes, seconds].map(pad).join(':');
  }

  /** The countdown of a short wait: `04:05`, or `27:04:05`. */
  static getTimeStrBySeconds(duration: number): string {
    const { allHours, minutes, seconds } = split(duration);
    return (allHours > 0 ? [allHours, minutes, seconds] : [minutes, seconds]).map(pad).join(':');
  }

  /** The battle clock: `04:05`. */
  static getTimeStrBySeconds2(duration: number): string {
    const { allMinutes, seconds } = split(duration);
    return `${pad(allMinutes)}:${pad(seconds)}`;
  }

  /** The largest unit and, unless it is 0, the next: `1天1小時`. Empty for no time. */
  static getTimeStrBySeconds4(duration: number): string {
    return write(...amountsOf(duration).slice(0, 2).filter(isNotZero));
  }

  /** How long ago, in one unit and never less than a minute. */
  static getTimeStrBySeconds5(elapsed: number): string {
    const amount =
      elapsed >= MONTH
        ? write([Math.floor(elapsed / MONTH), 'months'])
        : TimeUtil.seconds2ChineseTime1(Math.max(elapsed, MINUTE));
    return word('elapsed') + amount;
  }

  /** Every unit that is not 0: `1小時5秒`. */
  static getTimeStrBySeconds7(duration: number): string {
    return write(...amountsOf(duration).filter(isNotZero)) || write([0, 'seconds']);
  }

  /** The three largest units: `2天0小時4分`, `3小時4分5秒`. */
  static getActEndTimeBySeconds(duration: number): string {
    return write(...amountsOf(duration).slice(0, 3)) || write([0, 'seconds']);
  }

  /** No unit above minutes: `90分鐘`, `90分5秒`. */
  static getMinsTimeStrBySeconds(duration: number): string {
    const { allMinutes, seconds } = split(duration);
    if (seconds === 0) return write([allMinutes, 'loneMinutes']);
    return write([allMinutes, 'minutes'], [seconds, 'seconds']);
  }

  /** The largest unit alone. */
  static seconds2ChineseTime1(duration: number): string {
    const largest = amountsOf(duration, 'loneMinutes').at(0);
    return largest ? write(largest) : word('underASecond');
  }

  /** Always two units: `1天00小時`, `01小時2分`, `02分05秒`. */
  static seconds2ChineseTime2(duration: number): string {
    if (duration < 0) return word('over');
    const { days, hours, minutes, seconds } = split(duration);
    if (days > 0) return write([days, 'days'], [pad(hours), 'hours']);
    if (hours > 0) return write([pad(hours), 'hours'], [minutes, 'minutes']);
    return write([pad(minutes), 'minutes'], [pad(seconds), 'seconds']);
  }
}
