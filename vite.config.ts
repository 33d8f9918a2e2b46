import { defineConfig } from 'vite';
import { devserver } from './devserver/plugin.ts';
import { bundledGame } from './tools/bundledGame.ts';

export default defineConfig({
  plugins: [devserver(), bundledGame()],
  cacheDir: process.env.VITE_CACHE_DIR ?? '.cache/vite',
  optimizeDeps: { include: ['pixi.js', 'howler', 'fflate', '@noble/hashes/legacy.js', '@noble/hashes/utils.js'] },
  // What all parts of the build share; tools/build.ts makes them.
  build: {
    outDir: 'dist/site',
    sourcemap: 'hidden',
    modulePreload: false,
    chunkSizeWarningLimit: 5000,
    // The codec's type lists and its log lines are made of class names.
    rolldownOptions: { output: { keepNames: true } },
  },
});
