export * from './avatar-adapter'
export * from './gc-connection'
export { groupListener } from './group-listener'
export { type GCEventFrame, JSONRPCEvents, JSONRPCMethods, JSONRPCVersion } from './json-rpc'
