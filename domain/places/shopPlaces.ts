import type { Place } from '../../framework/runtime/places';

/** The pages of shop-app that others open by name. */
export const SKUPlace: Place = { token: 'shopsku', module: 'module=shop-app&page=sku', titleHidden: true };
export const StaffMallPlace: Place = {
  token: 'staffmall',
  module: 'module=shop-app&page=staffmall',
  rv: true,
};
