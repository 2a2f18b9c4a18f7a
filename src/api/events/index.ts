export type { WsEvent } from './events-adapter'
export * from './events-inbox'
export type { WsEventPayloads } from './payloads'
export { WsEventType } from './ws-event-type'
