import { UserTagType } from '@/core/enums'
import { createUseCase, plainRetryStrategy } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { emailLinkAnswered$, emailVerified$ } from '../current-user-news'
import { withTag } from '../current-user-state'

const tell = (verified: boolean) => {
  emailLinkAnswered$.next({ verified })
  emailVerified$.next({ verified })
}

/** Confirms the address by the token of the e-mail's link. */
export const { useCase: verifyEmailUseCase, action: verifyEmailAction } = createUseCase(
  'current-user.use-case.verify-email',
  latest(async ({ token }: { token: string }, { deps, label, request }: Work<CurrentUserDeps>) => {
    const isConfirmed = deps.getState().user.tags?.includes(UserTagType.EmailConfirmed)
    const retry = plainRetryStrategy({ retryAttempts: 10, retryDuration: 3000 })
    try {
      const { status } = await request(() => deps.apiVerifyEmail(token), retry)
      const verified = isConfirmed || status === 200
      if (verified) deps.update(label, { tags: withTag(deps.getState(), UserTagType.EmailConfirmed) })
      tell(verified)
      deps.persist()
    } catch {
      if (!isConfirmed) tell(false)
    }
  }),
)
