export * from './state-debug-logger'
