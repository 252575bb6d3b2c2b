import type { Place } from '../../framework/runtime/places/places';

// The pages of trial-app that others open by name.

export const TrialPlace: Place = { token: 'trial', module: 'module=trial-app&page=trial' };
export const DailyTrialListPlace: Place = {
  token: 'dailytrial',
  module: 'module=trial-app&page=dailytrial',
  rv: true,
};
export const TrialBrandPlace: Place = {
  token: 'trialbrand',
  module: 'module=trial-app&page=trialbrand',
  rv: true,
};
export const TrialOptimumPlace: Place = {
  token: 'trialoptimum',
  module: 'module=trial-app&page=trialoptimum',
  rv: true,
};
export const TrialSpecialListPlace: Place = {
  token: 'trialspeciallist',
  module: 'module=trial-app&page=trialspeciallist',
  rv: true,
};
export const TrialSkuDetailPlace: Place = {
  token: 'trialskudetail',
  module: 'module=trial-app&page=trialskudetail',
  rv: true,
  titleHidden: true,
};
export const TrialPreorderPlace: Place = {
  token: 'trialpreorder',
  module: 'module=trial-app&page=trialpreorder',
};
export const TryLuckListPlace: Place = {
  token: 'trylucklist',
  module: 'module=trial-app&page=trylucklist',
  rv: true,
};
export const TryLuckDetailPlace: Place = {
  token: 'tryluckdetail',
  module: 'module=trial-app&page=tryluckdetail',
  rv: true,
  titleHidden: true,
};
export const TryLuckPreorderPlace: Place = {
  token: 'tryluckpreorder',
  module: 'module=trial-app&page=tryluckpreorder',
};
export const TryLuckSuccessPlace: Place = {
  token: 'trylucksuccess',
  module: 'module=trial-app&page=trylucksuccess&_bbv=false',
};
export const TryLuckRecordPlace: Place = {
  token: 'tryluckrecord',
  module: 'module=trial-app&page=tryluckrecord&select=2&_sel=2',
};
export const TryLuckProcessingRecordPlace: Place = {
  token: 'tryluckprocessingrecord',
  module: 'module=trial-app&page=tryluckrecord&select=1&_sel=1',
};
export const TryLuckFinishedRecordPlace: Place = {
  token: 'tryluckfinishrecord',
  module: 'module=trial-app&page=tryluckrecord&select=0&_sel=0',
};
export const TryLuckJoinRecordPlace: Place = {
  token: 'tryluckjoinrecord',
  module: 'module=trial-app&page=tryluckjoinrecord',
  rv: true,
};
export const TryLuckWinRecordPlace: Place = {
  token: 'tryluckwinrecord',
  module: 'module=trial-app&page=tryluckwinrecord',
  rv: true,
};
