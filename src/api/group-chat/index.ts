export * from './avatar-adapter'
export * from './gc-connection'
export { createGroupEventListener } from './group-event-listener'
export { type GCEventFrame, JSONRPCEvents, JSONRPCMethods, JSONRPCVersion } from './json-rpc'
