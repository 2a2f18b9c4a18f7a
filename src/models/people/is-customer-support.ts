import { config } from '@/core/configuration'

/** Everybody has a chat with them, but they are nobody to meet. */
export const isCustomerSupport = (userId: string) => userId === config.paramWithPath('customerSupport.id')
