import { defineConfig } from 'vite';
import { devserver } from './devserver/plugin.ts';

export default defineConfig({
  plugins: [devserver()],
  cacheDir: process.env.VITE_CACHE_DIR ?? '.cache/vite',
  optimizeDeps: { include: ['pixi.js', 'howler', 'fflate', '@noble/hashes/legacy.js', '@noble/hashes/utils.js'] },
  // The codec's type lists and its log lines are made of class names.
  build: { rolldownOptions: { output: { keepNames: true } } },
});
