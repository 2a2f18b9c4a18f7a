export * from './annals'
export * from './annals-events'
