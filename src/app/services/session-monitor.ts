import { merge } from 'rxjs'
import { serverEvents$, WsEventType } from '@/api/events'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { enteredForeground$ } from '@/core/foreground'

/**
 * Another phone may have ended the session: by a new password, which the server tells of, or while nobody looked here.
 * When the account is deleted the socket closes, and the next request for one is refused, which the auth model notices.
 */
export const SessionMonitor = createService(() =>
  merge(serverEvents$(WsEventType.PasswordChanged), enteredForeground$).subscribe(() =>
    context.auth.actions.checkSession(),
  ),
)
