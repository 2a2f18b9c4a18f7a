import type { AdvertisingEvent, AdvertisingParameters } from '@/platform/kits/advertising'

/** The events that the advertising kit gets, by the attribution service's names. */
export const snapAdapter: Partial<Record<string, AdvertisingEvent>> = {
  inapp_purchase: 'purchase',
  af_level_achieved: 'level-achieved',
  messenger_send_text_5: 'fifth-message-sent',
  share_totem: 'totem-shared',
  af_login: 'sign-in',
  af_complete_registration: 'sign-up',
}

/** Where two fields go to the same parameter, the later one counts. */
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

/** An event's fields in the kit's words; nothing when it has none of them. */
export const toAdvertisingParameters = (payload: object): AdvertisingParameters | undefined => {
  const fields = new Map(Object.entries(payload))
  const parameters = parameterOf
    .filter(([field]) => fields.get(field))
    .map(([field, parameter]) => [parameter, parameter === 'level' ? String(fields.get(field)) : fields.get(field)])
  return parameters.length > 0 ? Object.fromEntries(parameters) : undefined
}
