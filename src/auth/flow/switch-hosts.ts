import { api } from '@/api/rest'
import { bootstrap } from '@/core/bootstrap'
import { ConfigSharing } from '@/core/config-sharing'
import { ConfigProvider, config, configuredHost, type HostedService, hostInUse, hostKeyOf } from '@/core/configuration'
import { withHttpScheme } from '@/core/hosts'
import { initialLocalStorage, remember, StorageKeys } from '@/core/storage'

/** In the order of the screen, which is also their number in the stored lists. */
export const configurableServices: { placeholder: string; service: HostedService }[] = [
  { placeholder: 'api host', service: 'api' },
  { placeholder: 'cps host', service: 'deviceTokens' },
  { placeholder: 'gmservice host', service: 'groupChats' },
  { placeholder: 'media host', service: 'groupChatsMedia' },
  { placeholder: 'resource host', service: 'resources' },
]

const currentHost = (service: HostedService) => (service === 'api' ? api.host : hostInUse(service))

export const getCurrentHosts = () => configurableServices.map(({ service }) => currentHost(service))

const { NotificationsScreenTimeDiff } = StorageKeys

export const getNotificationReminderInterval = () =>
  String(initialLocalStorage[NotificationsScreenTimeDiff] ?? config.config[NotificationsScreenTimeDiff])

const RESTART_PAUSE = 1000

/** The application is taken down meanwhile, so that nothing of the old host stays on a screen. */
const pointTo = (host: string) => {
  bootstrap.setInitialized(false)
  api.setHostAndServer(host)
  ConfigSharing.setMap({ host: api.server })
  void ConfigProvider.changeHost()
  setTimeout(() => bootstrap.setInitialized(true), RESTART_PAUSE)
}

/** An empty entry leaves its host as it is. */
export const setHosts = async (hosts: string[], timeDiff: string) => {
  const milliseconds = Number(timeDiff)

  await Promise.all([
    ...configurableServices.map(({ service }, position) => {
      const host = hosts[position]
      return host && host !== currentHost(service) && remember(hostKeyOf(service), host)
    }),
    milliseconds > 0 && remember(NotificationsScreenTimeDiff, milliseconds),
  ])
  const [apiHost, pushHost] = hosts
  if (pushHost) ConfigSharing.setMap({ streamingPushServiceHost: withHttpScheme(pushHost) })
  if (apiHost && apiHost !== api.host) pointTo(apiHost)
}

export const resetHosts = async () => {
  await Promise.all([
    ...configurableServices.map(({ service }) => remember(hostKeyOf(service), configuredHost(service))),
    remember(NotificationsScreenTimeDiff, config.config[NotificationsScreenTimeDiff]),
  ])
  pointTo(configuredHost('api'))
}
