export * from './persisted'
export * from './secrets'
export * from './storage'
export * from './storage-keys'
