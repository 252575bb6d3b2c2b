import { textGlobal } from '../../../framework/runtime/globals';
import type { PhotoFile } from './Native';

/** Where uploaded photos can be seen. */
export const photoAddresses = (files: PhotoFile[]): string[] =>
  files.map(({ ossPath }) => `http://${textGlobal('ossBucket')}.${textGlobal('ossEndpoint')}/${ossPath}`);
