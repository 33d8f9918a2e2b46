/**
 * The row to select in a list that has changed. The selection follows its mail; when that is gone, it stays in its row,
 * or in the last one. Without a selection it is the first.
 */
export function selectedRow(mails: readonly { id: number }[], selectedId: number, row: number): number {
  const kept = mails.findIndex(({ id }) => id === selectedId);
  return kept >= 0 ? kept : Math.max(Math.min(row, mails.length - 1), 0);
}
