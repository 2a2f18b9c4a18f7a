export * from './persisted'
export * from './storage'
export * from './storage-keys'
