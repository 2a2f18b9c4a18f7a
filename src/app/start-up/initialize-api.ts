import { api } from '@/api/rest'
import { config } from '@/core/configuration'
import { StorageKeys } from '@/core/storage'

const storedText = (stored: Record<string, unknown>, key: StorageKeys) => {
  const value = stored[key]
  return typeof value === 'string' && value !== '' ? value : undefined
}

const userAgent = () => {
  const { productName, appVersion, currentDevice, httpEngine } = config.config
  return `Fernix/1.0.0 ${productName}/${appVersion} (${currentDevice}) ${httpEngine}`
}

/** Gives the REST client its host: the one a developer chose, else the configured one. */
export const initializeApi = (stored: Record<string, unknown>) => {
  api.init(storedText(stored, StorageKeys.ApiHost) ?? config.config.api.host, userAgent())
}
