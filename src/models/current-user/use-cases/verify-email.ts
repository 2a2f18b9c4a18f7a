import { UserTagType } from '@/core/enums'
import { statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { retryForHalfMinute, stopRetriesWhenRefused } from '@/core/retries'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { confirmationLinkChecked$, emailVerified$ } from '../current-user-news'
import { addUserTag } from '../current-user-state'

const isConfirmed = (deps: CurrentUserDeps) => deps.getState().user.tags?.includes(UserTagType.EmailConfirmed) ?? false

/** Whether the link is invalid, for example because it was already used. In this case, a retry wouldn't help. */
const isUsedUp = (error: unknown) => [400, 404].includes(statusOf(error) ?? 0)

/** Confirms the e-mail address with the token of the link in the e-mail. */
export const { action: verifyEmailAction } = createUseCase(
  'current-user.use-case.verify-email',
  latest(async ({ token }: { token: string }, { deps, label, request }: Work<CurrentUserDeps>) => {
    const wasConfirmed = isConfirmed(deps)
    const tell = (verified: boolean) => {
      confirmationLinkChecked$.next({ verified })
      const isKnown = !wasConfirmed && isConfirmed(deps) // true if the server event came before the response
      if (!isKnown) emailVerified$.next({ verified })
    }

    try {
      const { status } = await request(
        () => deps.apiVerifyEmail(token),
        stopRetriesWhenRefused(retryForHalfMinute, isUsedUp),
      )
      const verified = isConfirmed(deps) || status === 200
      tell(verified)
      if (verified) deps.update(label, { tags: addUserTag(deps.getState(), UserTagType.EmailConfirmed) })
      deps.persist()
    } catch {
      if (!isConfirmed(deps)) tell(false)
    }
  }),
)
