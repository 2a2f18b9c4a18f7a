export * from './avatar-adapter'
export * from './gc-connection'
export { type GCEventFrame, JSONRPCEvents, JSONRPCMethods, JSONRPCVersion } from './json-rpc'
