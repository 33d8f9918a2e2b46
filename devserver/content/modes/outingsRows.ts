/** The language ids with which the server refuses. */
export const OUTING_HINTS = { cannotFinish: 105961 };

/** A row of the table `retreat`: times in seconds, the checkpoints from the start. */
export const RETREAT = { max_time: 480, gold_cost: 50, gap_time: [60, 120, 240, 480] };

const menuRow = (type: number, sort: number, name: string, awards: string) => ({
  type,
  dup_name: name,
  dup_pic: type,
  sort,
  show: awards,
});

/** The table `go_city`. */
export const menuRows = {
  1: menuRow(1, 1, '遊歷', '武將經驗、道具'),
  2: menuRow(2, 2, '閉關', '修煉點'),
  3: menuRow(3, 4, '地宮', '寶箱、道具、增益'),
  4: menuRow(4, 3, '沙盤', '銀兩、糧草、物資'),
};
