import { buildWebRoot } from './buildWebRoot';

await buildWebRoot();
