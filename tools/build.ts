import { buildWebRoot } from './buildWebRoot';

await buildWebRoot().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
