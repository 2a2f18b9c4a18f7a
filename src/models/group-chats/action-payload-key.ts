/**
 * Returns a text that is the same for equal payloads. With this key, `oneAtATime` ignores a second press of a button
 * while the first one is being handled.
 */
export const actionPayloadKeyOf = (payload: object) => JSON.stringify(payload)
