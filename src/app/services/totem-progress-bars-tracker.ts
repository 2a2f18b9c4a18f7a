import { filter } from 'rxjs'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createService } from '@/core/create-service'
import { Session } from '@/core/session'

/**
 * Sends the state of the totem's needs, such as hunger, to analytics when the service starts, and whenever the
 * application comes to the foreground.
 */
export const TotemProgressBarsTracker = createService(() =>
  Session.active$.pipe(filter(Boolean)).subscribe(() => {
    const { appetite, communication, leisure } = context.currentUser.selectors.user.totem?.state ?? {}
    Annals.trackEvent(AnnalsEvents.TotemProgressBarsState, { appetite, communication, leisure })
  }),
)
