import { config } from '@/core/configuration'

/** Whether this user id belongs to the customer support. */
export const isCustomerSupport = (userId: string) => userId === config.paramWithPath('customerSupport.id')
