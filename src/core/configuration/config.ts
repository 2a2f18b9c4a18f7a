import { BehaviorSubject, distinctUntilChanged, map, type Observable, of } from 'rxjs'
import { platformName } from '@/platform/device/platform-name'
import { isRecord } from '../utilities/is-record'
import { builtInConfig } from './built-in-config'
import { getValuesFromCondition, processConfig } from './conditional-values'
import type { ConfigPath, Configuration, ConfigValue } from './config-types'
import { deepMerge } from './deep-merge'
import type { UserTags } from './user-tags'

type Tags = Pick<UserTags, 'tags' | 'experimentTags'>

const visitor: Tags = { tags: [], experimentTags: [] }

const processed = (tree: unknown, { tags, experimentTags }: Tags) =>
  processConfig(tree, { tags, experimentTags, platform: platformName() }) as Configuration

const valueAt = (tree: object, path: string | readonly string[]) => {
  const keys = typeof path === 'string' ? path.split('.') : path
  return keys.reduce<unknown>((place, key) => (isRecord(place) ? place[key] : undefined), tree)
}

/**
 * The settings of the application. Their values can depend on the user's tags and on the platform. The server can
 * change them.
 */
export class Config {
  static getValuesFromCondition = getValuesFromCondition

  private user = visitor
  private unprocessedConfig: Record<string, unknown> = builtInConfig
  private readonly processed$ = new BehaviorSubject(processed(builtInConfig, visitor))

  /** Emits the current configuration, and again after each update. */
  readonly config$ = this.processed$.asObservable()
  readonly customerSupportUserId$ = this.config$.pipe(map(() => this.paramWithPath('customerSupport.id')))

  get config() {
    return this.processed$.value
  }

  /**
   * Call this when the stored data is loaded. The tags in `user` have to be getters, so that each update uses the
   * current tags.
   */
  start(user: Tags) {
    this.user = user
    this.applyTags(user.tags, user.experimentTags)
  }

  /** Returns the current value of a setting, or undefined if the path doesn't exist. */
  paramWithPath<Path extends ConfigPath>(path: Path): ConfigValue<Path>
  paramWithPath(path: readonly string[]): unknown
  paramWithPath(path: string | readonly string[]) {
    return valueAt(this.config, path)
  }

  /**
   * Emits the current value of a setting, and each change. If the value is a record, each update of the settings emits
   * it again.
   */
  paramWithPath$<Path extends ConfigPath>(path: Path): Observable<ConfigValue<Path>>
  paramWithPath$(path?: readonly string[]): Observable<unknown>
  paramWithPath$(path?: string | readonly string[]) {
    if (typeof path !== 'string' && !Array.isArray(path)) return of(undefined)
    return this.config$.pipe(
      map((config) => valueAt(config, path)),
      distinctUntilChanged(),
    )
  }

  /** Merges settings from the server into the current settings. */
  update(patch: Record<string, unknown>) {
    this.unprocessedConfig = deepMerge(this.unprocessedConfig, patch)
    this.applyTags(this.user.tags, this.user.experimentTags)
  }

  /** Restores the default settings. Drops the settings that came from the server. */
  reset() {
    this.unprocessedConfig = builtInConfig
    this.applyTags(this.user.tags, this.user.experimentTags)
  }

  applyTags(tags: readonly string[], experimentTags: readonly string[]) {
    this.processed$.next(processed(this.unprocessedConfig, { tags, experimentTags }))
  }
}

export const config = new Config()
