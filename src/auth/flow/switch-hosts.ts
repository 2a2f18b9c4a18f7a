import { api } from '@/api/rest'
import { bootstrap } from '@/core/bootstrap'
import { ConfigSharing } from '@/core/config-sharing'
import {
  ConfigProvider,
  config,
  getConfiguredHost,
  getCurrentHost,
  getHostStorageKey,
  type ServiceWithChangeableHost,
} from '@/core/configuration'
import { addHttpScheme } from '@/core/hosts'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'

/**
 * The services whose hosts developers can change. Don't change the order, because the positions are keys in storage.
 */
export const configurableServices: { placeholder: string; service: ServiceWithChangeableHost }[] = [
  { placeholder: 'api host', service: 'api' },
  { placeholder: 'cps host', service: 'deviceTokens' },
  { placeholder: 'gmservice host', service: 'groupChats' },
  { placeholder: 'media host', service: 'groupChatsMedia' },
  { placeholder: 'resource host', service: 'resources' },
]

const currentHost = (service: ServiceWithChangeableHost) => (service === 'api' ? api.host : getCurrentHost(service))

export const getCurrentHosts = () => configurableServices.map(({ service }) => currentHost(service))

const { NotificationsScreenTimeDiff } = StorageKeys

export const getNotificationReminderInterval = () =>
  String(initialLocalStorage[NotificationsScreenTimeDiff] ?? config.config[NotificationsScreenTimeDiff])

const RESTART_PAUSE = 1000

/** Changes the API host, and remounts the application, so that no old data stays visible. */
const pointTo = (host: string) => {
  bootstrap.setInitialized(false)
  api.setHostAndServer(host)
  ConfigSharing.setMap({ host: api.server })
  void ConfigProvider.changeHost()
  setTimeout(() => bootstrap.setInitialized(true), RESTART_PAUSE)
}

/** Changes the host of each service in `configurableServices`. An empty text keeps the current host. */
export const setHosts = async (hosts: string[], timeDiff: string) => {
  const milliseconds = Number(timeDiff)

  await Promise.all([
    ...configurableServices.map(({ service }, position) => {
      const host = hosts[position]
      return host && host !== currentHost(service) && storeAndCache(getHostStorageKey(service), host)
    }),
    milliseconds > 0 && storeAndCache(NotificationsScreenTimeDiff, milliseconds),
  ])
  const [apiHost, pushHost] = hosts
  if (pushHost) ConfigSharing.setMap({ streamingPushServiceHost: addHttpScheme(pushHost) })
  if (apiHost && apiHost !== api.host) pointTo(apiHost)
}

export const resetHosts = async () => {
  await Promise.all([
    ...configurableServices.map(({ service }) => storeAndCache(getHostStorageKey(service), getConfiguredHost(service))),
    storeAndCache(NotificationsScreenTimeDiff, config.config[NotificationsScreenTimeDiff]),
  ])
  pointTo(getConfiguredHost('api'))
}
