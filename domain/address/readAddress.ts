import type { Address } from '../../contract/addresses';
import { isYes, type Sent, text } from '../../framework/server/sent';

/** Where goods are sent to. */
export interface DeliveryAddress {
  id: string;
  receiver: string;
  phone: string;
  areaCode: string;
  area: string;
  detail: string;
  /** Area and detail in one text. */
  address: string;
  isDefault: boolean;
}

/** Reads an address. Some servers name area and detail as requests do. */
export function readAddress(
  sent: Sent<Address> & { AREA?: unknown; DETAIL_ADDR?: unknown },
): DeliveryAddress {
  const area = text(sent.AREA_NAME) || text(sent.AREA);
  const detail = text(sent.ADDR_DETAIL) || text(sent.DETAIL_ADDR);
  return {
    id: text(sent.ADDR_ID),
    receiver: text(sent.NAME),
    phone: text(sent.PHONE),
    areaCode: text(sent.AREA_CODE),
    area,
    detail,
    address: area + detail,
    isDefault: isYes(sent.IS_DEFAULT),
  };
}

/** The address of an order, if it has one: servers also send an empty record for none. */
export const readGivenAddress = (sent: Sent<Address> | undefined): DeliveryAddress | undefined =>
  sent && text(sent.ADDR_ID) ? readAddress(sent) : undefined;
