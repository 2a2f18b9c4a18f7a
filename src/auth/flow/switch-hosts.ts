import { api } from '@/api/rest'
import { bootstrap } from '@/core/bootstrap'
import { ConfigSharing } from '@/core/config-sharing'
import { config } from '@/core/configuration'
import { withHttpScheme } from '@/core/hosts'
import { initialLocalStorage, remember, StorageKeys, storedText } from '@/core/storage'

interface HostKind {
  placeholder: string
  key: StorageKeys
  configured: () => string
}

/** In the order of the screen, which is also their number in the stored lists. */
export const hostKinds: HostKind[] = [
  { placeholder: 'api host', key: StorageKeys.ApiHost, configured: () => config.config.api.host },
  { placeholder: 'cps host', key: StorageKeys.ApiCPSHost, configured: () => config.config.endpoints.cps },
  {
    placeholder: 'gmservice host',
    key: StorageKeys.ApiGroupChatsHost,
    configured: () => config.config.endpoints['group-chats'],
  },
  {
    placeholder: 'media host',
    key: StorageKeys.ApiGroupChatsMediaHost,
    configured: () => config.config.endpoints['group-chats-media'],
  },
  {
    placeholder: 'resource host',
    key: StorageKeys.ApiResourceHost,
    configured: () => config.config.endpoints['resource-host'],
  },
]

export const currentHosts = () =>
  hostKinds.map(({ key, configured }) =>
    key === StorageKeys.ApiHost ? api.host || configured() : (storedText(key) ?? configured()),
  )

const { NotificationsScreenTimeDiff } = StorageKeys

export const currentTimeDiff = () =>
  String(initialLocalStorage[NotificationsScreenTimeDiff] ?? config.config[NotificationsScreenTimeDiff])

const RESTART_PAUSE = 1000

/** The application is taken down meanwhile, so that nothing of the old host stays on a screen. */
const pointTo = (host: string) => {
  bootstrap.setInitialized(false)
  api.setHostAndServer(host)
  ConfigSharing.setMap({ host: api.server })
  setTimeout(() => bootstrap.setInitialized(true), RESTART_PAUSE)
}

/** An empty entry leaves its host as it is. */
export const setHosts = async (hosts: string[], timeDiff: string) => {
  const isChanged = ({ key }: HostKind, position: number) =>
    Boolean(hosts[position]) && hosts[position] !== (key === StorageKeys.ApiHost ? api.host : initialLocalStorage[key])
  const milliseconds = Number(timeDiff)

  await Promise.all([
    ...hostKinds.map((kind, position) => isChanged(kind, position) && remember(kind.key, hosts[position])),
    milliseconds > 0 && remember(NotificationsScreenTimeDiff, milliseconds),
  ])
  const [apiHost, pushHost] = hosts
  if (pushHost) ConfigSharing.setMap({ streamingPushServiceHost: withHttpScheme(pushHost) })
  if (apiHost && apiHost !== api.host) pointTo(apiHost)
}

export const resetHosts = async () => {
  await Promise.all([
    ...hostKinds.map(({ key, configured }) => remember(key, configured())),
    remember(NotificationsScreenTimeDiff, config.config[NotificationsScreenTimeDiff]),
  ])
  pointTo(config.config.api.host)
}
