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

/** One tree of settings. Each may depend on the user's tags and the platform, and can be changed from the server. */
export class Config {
  static getValuesFromCondition = getValuesFromCondition

  private user = visitor
  private unprocessedConfig: Record<string, unknown> = builtInConfig
  private readonly processed$ = new BehaviorSubject(processed(builtInConfig, visitor))

  /** The current tree at once, then one after every resolution. */
  readonly config$ = this.processed$.asObservable()
  readonly customerSupportUserId$ = this.config$.pipe(map(() => this.paramWithPath('customerSupport.id')))

  get config() {
    return this.processed$.value
  }

  /** Makes the signed-in user's lists count. To be called once the store has been read, with lists that stay current. */
  start(user: Tags) {
    this.user = user
    this.applyTags(user.tags, user.experimentTags)
  }

  /** The current value; nothing when a step of the path is missing. */
  paramWithPath<Path extends ConfigPath>(path: Path): ConfigValue<Path>
  paramWithPath(path: readonly string[]): unknown
  paramWithPath(path: string | readonly string[]) {
    return valueAt(this.config, path)
  }

  /** The value at once and whenever it is another one. Records are new after every resolution. */
  paramWithPath$<Path extends ConfigPath>(path: Path): Observable<ConfigValue<Path>>
  paramWithPath$(path?: readonly string[]): Observable<unknown>
  paramWithPath$(path?: string | readonly string[]) {
    if (typeof path !== 'string' && !Array.isArray(path)) return of(undefined)
    return this.config$.pipe(
      map((config) => valueAt(config, path)),
      distinctUntilChanged(),
    )
  }

  /** Lays settings from the server over the present ones. */
  update(patch: Record<string, unknown>) {
    this.unprocessedConfig = deepMerge(this.unprocessedConfig, patch)
    this.applyTags(this.user.tags, this.user.experimentTags)
  }

  /** Forgets all settings from the server. */
  reset() {
    this.unprocessedConfig = builtInConfig
    this.applyTags(this.user.tags, this.user.experimentTags)
  }

  applyTags(tags: readonly string[], experimentTags: readonly string[]) {
    this.processed$.next(processed(this.unprocessedConfig, { tags, experimentTags }))
  }
}

export const config = new Config()
