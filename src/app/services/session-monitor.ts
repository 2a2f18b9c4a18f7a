import { merge } from 'rxjs'
import { serverEvents$, WsEventType } from '@/api/events'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { enteredForeground$ } from '@/core/foreground'

/**
 * Checks whether the session is valid when the application comes to the foreground or the password changes. Another
 * phone may have ended the session.
 */
export const SessionMonitor = createService(() =>
  merge(serverEvents$(WsEventType.PasswordChanged), enteredForeground$).subscribe(() =>
    context.auth.actions.checkSession(),
  ),
)
