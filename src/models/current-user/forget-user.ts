import type { CurrentUserDeps } from './current-user-deps'

export const forgetUser = (deps: CurrentUserDeps, label: string) => {
  deps.reset(label)
  deps.removeFromPersistence()
}
