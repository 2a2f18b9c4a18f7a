import type { Observable } from 'rxjs'

/**
 * What the configuration follows of the signed-in user. The current-user model's selectors fit as they are;
 * the application start hands them to `config`, `ConfigProvider` and `FeatureResolver`.
 */
export interface UserTags {
  /** The current lists, empty while there are none. */
  readonly tags: readonly string[]
  readonly experimentTags: readonly string[]
  /** The same lists as streams, without a value or with an absent one until they are known. */
  tags$: Observable<readonly string[] | undefined>
  experimentTags$: Observable<readonly string[] | undefined>
}
