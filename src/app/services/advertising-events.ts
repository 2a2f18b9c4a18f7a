import type { AdvertisingEvent, AdvertisingParameters } from '@/platform/sdks/advertising'

/** The events that the advertising SDK receives. The keys are the events' names at the attribution service. */
export const snapAdapter: Partial<Record<string, AdvertisingEvent>> = {
  inapp_purchase: 'purchase',
  af_level_achieved: 'level-achieved',
  messenger_send_text_5: 'fifth-message-sent',
  share_totem: 'totem-shared',
  af_login: 'sign-in',
  af_complete_registration: 'sign-up',
}

/**
 * The advertising SDK's parameter for each field of an event. If two fields have the same parameter, the last one with
 * a value is used.
 */
const parameterOf: [field: string, parameter: string][] = [
  ['authMethod', 'signUpMethod'],
  ['benefitId', 'itemCategory'],
  ['count', 'numberOfItems'],
  ['attendeeId', 'eventId'],
  ['chatType', 'itemCategory'],
  ['contentType', 'eventDescription'],
  ['screen', 'level'],
  ['level', 'level'],
]

/**
 * Converts an event's fields to the advertising SDK's parameters, except empty fields and 0. Undefined if none is left.
 */
export const toAdvertisingParameters = (payload: object): AdvertisingParameters | undefined => {
  const fields = new Map(Object.entries(payload))
  const parameters = parameterOf
    .filter(([field]) => fields.get(field))
    .map(([field, parameter]) => [parameter, parameter === 'level' ? String(fields.get(field)) : fields.get(field)])
  return parameters.length > 0 ? Object.fromEntries(parameters) : undefined
}
