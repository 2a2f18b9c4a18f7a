/** Names a request by all that it says: exactly the same again, while it is under way, is a second press. */
export const actionPayloadKeyOf = (payload: object) => JSON.stringify(payload)
