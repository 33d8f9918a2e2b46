/** Language ids: how the server refuses, and what a search of a camp tells. */
export const SAND_HINTS = { noFood: 107, noWay: 105921, campPower: 105922 };

export const sandTableTexts: Record<number, string> = {
  // The building's panel.
  361: '駐守武將',
  362: '產出',
  363: '可能獲得',
  364: '進攻',
  366: '無主之地，無人佔領',
  367: '已佔領{0}',
  368: '無人駐守',
  369: '駐守',
  370: '奪回',
  371: '{0}的領地',
  372: '佔領者：{0}',
  373: '無',
  374: '現在沒有可以領取的產出',
  100475: '查看',

  // The overview.
  359: '建築',
  360: '賊寇',
  383: '建築',
  384: '佔領者',
  385: '操作',
  386: '賊寇',
  387: '難度',
  388: '操作',
  389: '搜索',
  390: '前往',
  391: '簡單',
  392: '普通',
  393: '困難',
  394: '精銳',
  395: '兇險',

  [SAND_HINTS.noWay]: '軍隊無法沿這條路到達那裡',
  [SAND_HINTS.campPower]: '探子回報：那裡的賊寇戰力約為{0}',

  // The name plates on the map.
  396: '無人佔領',
};
