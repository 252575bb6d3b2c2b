import { apiCall, changeCall, type NoParameters } from './ApiCall';

export const feedbackTypes = apiCall<NoParameters, { LIST: { TYPE: string; TYPE_ID: string }[] }>(
  'user-api/user/feedback/types',
);

export const addFeedback = changeCall<{ TYPE_ID: string; TYPE: string; CONTENT: string; PHONE_NO?: string }>(
  'user-api/user/feedback/add',
);
