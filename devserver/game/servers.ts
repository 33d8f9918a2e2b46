export interface ServerInfo {
  id: number;
  name: string;
  isOpen: boolean;
  isRecommended?: boolean;
}

/** Oldest first. Every open one is this process; the client hides ids below 100110004 when `devenv` is "1". */
export const SERVERS: readonly ServerInfo[] = [
  { id: 100110004, name: '桃園結義', isOpen: true },
  { id: 100110005, name: '群雄逐鹿', isOpen: true },
  { id: 100110006, name: '官渡風雲', isOpen: true },
  { id: 100110007, name: '赤壁烽火', isOpen: false },
  { id: 100110008, name: '三分天下', isOpen: true, isRecommended: true },
];
