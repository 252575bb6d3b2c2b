import type { Place } from '../../framework/runtime/places';

// The pages of trial-app that others open by name.

export const TrialSkuDetailPlace: Place = {
  token: 'trialskudetail',
  module: 'module=trial-app&page=trialskudetail',
  titleHidden: true,
};
export const TryLuckDetailPlace: Place = {
  token: 'tryluckdetail',
  module: 'module=trial-app&page=tryluckdetail',
  titleHidden: true,
};
