import { apiCall, changeCall, type ListBody, type NoParameters, repeatableCall } from './ApiCall';

/** Where goods are sent to. */
export interface Address {
  ADDR_ID: string;
  /** The receiver. */
  NAME: string;
  PHONE: string;
  AREA_CODE: string;
  AREA_NAME: string;
  ADDR_DETAIL: string;
  /** 1 for the one that orders begin with. */
  IS_DEFAULT: number;
}

/** Requests name area and detail in their own way. */
export interface AddressForm {
  NAME: string;
  PHONE: string;
  AREA_CODE: string;
  AREA: string;
  DETAIL_ADDR: string;
  IS_DEFAULT: '1' | '0';
}

export const addressList = apiCall<NoParameters, ListBody<Address>>('user-api/address/list');
export const addAddress = changeCall<AddressForm, { ADDR_ID: string }>('user-api/address/add');
export const updateAddress = repeatableCall<AddressForm & { ADDR_ID: string }>('user-api/address/update');
export const deleteAddress = changeCall<{ ADDR_ID: string }>('user-api/address/delete');
