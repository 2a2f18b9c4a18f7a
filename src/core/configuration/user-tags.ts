import type { Observable } from 'rxjs'

/** The signed-in user's tags. Some settings depend on these tags. */
export interface UserTags {
  /** The current tags. Empty if the user has no tags, or if they aren't known yet. */
  readonly tags: readonly string[]
  readonly experimentTags: readonly string[]
  /** Emits the current tags and each change. May emit undefined until the tags are known. */
  tags$: Observable<readonly string[] | undefined>
  experimentTags$: Observable<readonly string[] | undefined>
}
