import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import { signedOut$ } from '../auth-news'
import type { AuthDeps } from '../auth-reducers'
import { login } from '../login'
import { clearLocalStorage, forgetSession } from '../session'

export const { useCase: logoutUseCase, action: logoutAction } = createUseCase(
  'auth.logout',
  latest((_: void, { deps, label }: Work<AuthDeps>) => {
    const { id: userId } = deps.getState()
    const streamingJWT = deps.getStreamingJWT()
    deps.reset(label)
    login.setLoggedIn(false)
    signedOut$.next({ userId, streamingJWT })
    forgetSession()
    clearLocalStorage()
  }),
)

export const { useCase: resetUseCase, action: resetAction } = createUseCase(
  'auth.reset',
  latest((_: void, { deps, label }: Work<AuthDeps>) => deps.reset(label)),
)
