import type { FeatureContent } from '../../types';
import { storyLines } from './lines';
import { storyPictures } from './pictures';
import { previewRows } from './previews';

const texts = {
  809: '遠征之路關隘重重，一關險過一關。\n帶上最得力的武將，走得越遠，獎勵越豐厚。',
  810: '若是久攻不下，不妨先培養武將，再來挑戰。',
  100899: '知道了',
  100900: '請稍候({0})',
  100901: '攻下{0}\n即可開啟',
  100902: '主公{0}級\n即可開啟',
  100903: '攻下{0}後開啟',
  100904: '主公達到{0}級後開啟',
};

/** The stories, the preview of the next function and the tutorial's prompts. */
export const stories: FeatureContent = {
  pictures: storyPictures,
  tables: { function_pre: previewRows, language: [texts, ...storyLines] },
};
