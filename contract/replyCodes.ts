/** What any call can be answered with. All other codes are refusals of single calls. */
export const ReplyCode = {
  success: '000000',
  /** The request failed the check of its signature. */
  badSignature: '400001',
  callFault: '400003',
  sessionInvalid: '400004',
  internalFault: '400011',
} as const;

/** How the codes begin that concern the whole system; those of single calls begin with letters. */
export const SYSTEM_CODES = '4000';

/** The server has a fault, and nobody knows how far it got. */
export const SERVER_FAULTS: string[] = [ReplyCode.callFault, ReplyCode.internalFault];
