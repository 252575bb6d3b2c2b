import { apiCall, type ListBody, type NoParameters } from './ApiCall';

/** Where the shell uploads photos to. */
export interface UploadTarget {
  BUCKET: string;
  END_POINT: string;
  DIR: string;
}

export const uploadTarget = apiCall<NoParameters, UploadTarget>('system-api/upload/target');

export interface ConfigurationEntry {
  CONFIG_KEY: string;
  /** JSON text, in the form that the key asks for. */
  CONFIG: string;
}

export const configurationList = apiCall<NoParameters, ListBody<ConfigurationEntry>>(
  'system-api/config/list',
);
