import { getStoredText, StorageKeys } from '../storage'
import { config } from './config'

/**
 * The services whose host a developer can change. `key` is the storage key of the chosen host. `path` is the setting
 * with the default host.
 */
const hostSettings = {
  api: { key: StorageKeys.ApiHost, path: 'api.host' },
  deviceTokens: { key: StorageKeys.ApiCPSHost, path: 'endpoints.cps' },
  groupChats: { key: StorageKeys.ApiGroupChatsHost, path: 'endpoints.group-chats' },
  groupChatsMedia: { key: StorageKeys.ApiGroupChatsMediaHost, path: 'endpoints.group-chats-media' },
  resources: { key: StorageKeys.ApiResourceHost, path: 'endpoints.resource-host' },
} as const

export type ServiceWithChangeableHost = keyof typeof hostSettings

export const getHostStorageKey = (service: ServiceWithChangeableHost) => hostSettings[service].key
export const getConfiguredHost = (service: ServiceWithChangeableHost) =>
  config.paramWithPath(hostSettings[service].path)

/** Returns the host that a developer has chosen for a service, or else the default host. */
export const getCurrentHost = (service: ServiceWithChangeableHost) =>
  getStoredText(getHostStorageKey(service)) ?? getConfiguredHost(service)
