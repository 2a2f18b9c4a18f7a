import { combineLatest, Subscription } from 'rxjs'
import { type ApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { createRemoteConfiguration } from '@/platform/sdks/remote-configuration'
import { errorForLog } from '../errors'
import { addHttpScheme } from '../hosts'
import { load, remove, StorageKeys, store } from '../storage'
import { isRecord } from '../utilities/is-record'
import { config } from './config'
import { getCurrentHost } from './current-hosts'
import { parseRemoteSettings } from './parse-remote-settings'
import type { UserTags } from './user-tags'

/**
 * In seconds. `reloadConfig` only fetches the settings of a host again if they are older than this, or in developer
 * mode.
 */
const ACCEPTED_AGE = 60

const service = createRemoteConfiguration(() => `${addHttpScheme(getCurrentHost('api'))}/settings/remote`)

/** Updates the configuration with the server's settings and the signed-in user's tags. */
export const ConfigProvider = {
  disposeBag: new Subscription(),
  /** Whether the first fetch of the settings has ended, with or without success. */
  initialized: false,
  appState: '' as ApplicationState | '',

  /** Starts to fetch the settings, and returns without waiting for them. */
  start({ tags$, experimentTags$ }: Pick<UserTags, 'tags$' | 'experimentTags$'>) {
    const disposeBag = new Subscription()
    disposeBag.add(
      onApplicationStateChange((state) => {
        const hasComeBack = ConfigProvider.appState !== 'active' && state === 'active'
        ConfigProvider.appState = state
        if (ConfigProvider.initialized && hasComeBack) void ConfigProvider.reloadConfig()
      }),
    )
    disposeBag.add(
      combineLatest([tags$, experimentTags$]).subscribe(([tags, experimentTags]) => {
        if (tags && experimentTags) config.applyTags(tags, experimentTags)
      }),
    )
    disposeBag.add(() => {
      ConfigProvider.initialized = false
    })
    ConfigProvider.disposeBag = disposeBag

    ConfigProvider.initialized = false
    if (config.config.developerModeEnabled) service.setMinimumFetchInterval(0)
    void ConfigProvider.reloadConfig()
    return disposeBag
  },

  stop() {
    ConfigProvider.disposeBag.unsubscribe()
  },

  /**
   * Call this when the API host has changed. Removes the settings of the previous host, and fetches the settings of the
   * new host.
   */
  changeHost() {
    config.reset()
    remove(StorageKeys.Config)
    return ConfigProvider.reloadConfig()
  },

  async loadConfig() {
    return parseRemoteSettings(service.getAll())
  },

  /** Fetches the settings. If this fails, it uses the stored settings from an earlier fetch. Never rejects. */
  async reloadConfig() {
    try {
      await service.fetch(ACCEPTED_AGE)
      service.activate()
      const patch = await ConfigProvider.loadConfig()
      store(StorageKeys.Config, patch)
      config.update(patch)
    } catch (error) {
      console.warn('[ConfigProvider] remote settings failed', errorForLog(error))
      const stored = await load(StorageKeys.Config)
      if (isRecord(stored)) config.update(stored)
    } finally {
      ConfigProvider.initialized = true
    }
  },
}
