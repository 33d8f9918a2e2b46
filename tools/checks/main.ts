// Runs one check on the current folder: `tsx tools/checks/main.ts imports|source`.
const check =
  process.argv[2] === 'imports'
    ? (await import('./checkImports')).checkImports
    : (await import('./checkSource')).checkSource;

const { fileCount, problems } = await check(process.cwd());
for (const problem of problems) console.error(problem);
console.log(fileCount > 0 ? `Checked ${fileCount} files: ${problems.length} problems.` : 'No file was read.');
process.exitCode = fileCount > 0 && problems.length === 0 ? 0 : 1;

export {};
