interface Cancellable {
  cancel(): void;
}

/** Several listeners that end as one. */
export function together(listeners: readonly Cancellable[]): Cancellable {
  return {
    cancel() {
      for (const listener of listeners) listener.cancel();
    },
  };
}
