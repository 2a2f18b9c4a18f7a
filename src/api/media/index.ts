export * from './media-paths'
export * from './media-source'
export * from './photos'
export { sharding } from './sharding'
