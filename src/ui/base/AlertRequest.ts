/** What an alert shows and does. The text and the labels are marked-up text. */
export interface AlertRequest {
  text: string;
  /** Absent or empty, the usual word for OK. */
  okLabel?: string;
  /** A picture with its own lettering, instead of the labelled button. */
  okSource?: string;
  onOk?: () => void;
  /** There is a No button only with `noLabel` or `noSource`. */
  noLabel?: string;
  noSource?: string;
  onNo?: () => void;
  /** Adds a check box, such as "do not remind me again". */
  checkLabel?: string;
  /** Called after `onOk` when the box is ticked. */
  onCheck?: () => void;
  /** For the messages that end the run: shown above everything, and not replaced until it is closed. */
  noReShow?: boolean;
  /** The player's only way on: `close` does not take it away, and brings it forward if it waits. */
  endsRun?: boolean;
}

type Text = string | null;
type Callback = ((...args: never[]) => unknown) | null;
type Args = readonly unknown[] | null;

/** The same request as a list, each callback followed by its receiver and its arguments. */
export type AlertArguments = [
  text: string,
  okLabel?: Text,
  okCallBack?: Callback,
  okThis?: unknown,
  okArgs?: Args,
  noLabel?: Text,
  noCallBack?: Callback,
  noThis?: unknown,
  noArgs?: Args,
  checkLabel?: Text,
  checkCallBack?: Callback,
  checkThis?: unknown,
  checkArgs?: Args,
  okSource?: Text,
  noSource?: Text,
  noReShow?: boolean,
];

export function toAlertRequest(list: AlertArguments): AlertRequest {
  const [text, okLabel, ok, okThis, okArgs, noLabel, no, noThis, noArgs, ...rest] = list;
  const [checkLabel, check, checkThis, checkArgs, okSource, noSource, noReShow] = rest;
  return {
    text,
    okLabel: okLabel ?? '',
    okSource: okSource ?? '',
    onOk: bind(ok, okThis, okArgs),
    noLabel: noLabel ?? '',
    noSource: noSource ?? '',
    onNo: bind(no, noThis, noArgs),
    checkLabel: checkLabel ?? '',
    onCheck: bind(check, checkThis, checkArgs),
    noReShow,
  };
}

function bind(callback: Callback | undefined, receiver: unknown, args: Args | undefined): () => void {
  return () => callback && Reflect.apply(callback, receiver, args ?? []);
}
