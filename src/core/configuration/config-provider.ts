import { combineLatest, Subscription } from 'rxjs'
import { type ApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { createRemoteConfiguration } from '@/platform/kits/remote-configuration'
import { errorForLog } from '../errors'
import { addHttpScheme } from '../hosts'
import { load, remove, StorageKeys, store } from '../storage'
import { isRecord } from '../utilities/is-record'
import { config } from './config'
import { getCurrentHost } from './current-hosts'
import { parseRemoteSettings } from './parse-remote-settings'
import type { UserTags } from './user-tags'

const ACCEPTED_AGE = 60

const service = createRemoteConfiguration(() => `${addHttpScheme(getCurrentHost('api'))}/settings/remote`)

/** Keeps the configuration in step with the server's settings and with the signed-in user's tags. */
export const ConfigProvider = {
  disposeBag: new Subscription(),
  /** Whether the first load has ended, well or not. */
  initialized: false,
  appState: '' as ApplicationState | '',

  /** Returns at once; the settings load in the background. */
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

  /** After a switch of hosts. Nothing that the last one said stays in force. */
  changeHost() {
    config.reset()
    remove(StorageKeys.Config)
    return ConfigProvider.reloadConfig()
  },

  async loadConfig() {
    return parseRemoteSettings(service.getAll())
  },

  /** Never fails: without an answer the last good one, from this run or an earlier one, stays in force. */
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
