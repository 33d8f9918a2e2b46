import { defineConfig } from 'vite';

export default defineConfig({
  cacheDir: process.env.VITE_CACHE_DIR ?? '.cache/vite',
  optimizeDeps: { include: ['pixi.js', 'howler', 'fflate', '@noble/hashes/legacy.js', '@noble/hashes/utils.js'] },
});
